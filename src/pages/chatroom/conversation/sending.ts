import { notice } from '@/components/dialogs/notice';
import { t } from '@/i18n/Translations';
import { isShortTermCourse } from '@/marketplace/case/caseRules';
import { AWS3Manager } from '@/net/AWS3Manager';
import { ask } from '@/net/ask';
import { askAfterLoss } from '@/net/askRepeatable';
import type { ChatMessage } from '@/net/records';
import { requests } from '@/net/requests';
import { now } from '@/platform/clock';
import { deviceOS } from '@/platform/device';
import { isContinueSendingNumber } from '@/tools/contactGuards';
import { blocksAccount, forbiddenIn, warningFor } from '../model/contactGuard';
import { missingFrom, readHistory } from '../model/history';
import { type ChatItem, contentOf, Delivery, isKind, newItemId, systemItem } from '../model/items';
import { logTap, type Room } from '../room/Room';
import { removeUnseenMsg } from '../room/reading';
import { roomText } from '../roomText';
import { updateAccountBlockUser } from './accountBlock';

type Content = Omit<ChatMessage, 'SenderID'>;

type Shown = Pick<ChatItem, 'text' | 'image' | 'audio' | 'pdf'>;

const addBubble = (room: Room, shown: Shown): string => {
  const _id = newItemId();
  room.add({ _id, createdAt: now(), user: { _id: room.userID }, status: Delivery.sending, ...shown });
  return _id;
};

/** Whether the server has a message whose reply was lost; undefined when it can't be asked. */
const hasArrived = async (room: Room, id: string): Promise<boolean | undefined> => {
  const answer = await askAfterLoss(requests.getChatMsg(room.ids));
  const history = answer.kind === 'done' ? answer.value?.[0] : undefined;
  if (!history) return undefined;
  const { messages, afterFirstLesson } = room.get();
  const read = readHistory(history, { userID: room.userID, isTutor: room.isTutor, afterFirstLesson });
  return !missingFrom(read.messages, messages, room.userID).some(({ _id }) => _id === id);
};

/** Goes on when the user has left the room meanwhile. True when the server has the message. */
const deliver = async (room: Room, id: string, content: Content): Promise<boolean> => {
  room.update(id, { content: contentOf(content) });
  const reply = ask(requests.sendChatMsg({ ...room.ids, SenderID: room.userID, ...content }));
  removeUnseenMsg(room);
  const { kind } = await reply;
  const isStored = kind === 'done' || (kind === 'noConnection' && (await hasArrived(room, id)) === true);
  room.update(id, { status: isStored ? Delivery.sent : Delivery.failed });
  return isStored;
};

const remindOfCancelling = (room: Room): void => {
  const { caseDetail = {}, messages } = room.get();
  if (room.isTutor || !isShortTermCourse(caseDetail)) return;
  if (!messages.some((item) => isKind(item, 'StudentRejectReminder')))
    room.add(systemItem('StudentRejectReminder'));
};

const sendText = async (room: Room, text: string): Promise<void> => {
  const content = { Message: text, AfterFirstLesson: room.get().afterFirstLesson };
  if (await deliver(room, addBubble(room, { text }), content)) remindOfCancelling(room);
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
  if (isContinueSendingNumber(room.userID, text, messages)) {
    const reason = roomText(
      isTutor ? 'sendMsgFailedContinuosPhoneTutor' : 'sendMsgFailedContinuosPhoneStudent',
    );
    room.openDialog({ ...notice(roomText('sendMsgFailed'), reason), middleWord: t('General.confirm') });
    return false;
  }

  sendText(room, text);
  if (blocksAccount(text, match, isTutor)) updateAccountBlockUser(room);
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
  else room.update(id, { status: Delivery.failed });
};

export const setImage = (room: Room, uri: string): void => {
  uploadAndDeliver(room, addBubble(room, { image: uri }), { uri, fileType: 'IMAGE' }, (Image) => ({ Image }));
  room.handles.list.current?.scrollTo();
};

export const setPDF = (room: Room, uri: string, fileName: string): void => {
  const id = addBubble(room, { pdf: { url: uri, fileName } });
  uploadAndDeliver(room, id, { uri, fileType: 'PDF' }, (url) => ({ PDF: { url, fileName } }));
  room.handles.list.current?.scrollTo();
};

export const setRecord = (room: Room, path: string, duration: number): void => {
  const uri = deviceOS() === 'android' && path.startsWith('/') ? `file://${path}` : path;
  const id = addBubble(room, { audio: { url: uri, duration } });
  uploadAndDeliver(room, id, { uri, fileType: 'AUDIO' }, (url) => ({ Audio: { url, duration } }));
};

/** A message that seemed to fail may have arrived, so it goes out again only once the history is known to lack it. */
export const sendAgain = async (room: Room, { _id, text, image, pdf, audio }: ChatItem): Promise<void> => {
  room.update(_id, { status: Delivery.sending });
  const isStored = await hasArrived(room, _id);
  if (isStored !== false) return room.update(_id, { status: isStored ? Delivery.sent : Delivery.failed });
  room.set({ messages: room.get().messages.filter((item) => item._id !== _id) });
  if (text) sendText(room, text);
  else if (image) setImage(room, image);
  else if (pdf) setPDF(room, pdf.url, pdf.fileName);
  else if (audio) setRecord(room, audio.url, audio.duration);
};
