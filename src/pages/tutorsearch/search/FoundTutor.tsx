/*
 * Draws one row of the search results and opens the tutor's profile when it is pressed. The press
 * is logged first, then the current filter is turned into the profile's parameters.
 */
import { memo } from 'react';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { navigate } from '@/managers/navigation';
import { RowItemTutorInfo } from '@/marketplace/tutor/RowItemTutorInfo';
import type { ListedTutor, NicknameRow } from '@/net/records';
import { AppStatusManager } from '@/session/AppStatusManager';
import type { Query } from '../filter/useSearch';
import { NewCaseBanner } from './NewCaseBanner';
import { profileParams } from './searchRequest';

/**
 * The banner stands above the rows with index 15, 30 and so on, never above the first.
 */
const ROWS_BETWEEN_BANNERS = 15;

/**
 * Logs one event with the index and, for the top rows, a second one numbered from 1: index 19 ends
 * in 'Item20', index 20 gets none. A guest is logged as a guest even in the premium search.
 */
const logRow = (index: number, isPremium: boolean) => {
  const isGuest = !AppStatusManager.isUserLogin();
  const [event, numbered] =
    isPremium && !isGuest
      ? ['C_Student_PremiumTutor_Item', 10]
      : [`C_${isGuest ? 'Guest_' : ''}Student_SearchTutor_Item`, 20];
  AnalyticsManager.logEvent(event, { index });
  if (index < numbered) AnalyticsManager.logEvent(`${event}${index + 1}`);
};

interface FoundTutorProps {
  tutor: ListedTutor;
  account?: NicknameRow;
  index: number;
  query: Query;
  isPremium: boolean;
}

/** A row of the search. It gets no function as a prop, so that `memo` keeps it when more rows load. */
export const FoundTutor = memo(function FoundTutor(props: FoundTutorProps) {
  const { tutor, account, index, query, isPremium } = props;
  const switchToTutorInfo = (ID: number) => {
    logRow(index, isPremium);
    navigate('TutorInfo', { ...profileParams(query.filter, isPremium), ID, tutorName: account?.Nickname });
  };
  return (
    <>
      {!isPremium && index > 0 && index % ROWS_BETWEEN_BANNERS === 0 && <NewCaseBanner />}
      <RowItemTutorInfo
        item={tutor}
        name={account?.Nickname}
        LastLogin={account?.LastLogin}
        currentFilter={query.filter}
        time={query.time}
        isPremiumTutor={isPremium}
        onPress={switchToTutorInfo}
      />
    </>
  );
});
