/*
 * Supplies the layout and button pieces that the profile editor's forms share. A form stacks its
 * fields in one scrolling column, and rows divide their width by flex. `ChoiceField` wraps
 * `Choice` in a label, and `SelectField` builds on it to open a sheet of options. None of the
 * pieces keeps state: values, locks and press handlers all come from the parent.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { fieldBox } from '@/components/fields/BoxField';
import { Labelled } from '@/components/fields/Labelled';
import { PageScroll } from '@/components/page/PageScroll';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon, type IconProps } from '@/img/Icon';

/** The scrolling column of a tab. */
export const Form = ({ children }: { children: ReactNode }) => (
  <PageScroll hasMargins={false} bounces={false} contentContainerStyle={styles.form}>
    {children}
  </PageScroll>
);

/** Puts its children side by side. `Share` gives one of them a part of the width. */
export const Line = ({ children }: { children: ReactNode }) => <View style={styles.line}>{children}</View>;

/**
 * `flex` is a weight against the siblings: shares of 2 and 1 split the free width two to one.
 * Children are optional, so an empty share can serve as a spacer.
 */
export const Share = ({ flex = 1, children }: { flex?: number; children?: ReactNode }) => (
  <View style={{ flex }}>{children}</View>
);

export const Note = ({ children }: { children: ReactNode }) => (
  <ButtonsRow size={Sizes.T8} color={Colors.RegularGray}>
    {children}
  </ButtonsRow>
);

interface ChoiceProps {
  label: string;
  value?: string | null;
  placeholder?: string;
  isLocked?: boolean;
  onPress: () => void;
}

/**
 * Looks like a field but acts as a button. Null, undefined and an empty string all count as no
 * value, so the placeholder appears in grey. Screen readers hear the label and the shown text
 * together, because the button itself doesn't display the label.
 */
export const Choice = ({
  label,
  value,
  placeholder = t('General.pleaseSelect'),
  isLocked,
  onPress,
}: ChoiceProps) => (
  <Buttons
    aria-label={`${label} ${value || placeholder}`}
    disabled={isLocked}
    style={[fieldBox, styles.choice]}
    onPress={onPress}
  >
    <Share>
      <ButtonsRow
        color={!value ? Colors.RegularGray : isLocked ? Colors.ContentGray : Colors.DarkGray}
        numberLines={1}
      >
        {value || placeholder}
      </ButtonsRow>
    </Share>
    <Icon name="icon_expand_grey" size={14} color={isLocked ? Colors.LightGray : Colors.Logo} />
  </Buttons>
);

/**
 * Takes `badge` out for the label row and hands the rest to `Choice`, which needs `label` again
 * for its spoken name.
 */
export const ChoiceField = ({ badge, ...choice }: ChoiceProps & { badge?: ReactNode }) => (
  <Labelled label={choice.label} badge={badge}>
    <Choice {...choice} />
  </Labelled>
);

interface ActionProps {
  text: string;
  /** The thing that the button acts on, for screen readers. */
  of?: string;
  icon?: IconProps['name'];
  isFilled?: boolean;
  disabled?: boolean;
  onPress: () => void;
}

/** A small button of a form. */
export const Action = ({ text, of, icon, isFilled, disabled, onPress }: ActionProps) => {
  // `isFilled` is tested first, so a filled button keeps white content even when disabled; only an
  // unfilled one turns light grey.
  const color = isFilled ? Colors.White : disabled ? Colors.LightGray : Colors.DimBlueGreen;
  return (
    <Buttons
      aria-label={of ? `${text} ${of}` : text}
      disabled={disabled}
      hitSlop={6}
      style={[styles.action, isFilled && styles.filled]}
      onPress={onPress}
    >
      {icon && <Icon name={icon} size={16} color={color} />}
      <ButtonsRow size={Sizes.T6} color={color}>
        {text}
      </ButtonsRow>
    </Buttons>
  );
};

const styles = StyleSheet.create({
  form: { padding: 20, paddingBottom: 40, gap: 20 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  choice: { paddingHorizontal: 14, gap: 10 },
  action: { height: 32, flexDirection: 'row', alignItems: 'center', gap: 4 },
  filled: { paddingHorizontal: 14, borderRadius: 16, backgroundColor: Colors.Logo },
});
