/*
 * Draws the fee as one line, with the amount nested in the unit's text so that both are shortened
 * together.
 */
import { Sizes } from '@/components/Sizes';
import { Text } from '@/components/text/Text';
import { Colors } from '@/config/Colors';
import type { SomeCase } from './caseRules';
import { feeText, feeUnitText } from './caseTexts';

export interface FeeWithUnitProps {
  data: SomeCase;
  /**
   * Font size of the amount; the unit gets three quarters of it, so 20 gives 15.
   */
  size?: number;
}

/** A case's fee, with its unit in smaller type. */
export const FeeWithUnit = ({ data, size = Sizes.T4 }: FeeWithUnitProps) => (
  <Text numberOfLines={1} style={{ fontSize: 0.75 * size, color: Colors.RegularGray }}>
    <Text style={{ fontSize: size, color: Colors.Logo, fontWeight: 'bold' }}>{feeText(data)}</Text>
    {feeUnitText(data)}
  </Text>
);
