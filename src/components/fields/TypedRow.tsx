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
  /** If the text is empty, the row says in red that it must be filled in. */
  isRequired?: boolean;
}

/** A row with a label and a text. A tap opens a sheet with a field to change the text. */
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
