import { useEffect, useSyncExternalStore } from 'react';
import { WebSocketManager } from '@/net/WebSocketManager';
import { AppStatusManager } from '@/session/AppStatusManager';
import { SearchCaseManager } from '@/session/SearchCaseManager';

export const isFavouriteTutor = (id?: number): boolean =>
  [AppStatusManager.getFavouriteTutor()].flat().some((favourite) => favourite === id);

/** Follows the favourites, wherever they are changed. */
export const useIsFavourite = (id?: number): boolean =>
  useSyncExternalStore(SearchCaseManager.followFavourites, () => isFavouriteTutor(id));

/** Once this page has closed, the tutors who were just marked are no longer invited into the next new case. */
export const useForgetMarkedOnLeave = (): void => useEffect(() => SearchCaseManager.reset, []);

/** Makes a tutor a favourite, which the tutor's record counts, or takes that back. Tells whether it is one now. */
export const toggleFavourite = (id: number): boolean => {
  if (isFavouriteTutor(id)) {
    SearchCaseManager.deleteTutor(id);
    return false;
  }
  SearchCaseManager.addTutor(id);
  const SID = AppStatusManager.getId() ?? undefined;
  WebSocketManager.addTutorMultipleNumbers({ TID: id, type: 'TotalFavourite', SID });
  return true;
};
