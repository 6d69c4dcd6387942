import { useEffect } from 'react';
import { usePage } from '@/components/page/usePage';
import { AnalyticsManager } from '@/managers/AnalyticsManager';

/** Like `usePage`, but logs the screen only once, however often the student returns to it. */
export const useCasePage = (screenName: string) => {
  useEffect(() => AnalyticsManager.setCurrentScreen(screenName), [screenName]);
  return usePage();
};
