/*
 * Two text styles meant to be nested: a centred grey paragraph, and a bold coloured run inside it.
 * The inner text sets no size, so it takes the font size of the paragraph around it.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Sizes } from '@/components/Sizes';
import { Text } from '@/components/text/Text';
import { Colors } from '@/config/Colors';

export const Sentence = ({ children }: { children: ReactNode }) => (
  <Text style={styles.sentence}>{children}</Text>
);

export const Stressed = ({ children }: { children: string }) => (
  <Text style={styles.stressed}>{children}</Text>
);

const styles = StyleSheet.create({
  sentence: {
    paddingHorizontal: 36,
    fontSize: Sizes.T4,
    lineHeight: 25,
    color: Colors.ContentGray,
    textAlign: 'center',
  },
  stressed: { fontWeight: 'bold', color: Colors.Logo },
});
