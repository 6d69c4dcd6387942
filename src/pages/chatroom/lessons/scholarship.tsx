/*
 * Shows what a scholarship is and lets the user collect one that a system message offers.
 * `showCollectDialog` lists the lessons behind the offer, and its right button runs `collect`,
 * which sends the request, marks the message as done and then reads the room and the wallet again.
 */
import { notice } from '@/components/dialogs/notice';
import { Highlighted, Paragraph } from '@/components/text/Paragraph';
import { t } from '@/i18n/Translations';
import { scholarshipDialog } from '@/marketplace/money/ScholarshipInfo';
import { BoxStatus } from '@/net/records';
import { requests } from '@/net/requests';
import type { SystemItem } from '../model/items';
import { lessonsBefore } from '../model/lessonRows';
import { lessonTimeText } from '../model/times';
import { askStep, type Shows } from '../room/askStep';
import { confirmFailed, failsWith, question } from '../room/dialogs';
import { logTap, type Room } from '../room/Room';
import { readRoom, refreshWallet } from '../room/reading';

export const showScholarshipInfoDialog = (room: Room): void => {
  logTap(room, 'Scholarship_Information');
  room.openDialog(scholarshipDialog(room.get().wallet?.scholarship));
};

/**
 * Joins the lines with line breaks and puts the highlighted remark on a line of its own below
 * them.
 */
const withRemark = (lines: string[], remark: string) => (
  <Paragraph>
    {`${lines.join('\n')}\n`}
    <Highlighted>{remark}</Highlighted>
  </Paragraph>
);

const collect = async (
  room: Room,
  { msgID = '', scholarship = 0, transaction }: SystemItem,
): Promise<void> => {
  logTap(room, 'get_Scholarship');
  const request = requests.redeemScholarship({ ...room.ids, msgID, scholarship, transaction });
  // The proof of success lies in the messages, not the record: the system message with this
  // `msgID` must have reached the status `done`.
  const isCollected: Shows = (_record, messages) =>
    messages.some((item) => item.system && item.msgID === msgID && item.status === BoxStatus.done);
  // On failure the message stays collectable, since `collected` is applied only after a successful
  // request.
  if (!(await room.submit(() => askStep(room, request, isCollected), failsWith(room, confirmFailed)))) return;
  room.apply({ kind: 'collected', msgID });
  room.openDialog({
    ...notice(t('ScholarshipDistribute.title2')),
    content: withRemark(
      [t('ScholarshipDistribute.phrase3', { value: scholarship })],
      t('ScholarshipDistribute.phrase4'),
    ),
  });
  // Neither reading is awaited, so the success dialog doesn't wait for fresh data.
  readRoom(room);
  refreshWallet(room);
};

/**
 * The lessons are those that `lessonsBefore` finds for the message's creation time, not for the
 * moment of the press. A missing amount shows as 0, which is also what `collect` would send.
 */
export const showCollectDialog = (room: Room, item: SystemItem): void => {
  const lessons = lessonsBefore(item.createdAt, room.get().caseDetail ?? {});
  const lines = [
    t('ScholarshipDistribute.phrase0'),
    ...lessons.map(({ Time }) => lessonTimeText(Time)),
    t('ScholarshipDistribute.phrase1', { value: item.scholarship ?? 0 }),
  ];
  room.openDialog(
    question({
      title: t('ScholarshipDistribute.title'),
      content: withRemark(lines, t('ScholarshipDistribute.phrase2')),
      rightWord: t('ScholarshipDistribute.get'),
      rightOnPress: () => collect(room, item),
    }),
  );
};
