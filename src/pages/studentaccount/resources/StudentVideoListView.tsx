/*
 * Draws the free videos as rows with a cover, a title, an author and a view count, in the same
 * StudyList that serves the notes. StudyList does the loading and keeps the chosen subject, so
 * this code supplies only the path and the row. A press runs onVideoItemClick, which asks for a
 * login and then opens the player page with the video's url.
 */
import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { textsOf } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { navigate } from '@/managers/navigation';
import { requireLogin } from '@/marketplace/account/guestGate';
import type { StudyItem } from '@/net/records';
import { authorOf, StudyList } from './StudyList';

const text = textsOf('Tab4_Student.StudentVideo');

/**
 * Unlike a note, a video has no way past the login. When requireLogin gives false, the item event
 * isn't logged and the player doesn't open.
 */
const onVideoItemClick = ({ id, url }: StudyItem) => {
  if (!requireLogin({ title: 'General.backMain', event: 'C_StudentNote', source: 'Video' })) return;
  AnalyticsManager.logEvent('C_StudentVideo_Item', { id });
  navigate('VideoPlayerPage', { url });
};

/** Free videos by subject. This half of the resources tab is switched off. */
export const StudentVideoListView = () => (
  <StudyList path="VideoSubject/Free">{(video) => <VideoRow video={video} />}</StudyList>
);

/**
 * The cover keeps its 16:9 shape with or without an image, so a width of 320 gives a height of
 * 180. The image fills that box without being cropped.
 */
const VideoRow = ({ video }: { video: StudyItem }) => (
  <Buttons style={styles.row} onPress={() => onVideoItemClick(video)}>
    <View style={styles.cover}>
      {video.image ? (
        <Image source={video.image} alt="" contentFit="contain" style={StyleSheet.absoluteFill} />
      ) : (
        <Icon name="icon_no_image" size={48} />
      )}
    </View>
    <View style={[styles.line, styles.about]}>
      <Icon name="icon_play" />
      <View style={styles.words}>
        <ButtonsRow bold color={Colors.DarkGray} numberLines={2}>
          {video.title}
        </ButtonsRow>
        <View style={styles.line}>
          <ButtonsRow size={Sizes.T7} color={Colors.RegularGray}>
            {authorOf(video, text('onlineResource'))}
          </ButtonsRow>
          <ButtonsRow size={Sizes.T7} color={Colors.RegularGray}>
            {`${video.view_count}${text('numView_suf')}`}
          </ButtonsRow>
        </View>
      </View>
    </View>
  </Buttons>
);

/**
 * Two rows share `line`: the icon beside the words, and the author beside the count. `words` has
 * flex 1, so a long title wraps instead of pushing past the edge.
 */
const styles = StyleSheet.create({
  row: { marginBottom: 10 },
  cover: {
    aspectRatio: 16 / 9,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.Background1,
  },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 10 },
  about: { paddingHorizontal: 16, paddingVertical: 10 },
  words: { flex: 1, gap: 2 },
});
