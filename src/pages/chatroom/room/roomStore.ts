import type { MatchCaseRecord } from '@/net/records';
import { createListeners } from '@/platform/listeners';
import { withUnsentLast } from '../model/history';
import type { ChatroomMessage } from '../model/items';
import { type MatchEvent, matchTransition } from '../model/matchTransitions';
import { type RoomState, startingState } from '../model/roomState';
import { draftAfter } from '../model/terms';

/** The state of one room. It lives outside React, so that each component redraws only for its own part of it. */
export const createRoomStore = (isTutor: boolean, openersRecord?: MatchCaseRecord) => {
  const changes = createListeners();
  let state = startingState(openersRecord);

  const set = (part: Partial<RoomState>): void => {
    const next = { ...state, ...part, ...(part.messages && { messages: withUnsentLast(part.messages) }) };
    state = { ...next, draftTerms: draftAfter(next.draftTerms, state, next) };
    changes.notify();
  };

  const reading = {
    running: undefined as Promise<void> | undefined,
    /** News has overtaken the reading under way. */
    isOvertaken: false,
    /** A form or menu waits for the record. */
    isAwaited: false,
    /** How many steps were taken or heard of. */
    steps: 0,
  };

  return {
    subscribe: changes.subscribe,
    get: (): RoomState => state,
    set,
    reading,
    add: (item: ChatroomMessage): void => set({ messages: [item, ...state.messages] }),
    update: (id: string, fields: { status?: number; content?: string }): void =>
      set({ messages: state.messages.map((item) => (item._id === id ? { ...item, ...fields } : item)) }),
    apply(event: MatchEvent): void {
      const { caseDetail } = state;
      reading.isOvertaken = true;
      reading.steps += 1;
      if (!caseDetail) return;
      set(matchTransition({ ...state, caseDetail }, event, isTutor));
    },
  };
};

export type RoomStore = ReturnType<typeof createRoomStore>;
