import { registerRootComponent } from 'expo';
import { Text } from 'react-native';

/** The least that this stack can show, to measure the app against. */
registerRootComponent(() => <Text>Tevrin</Text>);
