/*
 * Presents the teaching advice for tutors as three numbered points, each with a picture beside its
 * words. One table drives the rows, giving the number that selects the texts, the picture and the
 * side on which it stands.
 */
import { StyleSheet, View } from 'react-native';
import { textsOf } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { getRelativelyWidth } from '@/tools/layout';
import { GuideStep, GuideText, TutorGuidePage } from './GuidePage';

const text = textsOf('Tab1_Tutor.TutorTeachingInstruction');
const ACCENT = '#E8505B';

/**
 * The direction is applied to the row and again to the picture's own box. With 'row' the box is on
 * the right and flex-end pushes the picture to the right edge; with 'row-reverse' both are
 * mirrored, so point 2 has its picture at the left edge.
 */
const POINTS = [
  { point: 1, picture: 'btn_tab_lesson', flexDirection: 'row' },
  { point: 2, picture: 'icon_chat', flexDirection: 'row-reverse' },
  { point: 3, picture: 'icon_medal_gray', flexDirection: 'row' },
] as const;

export const TutorTeachingInstruction = () => (
  <TutorGuidePage
    guide="TutorTeachingInstruction"
    accent={ACCENT}
    signs={['btn_pencil_blue_green', 'icon_scholarship', 'icon_heart_grey']}
  >
    <GuideText kind="title">{text('teachingStyle')}</GuideText>
    {POINTS.map(({ point, picture, flexDirection }) => (
      <View key={point} style={[styles.point, { flexDirection }]}>
        <View style={styles.words}>
          <GuideStep number={text(`${point}`)}>{text(`step${point}`)}</GuideStep>
          <GuideText kind="airy">{text(`step${point}Description`)}</GuideText>
        </View>
        <View style={[styles.side, { flexDirection }]}>
          <View style={styles.picture}>
            <Icon name={picture} size={48} color={ACCENT} />
          </View>
        </View>
      </View>
    ))}
  </TutorGuidePage>
);

const styles = StyleSheet.create({
  point: { alignItems: 'center', gap: 12 },
  words: { flex: 2, gap: 8 },
  side: { flex: 1, justifyContent: 'flex-end' },
  picture: { padding: getRelativelyWidth(20), borderRadius: 60, backgroundColor: '#FDECEE' },
});
