/*
 * Leads the tutor through signing a lesson. `beginSigning` goes straight to a confirming dialog,
 * except for the last lesson of a course's term: there a notice about automatic renewal comes
 * first, and the term must be renewed before the confirming dialog opens. Only that dialog's right
 * button sends the request; on success the room's state, the `onSigned` input and a success notice
 * follow in that order.
 */
import { StyleSheet, View } from 'react-native';
import type { AlertsModalOptions } from '@/components/dialogs/dialog';
import { notice } from '@/components/dialogs/notice';
import { Sizes } from '@/components/Sizes';
import { CaptionedPictures } from '@/components/text/CaptionedPictures';
import { Highlighted, Paragraph } from '@/components/text/Paragraph';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { type Failure, failureCode, failureText } from '@/net/failureText';
import type { MatchCaseRecord } from '@/net/records';
import { requests } from '@/net/requests';
import { isRenewedFirst } from '../model/caseTypeRules';
import { formatTime } from '../model/times';
import { askStep } from '../room/askStep';
import { failsWith, question } from '../room/dialogs';
import { logTap, type Room } from '../room/Room';
import { contactCSSupport } from '../room/support';
import { roomText } from '../roomText';
import { renew } from './renewal';

const NOT_DUE = -1324;
/**
 * The length of the term that `renewAndSign` orders. The tutor isn't asked for it.
 */
const AUTOMATIC_LESSONS = 4;

const BENEFITS = [
  { icon: 'icon_running_gray', caption: 'Tab3_Tutor.Chatroom.autoRenewalTutor_section2_item1' },
  { icon: 'icon_matchsuccess_gray', caption: 'Tab3_Tutor.Chatroom.autoRenewalTutor_section2_item2' },
  { icon: 'icon_medal_gray', caption: 'Tab3_Tutor.Chatroom.autoRenewalTutor_section2_item3' },
  { icon: 'icon_pig_gray', caption: 'Tab3_Tutor.Chatroom.autoRenewalTutor_section2_item4' },
] as const;

/**
 * Picks the dialog for a failed request. `NOT_DUE` gets one whose right button takes the tutor to
 * support; other codes get a plain notice with the failure's text.
 */
const signingFailed = (room: Room, failure: Failure): AlertsModalOptions =>
  failureCode(failure) === NOT_DUE
    ? question({
        title: t('General.error'),
        content: failureText(failure),
        rightWord: roomText('cs'),
        rightOnPress: () => contactCSSupport(room, roomText('signQuestion')),
      })
    : notice(t('General.error'), failureText(failure));

/**
 * Searches the record's own term and the terms in `LessonDateTimeRecord`, so a lesson is found
 * even when it isn't in the current list. A missing list counts as unsigned.
 */
const isSigned = (record: MatchCaseRecord, lessonTime: number): boolean =>
  [record, ...(record.LessonDateTimeRecord ?? [])].some((term) =>
    term.LessonDateTime?.some(({ Time, isTutorConfirm }) => Time === lessonTime && isTutorConfirm),
  );

const sign = async (room: Room, lessonTime: number): Promise<void> => {
  logTap(room, 'Attendance');
  const request = requests.tutorTakeAttendance({ ...room.ids, LessonTime: lessonTime, isConfirm: true });
  // The check on the record tells `askStep` what the room's data looks like once this lesson is
  // signed.
  const signed = await room.submit(
    () => askStep(room, request, (record) => isSigned(record, lessonTime)),
    failsWith(room, (failure) => signingFailed(room, failure)),
  );
  // `signingFailed` has supplied the dialog by now. Going on would mark the lesson as signed
  // without a confirmed signature.
  if (!signed) return;
  room.apply({ kind: 'signed', lessonTime });
  room.inputs().onSigned?.();
  room.openDialog(notice(roomText('signinSuccess')));
};

const showTutorAttendanceDialog = (room: Room, lessonTime: number): void => {
  logTap(room, 'Attendance');
  room.openDialog(
    question({
      title: roomText('confirmsign'),
      content: `${roomText('date')}:${formatTime(lessonTime, 'YYYY年MM/DDAhh時mm分')}`,
      rightOnPress: () => sign(room, lessonTime),
    }),
  );
};

const AutoRenewalNotice = () => (
  <View style={styles.notice}>
    <Paragraph style={styles.heading}>{roomText('autoRenewalTutor_section1_title')}</Paragraph>
    <Paragraph>{roomText('autoRenewalTutor_section1_desp')}</Paragraph>
    <Paragraph style={styles.heading}>{roomText('autoRenewalTutor_section2_title')}</Paragraph>
    <Paragraph>
      {roomText('autoRenewalTutor_section2_desp_pre')}
      <Highlighted color={Colors.red}>{roomText('autoRenewalTutor_section2_desp_hl')}</Highlighted>
      {roomText('autoRenewalTutor_section2_desp_suf')}
    </Paragraph>
    <CaptionedPictures pictures={BENEFITS} columns={2} />
  </View>
);

/**
 * If the student has renewed, a lesson later than `lessonTime` exists, so `isRenewedFirst` turns
 * false and no second term is ordered. Otherwise `renew` must return true; on false the lesson
 * stays unsigned. The confirming dialog is opened directly, as going through `beginSigning` could
 * bring the notice back.
 */
const renewAndSign = async (room: Room, lessonTime: number): Promise<void> => {
  // The student may have renewed while the notice was read.
  if (!isRenewedFirst(room.get().caseDetail, lessonTime) || (await renew(room, AUTOMATIC_LESSONS)))
    showTutorAttendanceDialog(room, lessonTime);
};

export const beginSigning = (room: Room, lessonTime: number): void => {
  if (!isRenewedFirst(room.get().caseDetail, lessonTime)) {
    showTutorAttendanceDialog(room, lessonTime);
    return;
  }
  room.openDialog({
    content: <AutoRenewalNotice />,
    middleWord: t('General.confirm'),
    disabledCloseModal: true,
    middleOnPress() {
      // Must come before `renewAndSign`, which opens the confirming dialog at once when no renewal
      // is needed. Closing afterwards would hit that new dialog instead of the notice.
      room.dialog.current?.closeModal();
      renewAndSign(room, lessonTime);
    },
  });
};

const styles = StyleSheet.create({
  notice: { gap: 8 },
  heading: { fontSize: Sizes.T4, fontWeight: 'bold', color: Colors.Logo },
});
