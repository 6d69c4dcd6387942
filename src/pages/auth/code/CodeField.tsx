/*
 * Shows a one-time code as a row of single-character inputs that behave like one field. The parent
 * owns the characters; this component keeps only references to the inputs, for moving the focus.
 * Typed text and backspaces go through the functions of `codeBoxes`, whose result is handed to
 * `setBoxes` and then decides which box gets the focus.
 */
import { type Ref, useImperativeHandle, useRef } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { TextField, type TextFieldHandle } from '@/components/fields/TextField';
import { Sizes } from '@/components/Sizes';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { roleName } from '@/session/role';
import { CODE_LENGTH, type CodeBoxes, eraseBefore, typeIntoBox } from './codeBoxes';

export interface CodeFieldHandle {
  /** Focuses the first box. */
  focus(): void;
  /**
   * True when any of the boxes has the focus, not just the first.
   */
  isFocused(): boolean;
}

interface CodeFieldProps {
  boxes: CodeBoxes;
  setBoxes: (boxes: CodeBoxes) => void;
  ref?: Ref<CodeFieldHandle>;
}

/** One box for each character of a one-time code. */
export const CodeField = ({ boxes, setBoxes, ref }: CodeFieldProps) => {
  // Holds the inputs by box index; an entry is null while its input is not mounted, hence the
  // optional calls.
  const inputs = useRef<(TextFieldHandle | null)[]>([]);
  useImperativeHandle(ref, () => ({
    focus: () => inputs.current[0]?.focus(),
    isFocused: () => inputs.current.some((input) => input?.isFocused()),
  }));

  // Carries out a change worked out by `codeBoxes`. Undefined means that there is nothing to do,
  // as for a backspace in the first box.
  const apply = (change: ReturnType<typeof eraseBefore>) => {
    if (!change) return;
    setBoxes(change.boxes);
    // Compared with undefined because 0 is a real target: a backspace in the empty second box
    // moves the focus to the first.
    if (change.focus !== undefined) inputs.current[change.focus]?.focus();
  };

  return (
    <View style={styles.row}>
      {boxes.map((character, index) => (
        <TextField
          // biome-ignore lint/suspicious/noArrayIndexKey: a box is its place in the row
          key={index}
          ref={(input) => {
            inputs.current[index] = input;
          }}
          aria-label={`${t('SMSOTPPage.inputCode')} ${index + 1}`}
          style={styles.box}
          value={character}
          onChangeText={(text) => apply(typeIntoBox(boxes, index, text))}
          onKeyPress={({ nativeEvent }) => {
            // An empty input has no text to lose, so a backspace there brings no text change and
            // has to be caught as a key. In a filled box `eraseBefore` returns undefined, and
            // `onChangeText` with an empty text does the erasing.
            if (nativeEvent.key === 'Backspace') apply(eraseBefore(boxes, index));
          }}
          onFocus={() => AnalyticsManager.logEvent(`F_${roleName()}_Register_OTP_Input${index}`)}
          // Room for the box's own digit and a whole code pasted behind it.
          maxLength={1 + CODE_LENGTH}
          keyboardType="number-pad"
          textContentType="oneTimeCode"
          autoComplete={index === 0 ? 'sms-otp' : 'off'}
          autoFocus={index === 0 && Platform.OS === 'ios'}
        />
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: 14 },
  box: {
    width: 60,
    minWidth: 0,
    height: 60,
    flexShrink: 1,
    padding: 0,
    borderRadius: Sizes.selectorRadius,
    fontSize: 26,
    fontWeight: 'bold',
    textAlign: 'center',
    color: Colors.DarkGray,
    backgroundColor: Colors.BackgroundNearlyWhite,
    outlineColor: Colors.Logo,
  },
});
