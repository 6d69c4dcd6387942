import { StyleSheet, View } from 'react-native';
import { BRAND, Colors } from '@/config/Colors';
import { Icon } from '@/img/Icon';
import { type IconName, icons } from '@/img/icons';
import { Logo } from '@/img/Logo';
import { Section } from './Section';

const names = Object.keys(icons) as IconName[];

export const IconSection = () => (
  <Section title="圖示">
    <View style={styles.logo}>
      <Logo height={56} />
    </View>
    <View style={styles.icons}>
      {names.map((name) => (
        <View key={name} role="img" aria-label={name} style={styles.icon}>
          <Icon name={name} size={32} />
        </View>
      ))}
    </View>
  </Section>
);

const styles = StyleSheet.create({
  logo: { padding: 24, alignItems: 'center', backgroundColor: BRAND },
  icons: { flexDirection: 'row', flexWrap: 'wrap' },
  icon: {
    width: 52,
    height: 52,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.superLightGray,
  },
});
