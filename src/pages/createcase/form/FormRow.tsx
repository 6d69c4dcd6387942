import { type ReactNode, useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { NATIVE_DRIVER } from '@/components/layers/useFade';
import { LabelValueRow } from '@/components/lists/LabelValueRow';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import type { IconName } from '@/img/icons';

/** One question of the form, with a line below it. */
export const FormRow = ({ children }: { children: ReactNode }) => <View style={styles.row}>{children}</View>;

interface PickerLineProps {
  label: string;
  value?: string;
  onPress: () => void;
}

/** Shows a value and opens its picker. */
export const PickerLine = ({ label, value, onPress }: PickerLineProps) => (
  <LabelValueRow
    label={label}
    value={value || t('Case.pleaseselect')}
    valueColor={value ? Colors.DarkGray : Colors.Logo}
    onPress={onPress}
  />
);

/** A text that is typed in a sheet, or its placeholder. */
export const TypedText = ({
  icon,
  text,
  placeholder,
}: {
  icon: IconName;
  text: string;
  placeholder: string;
}) => (
  <View style={styles.typed}>
    <Icon name={icon} size={18} color={Colors.Logo} />
    <ButtonsRow size={Sizes.T5} color={text ? Colors.DarkGray : Colors.RegularGray} viewStyles={styles.fill}>
      {text || placeholder}
    </ButtonsRow>
  </View>
);

/** Keeps a switch or a note away from the row's line. */
export const Spaced = ({ children }: { children: ReactNode }) => (
  <View style={styles.spaced}>{children}</View>
);

const FADE_IN = 500;
const FADE_OUT = 200;

/** Fades in and out, and takes no room while it is closed. */
export const Fading = ({ isOpen, children }: { isOpen: boolean; children: ReactNode }) => {
  const [opacity] = useState(() => new Animated.Value(0));
  const [isDrawn, setIsDrawn] = useState(isOpen);
  if (isOpen && !isDrawn) setIsDrawn(true);
  useEffect(() => {
    const fade = Animated.timing(opacity, {
      toValue: isOpen ? 1 : 0,
      duration: isOpen ? FADE_IN : FADE_OUT,
      useNativeDriver: NATIVE_DRIVER,
    });
    fade.start(({ finished }) => finished && setIsDrawn(isOpen));
    return () => fade.stop();
  }, [isOpen, opacity]);
  return isDrawn ? <Animated.View style={[styles.spaced, { opacity }]}>{children}</Animated.View> : null;
};

const styles = StyleSheet.create({
  fill: { flex: 1 },
  row: { paddingVertical: 4, borderBottomWidth: 1, borderBottomColor: Colors.horizontalDivider },
  spaced: { paddingBottom: 10, gap: 6 },
  typed: { minHeight: 52, paddingVertical: 8, flexDirection: 'row', alignItems: 'center', gap: 8 },
});
