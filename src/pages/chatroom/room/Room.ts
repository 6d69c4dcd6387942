import { type ComponentType, createContext, createRef, use, useSyncExternalStore } from 'react';
import type { AlertsHandle } from '@/components/dialogs/Alerts';
import type { ModalHandle } from '@/components/layers/useModalHandle';
import type { ModalPDFReaderHandle } from '@/components/media/ModalPDFReader';
import type { PageHandle } from '@/components/page/usePage';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import type { PageKey } from '@/managers/routeParams';
import type { ChatroomParams } from '@/managers/routeParams/chatroom';
import type { ask } from '@/net/ask';
import type { MatchCaseRecord, SystemMessageType } from '@/net/records';
import type { StepsHandle } from '@/pages/confirmcase/steps/ModalChatroomSteps';
import type { ChatroomProps } from '../ChatroomProps';
import type { isAbleToConfirmCase } from '../model/confirmStep';
import type { ChatroomMessage, SystemItem } from '../model/items';
import type { getMoreOption } from '../model/moreMenu';
import type { statusRowOf } from '../model/statusRow';
import type { RoomStore } from './roomStore';

/** What one kind of chatroom does in its own way. What follows from the case's type is in `model/caseTypeRules`. */
export interface RoomVariant {
  /** Stands under the conversation of an unlocked room. */
  Composer?: ComponentType;
  /** A kind without a drawing here is shown as its text. */
  boxes: Partial<Record<SystemMessageType, ComponentType<{ item: SystemItem }>>>;
  /** Stands at the top of the conversation. */
  instruction?: (isTutor: boolean) => string;
  onOpen?: (room: Room) => void;
  contactCSSupport: (openingText: string) => void;
  isAbleToConfirmCase: typeof isAbleToConfirmCase;
  /** Tells a side that is not able to confirm what comes first. */
  whyNotYet: (isTutor: boolean) => string;
  getMoreOption: typeof getMoreOption;
  statusRowOf: typeof statusRowOf;
}

export interface ListHandle {
  /** To the newest item when none is given. */
  scrollTo(item?: ChatroomMessage): void;
}

export const createHandles = () => ({
  list: createRef<ListHandle>(),
  toast: createRef<AlertsHandle>(),
  pdfReader: createRef<ModalPDFReaderHandle>(),
  steps: createRef<StepsHandle>(),
  form: createRef<ModalHandle>(),
  caseDetail: createRef<ModalHandle>(),
  quickMatchDetail: createRef<ModalHandle>(),
  more: createRef<ModalHandle>(),
  reasons: createRef<ModalHandle>(),
  complaint: createRef<ModalHandle>(),
  renewal: createRef<ModalHandle>(),
  phone: createRef<ModalHandle>(),
});

/** One open chatroom, which every step of a match takes as its first argument. It keeps its identity. */
export interface Room extends RoomStore, Pick<PageHandle, 'submit' | 'dialog' | 'openDialog' | 'showError'> {
  ids: { CID: number; SID: number; TID: number };
  userID: number;
  isTutor: boolean;
  openedAt: number;
  pageKey: PageKey;
  variant: RoomVariant;
  handles: ReturnType<typeof createHandles>;
  /** What the host and the route say now. */
  inputs(): ChatroomProps & Partial<ChatroomParams>;
  /** No other page covers it. */
  isInFront(): boolean;
  /** These two never come back once the room has closed. */
  ask: typeof ask;
  whileOpen<Result>(work: Promise<Result>): Promise<Result>;
}

export const RoomContext = createContext<Room | null>(null);

export const useRoom = (): Room => {
  const room = use(RoomContext);
  if (!room) throw new Error('A piece of the chatroom is drawn outside it');
  return room;
};

/** Redraws only when what is selected changes. */
export const useRoomState = <Value>(select: (state: ReturnType<Room['get']>) => Value): Value => {
  const room = useRoom();
  return useSyncExternalStore(room.subscribe, () => select(room.get()));
};

export const useRecord = (): MatchCaseRecord | undefined => useRoomState((state) => state.caseDetail);

/** Logs a tap under the name of the user's side. */
export const logTap = ({ isTutor }: Room, action: string, params?: Record<string, string | number>): void =>
  AnalyticsManager.logEvent(`C_${isTutor ? 'Tutor' : 'Student'}_Chatroom_${action}`, params);

export const logEvents = (names: string[], params?: Record<string, string | number>): void => {
  for (const name of names) AnalyticsManager.logEvent(name, params);
};
