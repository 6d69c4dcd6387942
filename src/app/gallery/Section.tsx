/*
 * Gives the gallery's sections their common frame and their common button. The title is both
 * printed and set as the label of the region role, so assistive tools can find a section by the
 * same words that are seen.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { getRelativelyWidth } from '@/tools/layout';

export const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <View role="region" aria-label={title} style={styles.section}>
    <ButtonsRow bold size={Sizes.T2} color={Colors.DarkGray}>
      {title}
    </ButtonsRow>
    {children}
  </View>
);

/** A button that opens a state of a component, such as a dialog. */
export const Opener = ({ word, onPress }: { word: string; onPress: () => void }) => (
  <Buttons style={styles.opener} onPress={onPress}>
    <ButtonsRow color={Colors.Trousers}>{word}</ButtonsRow>
  </Buttons>
);

/**
 * Evaluated once at module load, so the side padding does not follow a later change of window
 * size. The opener has a minimum height instead of a fixed one, which lets a long word wrap and
 * stretch it.
 */
const styles = StyleSheet.create({
  section: {
    gap: 12,
    paddingVertical: 24,
    paddingHorizontal: getRelativelyWidth(Sizes.paddingLeft),
    borderBottomWidth: 1,
    borderBottomColor: Colors.horizontalDivider,
  },
  opener: {
    minHeight: 44,
    paddingHorizontal: 16,
    justifyContent: 'center',
    borderRadius: Sizes.selectorRadius,
    backgroundColor: Colors.Background1,
  },
});
