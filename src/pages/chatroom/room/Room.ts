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

/** What differs between kinds of chatroom. What depends on the case's type is in `model/caseTypeRules`. */
export interface RoomVariant {
  /** Shown below the conversation once the room is unlocked. */
  Composer?: ComponentType;
  /** The box for each type of system message. A type without one is shown as text. */
  boxes: Partial<Record<SystemMessageType, ComponentType<{ item: SystemItem }>>>;
  /** Shown at the top of the conversation. */
  instruction?: (isTutor: boolean) => string;
  onOpen?: (room: Room) => void;
  contactCSSupport: (openingText: string) => void;
  isAbleToConfirmCase: typeof isAbleToConfirmCase;
  /** Tells a user who can't confirm yet what must happen first. */
  whyNotYet: (isTutor: boolean) => string;
  getMoreOption: typeof getMoreOption;
  statusRowOf: typeof statusRowOf;
}

export interface ListHandle {
  /** Scrolls to the item, or to the newest one. */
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

/** One open chatroom, the first argument of every step of a match. It stays the same object until the room closes. */
export interface Room extends RoomStore, Pick<PageHandle, 'submit' | 'dialog' | 'openDialog' | 'showError'> {
  ids: { CID: number; SID: number; TID: number };
  userID: number;
  isTutor: boolean;
  openedAt: number;
  pageKey: PageKey;
  variant: RoomVariant;
  handles: ReturnType<typeof createHandles>;
  /** The current props from the page and parameters of the route. */
  inputs(): ChatroomProps & Partial<ChatroomParams>;
  /** True while no other page covers the room. */
  isInFront(): boolean;
  /** `ask` and `whileOpen` never resolve once the room has closed. */
  ask: typeof ask;
  whileOpen<Result>(work: Promise<Result>): Promise<Result>;
}

export const RoomContext = createContext<Room | null>(null);

export const useRoom = (): Room => {
  const room = use(RoomContext);
  if (!room) throw new Error('A piece of the chatroom is drawn outside it');
  return room;
};

/** Redraws the component only when the selected value changes. */
export const useRoomState = <Value>(select: (state: ReturnType<Room['get']>) => Value): Value => {
  const room = useRoom();
  return useSyncExternalStore(room.subscribe, () => select(room.get()));
};

export const useRecord = (): MatchCaseRecord | undefined => useRoomState((state) => state.caseDetail);

/** Logs a tap under the name of the user's role. */
export const logTap = ({ isTutor }: Room, action: string, params?: Record<string, string | number>): void =>
  AnalyticsManager.logEvent(`C_${isTutor ? 'Tutor' : 'Student'}_Chatroom_${action}`, params);

export const logEvents = (names: string[], params?: Record<string, string | number>): void => {
  for (const name of names) AnalyticsManager.logEvent(name, params);
};
