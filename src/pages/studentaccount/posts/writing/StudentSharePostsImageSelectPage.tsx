/*
 * Shows the phone's photo library as a paged grid in which taps build an ordered selection. The
 * selection is checked against the loaded rows on each render, and a change in the library loads
 * them again. Confirming reads and scales the chosen photos, then passes them to the writing page
 * in the order of picking. This page's key travels along, so that the end of publishing can go
 * back past it.
 */
import { Image } from 'expo-image';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { PillButton } from '@/components/buttons/PillButton';
import { PagedList } from '@/components/loading/PagedList';
import { usePagedList } from '@/components/loading/usePagedList';
import { Page } from '@/components/page/Page';
import { usePage } from '@/components/page/usePage';
import { Sizes } from '@/components/Sizes';
import { Text } from '@/components/text/Text';
import { Colors } from '@/config/Colors';
import { textsOf } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { navigate } from '@/managers/navigation';
import { usePageKey, useParams } from '@/managers/useParams';
import { type LibraryPhoto, photoLibrary } from '@/platform/photoLibrary';
import { ScreenDimensions } from '@/platform/screen';
import { toggled } from './photoRules';
import { resultOf, scaledPhotos } from './scaledPhotos';

const text = textsOf('SharedPosts.picker');

const PAGE_SIZE = 20;

/** The first step of a new post on an iPhone: choose the photos, in order. */
export const StudentSharePostsImageSelectPage = () => {
  const page = usePage('S_Student_PostsPhotoSelect');
  const go_back_key = usePageKey();
  const { numColumns = 3, max = 3 } = useParams<'StudentSharePostsImageSelectPage'>();
  // Keeps the order of the taps and may still contain photos that have vanished. Each tap starts
  // from the filtered `selection`, which drops them here too.
  const [picked, setPicked] = useState<readonly LibraryPhoto[]>([]);
  const photos = usePagedList<LibraryPhoto>({
    // `resultOf` turns a rejected library call into a failed result, the form in which the list
    // also gets failures of requests.
    fetch: ({ count, size }) => resultOf(photoLibrary.list(count, size)),
    pageSize: PAGE_SIZE,
    idOf: ({ id }) => id,
  });
  // Without photos that have left the library meanwhile: nobody could unselect them any more. So a pull must load all
  // rows again, not only the first.
  const selection = picked.filter(({ id }) => photos.rows.some((photo) => photo.id === id));
  // Gives the listener below the `reload` of the latest render, although the listener is
  // registered only once.
  const reload = useEffectEvent(photos.reload);
  // The effect returns what `onChange` returns, which React calls as the cleanup when the page
  // unmounts.
  useEffect(() => photoLibrary.onChange(() => reload()), []);

  const confirm = async () => {
    // Every failure of reading or scaling arrives as `noConnection`, so the page supplies its own
    // message in place of one about a request.
    const ready = await page.submit(() => scaledPhotos(photoLibrary.read(selection)), {
      onFailure: () => text('failed'),
    });
    if (!ready) return;
    AnalyticsManager.logEvent('C_Student_PostsPhotoSelect_Next');
    // The order of picking matters from here on: the first photo is the cover at first, and the
    // places also become the names of the uploaded files.
    navigate('StudentSharePostsAddPage', { selectedImages: ready.value, go_back_key });
  };
  // Without a selection the button turns gray and loses its handler, so `confirm` never runs with
  // an empty list.
  const hasPhotos = selection.length > 0;

  return (
    <Page
      page={page}
      title={text('title')}
      footer={
        <PillButton
          text={text('done')}
          color={hasPhotos ? Colors.Logo : Colors.LightGray}
          onPress={hasPhotos ? confirm : undefined}
        />
      }
    >
      <PagedList list={{ ...photos, refresh: photos.reload }} numColumns={numColumns}>
        {(photo, place) => (
          <Thumbnail
            uri={photo.uri}
            label={text('photo', { place: place + 1 })}
            size={ScreenDimensions.width / numColumns}
            rank={selection.findIndex(({ id }) => id === photo.id) + 1}
            onPress={() => setPicked(toggled(selection, photo, max))}
          />
        )}
      </PagedList>
    </Page>
  );
};

interface ThumbnailProps {
  uri: string;
  label: string;
  size: number;
  /** The photo's number in the selection, from 1; 0 if it isn't selected. */
  rank: number;
  onPress: () => void;
}

/**
 * The image is 2 smaller than the cell because of the padding of 1 on each side: three columns on
 * a screen 390 wide give cells of 130 and images of 128. A photo outside the selection has index
 * -1 and so rank 0, which hides the veil and the number.
 */
const Thumbnail = ({ uri, label, size, rank, onPress }: ThumbnailProps) => (
  <Buttons
    class="TouchableWithoutFeedback"
    role="checkbox"
    aria-label={label}
    aria-checked={rank > 0}
    style={styles.cell}
    onPress={onPress}
  >
    <Image source={uri} alt="" style={{ width: size - 2, height: size - 2 }} />
    {rank > 0 && (
      <View style={styles.veil}>
        <Text style={styles.rank}>{rank}</Text>
      </View>
    )}
  </Buttons>
);

/**
 * A width and line height of 24 with a radius of 12 make the number's background a circle.
 */
const styles = StyleSheet.create({
  cell: { padding: 1 },
  veil: { ...StyleSheet.absoluteFill, padding: 6, alignItems: 'flex-end', backgroundColor: '#FFFFFF70' },
  rank: {
    width: 24,
    lineHeight: 24,
    borderRadius: 12,
    overflow: 'hidden',
    textAlign: 'center',
    fontSize: Sizes.T7,
    fontWeight: 'bold',
    color: Colors.white,
    backgroundColor: Colors.Logo,
  },
});
