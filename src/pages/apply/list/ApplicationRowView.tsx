/*
 * Draws one entry of the tutor's application list as a horizontal strip: a row as wide as the
 * screen, followed by a narrow button that stays out of sight until the strip is scrolled. The row
 * joins the subject circles, the lines of facts and a status pill, all computed from the same row
 * data. Nothing here keeps state or calls the server; presses go to the callbacks of the caller.
 * The tag for manual cases is drawn over the row, so the facts leave an empty space of matching
 * height beneath it.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Sizes } from '@/components/Sizes';
import { Text } from '@/components/text/Text';
import { Colors } from '@/config/Colors';
import { isInternationalExam } from '@/data/feeTables';
import { textsOf } from '@/i18n/Translations';
import { isManualCase, isShortTermCourse } from '@/marketplace/case/caseRules';
import { feeText, levelAndAreaText, levelAndPlaceText, priceUnitText } from '@/marketplace/case/caseTexts';
import { ManualMatchingTag } from '@/marketplace/case/ManualMatchingTag';
import { SUBJECT_CIRCLES_WIDTH, SubjectCircles } from '@/marketplace/case/SubjectCircles';
import { deviceOS } from '@/platform/device';
import { ScreenDimensions } from '@/platform/screen';
import { fitToWidth, getRelativelyWidth } from '@/tools/layout';
import { hideString } from '@/tools/texts';
import { type ApplicationRow, statusOf } from './applicationRows';

/**
 * Besides fixed keys, the pill passes the result of `statusOf` to this, so a new status there also
 * needs a text in this section.
 */
const text = textsOf('Tab2_Tutor.MyApplication');

interface ApplicationRowViewProps {
  row: ApplicationRow;
  /**
   * May be undefined, for example while the name isn't known. The row then shows just the price
   * and its unit.
   */
  nickname?: string;
  onPress: () => void;
  /**
   * Called when the revealed button is pressed, not by the swipe itself.
   */
  onRemove: () => void;
}

const headline = (row: ApplicationRow) =>
  deviceOS() === 'ios' ? levelAndPlaceText(row) : levelAndAreaText(row);

/**
 * Asked twice, once to leave room within the facts and once to draw the tag, so that the two can't
 * disagree.
 */
const hasManualTag = (row: ApplicationRow) => deviceOS() === 'ios' && isManualCase(row);

/**
 * The middle column. It takes the width left by the circles and the pill. The headline shrinks
 * when space is short, while the tags beside it keep their size.
 */
const Facts = ({ row, nickname }: Pick<ApplicationRowViewProps, 'row' | 'nickname'>) => (
  <View style={styles.facts}>
    <View style={styles.line}>
      <Text numberOfLines={1} style={styles.headline}>
        {headline(row)}
      </Text>
      {isInternationalExam(row.ExamType) && <Text style={styles.tag}>{text('intl')}</Text>}
      {isShortTermCourse(row) && <Text style={[styles.tag, styles.orangeTag]}>{text('class')}</Text>}
    </View>
    <Text numberOfLines={1} style={styles.detail}>
      <Text style={styles.fee}>{feeText(row)}</Text>
      {`/${priceUnitText(row)}${nickname ? `·${hideString(nickname, 2)}` : ''}`}
    </Text>
    {hasManualTag(row) && <View style={styles.roomForTag} />}
  </View>
);

/**
 * The status name serves as the text key too. Without a status there is no pill, and the facts
 * spread into its place.
 */
const Status = ({ row }: { row: ApplicationRow }) => {
  const status = statusOf(row);
  if (!status) return null;
  // The one status that asks the tutor to act stands out in orange with white text; the others are
  // gray.
  const isUrgent = status === 'replynow';
  return (
    <View
      style={[styles.status, { backgroundColor: isUrgent ? Colors.SecondaryOrange : Colors.superLightGray }]}
    >
      <Text numberOfLines={1} style={[styles.statusText, isUrgent && { color: Colors.white }]}>
        {text(status)}
      </Text>
    </View>
  );
};

/** One application or invitation. Swiping left reveals the button that gives it up. */
export const ApplicationRowView = ({ row, nickname, onPress, onRemove }: ApplicationRowViewProps) => (
  <View testID={`application-${row.ID}`}>
    <ScrollView
      horizontal
      bounces={false}
      snapToInterval={REMOVE_WIDTH}
      showsHorizontalScrollIndicator={false}
    >
      <Buttons style={styles.row} onPress={onPress}>
        <SubjectCircles data={row} />
        <Facts row={row} nickname={nickname} />
        <Status row={row} />
      </Buttons>
      {hasManualTag(row) && (
        <View style={styles.manualTag}>
          <ManualMatchingTag />
        </View>
      )}
      <Buttons style={styles.remove} onPress={onRemove}>
        <Text style={styles.removeText}>{text('remove')}</Text>
      </Buttons>
    </ScrollView>
    <View style={styles.divider} />
  </View>
);

/**
 * Read once, when the module loads. The row, the pill and the button are all measured from it.
 */
const { width } = ScreenDimensions;
/**
 * On a screen 400 wide this is 48. The strip is then 448 wide and can scroll by 48 at most, which
 * is also the snap interval, so it rests either closed or fully open.
 */
const REMOVE_WIDTH = 0.12 * width;

/**
 * Some numbers depend on each other. The tag's `left` repeats the row's padding of 12, the
 * circles' width and the gap of 8, which puts it under the facts. The row and the button share the
 * height of 80.
 */
const styles = StyleSheet.create({
  row: {
    width,
    height: 80,
    paddingLeft: 12,
    paddingRight: 14,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
  },
  roomForTag: { height: 17 },
  /** Lies over the row, not inside it: a screen reader can't reach a button within a button. */
  manualTag: { position: 'absolute', left: 12 + SUBJECT_CIRCLES_WIDTH + 8, bottom: 6 },
  facts: { flex: 1, gap: 3 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  headline: { flexShrink: 1, fontSize: Sizes.T5, color: Colors.DarkGray },
  tag: {
    flexShrink: 0,
    paddingHorizontal: 5,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: Colors.Logo,
    fontSize: Sizes.T10,
    lineHeight: 14,
    color: Colors.Logo,
  },
  orangeTag: { borderColor: Colors.SecondaryOrange, color: Colors.SecondaryOrange },
  detail: { fontSize: Sizes.T8, color: Colors.RegularGray },
  fee: { fontSize: Sizes.T5, fontWeight: 'bold', color: Colors.Logo },
  status: {
    width: 0.21 * width,
    height: 25,
    borderRadius: 12.5,
    alignItems: 'center',
    justifyContent: 'center',
  },
  statusText: { fontSize: Math.min(Sizes.T9, fitToWidth(Sizes.T8)), color: Colors.Matterhorn },
  remove: {
    width: REMOVE_WIDTH,
    height: 80,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.RegularGray,
  },
  removeText: { fontSize: Sizes.T7, color: Colors.white },
  divider: { height: 1, marginHorizontal: getRelativelyWidth(30), backgroundColor: Colors.horizontalDivider },
});
