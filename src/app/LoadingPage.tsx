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

/** Looks like the splash while it is decided where the user goes. */
export const LoadingPage = () => {
  useEffect(() => {
    start();
  }, []);
  return <Splash />;
};
