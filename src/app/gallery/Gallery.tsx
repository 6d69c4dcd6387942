import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { ScrollView, StyleSheet } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { AlertTextReduxWrapper } from '@/components/dialogs/AlertTextReduxWrapper';
import { ProgressDialogReduxWrapper } from '@/components/dialogs/ProgressDialogReduxWrapper';
import { Colors } from '@/config/Colors';
import { GuestGateDialog } from '@/marketplace/account/guestGate';
import { WebSocketManager } from '@/net/WebSocketManager';
import { sections } from './sections';

const Stack = createStackNavigator();

/** Every component in its states, or those of one section, for whoever builds or tests them. */
export const Gallery = ({ only }: { only: string | null }) => (
  <Provider store={WebSocketManager.getReduxStore()}>
    <SafeAreaProvider>
      {/* The sections stand on a page, since many pieces follow the focus of theirs. */}
      <NavigationContainer documentTitle={{ enabled: false }}>
        <Stack.Navigator screenOptions={{ headerShown: false, cardStyle: styles.page }}>
          <Stack.Screen name="Gallery">
            {() => (
              <ScrollView>
                {Object.entries(sections).map(
                  ([name, Section]) => (!only || name === only) && <Section key={name} />,
                )}
              </ScrollView>
            )}
          </Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>
      <GuestGateDialog />
      <AlertTextReduxWrapper />
      <ProgressDialogReduxWrapper />
    </SafeAreaProvider>
  </Provider>
);

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.white } });
