import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';

interface SectionProps {
  title: string;
  /** Shown right after the title. */
  mark?: ReactNode;
  /** Shown at the right end of the title's line. */
  aside?: ReactNode;
  children?: ReactNode;
}

/** A titled part of a tutor's profile or of its editor. */
export const ProfileSection = ({ title, mark, aside, children }: SectionProps) => (
  <View style={styles.section}>
    <View style={styles.line}>
      <ButtonsRow role="heading" bold color={Colors.DarkGray}>
        {title}
      </ButtonsRow>
      {mark}
      <View style={styles.aside}>{aside}</View>
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  section: { gap: 10 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  aside: { flex: 1, alignItems: 'flex-end' },
});
