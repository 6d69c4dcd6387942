/*
 * Draws the round floating button that starts a new post and leads to the choice of photos. On
 * Android the chosen photos are scaled first and handed to the page for writing the post; on other
 * systems the app opens its own selection page once access to the library is granted. The parent
 * moves the button aside through `ref`, which `useSlideAside` turns into a horizontal offset.
 */
import type { Ref } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { picturesRefusedDialog } from '@/components/media/refusedDialog';
import type { PageHandle } from '@/components/page/usePage';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { navigate } from '@/managers/navigation';
import { type FloatingButtonHandle, useSlideAside } from '@/marketplace/notices/useSlideAside';
import { deviceOS } from '@/platform/device';
import { mediaPicker } from '@/platform/mediaPicker';
import { photoLibrary } from '@/platform/photoLibrary';
import { POSTS_EVENT, requireStudent } from './usePosts';
import { scaledPhotos } from './writing/scaledPhotos';

const SIZE = 35;
const ASIDE = 45;
const MOST_PHOTOS = 10;

/** Uses the system's photo picker: Google Play lets an app read the photo library only if that picker won't do. */
const pickWithSystem = async (page: PageHandle): Promise<void> => {
  // The picker opens inside the submitted step, so a failure to pick and a failure to scale end in
  // the same message.
  const ready = await page.submit(() => scaledPhotos(mediaPicker.pickPhotos(MOST_PHOTOS)), {
    onFailure: () => t('SharedPosts.picker.failed'),
  });
  // Goes on only with at least one photo: a failed step gives no result, and an empty choice has
  // length 0.
  if (ready?.value.length) navigate('StudentSharePostsAddPage', { selectedImages: ready.value });
};

export const ButtonAddNewPost = ({ page, ref }: { page: PageHandle; ref: Ref<FloatingButtonHandle> }) => {
  const offset = useSlideAside(ref, ASIDE);
  const add = async () => {
    // Logged before the student check, so taps that end there are counted too.
    AnalyticsManager.logEvent(`${POSTS_EVENT}_Add`);
    if (!requireStudent()) return;
    if (deviceOS() === 'android') await pickWithSystem(page);
    else if (await photoLibrary.requestAccess())
      navigate('StudentSharePostsImageSelectPage', { numColumns: 3, max: MOST_PHOTOS });
    else page.openDialog(picturesRefusedDialog());
  };
  return (
    <Animated.View style={[styles.place, { transform: [{ translateX: offset }] }]}>
      <Buttons aria-label={t('SharedPosts.add')} style={styles.button} hitSlop={8} onPress={add}>
        <Icon name="icon_plus_blue_green" size={22} color={Colors.white} />
      </Buttons>
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  place: { position: 'absolute', right: 10, bottom: 20 },
  button: {
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SIZE / 2,
    backgroundColor: Colors.Trousers,
  },
});
