/*
 * Shows one number as a labelled row and lets the user move it with a slider underneath. It holds
 * no state: the caller passes the number in and hears of changes through `onChange`, so the row
 * follows the slider only once the caller renders again.
 */
import { StyleSheet, View } from 'react-native';
import { SliderRow } from '@/components/fields/SliderRow';
import type { SliderRange } from '@/components/fields/sliderValue';
import { Sizes } from '@/components/Sizes';
import { getRelativelyWidth } from '@/tools/layout';
import { SettingRow } from './SettingRow';

interface SliderSettingProps {
  label: string;
  range: SliderRange;
  value: number;
  /**
   * The text serves both the row and the slider's accessible value.
   */
  format: (value: number) => string | undefined;
  onChange: (value: number) => void;
}

/** One term of an arrangement, above the slider that changes it. */
export const SliderSetting = ({ label, range, value, format, onChange }: SliderSettingProps) => (
  <View style={styles.setting}>
    <SettingRow label={label} value={format(value)} />
    <View style={styles.slider}>
      <SliderRow
        {...range}
        aria-label={label}
        aria-valuetext={format(value)}
        value={value}
        onValueChange={onChange}
      />
    </View>
  </View>
);

const styles = StyleSheet.create({
  setting: { paddingTop: 10 },
  slider: { paddingHorizontal: getRelativelyWidth(Sizes.paddingLeft) },
});
