/*
 * Draws an optional label with an underlined value, and hands that value to the caller on a tap.
 */
import { Buttons } from '@/components/buttons/Buttons';
import { Colors } from '@/config/Colors';
import { Line } from '../common/Line';

interface CopyLineProps {
  label?: string;
  /**
   * A missing value reaches onCopy as an empty string, so the receiver has to cope with that.
   */
  value?: string;
  onCopy: (value: string) => void;
}

/** A link, number or password. A tap copies it. */
export const CopyLine = ({ label, value = '', onCopy }: CopyLineProps) => (
  <Buttons hitSlop={4} onPress={() => onCopy(value)}>
    <Line>
      {label}
      <Line color={Colors.darkBlue} style={{ textDecorationLine: 'underline' }}>
        {value}
      </Line>
    </Line>
  </Buttons>
);
