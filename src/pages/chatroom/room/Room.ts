import { createContext, createRef, use, useSyncExternalStore } from 'react';
import type { AlertsHandle } from '@/components/dialogs/Alerts';
import type { ModalHandle } from '@/components/layers/useModalHandle';
import type { ModalPDFReaderHandle } from '@/components/media/ModalPDFReader';
import type { PageHandle } from '@/components/page/usePage';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import type { PageKey } from '@/managers/routeParams';
import type { ChatroomParams } from '@/managers/routeParams/chatroom';
import { isManualCase } from '@/marketplace/case/caseRules';
import type { ask } from '@/net/ask';
import type { MatchCaseRecord } from '@/net/records';
import type { MoreMenuEntry } from '@/pages/confirmcase/more/ModalChatroomMore';
import type { StepsHandle } from '@/pages/confirmcase/steps/ModalChatroomSteps';
import type { ChatroomProps } from '../ChatroomProps';
import type { ChatroomMessage } from '../model/items';
import type { RoomStore } from './roomStore';

export interface ListHandle {
  /** Scrolls to the item, or to the newest one. */
  scrollTo(item?: ChatroomMessage): void;
}

export const createHandles = () => ({
  list: createRef<ListHandle>(),
  toast: createRef<AlertsHandle>(),
  pdfReader: createRef<ModalPDFReaderHandle>(),
  steps: createRef<StepsHandle>(),
  form: createRef<ModalHandle<[MatchCaseRecord]>>(),
  change: createRef<ModalHandle<[MatchCaseRecord]>>(),
  caseDetail: createRef<ModalHandle>(),
  quickMatchDetail: createRef<ModalHandle>(),
  more: createRef<ModalHandle<[readonly MoreMenuEntry[]]>>(),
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

/** True if staff match the case, so that the two can't write. Until its record has come, the page's route tells. */
export const isManualRoom = ({ get, inputs }: Room): boolean => {
  const { caseDetail } = get();
  return caseDetail ? isManualCase(caseDetail) : inputs().isManual === true;
};

export const useIsManualRoom = (): boolean => {
  const room = useRoom();
  return useRoomState(() => isManualRoom(room));
};

/** Logs a tap under the name of the user's role. */
export const logTap = ({ isTutor }: Room, action: string, params?: Record<string, string | number>): void =>
  AnalyticsManager.logEvent(`C_${isTutor ? 'Tutor' : 'Student'}_Chatroom_${action}`, params);

export const logEvents = (names: string[], params?: Record<string, string | number>): void => {
  for (const name of names) AnalyticsManager.logEvent(name, params);
};
