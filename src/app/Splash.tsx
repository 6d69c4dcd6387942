import { StyleSheet, View } from 'react-native';
import { BRAND } from '@/config/Colors';
import { Logo } from '@/img/Logo';

/** What the user sees until it is known which page comes first. */
export const Splash = () => (
  <View style={styles.splash}>
    <Logo />
  </View>
);

const styles = StyleSheet.create({
  splash: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: BRAND },
});
