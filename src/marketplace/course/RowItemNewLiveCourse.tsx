/*
 * Shows one course as an advertising card: a hot or new heading, the tutor's photo beside the
 * title, and a line with the tutor's name and a call to register. All of it comes from
 * `courseInfo`, and missing details leave their text empty. Only the countdown changes by itself;
 * it sits in a component of its own, which is mounted only if the course has a deadline. The
 * orange pill looks like a button but has no press handler.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Text } from '@/components/text/Text';
import { splitTime } from '@/components/time/timeLeft';
import { useSecondsLeft } from '@/components/time/useSecondsLeft';
import { Colors } from '@/config/Colors';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import type { CourseRecord } from '@/net/records';
import { padLeadingZeros } from '@/tools/texts';
import { CourseTutorPhoto } from './CourseTutorPhoto';

/**
 * The one value of `titleType` that selects the hot icon and heading; undefined therefore means
 * new.
 */
const HOT = 1;

export interface RowItemNewLiveCourseProps {
  courseInfo: CourseRecord;
  /** 1 shows the course as hot, anything else as new. */
  titleType?: number;
}

/** Advertises a course with the time left to register. The page around it handles taps. */
export const RowItemNewLiveCourse = ({ courseInfo, titleType }: RowItemNewLiveCourseProps) => {
  // A missing deadline becomes 0, which fails the `RegisterDeadline > 0` check below, so no
  // countdown is drawn.
  const { CourseDetail, TutorDetail, Subject, RegisterDeadline = 0 } = courseInfo;
  // Only the first subject is named. With no subject, the translation gets an empty string rather
  // than undefined.
  const subject = Subject?.[0] ? PreLoadDataManager.getSubjectShortName(Subject[0]) : '';
  return (
    <View style={styles.card}>
      <View style={styles.line}>
        <Icon name={titleType === HOT ? 'icon_course_hot' : 'icon_course_new'} size={20} />
        <ButtonsRow bold color={Colors.DarkGray} tx={titleType === HOT ? 'Course.hot' : 'Course.latest'} />
      </View>
      <View style={styles.middle}>
        <CourseTutorPhoto tutor={TutorDetail} size={90} frameStyle={styles.photo} />
        <View style={styles.beside}>
          <ButtonsRow bold size={Sizes.T5} color={Colors.DarkGray} numberLines={2}>
            {CourseDetail?.Title}
          </ButtonsRow>
          {RegisterDeadline > 0 && <TimeLeft deadline={RegisterDeadline} />}
        </View>
      </View>
      <View style={styles.line}>
        <View style={styles.beside}>
          <ButtonsRow size={Sizes.T8} color={Colors.gray}>
            {t('Course.starTutor', { subject })}
          </ButtonsRow>
          <ButtonsRow bold size={Sizes.T5} color={Colors.DarkGray} numberLines={1}>
            {TutorDetail?.Nickname}
          </ButtonsRow>
        </View>
        <View style={[styles.line, styles.pill]}>
          <Icon name="icon_course_hot" size={16} color={Colors.white} />
          <ButtonsRow bold size={Sizes.T6} color={Colors.white} tx="Course.registerNow" />
        </View>
      </View>
    </View>
  );
};

/**
 * A separate component, so that the updates of `useSecondsLeft` render this line again and not the
 * whole card. It also lets the card leave out the countdown without calling a hook conditionally.
 */
const TimeLeft = ({ deadline }: { deadline: number }) => {
  // The order of the units is the order on screen. A colon goes before each unit but the first, so
  // a change of the first unit must also change the `unit !== 'days'` check below. The figure's
  // `key={count}` makes React replace that text whenever its number changes, while figures that
  // stay the same are kept.
  const counters = splitTime(useSecondsLeft(deadline), ['days', 'hours', 'minutes', 'seconds']);
  return (
    <View role="timer" style={styles.countdown}>
      <Icon name="icon_refund_ontime" size={14} color={Colors.gray} />
      <Text style={styles.word}>{t('Course.remaining')}</Text>
      <View style={styles.counters}>
        {counters.map(({ unit, count }) => (
          <Fragment key={unit}>
            {unit !== 'days' && <Text style={styles.word}>:</Text>}
            <View>
              <Text style={styles.unit}>{t(`Course.unit.${unit}`)}</Text>
              <Text key={count} style={styles.counter}>
                {padLeadingZeros(count, 2)}
              </Text>
            </View>
          </Fragment>
        ))}
      </View>
    </View>
  );
};

/**
 * `beside` takes the width left over by the photo or the pill, which makes long titles and names
 * wrap or shorten instead of pushing their neighbour out. `minWidth` on `counter` keeps the boxes
 * from shrinking around narrow digits.
 */
const styles = StyleSheet.create({
  card: {
    padding: 14,
    gap: 12,
    borderRadius: 14,
    backgroundColor: Colors.white,
    boxShadow: '0 2px 10px #0000002A',
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  middle: { flexDirection: 'row', gap: 10 },
  photo: { borderRadius: 10 },
  beside: { flex: 1, justifyContent: 'space-between' },
  pill: { height: 36, paddingHorizontal: 16, borderRadius: 18, backgroundColor: Colors.SecondaryOrange },
  countdown: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    flexWrap: 'wrap',
    gap: 2,
    // A tap would be lost if the figure that was pressed is replaced before the release.
    pointerEvents: 'none',
  },
  counters: { flexDirection: 'row', alignItems: 'flex-end', gap: 2 },
  word: { fontSize: Sizes.T9, lineHeight: 16, color: Colors.gray },
  unit: { fontSize: Sizes.T10, textAlign: 'center', color: Colors.gray },
  counter: {
    minWidth: 22,
    paddingHorizontal: 2,
    borderRadius: 4,
    overflow: 'hidden',
    fontSize: Sizes.T7,
    lineHeight: 20,
    fontWeight: 'bold',
    textAlign: 'center',
    color: Colors.white,
    backgroundColor: Colors.SecondaryOrange,
  },
});
