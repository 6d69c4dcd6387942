/*
 * Lets the user turn through the selected photos, choose one as the cover, write a text and
 * publish the post. The photos come in as page parameters and go to a publisher that lives as long
 * as the page and remembers how far an earlier try got. After each try the page asks it whether
 * the cover can still change. A published post ends in a dialog that leads back to the home tab.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PillButton } from '@/components/buttons/PillButton';
import { BoxField } from '@/components/fields/BoxField';
import { Chip } from '@/components/fields/Chips';
import { Page } from '@/components/page/Page';
import { PageScroll } from '@/components/page/PageScroll';
import { usePage } from '@/components/page/usePage';
import { Colors } from '@/config/Colors';
import { t, textsOf } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { goBack, goBackPast, navigateToTab } from '@/managers/navigation';
import { useParams } from '@/managers/useParams';
import { failureText } from '@/net/failureText';
import { ScreenDimensions } from '@/platform/screen';
import { BackOverPhotos, PhotoPager } from '../PhotoPager';
import { createPublisher } from './publishing';

const text = textsOf('SharedPosts.composer');

/** The height of the photos' area, divided by its width. */
const AREA_RATIO = 0.75;

/** The last step of a new post: choose the cover, write the text and publish. */
export const StudentSharePostsAddPage = () => {
  const page = usePage('S_Student_PostsAdd');
  const { selectedImages = [], go_back_key } = useParams<'StudentSharePostsAddPage'>();
  // Created once, by the state's initializer. A new publisher on each render would forget a post
  // whose photos are already uploaded, and the next try would create a second post.
  const [publisher] = useState(() => createPublisher(selectedImages));
  const [shown, setShown] = useState(0);
  // An index into the photos, like `shown`. Turning the pages moves only `shown`; the cover
  // follows when the user chooses it.
  const [cover, setCover] = useState(0);
  // A copy of the publisher's answer, because a change inside the publisher doesn't cause a
  // render.
  const [isCoverFixed, setIsCoverFixed] = useState(false);
  const [content, setContent] = useState('');

  const chooseCover = () => {
    AnalyticsManager.logEvent('C_Student_PostsAdd_CoverSelect');
    setCover(shown);
  };
  const endPublished = () =>
    page.openDialog({
      title: text('success'),
      content: text('published'),
      cancelable: false,
      middleWord: t('General.confirm'),
      cancel: () => {
        // First leaves the pages of writing, using the key handed on from the photo selection,
        // then switches to the tab. The user thus can't step back into a post that is already
        // published.
        goBackPast(go_back_key);
        navigateToTab('StudentResourceHome');
      },
    });
  const publish = async () => {
    AnalyticsManager.logEvent('C_Student_PostsAdd_Submit');
    // An empty text is stopped before anything is sent, so no post is created for it.
    if (content === '') return page.showError(text('textMissing'));
    const ended = await page.submit(() => publisher.send(content, cover), {
      pays: true,
      onFailure: failureText,
    });
    // Must run before the returns below: even a failed try may have uploaded the photos, and from
    // then on the cover is fixed.
    setIsCoverFixed(publisher.isCoverFixed());
    if (!ended) return;
    // Here the try ended without a request failure, yet the post isn't out, for instance because a
    // photo's upload failed. That is a result of false, unlike the missing result above.
    if (!ended.value) return page.showError(text('notPublished'));
    AnalyticsManager.logEvent('C_Student_PostsAdd_Submit_Success');
    endPublished();
  };

  return (
    <Page isForm page={page} header={false}>
      <PageScroll hasMargins={false} bounces={false}>
        <PhotoPager
          photos={selectedImages.map(({ uri, width, height }) => ({
            address: uri,
            isCut: height > AREA_RATIO * width,
          }))}
          height={AREA_RATIO * ScreenDimensions.width}
          viewsAll
          onTurn={setShown}
        />
        <View style={styles.form}>
          <View style={styles.coverRow}>
            {shown === cover ? (
              <Chip isSelected label={text('cover')} />
            ) : (
              !isCoverFixed && <Chip label={text('chooseCover')} onPress={chooseCover} />
            )}
          </View>
          <BoxField
            multiline
            placeholder={text('placeholder')}
            style={styles.field}
            value={content}
            onChangeText={setContent}
          />
          <View style={styles.buttons}>
            <PillButton
              isOutlined
              color={Colors.Logo}
              style={styles.button}
              text={t('General.back')}
              onPress={goBack}
            />
            <PillButton color={Colors.Logo} style={styles.button} text={text('publish')} onPress={publish} />
          </View>
        </View>
      </PageScroll>
      <BackOverPhotos onPress={goBack} />
    </Page>
  );
};

/**
 * The 44 in the button's width are the form's two paddings of 16 and a gap of 12. On a screen 360
 * wide each button gets 158.
 */
const styles = StyleSheet.create({
  form: { padding: 16, gap: 14 },
  coverRow: { minHeight: 34, alignItems: 'center', flexDirection: 'row', justifyContent: 'flex-end' },
  field: { minHeight: 160 },
  buttons: { flexDirection: 'row', justifyContent: 'space-between' },
  button: { width: (ScreenDimensions.width - 44) / 2 },
});
