import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Logo } from '@/img/Logo';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { CloudMessagingManager } from '@/managers/CloudMessagingManager';
import { followSupportChatIdentity } from '@/managers/supportChatIdentity';
import { routeFirst } from './firstRouting';

const start = async (): Promise<void> => {
  AnalyticsManager.setCurrentScreen('S_Loading_Slider');
  followSupportChatIdentity();
  CloudMessagingManager.addToken();
  await CloudMessagingManager.receiveMessage(routeFirst);
};

/** Looks like the splash while it is decided where the user goes. It stays below every other page. */
export const LoadingPage = () => {
  useEffect(() => {
    start();
  }, []);
  return (
    <View style={styles.page}>
      <Logo />
    </View>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#3ED2C3' },
});
