/*
 * Joins each chatroom with what is known of its tutor, and opens a room with that knowledge. The
 * hook collects the TIDs of the rooms, has names and profiles looked up separately, and returns a
 * function that merges both for one room. The opener hands the result on to the chat page.
 */
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { useNicknames } from '@/marketplace/account/useNicknames';
import { openStudentChatroom } from '@/marketplace/case/openers';
import type { ListedTutor, MatchCaseRecord } from '@/net/records';
import { padLeadingZeros } from '@/tools/texts';
import { useTutors } from '../useTutors';

export const CHAT_TUTOR_FIELDS = ['Sex', 'University', 'Major', 'Education_level'] as const;

export interface RoomTutor {
  name: string;
  lastLogin?: number;
  profile?: ListedTutor;
}

/**
 * Takes `unknown` because `TID` is typed as a number, though a bot's room carries this string
 * instead.
 */
export const isBot = (id: unknown): boolean => id === 'BOT';

export const tutorNumber = (TID: number): string => `[TID-${padLeadingZeros(TID, 5)}]`;

/** Finds the name and profile of a chatroom's tutor, as far as they have loaded. */
export const useRoomTutors = (rooms: readonly MatchCaseRecord[] | undefined) => {
  // Bots are left out of both lookups; their name comes from the translations.
  const ids = (rooms ?? []).map(({ TID }) => TID).filter((id) => !isBot(id));
  const nicknameOf = useNicknames(ids, rooms);
  const profileOf = useTutors(ids, CHAT_TUTOR_FIELDS, rooms);
  // Until a nickname has loaded the name is an empty string, while the other two fields are
  // undefined.
  return ({ TID }: MatchCaseRecord): RoomTutor => ({
    name: isBot(TID) ? t('Tab3_Student.StudentClassView.bot') : (nicknameOf(TID)?.Nickname ?? ''),
    lastLogin: nicknameOf(TID)?.LastLogin,
    profile: profileOf(TID),
  });
};

export const switchToChatroom = (room: MatchCaseRecord, { name, profile }: RoomTutor): void => {
  AnalyticsManager.logEvent('C_Student_CaseMatched_Item');
  openStudentChatroom(room, {
    caseId: room.ID,
    TID: room.TID,
    studentId: room.SID,
    nickName: name,
    tutorInfo: profile,
    from: 'FromStudentClassView',
  });
};
