import { Highlighted, Paragraph } from '@/components/text/Paragraph';
import { t } from '@/i18n/Translations';
import { isShortTermCourse } from '@/marketplace/case/caseRules';
import { CaseStatus } from '@/net/records';
import { requests } from '@/net/requests';
import { askStep } from '../room/askStep';
import { confirmFailed, failsWith, question } from '../room/dialogs';
import { logTap, type Room } from '../room/Room';
import { refreshRecord } from '../room/reading';
import { roomText } from '../roomText';

/** Starts a new term, whose lessons are then arranged like those of the first. True on success. */
export const renew = async (room: Room, NumOfClass: number): Promise<boolean> => {
  logTap(room, 'RenewCase');
  const request = requests.continueTuition({ ...room.ids, NumOfClass });
  const renewed = await room.submit(
    () =>
      askStep(
        room,
        request,
        (record) => record.Status === CaseStatus.talking && record.NumOfClass === NumOfClass,
      ),
    failsWith(room, confirmFailed),
  );
  if (!renewed) return false;
  // After a lost reply, the room may already show the renewal.
  if (room.get().caseDetail?.Status !== CaseStatus.talking) room.apply({ kind: 'renewed', NumOfClass });
  refreshRecord(room);
  return true;
};

/** Renews a course with the number of lessons that the student chose in the sheet. */
export const continueTuition = (room: Room, numOfClass: number): void => {
  if (isShortTermCourse(room.get().caseDetail ?? {})) renew(room, numOfClass);
};

export const showRenewalOffer = (room: Room): void => {
  logTap(room, 'Continue_Course_Information');
  room.openDialog(
    question({
      title: roomText('scholarshipWhyTitle'),
      content: (
        <Paragraph>
          {roomText('scholarshipWhyMsg1')}
          <Highlighted>{roomText('scholarshipWhyMsg1_highlight')}</Highlighted>
          {roomText('scholarshipWhyMsg2')}
          <Highlighted>{roomText('scholarshipWhyMsg2_highlight')}</Highlighted>
          {`${roomText('scholarshipWhyMsg3')}\n\n${roomText('scholarshipWhyMsg4')}`}
        </Paragraph>
      ),
      rightWord: t('ScholarshipInfo.applyreissuance'),
      rightOnPress: () => room.handles.renewal.current?.openModal(),
    }),
  );
};
