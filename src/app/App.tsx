import { useEffect } from 'react';
import { Text, View } from 'react-native';
import { loadFonts } from '@/platform/fonts';

export const App = () => {
  useEffect(loadFonts, []);
  return (
    <View>
      <Text>Tevrin 你好，搵補習老師</Text>
    </View>
  );
};
