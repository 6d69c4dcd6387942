/*
 * Draws the system messages about lessons: signing one, a finished one, the end of tuition, and
 * the offers and reminders of renewal. Each box turns its item's status into a tone, icon and
 * button, and leaves the work to functions in attendance, renewal, scholarship or support. Times,
 * counts and terms come from the item, so a box describes the moment it was written for.
 */
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { isPaidOnPlatform } from '@/marketplace/case/caseRules';
import { feeLabel, lengthText } from '@/marketplace/case/caseTexts';
import { BoxStatus } from '@/net/records';
import { isPassedOn } from '@/pages/confirmcase/more/lessonsTaken';
import { beginSigning } from '../lessons/attendance';
import { showRenewalOffer } from '../lessons/renewal';
import { showScholarshipInfoDialog } from '../lessons/scholarship';
import type { SystemItem } from '../model/items';
import { formatTime } from '../model/times';
import { useRecord, useRoom } from '../room/Room';
import { contactCSSupport } from '../room/support';
import { type RoomTextKey, roomText } from '../roomText';
import { isVoid } from './NoticeBoxes';
import { BoxButton, BoxText, SystemBox } from './SystemBox';

/**
 * A missing status counts as 0 and so as not done.
 */
const isDone = ({ status = 0 }: SystemItem): boolean => status > 0;

export const LessonSignBox = ({ item }: { item: SystemItem }) => {
  const room = useRoom();
  const { lessonTime = 0 } = item;
  const isOver = isDone(item);
  // Three tests of the status work side by side: open selects the word on the button, a positive
  // value the grey look, and done takes the press away. A new status has to be checked against all
  // three.
  return (
    <SystemBox
      item={item}
      tone={isOver ? 'settled' : 'active'}
      icon={isOver ? 'checkbox_tick_grey' : 'icon_tick_orange'}
      heading={`${roomText('accordingtoRecord')}${formatTime(lessonTime, 'MM/DD A hh時mm分')}${roomText('pleasesign')}`}
      isRuled
    >
      <BoxButton
        text={roomText(item.status === BoxStatus.open ? 'sign' : 'signed')}
        color={isOver ? Colors.LightGray : undefined}
        onPress={item.status === BoxStatus.done ? undefined : () => beginSigning(room, lessonTime)}
      />
    </SystemBox>
  );
};

export const LessonFinishBox = ({ item }: { item: SystemItem }) => {
  const room = useRoom();
  const askSupport = () => {
    AnalyticsManager.logEvent('C_Student_Chatroom_CSSupport_Attendance');
    contactCSSupport(room, roomText('attendanceQuestion'));
  };
  const heading = `${roomText('tutorat')}${formatTime(item.lessonTime ?? 0, 'MM/DDAhh時')}${roomText('donesign')}`;
  return (
    <SystemBox item={item} tone="active" icon="icon_tick_orange" heading={heading} isRuled>
      <BoxButton text={roomText('cs')} onPress={askSupport} />
    </SystemBox>
  );
};

export const LessonAbortBox = ({ item }: { item: SystemItem }) => {
  const { lessonCompleted = 0, terms } = item;
  const { isTutor } = useRoom();
  // The item's own terms win over the room's record, so price and length are those that the
  // message carries.
  const record = { ...useRecord(), ...terms };
  // With 3 lessons completed the heading has four lines: the notice, the count 3, the lesson
  // length and the fee. With 0 or no count it is the short notice alone.
  const lines =
    lessonCompleted > 0
      ? [
          roomText('studentcanceltutition_lesson'),
          `${roomText('lessontaken')}${lessonCompleted}${roomText('class')}`,
          `${roomText('eachlessonhour')}：${lengthText(record)}`,
          `${feeLabel(record)}：$${record.Price ?? ''}`,
        ]
      : [roomText('studentcanceltutition')];
  // The two notes exclude each other: once isPassedOn holds, the one about payment is left out for
  // both sides, and only the student reads a line in its place. Otherwise a case paid on the
  // platform adds a line worded for the reader's role.
  if (isPassedOn(record, item.createdAt)) {
    if (!isTutor) lines.push(roomText('passedOn'));
  } else if (isPaidOnPlatform(record)) lines.push(roomText(isTutor ? 'salaryOfEnded' : 'phrase30'));
  return <SystemBox item={item} tone={isVoid(item) ? 'over' : 'active'} heading={lines.join('\n')} />;
};

export const RenewalOfferBox = ({ item }: { item: SystemItem }) => {
  const room = useRoom();
  const isOver = isDone(item);
  const tone = isOver ? 'settled' : 'active';
  // Only an open offer can be pressed; with another status the button stays visible, but grey and
  // without an action.
  const isOpen = item.status === BoxStatus.open;
  return (
    <SystemBox
      item={item}
      tone={tone}
      icon={isOver ? 'icon_cross_gray' : 'icon_tick_orange'}
      heading={roomText('reissuanceTitle')}
      isTitle
      isRuled
    >
      <BoxText tone={tone}>{item.text}</BoxText>
      <BoxButton
        text={roomText('knowreissuance')}
        color={isOpen ? undefined : Colors.LightGray}
        onPress={isOpen ? () => showRenewalOffer(room) : undefined}
      />
    </SystemBox>
  );
};

/**
 * Types without an entry here fall back to 'studentRenewalReminder' in ReminderBox.
 */
const REMINDERS: Partial<Record<SystemItem['type'], RoomTextKey>> = {
  StudentRejectReminder: 'studentRejectTutorReminder',
  StudentConfirmedRenewalReminder: 'studentConfirmedReminder',
};

export const ReminderBox = ({ item }: { item: SystemItem }) => {
  const room = useRoom();
  return (
    <SystemBox
      item={item}
      tone="green"
      heading={`${t('Modal.reminder')}:\n${roomText(REMINDERS[item.type] ?? 'studentRenewalReminder')}`}
    >
      <BoxButton
        text={roomText('aboutRenewal')}
        color={Colors.Logo}
        onPress={() => showScholarshipInfoDialog(room)}
      />
    </SystemBox>
  );
};
