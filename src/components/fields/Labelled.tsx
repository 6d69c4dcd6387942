import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '@/config/Colors';
import { Sizes } from '../Sizes';
import { ButtonsRow } from '../text/ButtonsRow';

interface LabelledProps {
  label: string;
  /** Stands beside the label. */
  badge?: ReactNode;
  children: ReactNode;
}

/** A control of a form under its label. */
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

const styles = StyleSheet.create({
  field: { gap: 6 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 10 },
});
