/*
 * Shows a value as a pressable line and edits it in the sheet of a `ModalButton`. The text lives
 * in the parent: both the typed text and the tapped options go out through `onChangeText`, and the
 * new `value` then appears in the line and in the field. The submit key closes the sheet through
 * its ref. There is no draft to confirm or cancel, since each change has already been handed on.
 */
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, type TextInputProps, View } from 'react-native';
import { Colors } from '@/config/Colors';
import { ScreenDimensions } from '@/platform/screen';
import { AppStatusManager } from '@/session/AppStatusManager';
import { Buttons } from '../buttons/Buttons';
import { Sizes } from '../Sizes';
import { ModalButton, type ModalButtonHandle } from '../sheets/ModalButton';
import { Texts } from '../text/Texts';
import { TextField, type TextFieldHandle } from './TextField';

/**
 * These picked props go to the editor's field only. `multiline` and `isDynamicHeight` are
 * independent: the first changes the input, the second just styles and the line limit.
 */
export interface TextInputDefaultProps
  extends Pick<TextInputProps, 'keyboardType' | 'returnKeyType' | 'secureTextEntry' | 'multiline'> {
  title?: string;
  placeholder?: string;
  value?: string;
  /** Called with the whole text at each change. */
  onChangeText: (text: string) => void;
  /**
   * Called when the line is pressed, not by the field's own focus event. So the focus that
   * `addOption` sets doesn't call it again.
   */
  onFocus?: () => void;
  /** Phrases that the user can add to the text by a tap. */
  options?: readonly string[];
  /** The field grows with its text. */
  isDynamicHeight?: boolean;
  isVisible?: boolean;
}

const HIDDEN_LETTER = '•';
/**
 * Applies to the closed line of a growing field; a fixed one shows a single line.
 */
const MAX_LINES = 4;

/**
 * A field that looks like a line of text. A tap opens an editor at the top of the screen, so that the keyboard doesn't
 * cover it.
 */
export const TextInputDefault = ({
  title,
  placeholder,
  value = '',
  onChangeText,
  onFocus,
  options,
  isDynamicHeight,
  isVisible = true,
  ...input
}: TextInputDefaultProps) => {
  // Until the first press even a given value has the light grey of a placeholder. After it, a
  // value that isn't empty turns black.
  const [wasOpened, setWasOpened] = useState(false);
  const sheet = useRef<ModalButtonHandle>(null);
  const field = useRef<TextFieldHandle>(null);
  // Has to stay below the hooks, which must run in the same order at each render. The component
  // stays mounted while hidden, so `wasOpened` is kept.
  if (!isVisible) return null;

  // Masks the closed line, and with it the label for screen readers, which is built from the same
  // text. A value of six characters gives six dots; the field gets the real value.
  const shownValue = input.secureTextEntry ? HIDDEN_LETTER.repeat(value.length) : value;
  // An empty value falls through to the placeholder.
  const shownText = shownValue || placeholder;
  const addOption = (option: string) => {
    // Each option ends with a comma, so the next one can follow directly: "A," and then "B" give
    // "A,B,". Nothing checks whether the option is already in the text.
    onChangeText(`${value}${option},`);
    // Lets the user go on typing after a tap on an option.
    field.current?.focus();
  };

  return (
    <View style={styles.block}>
      {title && <Label text={title} />}
      <ModalButton
        ref={sheet}
        aria-label={[title, shownText].filter(Boolean).join(' ')}
        hitSlop={4}
        buttonStyle={[styles.line, isDynamicHeight ? styles.growingLine : styles.fixedLine]}
        button={
          <Texts
            size={Sizes.normal}
            color={wasOpened && value ? Colors.black : Colors.lightGray}
            numberLines={isDynamicHeight ? MAX_LINES : 1}
          >
            {shownText}
          </Texts>
        }
        onPress={() => {
          onFocus?.();
          setWasOpened(true);
        }}
      >
        <View style={[styles.sheet, isDynamicHeight ? styles.growingSheet : styles.fixedSheet]}>
          <Label text={title} />
          <TextField
            {...input}
            ref={field}
            autoFocus
            aria-label={title ?? placeholder}
            style={[styles.input, isDynamicHeight ? styles.growingInput : styles.fixedInput]}
            placeholder={placeholder}
            placeholderTextColor={Colors.lightGray}
            value={value}
            onChangeText={onChangeText}
            onSubmitEditing={() => sheet.current?.closeModal()}
          />
        </View>
        {options && (
          <ScrollView
            style={styles.panel}
            contentContainerStyle={styles.options}
            keyboardShouldPersistTaps="handled"
          >
            {options.map((option) => (
              <Buttons
                key={option}
                style={[styles.option, { backgroundColor: AppStatusManager.getColor() }]}
                hitSlop={6}
                onPress={() => addOption(option)}
              >
                <Texts size={Sizes.normal} color={Colors.white}>
                  {option}
                </Texts>
              </Buttons>
            ))}
          </ScrollView>
        )}
      </ModalButton>
    </View>
  );
};

/**
 * The sheet draws it even without a title. Its fixed height then still keeps the field at the same
 * place.
 */
const Label = ({ text }: { text?: string }) => (
  <Texts size={Sizes.normal} color={Colors.gray} viewStyles={styles.label}>
    {text}
  </Texts>
);

/**
 * Read once when the module loads, so the sizes below don't follow a later change of the screen.
 */
const { width, height } = ScreenDimensions;
const SHEET_WIDTH = 0.82 * width;

/**
 * The heights in the sheet depend on each other. On a screen 800 high, the fixed sheet has 96: 4
 * of padding, 32 for the label and 48 for the input, which leaves 12. The growing sheet has the
 * same 12 as its bottom padding.
 */
const styles = StyleSheet.create({
  block: { width: 0.8 * width, marginHorizontal: 0.1 * width, marginVertical: 0.01 * height },
  label: { height: 0.04 * height, marginLeft: 0.03 * width, justifyContent: 'center' },
  line: {
    paddingHorizontal: 0.03 * width,
    justifyContent: 'center',
    borderBottomWidth: 1,
    borderBottomColor: Colors.gray,
  },
  fixedLine: { height: 0.05 * height },
  growingLine: { minHeight: 0.05 * height, maxHeight: 0.15 * height, paddingVertical: 6 },
  sheet: {
    width: SHEET_WIDTH,
    marginTop: 0.03 * height,
    paddingTop: 4,
    borderRadius: Sizes.buttonRadius,
    backgroundColor: Colors.white,
  },
  fixedSheet: { height: 0.12 * height },
  growingSheet: { minHeight: 0.12 * height, paddingBottom: 12 },
  input: {
    marginLeft: 0.03 * width,
    marginRight: 0.03 * width,
    borderBottomWidth: 1,
    borderBottomColor: Colors.gray,
    fontSize: Sizes.normal,
    color: Colors.black,
  },
  fixedInput: { height: 0.06 * height },
  growingInput: { minHeight: 0.06 * height, maxHeight: 0.18 * height, paddingVertical: 6 },
  panel: {
    flexGrow: 0,
    width: SHEET_WIDTH,
    marginTop: 0.01 * height,
    borderRadius: Sizes.buttonRadius,
    backgroundColor: Colors.white,
  },
  options: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', padding: 0.01 * width },
  option: {
    height: 0.04 * height,
    marginVertical: 0.005 * height,
    marginHorizontal: 0.01 * width,
    paddingHorizontal: 0.03 * width,
    borderRadius: Sizes.buttonRadius,
    justifyContent: 'center',
  },
});
