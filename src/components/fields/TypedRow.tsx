import { useRef } from 'react';
import type { TextInputProps } from 'react-native';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { LabelValueRow } from '../lists/LabelValueRow';
import { ModalTextInputs, type ModalTextInputsHandle } from '../sheets/ModalTextInputs';

interface TypedRowProps extends Pick<TextInputProps, 'placeholder' | 'keyboardType'> {
  label: string;
  text: string;
  setText: (text: string) => void;
  isAmount?: boolean;
  /** While it is empty, the row asks in red to be filled in. */
  isRequired?: boolean;
}

/** A label and a text, which a sheet with one field replaces. */
export const TypedRow = ({ label, text, setText, isAmount, isRequired, ...field }: TypedRowProps) => {
  const sheet = useRef<ModalTextInputsHandle>(null);
  const emptyColor = isRequired ? Colors.NotificationRed : Colors.LightGray;
  return (
    <>
      <LabelValueRow
        hasDivider={!isAmount}
        bold={isAmount}
        label={label}
        value={text || (isRequired ? t('General.pleaseWrite') : field.placeholder)}
        valueColor={text ? undefined : emptyColor}
        onPress={() => sheet.current?.openModal()}
      />
      <ModalTextInputs
        ref={sheet}
        {...field}
        aria-label={label}
        title={label}
        autoCapitalize="none"
        setValue={setText}
      />
    </>
  );
};
