import { useEffect } from 'react';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { CloudMessagingManager } from '@/managers/CloudMessagingManager';
import { followSupportChatIdentity } from '@/managers/supportChatIdentity';
import { routeFirst } from './firstRouting';
import { Splash } from './Splash';

const start = async (): Promise<void> => {
  AnalyticsManager.setCurrentScreen('S_Loading_Slider');
  followSupportChatIdentity();
  CloudMessagingManager.addToken();
  await CloudMessagingManager.receiveMessage(routeFirst);
};

/** The first page. It looks like the splash, and finds out which page opens next. */
export const LoadingPage = () => {
  useEffect(() => {
    start();
  }, []);
  return <Splash />;
};
