/*
 * Shows a student's request as a card with a summary and terms that unfold below it. The helpers
 * at the top turn the record into texts, or into a timetable for weekly lessons, and `RequestCard`
 * lays these out in rows of named facts. Whether the terms are open is the card's own state. With
 * `onChoose`, a tap on the card goes to the caller, and only the arrow below still folds and
 * unfolds.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { ExpandAnimationView } from '@/components/lists/FoldingPanel';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { TimeMode } from '@/data/caseKinds';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { getFullWeekDay } from '@/data/weekDays';
import { textsOf } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { isGroupCase, type SomeCase } from '@/marketplace/case/caseRules';
import { paperLanguage } from '@/marketplace/case/detail/caseHeading';
import { hasWeeklyTimes, NO_VALUE, rowText } from '@/marketplace/case/detail/caseRows';
import { TimeTableOuput } from '@/marketplace/schedule/LessonTimeLines';
import { inHongKong } from '@/tools/dates';
import { RequestSummary } from './RequestSummary';

const text = textsOf('Tab2_Student.StudentCaseApplicationsPage');

/**
 * The position is the number and the word is its key in the texts, so the order must stay.
 */
const NUMBERS = ['zero', 'one', 'two', 'three', 'four', 'five', 'six', 'seven'] as const;

/**
 * One line for each subject. The name is put in front only when there are exactly two subjects;
 * otherwise the line is the language alone. No subjects give an empty text.
 */
const languages = ({ Subject = [], ...record }: SomeCase): string =>
  Subject.map((subject, index) => {
    const language = paperLanguage(record, subject) ?? NO_VALUE;
    const name = PreLoadDataManager.getSubjectNameInternational({ ...record, Subject }, index, false, true);
    return Subject.length === 2 ? `${name}: ${language}` : language;
  }).join('\n');

/**
 * A group's size goes from number to word to translated text: '3' finds 'three'. A size outside
 * the list, such as '10', is shown as it stands, and a missing one leaves only the '1to' text. A
 * record that is neither a group nor has an `ID` gives an empty text.
 */
const mode = (record: SomeCase): string => {
  if (!isGroupCase(record)) return record.ID ? text('1to1') : '';
  const size = NUMBERS[Number(record.TutorialMode3)];
  return text('1to') + (size ? text(size) : (record.TutorialMode3 ?? ''));
};

/**
 * The day is taken in Hong Kong time, so the date doesn't shift with the phone's time zone. Months
 * count from 0, hence the 1 added: January is 0 and shows as 1.
 */
const lessonDate = (time: number): string => {
  const day = inHongKong(time);
  return `${getFullWeekDay(day.day())} ${day.year()}${text('yr')}${day.month() + 1}${text('mn')}${day.date()}${text('dd')}`;
};

/**
 * A record without a `TimeMode` counts as weekly. A weekly one without usable times falls through
 * to the dated lessons.
 */
const schedule = (record: SomeCase): ReactNode => {
  const isWeekly = (record.TimeMode ?? TimeMode.weekly) === TimeMode.weekly;
  if (isWeekly && record.Time && hasWeeklyTimes(record)) return <TimeTableOuput data={record.Time} />;
  // Only the first entry of each lesson is read. A missing one becomes NaN, and a single NaN makes
  // the whole schedule '-' instead of a list with a broken date.
  const times = (record.LessonSchedule ?? []).map(([first]) => new Date(first ?? Number.NaN).getTime());
  return times.length === 0 || times.some(Number.isNaN) ? '-' : times.map(lessonDate).join('\n');
};

/**
 * React Native draws text only inside a text component, so strings are wrapped here, while
 * elements such as the timetable are placed as they are.
 */
const Fact = ({ name, children }: { name: Parameters<typeof text>[0]; children: ReactNode }) => (
  <View style={styles.fact}>
    <ButtonsRow bold size={Sizes.T7} color={Colors.DarkGray}>
      {text(name)}
    </ButtonsRow>
    {typeof children === 'string' ? (
      <ButtonsRow size={Sizes.T7} color={Colors.ContentGray}>
        {children}
      </ButtonsRow>
    ) : (
      children
    )}
  </View>
);

/**
 * Facts in a row share its width equally, and a lone fact takes all of it.
 */
const Row = ({ children }: { children: ReactNode }) => <View style={styles.row}>{children}</View>;

interface RequestCardProps {
  data: SomeCase;
  /** Called when the card is tapped, which otherwise unfolds the terms. It also hides address and times in them. */
  onChoose?: () => void;
}

/** A request whose terms unfold. */
export const RequestCard = ({ data, onChoose }: RequestCardProps) => {
  const [isOpen, setIsOpen] = useState(false);
  const toggle = () => setIsOpen(!isOpen);
  // The arrow is a sibling of the card's button, not inside it, so that unfolding the terms
  // doesn't also choose the request.
  return (
    <View style={styles.place}>
      <Buttons style={styles.card} onPress={onChoose ?? toggle}>
        <View style={styles.summary}>
          <RequestSummary data={data} tags={onChoose ? [] : ['course']} />
        </View>
        <ExpandAnimationView expanded={isOpen}>
          <View style={styles.facts}>
            <Row>
              <Fact name="sublan">{languages(data)}</Fact>
              <Fact name="sex">{rowText(data, 'tutorSex')}</Fact>
            </Row>
            <Row>
              <Fact name="mode">{mode(data)}</Fact>
              <Fact name="method">{rowText(data, 'place')}</Fact>
            </Row>
            <Row>
              <Fact name="eachweekclass">{rowText(data, 'lessonsPerWeek')}</Fact>
              <Fact name="eachhrclass">{rowText(data, 'lessonLength')}</Fact>
            </Row>
            <Row>
              <Fact name="detailarea">{onChoose ? NO_VALUE : rowText(data, 'detailAddress')}</Fact>
            </Row>
            <Row>
              <Fact name="time">{onChoose ? '' : schedule(data)}</Fact>
            </Row>
            <Row>
              <Fact name="specialRequest">{data.Requirement || NO_VALUE}</Fact>
            </Row>
          </View>
        </ExpandAnimationView>
      </Buttons>
      <Buttons
        aria-label={text(isOpen ? 'fold' : 'unfold')}
        aria-expanded={isOpen}
        hitSlop={10}
        style={styles.fold}
        onPress={toggle}
      >
        <View style={isOpen && styles.turned}>
          <Icon name="icon_trianglearrow_green" size={18} />
        </View>
      </Buttons>
    </View>
  );
};

/**
 * The summary has a minimum height, not a fixed one, so that longer content can still grow.
 */
const styles = StyleSheet.create({
  place: {
    width: '84%',
    alignSelf: 'center',
    borderRadius: 16,
    backgroundColor: Colors.white,
    boxShadow: '0 2px 10px #00000022',
  },
  card: { paddingHorizontal: 16 },
  summary: { minHeight: 74, paddingTop: 10, flexDirection: 'row' },
  facts: {
    marginTop: 8,
    paddingTop: 12,
    gap: 10,
    borderTopWidth: 1,
    borderTopColor: Colors.horizontalDivider,
  },
  row: { flexDirection: 'row', gap: 12 },
  fact: { flex: 1, gap: 2 },
  fold: { height: 24, alignItems: 'center', justifyContent: 'center' },
  turned: { transform: [{ rotate: '180deg' }] },
});
