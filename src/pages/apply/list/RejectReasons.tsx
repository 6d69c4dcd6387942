/*
 * Asks for one reason out of five, with a text field for the last of them, as the content of a
 * dialog. The component holds the current choice for its own display and reports every change
 * through a callback, because the dialog's buttons lie outside it. Typing also moves the dialog,
 * by way of a second callback.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import type { AlertsModalHandle } from '@/components/dialogs/AlertsModal';
import { BoxField } from '@/components/fields/BoxField';
import { Tick } from '@/components/fields/TickBox';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { ScreenDimensions } from '@/platform/screen';

/**
 * The index is the reason's code: 2 gives 'place'. Reordering these would change what each code
 * means.
 */
const LABELS = ['notprovide', 'price', 'place', 'time', 'request', 'other'] as const;
/**
 * Code 0 isn't offered as a choice. It comes back when the ticked reason is pressed again.
 */
const CHOICES = [1, 2, 3, 4, 5] as const;
/**
 * Has to remain the index of 'other' in `LABELS`.
 */
export const OTHER_REASON = 5;

export interface Reason {
  code: 0 | (typeof CHOICES)[number];
  /** What was typed for `OTHER_REASON`. */
  text: string | null;
}

/**
 * Also the start value of a fresh question. Changes are made on copies, so this shared object
 * stays as it is.
 */
export const NO_REASON: Reason = { code: 0, text: null };

export const reasonLabel = (code: Reason['code']): string =>
  t(`Tab2_Tutor.TutorApplicationDetailPage.${LABELS[code]}`);

interface Question {
  heading: string;
  /** The reason chosen at the start. */
  reason: Reason;
  /**
   * Gets the complete reason after each press and each edit of the text, not just a final one.
   */
  onChange: (reason: Reason) => void;
}

const RejectReasons = ({
  heading,
  onChange,
  onTyping,
  ...start
}: Question & { onTyping: (isTyping: boolean) => void }) => {
  // `start.reason` counts for the first render only; later changes of the prop don't reset the
  // choice.
  const [reason, setReason] = useState(start.reason);
  // Typed text survives a change of choice: after typing 'far' and picking 2, the reason is code 2
  // with the text 'far', and the field shows it again on return to 5. An emptied field gives null.
  const change = (changed: Reason) => {
    setReason(changed);
    onChange(changed);
    // Any other choice removes the text field, so the dialog is moved back here rather than
    // relying on the field to report the end of editing.
    if (changed.code !== OTHER_REASON) onTyping(false);
  };
  return (
    <View>
      <ButtonsRow bold size={Sizes.T5} color={Colors.Matterhorn} viewStyles={styles.heading}>
        {heading}
      </ButtonsRow>
      {CHOICES.map((code) => (
        <Buttons
          key={code}
          role="checkbox"
          aria-checked={reason.code === code}
          style={styles.row}
          onPress={() => change({ ...reason, code: reason.code === code ? 0 : code })}
        >
          <ButtonsRow size={Sizes.T5} color={Colors.ContentGray}>
            {reasonLabel(code)}
          </ButtonsRow>
          <Tick isTicked={reason.code === code} />
        </Buttons>
      ))}
      {reason.code === OTHER_REASON && (
        <BoxField
          multiline
          autoFocus
          placeholder={t('General.pleasenote')}
          style={styles.field}
          value={reason.text ?? ''}
          onChangeText={(text) => change({ ...reason, text: text || null })}
          onFocus={() => onTyping(true)}
          onEndEditing={() => onTyping(false)}
        />
      )}
    </View>
  );
};

/** The content of a dialog that asks why a tutor gives up a case. The dialog moves up while the tutor types. */
export const reasonQuestion = (dialog: Pick<AlertsModalHandle, 'refresh'> | null, question: Question) => (
  <RejectReasons
    {...question}
    onTyping={(isTyping) => dialog?.refresh({ justifyContent: isTyping ? 'flex-start' : 'center' })}
  />
);

const styles = StyleSheet.create({
  heading: { marginBottom: 6 },
  row: { height: 42, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  field: { height: 0.1 * ScreenDimensions.height },
});
