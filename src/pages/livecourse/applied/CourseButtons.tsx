/*
 * Shows the actions for a registered course and decides, when one is tapped, whether it may go
 * ahead or must explain why not. Payment, the end of the course and the state of its classroom
 * steer both the choice of buttons and the outcome of a tap. Replays are picked from a bottom
 * sheet, while the other ways open a page or call the caller's payment handler. Mounting also
 * notes that feedback is due if a paid course has ended.
 */
import { type ReactNode, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import type { PageHandle } from '@/components/page/usePage';
import { ModalBottomSelector, type ModalBottomSelectorHandle } from '@/components/sheets/ModalBottomSelector';
import { Colors } from '@/config/Colors';
import { setting } from '@/config/settings';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import type { IconName } from '@/img/icons';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { push } from '@/managers/navigation';
import {
  CourseFeedback,
  LIVE_COURSE_COMMENT,
  LIVE_COURSE_COMMENTED,
} from '@/marketplace/course/courseFeedback';
import { hasEnded } from '@/marketplace/course/courseTimes';
import { isPaidFor, unpaidAddOns } from '@/marketplace/course/registration';
import { type CourseRecord, CourseType } from '@/net/records';
import { serverTime } from '@/platform/clock';
import { ownValues } from '@/session/ownValues';
import { Line } from '../common/Line';
import { ShakingMark } from '../common/ShakingMark';
import { openDetailPage, remind } from '../common/ways';
import { words } from '../common/words';
import { isTrialWithoutReplay } from './courseWindows';

/**
 * Puts the common prefix before the name, so 'Replay' is logged as
 * 'C_Student_AppliedLiveCourse_Replay'.
 */
const log = (name: string, params?: { Code: string }) =>
  AnalyticsManager.logEvent(`C_Student_AppliedLiveCourse_${name}`, params);

/** Once a paid course has ended, has the home page ask for feedback, a single time. */
const markFeedbackDue = async (course: CourseRecord) => {
  // Runs again whenever the course record changes. A value already stored is left alone, so
  // feedback given or declined earlier is not asked for anew.
  if (!isPaidFor(course) || !hasEnded(course, serverTime())) return;
  if (!(await ownValues.get(LIVE_COURSE_COMMENT)))
    await ownValues.save(LIVE_COURSE_COMMENT, CourseFeedback.due);
};

interface CourseButtonsProps {
  page: PageHandle;
  course: CourseRecord;
  isClassroomMissing?: boolean;
  onPay: () => void;
}

/** The buttons of a registered course: details, replays, notes, payment and survey. */
export const CourseButtons = ({ page, course, isClassroomMissing, onPay }: CourseButtonsProps) => {
  const picker = useRef<ModalBottomSelectorHandle>(null);
  const { Code, Type } = course;
  const isPaid = isPaidFor(course);
  // The void makes the effect return undefined; React would otherwise receive a promise where it
  // expects a cleanup function.
  useEffect(() => void markFeedbackDue(course), [course]);

  const openDetail = () => {
    log('EnterDetail');
    openDetailPage(course, { isHideBottomTab: true });
  };
  // The first check that applies decides the message. A trial without replay comes before payment,
  // because paying is not the answer there, and a classroom that failed to load comes before the
  // empty list, which would otherwise read as having no replays yet.
  const onClickReplyButton = () => {
    const replays = course.Classroom?.Replay ?? [];
    if (isTrialWithoutReplay(course)) return remind(page, words('applied.noTrialReplay'));
    if (!isPaid) return page.showError(words('applied.payFirst'));
    if (isClassroomMissing) return page.showError(words('classroom.failed'));
    if (replays.length === 0) return remind(page, words('applied.noReplay'));
    picker.current?.openModal<string>({
      title: t('General.pleaseSelect'),
      data: replays.map((_, place) => ({
        id: String(place),
        name: words('applied.lesson', { number: place + 1 }),
      })),
      // The id is the zero-based index as a string. Choosing the entry numbered 2 gives '1', plays
      // replays[1] and, for a course coded X, logs 'X' for the course and then 'X-1' for the
      // lesson.
      setValue: (place) => {
        log('Replay', { Code });
        log('Replay', { Code: `${Code}-${place}` });
        push('VideoPlayerPage', replays[Number(place)]);
      },
    });
  };
  // The log precedes the payment check, so taps by students who have not paid are counted too.
  const openNotes = () => {
    log('EnterNotes');
    if (isPaid) push('StudentLiveMaterialPage', { CourseCode: Code });
    else page.showError(words('applied.payFirst'));
  };
  // Before the course has ended, a tap only brings a reminder that names the prize.
  const onClickUserComment = () => {
    if (!hasEnded(course, serverTime()))
      return remind(page, words('applied.surveyLater', { prize: setting('COURSE_SURVEY_PRIZE') }));
    // Marks the course survey as done when the form is opened, not when it is sent. The save is
    // not awaited, so the form opens without delay.
    ownValues.save(LIVE_COURSE_COMMENTED, true);
    log('UserComment', { Code });
    push('CustomWebPage', { url: setting('COURSE_FEEDBACK_FORM') });
  };

  return (
    <View style={styles.row}>
      <Way icon="icon_support" text={words('applied.detail')} onPress={openDetail} />
      <Way
        icon="icon_play"
        text={words(Type === CourseType.onDemand ? 'applied.attend' : 'applied.replay')}
        onPress={onClickReplyButton}
      />
      {Type !== CourseType.withoutNotes && (
        <Way icon="icon_course_notes" text={words('notes')} onPress={openNotes} />
      )}
      {(!isPaid || unpaidAddOns(course).length > 0) && (
        <Way
          icon="icon_transaction_history_green"
          text={words(isPaid ? 'applied.payExtras' : 'applied.payFee')}
          mark={<ShakingMark />}
          onPress={onPay}
        />
      )}
      {isPaid && (
        <Way
          icon="btn_tab_note_selected"
          text={words('applied.survey')}
          mark={<ShakingMark text={words('applied.win')} />}
          onPress={onClickUserComment}
        />
      )}
      <ModalBottomSelector ref={picker} />
    </View>
  );
};

interface WayProps {
  icon: IconName;
  text: string;
  mark?: ReactNode;
  onPress: () => void;
}

/**
 * One button takes a quarter of the width. A paid course with notes and unpaid extras shows five:
 * details, replay, notes, payment and survey, so the last wraps to a second row.
 */
const Way = ({ icon, text, mark, onPress }: WayProps) => (
  <Buttons aria-label={text} viewStyles={styles.place} style={styles.way} onPress={onPress}>
    <View>
      <Icon name={icon} size={32} color={Colors.Logo} />
      {mark}
    </View>
    <Line color={Colors.Logo}>{text}</Line>
  </Buttons>
);

const styles = StyleSheet.create({
  row: {
    paddingTop: 24,
    flexDirection: 'row',
    flexWrap: 'wrap',
    rowGap: 20,
    borderTopWidth: 1,
    borderTopColor: Colors.horizontalDivider,
  },
  place: { width: '25%' },
  way: { alignItems: 'center', gap: 6 },
});
