/*
 * Draws the logo on the brand colour and below it a wrapping grid with every entry of the icon
 * table, each labelled with its name.
 */
import { StyleSheet, View } from 'react-native';
import { BRAND, Colors } from '@/config/Colors';
import { Icon } from '@/img/Icon';
import { type IconName, icons } from '@/img/icons';
import { Logo } from '@/img/Logo';
import { NamedPicture } from '@/img/NamedPicture';
import { Section } from './Section';

/**
 * Taken from the table itself, so a new icon appears here without an edit. Object.keys is typed as
 * string[], hence the cast back to IconName.
 */
const names = Object.keys(icons) as IconName[];

export const IconSection = () => (
  <Section title="圖示">
    <View style={styles.logo}>
      <Logo height={56} />
    </View>
    <View style={styles.icons}>
      {names.map((name) => (
        <NamedPicture key={name} aria-label={name} style={styles.icon}>
          <Icon name={name} size={32} />
        </NamedPicture>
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
