/*
 * Stacks a line with the label and an optional badge above whatever control is passed as children.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '@/config/Colors';
import { Sizes } from '../Sizes';
import { ButtonsRow } from '../text/ButtonsRow';

interface LabelledProps {
  label: string;
  /** Shown beside the label. */
  badge?: ReactNode;
  children: ReactNode;
}

/** A control in a form, with its label above. */
export const Labelled = ({ label, badge, children }: LabelledProps) => (
  <View style={styles.field}>
    <View style={styles.head}>
      <ButtonsRow size={Sizes.T7} color={Colors.ContentGray}>
        {label}
      </ButtonsRow>
      {badge}
    </View>
    {children}
  </View>
);

/**
 * The spacing comes from gaps, so a missing badge leaves no space behind the label. Several
 * children would also be 6 apart.
 */
const styles = StyleSheet.create({
  field: { gap: 6 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 10 },
});
