/*
 * Draws an icon button that floats over its parent's content, 5 units from the top and from the
 * chosen side.
 */
import { StyleSheet } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Colors } from '@/config/Colors';
import { Icon } from '@/img/Icon';
import type { IconName } from '@/img/icons';

interface CornerButtonProps {
  /**
   * Used as the style key itself: "left" becomes `{ left: 5 }`.
   */
  side: 'left' | 'right';
  icon: IconName;
  /**
   * The button shows no text, so this is its name for screen readers.
   */
  label: string;
  onPress: () => void;
}

/** A button over an upper corner of a video. */
export const CornerButton = ({ side, icon, label, onPress }: CornerButtonProps) => (
  <Buttons
    aria-label={label}
    viewStyles={[styles.place, { [side]: 5 }]}
    style={styles.button}
    onPress={onPress}
  >
    <Icon name={icon} size={25} />
  </Buttons>
);

const styles = StyleSheet.create({
  place: { position: 'absolute', top: 5 },
  button: {
    width: 40,
    height: 40,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.lightGray,
  },
});
