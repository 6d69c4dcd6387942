import { notice } from '@/components/dialogs/notice';
import { t } from '@/i18n/Translations';
import { isShortTermCourse } from '@/marketplace/case/caseRules';
import { AWS3Manager } from '@/net/AWS3Manager';
import { ask } from '@/net/ask';
import { lookForChange } from '@/net/askChecked';
import { askAfterLoss } from '@/net/askRepeatable';
import type { ChatMessage } from '@/net/records';
import { requests } from '@/net/requests';
import { done, isReplyLost, mapResult, type Result } from '@/net/results';
import { serverTime } from '@/platform/clock';
import { deviceOS } from '@/platform/device';
import { AppStatusManager } from '@/session/AppStatusManager';
import { isContinueSendingNumber } from '@/tools/contactGuards';
import { blocksAccount, forbiddenIn, warningFor } from '../model/contactGuard';
import { missingFrom } from '../model/history';
import {
  type ChatItem,
  type ChatroomMessage,
  contentOf,
  Delivery,
  isKind,
  newItemId,
  systemItem,
} from '../model/items';
import { storedMessages } from '../room/askStep';
import { question } from '../room/dialogs';
import { logTap, type Room } from '../room/Room';
import { readRoom, removeUnseenMsg } from '../room/reading';
import { latestVisit } from '../room/unsent';
import { roomText } from '../roomText';
import { updateAccountBlockUser } from './accountBlock';

type Content = Omit<ChatMessage, 'SenderID'>;

type Shown = Pick<ChatItem, 'text' | 'image' | 'audio' | 'pdf'>;

const addBubble = (room: Room, shown: Shown): string => {
  const _id = newItemId();
  room.add({ _id, createdAt: serverTime(), user: { _id: room.userID }, status: Delivery.sending, ...shown });
  return _id;
};

/** Whether a message of which nobody knows has arrived. */
const hasArrived = async (room: Room, id: string, asking: typeof askAfterLoss): Promise<Result<boolean>> =>
  mapResult(
    await storedMessages(room, asking),
    (stored) => !missingFrom(stored, latestVisit(room).get().messages).some(({ _id }) => _id === id),
  );

const hasArrivedAfterLoss = async (room: Room, id: string): Promise<boolean> => {
  const found = await lookForChange(() => hasArrived(room, id, askAfterLoss), Boolean);
  return found.kind === 'done' && found.value;
};

/** Sends a message, even if the user leaves the room meanwhile. True when the server has it. */
const deliver = async (room: Room, id: string, content: Content): Promise<boolean> => {
  const update = (fields: Pick<ChatItem, 'status' | 'content'>) => latestVisit(room).update(id, fields);
  update({ content: contentOf(content) });
  const reply = ask(requests.sendChatMsg({ ...room.ids, SenderID: room.userID, ...content }));
  removeUnseenMsg(room);
  const outcome = await reply;
  const isLost = isReplyLost(outcome);
  const isStored = outcome.kind === 'done' || (isLost && (await hasArrivedAfterLoss(room, id)));
  if (isStored) update({ status: Delivery.sent });
  else update({ status: Delivery.failed, ...(!isLost && { content: undefined }) });
  // After a refusal, read the room: it may have closed or been locked without a push to this phone.
  if (outcome.kind === 'refused') readRoom(room);
  return isStored;
};

const remindOfCancelling = (room: Room): void => {
  const { caseDetail = {}, messages } = room.get();
  if (room.isTutor || !isShortTermCourse(caseDetail)) return;
  if (!messages.some((item) => isKind(item, 'StudentRejectReminder')))
    room.add(systemItem('StudentRejectReminder'));
};

const deliverText = async (room: Room, id: string, text: string): Promise<void> => {
  const { caseDetail, afterFirstLesson } = room.get();
  const delivery = deliver(room, id, { Message: text, AfterFirstLesson: afterFirstLesson });
  if (caseDetail && blocksAccount(text, { caseDetail, afterFirstLesson }, room.isTutor))
    updateAccountBlockUser(room);
  if (await delivery) remindOfCancelling(room);
};

/** Refuses a text that would complete a phone number begun in earlier messages, and tells the user. */
const refusesNumber = (room: Room, text: string | undefined, before: ChatroomMessage[]): boolean => {
  if (!isContinueSendingNumber(room.userID, text, before)) return false;
  const reason = roomText(
    room.isTutor ? 'sendMsgFailedContinuosPhoneTutor' : 'sendMsgFailedContinuosPhoneStudent',
  );
  room.openDialog({ ...notice(roomText('sendMsgFailed'), reason), middleWord: t('General.confirm') });
  return true;
};

/** Sends a text that the contact guard lets through. False when it stays in the composer. */
export const onSend = (room: Room, text: string): boolean => {
  const { isTutor } = room;
  const { caseDetail, afterFirstLesson, messages } = room.get();
  if (!caseDetail) return false;
  const match = { caseDetail, afterFirstLesson };

  const forbidden = forbiddenIn(text, match, isTutor);
  if (forbidden) {
    room.openDialog(notice(roomText('sendMsgFailed'), roomText(forbidden)));
    return false;
  }
  logTap(room, 'SendMessage');
  // Failed messages don't count here: each is checked when it is sent again.
  const sent = messages.filter(({ status }) => status !== Delivery.failed);
  if (refusesNumber(room, text, sent)) return false;

  deliverText(room, addBubble(room, { text }), text);
  const warning = warningFor(text, match, isTutor);
  if (warning) room.add(systemItem(warning, { text: roomText(isTutor ? 'pen1' : 'pen2') }));
  room.handles.list.current?.scrollTo();
  return true;
};

const uploadAndDeliver = async (
  room: Room,
  id: string,
  file: { uri: string; fileType: 'IMAGE' | 'PDF' | 'AUDIO' },
  contentAt: (url: string) => Content,
): Promise<void> => {
  const uploaded = await AWS3Manager.put({ ...file, CID: room.ids.CID, SenderID: room.userID });
  if (uploaded.kind === 'done') await deliver(room, id, contentAt(uploaded.value));
  else latestVisit(room).update(id, { status: Delivery.failed });
};

const send = (room: Room, id: string, { text, image, pdf, audio }: Shown): void => {
  if (text) deliverText(room, id, text);
  else if (image) uploadAndDeliver(room, id, { uri: image, fileType: 'IMAGE' }, (Image) => ({ Image }));
  else if (pdf)
    uploadAndDeliver(room, id, { uri: pdf.url, fileType: 'PDF' }, (url) => ({ PDF: { ...pdf, url } }));
  else if (audio)
    uploadAndDeliver(room, id, { uri: audio.url, fileType: 'AUDIO' }, (url) => ({
      Audio: { ...audio, url },
    }));
};

/**
 * Sends what took a while to make. The user may have left the room since, or even logged out: then it stands there as
 * failed, for this user alone to send again.
 */
const sendNew = (visit: Room, shown: Shown): void => {
  const room = latestVisit(visit);
  const id = addBubble(room, shown);
  if (AppStatusManager.getId() === room.userID) send(room, id, shown);
  else room.update(id, { status: Delivery.failed });
  visit.handles.list.current?.scrollTo();
};

export const setImage = (room: Room, uri: string): void => sendNew(room, { image: uri });

export const setPDF = (room: Room, uri: string, fileName: string): void =>
  sendNew(room, { pdf: { url: uri, fileName } });

export const setRecord = (room: Room, path: string, duration: number): void => {
  const url = deviceOS() === 'android' && path.startsWith('/') ? `file://${path}` : path;
  sendNew(room, { audio: { url, duration } });
};

/**
 * Sends a failed message again, but only once the history shows that it didn't arrive after all. The message keeps its
 * id, by which a later visit knows it.
 */
export const sendAgain = async (room: Room, item: ChatItem): Promise<void> => {
  const { _id } = item;
  const others = () =>
    latestVisit(room)
      .get()
      .messages.filter((other) => other._id !== _id);
  const update = (status: number) => latestVisit(room).update(_id, { status });
  const hasFailed = room.get().messages.some((held) => held._id === _id && held.status === Delivery.failed);
  if (!hasFailed || refusesNumber(room, item.text, others())) return;
  update(Delivery.sending);
  const found = item.content === undefined ? done(false) : await hasArrived(room, _id, ask);
  if (found.kind !== 'done') return update(Delivery.failed);
  if (found.value) return update(Delivery.sent);
  latestVisit(room).set({
    messages: [{ ...item, status: Delivery.sending, createdAt: serverTime() }, ...others()],
  });
  room.handles.list.current?.scrollTo();
  send(room, _id, item);
};

/** Removes a failed message if the user agrees. If the server has it after all, the next reading shows it as sent. */
export const removeFailed = (room: Room, { _id }: ChatItem): void =>
  room.openDialog(
    question({
      title: roomText('removeFailed'),
      rightWord: roomText('remove'),
      rightOnPress() {
        const { messages } = room.get();
        room.set({
          messages: messages.filter((item) => item._id !== _id || item.status !== Delivery.failed),
        });
        readRoom(room);
      },
    }),
  );
