import { Text } from 'react-native';

export const App = () => <Text>Tevrin</Text>;
