/*
 * Tells a student how to attend a course, by meeting, recording or seat in a room. It starts as a
 * folded card; a tap or the isEnterZoom flag unfolds it, and the flag goes on to join the meeting.
 * The classroom's type then decides which steps appear, and links, numbers and passwords in them
 * can be copied.
 */
import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { copyWithToast } from '@/components/dialogs/copyWithToast';
import type { PageHandle } from '@/components/page/usePage';
import { Colors } from '@/config/Colors';
import { setting } from '@/config/settings';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import type { CourseRecord } from '@/net/records';
import { serverTime } from '@/platform/clock';
import { Line } from '../common/Line';
import { layout } from '../common/layout';
import { joinClass } from '../common/meeting';
import { Pill } from '../common/Pill';
import { words } from '../common/words';
import { CopyLine } from './CopyLine';
import { isAttendanceTime } from './courseWindows';

/**
 * The types for which there are instructions below. With another type the block renders nothing.
 */
const KINDS = ['ZOOM', 'REPLAY', 'PHYSICAL'];

/**
 * An absent or empty text is ignored before the log, so neither an event nor a toast claims a
 * copy.
 */
const copy = (text?: string) => {
  if (!text) return;
  AnalyticsManager.logEvent('C_Student_AppliedLiveCourse_Copy');
  copyWithToast(text);
};

interface ClassroomBlockProps {
  page: PageHandle;
  course: CourseRecord;
  /** Unfolds the block at once and joins the meeting. */
  isEnterZoom?: boolean;
}

/** How to attend a course that is paid for. */
export const ClassroomBlock = ({ page, course, isEnterZoom }: ClassroomBlockProps) => {
  const [isExpanded, setIsExpanded] = useState(false);
  // Without a classroom Type becomes an empty string, which is not among KINDS, so the block stays
  // hidden.
  const { Type = '', ZOOM_ROOM_ID, ZOOM_ROOM_PWD } = course.Classroom ?? {};

  // Attendance is logged only if the server's time lies in the course's attendance window. The
  // block unfolds in either case, and as nothing folds it again, one mount logs this at most once
  // by tapping.
  const expand = () => {
    if (isAttendanceTime(course, serverTime()))
      AnalyticsManager.logEvent('C_Student_AppliedLiveCourse_Attendance', { Code: course.Code });
    setIsExpanded(true);
  };
  // A false result from joinClass means that the meeting was not entered, and the student is told
  // that it is not open yet.
  const enterZoomRoom = () => {
    if (!joinClass(course.Classroom, 'C_Student_LiveSeminar_EnterZoom'))
      page.showError(words('classroom.notYet'));
  };
  // Being an effect event, this uses the latest course and page while the effect below depends on
  // the flag alone. A refreshed course record therefore does not join the meeting a second time.
  const enterByItself = useEffectEvent(() => {
    expand();
    enterZoomRoom();
  });
  useEffect(() => {
    if (isEnterZoom) enterByItself();
  }, [isEnterZoom]);

  // This return has to stay below the hooks, since React needs the same hooks in the same order on
  // each render.
  if (!KINDS.includes(Type)) return null;
  const heading = <Line look="heading">{words('classroom.heading')}</Line>;
  if (!isExpanded)
    return (
      <Buttons aria-expanded={false} style={layout.card} onPress={expand}>
        {heading}
        <Line look="note" style={layout.centred}>
          {words('classroom.open')}
        </Line>
      </Buttons>
    );
  return (
    <View style={[layout.card, styles.open]}>
      {heading}
      {Type === 'ZOOM' && (
        <>
          <Step number={1} title={words('classroom.inApp')}>
            <Pill text={words('classroom.enter')} onPress={enterZoomRoom} />
          </Step>
          <WebStep note={words('classroom.webNote')} />
          <Step number={3} title={words('classroom.program')}>
            <CopyLine label={words('classroom.id')} value={ZOOM_ROOM_ID} onCopy={copy} />
            <CopyLine label={words('classroom.password')} value={ZOOM_ROOM_PWD} onCopy={copy} />
          </Step>
        </>
      )}
      {Type === 'REPLAY' && (
        <>
          <Step number={1} title={words('classroom.recorded')} />
          <WebStep />
        </>
      )}
      {Type === 'PHYSICAL' && (
        <>
          <Line>{words('classroom.seatFee')}</Line>
          <Line>
            {words('classroom.place', {
              place: course.CourseDetail?.ClassLocation || words('classroom.placeLater'),
            })}
          </Line>
          <Line>{words('classroom.enquiry', { phone: setting('COURSE_ENQUIRY_PHONE') })}</Line>
        </>
      )}
    </View>
  );
};

const Step = ({ number, title, children }: { number: number; title: string; children?: ReactNode }) => (
  <View style={layout.topRow}>
    <Line look="strong" color={Colors.Logo}>{`${number}.`}</Line>
    <View style={styles.step}>
      <Line look="strong">{title}</Line>
      {children}
    </View>
  </View>
);

/**
 * The second step for both meetings and recordings, which is why its number is fixed. Only the
 * meeting passes a note.
 */
const WebStep = ({ note }: { note?: string }) => (
  <Step number={2} title={words('classroom.web')}>
    <Line>{words('classroom.webSteps')}</Line>
    <CopyLine
      value={setting('WEB_SITE_URL')}
      onCopy={(address) => {
        // Copying the web address logs two events: this one, then the general one inside copy.
        AnalyticsManager.logEvent('CSA_LiveCourse_CopyLink_Tevrin');
        copy(address);
      }}
    />
    <Line look="note">{note}</Line>
  </Step>
);

const styles = StyleSheet.create({
  open: { gap: 14 },
  step: { flex: 1, gap: 6, alignItems: 'flex-start' },
});
