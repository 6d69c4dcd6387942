import { useEffect } from 'react';
import { usePage } from '@/components/page/usePage';
import { AnalyticsManager } from '@/managers/AnalyticsManager';

/** As `usePage`, but the screen counts once in the funnel of posting, however often the student returns to it. */
export const useCasePage = (screenName: string) => {
  useEffect(() => AnalyticsManager.setCurrentScreen(screenName), [screenName]);
  return usePage();
};
