import { useEffect, useSyncExternalStore } from 'react';
import { WebSocketManager } from '@/net/WebSocketManager';
import { AppStatusManager } from '@/session/AppStatusManager';
import { SearchCaseManager } from '@/session/SearchCaseManager';

export const isFavouriteTutor = (id?: number): boolean =>
  [AppStatusManager.getFavouriteTutor()].flat().some((favourite) => favourite === id);

/** True while the tutor is a favourite. Follows changes made on any page. */
export const useIsFavourite = (id?: number): boolean =>
  useSyncExternalStore(SearchCaseManager.followFavourites, () => isFavouriteTutor(id));

/** When the page closes, tutors just marked as favourites are no longer invited into the next new case. */
export const useForgetMarkedOnLeave = (): void => useEffect(() => SearchCaseManager.reset, []);

/**
 * Marks a tutor as favourite, which raises the count in the tutor's record, or removes the mark. True if the tutor is
 * a favourite now. With `isInvited`, the next new case invites the tutor.
 */
export const toggleFavourite = (id: number, isInvited = true): boolean => {
  if (isFavouriteTutor(id)) {
    SearchCaseManager.deleteTutor(id);
    return false;
  }
  SearchCaseManager.addTutor(id, isInvited);
  const SID = AppStatusManager.getId() ?? undefined;
  WebSocketManager.addTutorMultipleNumbers({ TID: id, type: 'TotalFavourite', SID });
  return true;
};
