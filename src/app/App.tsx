/*
 * Builds the root of the app: the store and the safe area around everything, and inside them the
 * splash until useStart reports ready, then the navigator. Effects that run once at mount set up
 * the screen, links and page changes for as long as the app lives.
 */
import { NavigationContainer } from '@react-navigation/native';
import { StatusBar } from 'expo-status-bar';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { AlertsModal, type AlertsModalHandle } from '@/components/dialogs/AlertsModal';
import { AlertTextReduxWrapper } from '@/components/dialogs/AlertTextReduxWrapper';
import { ProgressDialogReduxWrapper } from '@/components/dialogs/ProgressDialogReduxWrapper';
import { Colors } from '@/config/Colors';
import { followLink } from '@/managers/deepLinks';
import { navigationRef } from '@/managers/navigation';
import { GuestGateDialog } from '@/marketplace/account/guestGate';
import { PenaltyNotice } from '@/marketplace/account/ModalPopupPenalty';
import { WebSocketManager } from '@/net/WebSocketManager';
import { onForeground } from '@/platform/appState';
import { styleNavigationBar } from '@/platform/navigationBar';
import { onLink } from '@/platform/openedLinks';
import { lockPortrait } from '@/platform/orientation';
import { systemScreen } from '@/platform/systemScreen';
import { requestTrackingPermission } from '@/platform/trackingPermission';
import { AlertsReduxWrapper } from './AlertsReduxWrapper';
import { closePagesOnBack, guardPageChanges } from './pageChanges';
import { RootNavigator } from './RootNavigator';
import { Splash } from './Splash';
import { useStart } from './useStart';

/** The role choice drops in from above until the user has changed pages this often. */
const FIRST_CHANGES = 2;

export const App = () => {
  // Still null during the first render. React fills it in before effects run, so useStart can only
  // open the dialog from an effect or later.
  const dialog = useRef<AlertsModalHandle>(null);
  const isReady = useStart(dialog);
  const [pageChanges, setPageChanges] = useState(0);
  // True at 0 and 1 changes. The second change makes it false, which also removes the
  // onStateChange handler below.
  const hasJustOpened = pageChanges < FIRST_CHANGES;

  useEffect(() => {
    lockPortrait();
    styleNavigationBar();
    // What onForeground returns becomes the effect's cleanup, so the return must stay. The empty
    // list below keeps this to one registration per mount.
    return onForeground(() => {
      requestTrackingPermission();
      // Repeated here because the call above runs only at mount.
      lockPortrait();
    });
  }, []);
  useEffect(() => onLink(followLink), []);
  // React calls this without arguments and takes its result as the cleanup, as with the next
  // effect.
  useEffect(guardPageChanges, []);
  useEffect(closePagesOnBack, []);

  // The dialogs stand outside the isReady choice, so they are there during the splash too and keep
  // their state when the navigator replaces it. AlertsReduxWrapper reads the store through
  // useStore and must stay inside Provider.
  return (
    <Provider store={WebSocketManager.getReduxStore()}>
      <SafeAreaProvider
        initialMetrics={initialWindowMetrics}
        style={styles.app}
        onTouchStart={systemScreen.appTouched}
      >
        <StatusBar style="dark" />
        {isReady ? (
          <NavigationContainer
            ref={navigationRef}
            navigationInChildEnabled
            documentTitle={{ enabled: false }}
            onUnhandledAction={(action) => console.error('A navigation led nowhere', JSON.stringify(action))}
            // Counting stops when it no longer matters. Else each change of page would redraw the whole app.
            onStateChange={hasJustOpened ? () => setPageChanges((count) => count + 1) : undefined}
          >
            <RootNavigator hasJustOpened={hasJustOpened} />
          </NavigationContainer>
        ) : (
          <Splash />
        )}
        <AlertTextReduxWrapper />
        <ProgressDialogReduxWrapper />
        <GuestGateDialog />
        <PenaltyNotice />
        <AlertsReduxWrapper />
        <AlertsModal ref={dialog} />
      </SafeAreaProvider>
    </Provider>
  );
};

const styles = StyleSheet.create({
  app: { flex: 1, backgroundColor: Colors.white },
});
