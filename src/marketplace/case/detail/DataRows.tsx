/*
 * Draws the details of a case as labelled values. `shownLines` picks the rows and groups them into
 * lines, and `caseRows` and `rowText` supply label and value by the row's id. Two ids get special
 * treatment: `lessonTime` is drawn as a timetable or a list of dates instead of text, and `place`
 * gets a button with a hint when the case is online.
 */
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Sizes } from '@/components/Sizes';
import { Text } from '@/components/text/Text';
import { Colors } from '@/config/Colors';
import { TimeMode } from '@/data/caseKinds';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { LessonDateLines, TimeTableOuput } from '@/marketplace/schedule/LessonTimeLines';
import { isOnlineCase, isShortTermCourse, type SomeCase } from '../caseRules';
import {
  type CaseRowId,
  caseRows,
  hasLessonDates,
  hasWeeklyTimes,
  NO_VALUE,
  type RowOrder,
  rowText,
  shownLines,
} from './caseRows';

interface DataRowsProps {
  data: SomeCase;
  order: RowOrder;
  onExplainOnline: () => void;
}

/**
 * The ids of a line, joined by commas, are its key, as in "place,lessonTime". This holds as long
 * as no two lines have the same ids. Columns share the width equally, so a row alone in its line
 * gets all of it.
 */
export const DataRows = ({ data, order, onExplainOnline }: DataRowsProps) =>
  shownLines(data, order).map((line) => (
    <View key={line.join()} style={styles.line}>
      {line.map((id) => (
        <View key={id} style={styles.column}>
          <Label data={data} id={id} />
          {id === 'lessonTime' ? (
            <LessonTime data={data} />
          ) : (
            <View style={styles.valueLine}>
              <Text style={styles.value}>{rowText(data, id)}</Text>
              {id === 'place' && isOnlineCase(data) && <OnlineHint onPress={onExplainOnline} />}
            </View>
          )}
        </View>
      ))}
    </View>
  ));

/**
 * For a short-term course the number of lessons follows the label in brackets, starting with a
 * space. `??` keeps a count of 0 and puts `NO_VALUE` only for a missing one.
 */
const Label = ({ data, id }: { data: SomeCase; id: CaseRowId }) => (
  <Text style={styles.label}>
    {t(caseRows[id].label)}
    {id === 'lessonTime' && isShortTermCourse(data) && (
      <Text
        style={styles.lessons}
      >{` (${data.NumOfClass ?? NO_VALUE}${t('Tab2_Tutor.CaseDetail.numclass')})`}</Text>
    )}
  </Text>
);

/**
 * The mode and the data must agree. A weekly case that has dates but no weekly times still shows
 * `NO_VALUE`.
 */
const LessonTime = ({ data }: { data: SomeCase }) => {
  if (data.TimeMode === TimeMode.weekly && hasWeeklyTimes(data))
    return <TimeTableOuput data={data.Time ?? {}} />;
  if (data.TimeMode === TimeMode.dates && hasLessonDates(data))
    return <LessonDateLines data={data.LessonSchedule ?? []} />;
  return <Text style={styles.value}>{NO_VALUE}</Text>;
};

/**
 * The icon has no text, so the label is what a screen reader reads. The touch area is 18 + 2 × 13
 * = 44 wide.
 */
const OnlineHint = ({ onPress }: { onPress: () => void }) => (
  <Buttons aria-label={t('Tab2_Tutor.CaseDetail.video')} hitSlop={13} onPress={onPress}>
    <Icon name="icon_alert_orange" size={18} />
  </Buttons>
);

/**
 * `flexShrink` in `value` makes a long place wrap and leaves room for the hint beside it.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: 12, marginTop: 18 },
  column: { flex: 1, gap: 4 },
  label: { fontSize: Sizes.T5, fontWeight: 'bold', color: Colors.DarkGray },
  lessons: { color: Colors.SecondaryOrange },
  valueLine: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  value: { flexShrink: 1, fontSize: Sizes.T5, color: Colors.ContentGray },
});
