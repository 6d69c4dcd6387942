import { StyleSheet, View } from 'react-native';
import { Colors } from '@/config/Colors';
import { Icon } from '@/img/Icon';
import type { IconName } from '@/img/icons';
import { Sizes } from '../Sizes';
import { Labelled } from './Labelled';
import { TextField, type TextFieldProps } from './TextField';

interface BoxFieldProps extends TextFieldProps {
  /** Shown above the box. Screen readers use it too; without it they read the placeholder. */
  label?: string;
  icon?: IconName;
}

/**
 * A text field in a box. `style` is that of the box. Only a `multiline` field has automatic capitals and corrections,
 * as single lines take names, numbers and addresses.
 */
export const BoxField = ({ label, icon, style, ...input }: BoxFieldProps) => {
  const box = (
    <View style={[fieldBox, icon && styles.withIcon, style]}>
      {icon && <Icon name={icon} size={20} />}
      <TextField
        aria-label={label ?? input.placeholder}
        autoCapitalize={input.multiline ? 'sentences' : 'none'}
        autoCorrect={input.multiline ?? false}
        {...input}
        style={[
          styles.input,
          input.multiline ? styles.lines : styles.line,
          icon && styles.besideIcon,
          input.readOnly && styles.locked,
        ]}
      />
    </View>
  );
  return label ? <Labelled label={label}>{box}</Labelled> : box;
};

const HEIGHT = 48;

const styles = StyleSheet.create({
  box: {
    minHeight: HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: Sizes.selectorRadius,
    backgroundColor: Colors.BackgroundNearlyWhite,
  },
  withIcon: { paddingLeft: 14 },
  /** Fills the whole box, so that a tap anywhere in it opens the keyboard. */
  input: { flex: 1, minWidth: 0, paddingHorizontal: 14, fontSize: Sizes.T4, color: Colors.DarkGray },
  line: { height: HEIGHT, paddingVertical: 0 },
  lines: { alignSelf: 'stretch', paddingVertical: 12, textAlignVertical: 'top' },
  besideIcon: { paddingLeft: 10 },
  locked: { color: Colors.ContentGray },
});

/** The style of the box, for controls that look like a field but open something to choose from. */
export const fieldBox = styles.box;
