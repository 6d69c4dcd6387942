import { type ReactNode, type Ref, useImperativeHandle, useState } from 'react';
import { ScrollView, StyleSheet, type TextInputProps } from 'react-native';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { getRelativelyWidth } from '@/tools/layout';
import { Buttons } from '../buttons/Buttons';
import { InputGuard } from '../page/InputGuard';
import { Sizes } from '../Sizes';
import { ButtonsRow } from '../text/ButtonsRow';
import { Sheet, SheetWord } from './Sheet';
import { SheetField } from './SheetField';
import { SheetOpener } from './SheetOpener';

const WIDTH = getRelativelyWidth(315);
const GAP = 5;

export interface ModalTextInputsHandle {
  openModal(): void;
  closeModal(): void;
  confirmed(): void;
  /** True if the text isn't the one with which the control was created. */
  getOnChanged(): boolean;
}

export interface ModalTextInputsProps extends Omit<TextInputProps, 'ref' | 'onPress'> {
  /** Shown on the page instead of the usual control. A tap on it opens the sheet. */
  button?: ReactNode;
  title?: string;
  /** The text in the field at each opening. */
  preValue?: string | null;
  setValue?: (text: string) => void;
  /** Phrases below the field that the user can add by a tap. `optionsEndText` is added after each. */
  options?: readonly string[];
  optionsEndText?: string;
  optionCallback?: (option: string) => void;
  isDisableChange?: boolean;
  /** Called at each tap on the button, even if it opens nothing. */
  onPress?: () => void;
  headerLeft?: ReactNode;
  isVisible?: boolean;
  ref?: Ref<ModalTextInputsHandle>;
}

/** A control that opens a sheet with a text field. */
export const ModalTextInputs = ({
  button,
  title,
  preValue,
  setValue,
  options,
  optionsEndText = '',
  optionCallback,
  isDisableChange,
  onPress,
  headerLeft,
  isVisible = true,
  maxLength,
  ref,
  ...field
}: ModalTextInputsProps) => {
  const startText = preValue ?? '';
  const [firstText] = useState(startText);
  const [text, setText] = useState(startText);
  const [isOpen, setIsOpen] = useState(false);
  // Keyboards add a blank after a word that they suggested.
  const isTooLong = maxLength !== undefined && text.trim().length > maxLength;

  const openModal = () => {
    setText(startText);
    setIsOpen(true);
  };
  const closeModal = () => {
    setIsOpen(false);
    setText(startText);
  };
  const confirmed = () => {
    if (!isOpen || isTooLong) return;
    setIsOpen(false);
    setValue?.(text);
  };
  const addOption = (option: string) => {
    optionCallback?.(option);
    setText(`${text}${option}${optionsEndText}`);
  };
  useImperativeHandle(ref, () => ({
    openModal,
    closeModal,
    confirmed,
    getOnChanged: () => text !== firstText,
  }));
  if (!isVisible) return null;

  return (
    <>
      <SheetOpener
        class={isDisableChange ? 'TouchableWithoutFeedback' : undefined}
        openModal={() => !isDisableChange && openModal()}
        onPress={onPress}
      >
        {button}
      </SheetOpener>
      <Sheet
        isVisible={isOpen}
        cancel={closeModal}
        disableBack
        title={title}
        left={headerLeft ?? <SheetWord text={t('General.cancel')} onPress={closeModal} />}
        right={<SheetWord text={t('General.confirm')} onPress={confirmed} />}
      >
        <SheetField autoFocus value={text} onChangeText={setText} {...field} />
        {isTooLong && (
          <ButtonsRow role="alert" color={Colors.NotificationRed} viewStyles={styles.tooLong}>
            {t('Modal.mostLetters', { value: maxLength })}
          </ButtonsRow>
        )}
        {options && (
          <ScrollView
            bounces={false}
            keyboardShouldPersistTaps="handled"
            style={styles.list}
            contentContainerStyle={styles.options}
          >
            {options.map((option) => (
              <Buttons key={option} style={styles.option} hitSlop={5} onPress={() => addOption(option)}>
                <ButtonsRow color={Colors.white}>{option}</ButtonsRow>
              </Buttons>
            ))}
          </ScrollView>
        )}
        <InputGuard />
      </Sheet>
    </>
  );
};

const styles = StyleSheet.create({
  tooLong: { marginHorizontal: getRelativelyWidth(Sizes.paddingLeft), marginTop: 6 },
  list: { flexGrow: 0 },
  options: {
    width: WIDTH,
    marginHorizontal: getRelativelyWidth(Sizes.paddingLeft),
    marginVertical: 10,
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: GAP,
  },
  option: {
    minWidth: (WIDTH - 2 * GAP) / 3,
    height: 30,
    marginVertical: 5,
    paddingHorizontal: 10,
    borderRadius: 5,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.PrimaryGreen,
  },
});
