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

/** Shows every component in its states, or one section, for those who build or test them. */
export const Gallery = ({ only }: { only: string | null }) => (
  <Provider store={WebSocketManager.getReduxStore()}>
    <SafeAreaProvider>
      {/* Many components need to know whether their page is in front, so the sections are on a page. */}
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
