/*
 * Builds the records, matches and messages that tests start from. Each sample begins with the
 * app's own starting values or fixed ones, and the caller's fields are spread last, so they win
 * over both.
 */
import type { MatchCaseRecord } from '@/net/records';
import { startingCase } from '@/session/CaseDataManager';
import type { ChatItem, ChatroomMessage } from './items';
import { type Match, startingState } from './roomState';

export const STUDENT = 1001;
export const TUTOR = 2001;

/** For tests: a fixed-charge case on which nothing has been proposed. */
export const sampleRecord = (fields: Partial<MatchCaseRecord> = {}): MatchCaseRecord => ({
  ...startingCase(),
  ...{ ID: 1, SID: STUDENT, TID: TUTOR, CaseType: 5, Status: 0, CreateTime: 0, LastUpdate: 0 },
  ...fields,
});

export const sampleMatch = (fields?: Partial<MatchCaseRecord>, messages: ChatroomMessage[] = []): Match => ({
  ...startingState(),
  caseDetail: sampleRecord(fields),
  messages,
});

/**
 * A message from the student; `text` and `content` hold the same words, and the time is fixed.
 */
export const ownText = (_id: string, text: string, status: number): ChatItem => ({
  ...{ _id, text, status },
  content: text,
  createdAt: 100,
  user: { _id: STUDENT },
});
