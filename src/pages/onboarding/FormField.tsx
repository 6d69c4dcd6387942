/*
 * Gives the sign-up forms their common layout. FormField wraps a control and passes its own view
 * to useErrorPlace, which is how a page can find the first field with an error. ValueRow draws a
 * label beside a choice, and ChoiceField makes that row pressable inside a FormField.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { Icon } from '@/img/Icon';
import { useErrorPlace } from './firstError';

interface FormFieldProps {
  label?: string;
  /**
   * False is allowed so that callers can write a condition followed by && and the text.
   */
  error?: string | false;
  children: ReactNode;
}

/** A control with its label above and its error below. */
export const FormField = ({ label, error, children }: FormFieldProps) => {
  // The hook is told only whether there is an error. Its ref sits on the outermost view, so the
  // place covers label, control and message together.
  const place = useErrorPlace(Boolean(error));
  return (
    <View ref={place} style={styles.field}>
      {label && (
        <ButtonsRow bold size={Sizes.T5} color={Colors.DarkGray}>
          {label}
        </ButtonsRow>
      )}
      {children}
      {error && (
        <ButtonsRow role="alert" size={Sizes.T7} color={Colors.NotificationRed} viewStyles={styles.error}>
          {error}
        </ButtonsRow>
      )}
    </View>
  );
};

/**
 * Null, undefined and an empty string all count as no choice, and then the placeholder is drawn in
 * grey.
 */
interface ValueRowProps {
  label: string;
  /** The current choice, if there is one. */
  value?: string | null;
  /** Shown until something is chosen. */
  placeholder: string;
}

/** The label and current choice of a field that opens a list. */
export const ValueRow = ({ label, value, placeholder }: ValueRowProps) => (
  <View style={styles.row}>
    <ButtonsRow bold size={Sizes.T5} color={Colors.DarkGray}>
      {label}
    </ButtonsRow>
    <ButtonsRow
      size={Sizes.T5}
      color={value ? Colors.Trousers : Colors.TagGrey}
      textAlign="right"
      viewStyles={styles.value}
    >
      {value || placeholder}
    </ButtonsRow>
    <Icon name="icon_arrow_go_gray" size={16} />
  </View>
);

interface ChoiceFieldProps extends ValueRowProps, Pick<FormFieldProps, 'error'> {
  onPress: () => void;
}

/**
 * The label goes to the row and not to FormField. Otherwise it would stand above the control,
 * outside the pressable part.
 */
export const ChoiceField = ({ error, onPress, ...row }: ChoiceFieldProps) => (
  <FormField error={error}>
    <Buttons onPress={onPress}>
      <ValueRow {...row} />
    </Buttons>
  </FormField>
);

/**
 * The gap of 10 and the top margin of -6 leave 4 between a control and its error.
 */
const styles = StyleSheet.create({
  field: { gap: 10 },
  error: { marginTop: -6, marginBottom: 12 },
  row: {
    minHeight: 48,
    paddingVertical: 8,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    borderBottomWidth: 1,
    borderBottomColor: Colors.horizontalDivider,
  },
  value: { flex: 1 },
});
