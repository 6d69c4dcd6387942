/*
 * Draws a box or a circle with a label, pressable as one row. It holds no state: a press reports
 * the wanted state through `onChange`, and the drawing changes once the parent passes a new
 * `isTicked`.
 */
import { type ColorValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Colors } from '@/config/Colors';
import { Icon } from '@/img/Icon';
import { Buttons } from '../buttons/Buttons';
import { Sizes } from '../Sizes';
import { ButtonsRow } from '../text/ButtonsRow';

interface TickProps {
  isTicked: boolean;
  /** Round, for choices of which only one can be ticked. */
  isRound?: boolean;
  color?: ColorValue;
}

/** Only draws the box. For rows that can be pressed as a whole. */
export const Tick = ({ isTicked, isRound, color = Colors.Logo }: TickProps) => (
  <View
    style={[
      styles.box,
      isRound && styles.round,
      { borderColor: color },
      isTicked && { backgroundColor: color },
    ]}
  >
    {isTicked && <Icon name="icon_tick" size={Sizes.T5} color={Colors.white} />}
  </View>
);

interface TickBoxProps extends TickProps {
  label: string;
  labelColor?: ColorValue;
  /**
   * A square box reports the opposite of its present state. A round one reports true even if it is
   * ticked already, so a press can't untick it; the parent has to untick the others.
   */
  onChange: (isTicked: boolean) => void;
  style?: StyleProp<ViewStyle>;
}

export const TickBox = ({
  label,
  labelColor = Colors.ContentGray,
  onChange,
  style,
  ...tick
}: TickBoxProps) => (
  <Buttons
    role={tick.isRound ? 'radio' : 'checkbox'}
    aria-checked={tick.isTicked}
    style={[styles.row, style]}
    onPress={() => onChange(tick.isRound || !tick.isTicked)}
  >
    <Tick {...tick} />
    <ButtonsRow size={Sizes.T6} color={labelColor} viewStyles={styles.label}>
      {label}
    </ButtonsRow>
  </Buttons>
);

/**
 * The radius of `round` is half the box's width of 20, which makes it a circle.
 */
const styles = StyleSheet.create({
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 8 },
  box: {
    width: 20,
    height: 20,
    borderRadius: 5,
    borderWidth: 1,
    alignItems: 'center',
    justifyContent: 'center',
  },
  round: { borderRadius: 10 },
  label: { flexShrink: 1 },
});
