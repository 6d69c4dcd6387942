/*
 * Lets a user choose a method, fill in the payee and set an amount, then hands the draft to
 * `confirmWithdrawal`. All fields live in one `draft` in `WithdrawalForm`; the rows below it only
 * show their part and report changes. What is specific to a kind of user, such as labels and
 * whether an amount can be typed, comes from `withdrawers`. The limits and the check of the draft
 * come from `withdrawalRules`.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { WideButton } from '@/components/buttons/WideButton';
import { SliderRow } from '@/components/fields/SliderRow';
import { TypedRow } from '@/components/fields/TypedRow';
import { LabelValueRow } from '@/components/lists/LabelValueRow';
import type { PageHandle } from '@/components/page/usePage';
import { ModalBottomSelector, type ModalBottomSelectorHandle } from '@/components/sheets/ModalBottomSelector';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { smallTableData } from '@/data/smallTables';
import { t } from '@/i18n/Translations';
import { confirmWithdrawal } from './confirmWithdrawal';
import {
  mostToWithdraw,
  NO_PAYEE,
  typedAmount,
  type WithdrawalDraft,
  withdrawalRequest,
} from './withdrawalRules';
import { type Withdrawer, withdrawers } from './withdrawers';

/**
 * Each name is a key both of the draft and of `withdrawer.payee`, so a new field must exist in
 * both. The order is the order on the screen.
 */
const PAYEE_FIELDS = ['bankName', 'bankAccountNum', 'bankAccountName'] as const;

interface WithdrawalFormProps {
  /**
   * The dialogs open on this page, and the request is sent through it.
   */
  page: PageHandle;
  /**
   * Picks the entry of `withdrawers` whose words and request are used.
   */
  of: keyof typeof withdrawers;
  /** The highest amount that can be withdrawn. Show the form only when it is known. */
  available: number;
  /** Loads the balance again after a lost reply, as the money may have been withdrawn. */
  reload?: () => void;
}

/**
 * The form for a withdrawal: method, payee and amount, and the dialogs after its button. It needs side margins around
 * it.
 */
export const WithdrawalForm = ({ page, of, available, reload }: WithdrawalFormProps) => {
  const withdrawer = withdrawers[of]();
  // An empty `withdrawMethod` means that none is chosen yet. Choosing one clears the payee but
  // keeps the amount.
  const [draft, setDraft] = useState<WithdrawalDraft>({ ...NO_PAYEE, withdrawMethod: '', dollar: 0 });
  // Merges into the latest state and not into the draft of this render, so two changes in a row do
  // not undo each other.
  const change = (part: Partial<WithdrawalDraft>) => setDraft((before) => ({ ...before, ...part }));
  // Runs only if the reply was lost. The amount goes back to 0, so the same sum is not left ready
  // to be sent again, while method and payee stay.
  const afterLostReply = () => {
    change({ dollar: 0 });
    reload?.();
  };

  // Stands after the hooks, because React needs them to run in the same order on every render.
  // With nothing to withdraw, the note replaces the whole form, its button included.
  if (mostToWithdraw(available) === 0) {
    return (
      <ButtonsRow color={Colors.RegularGray} textAlign="center" viewStyles={styles.nothing}>
        {withdrawer.nothingToWithdraw}
      </ButtonsRow>
    );
  }
  // Payee and amount appear only for a bank transfer, but the button is there from the start.
  // Pressing it too early is harmless to the draft: when `withdrawalRequest` gives no request,
  // `confirmWithdrawal` tells that something is missing.
  return (
    <View>
      <MethodRow
        label={withdrawer.method}
        method={draft.withdrawMethod}
        setMethod={(withdrawMethod) => change({ ...NO_PAYEE, withdrawMethod })}
      />
      {draft.withdrawMethod === 'BankTransfer' && (
        <>
          {PAYEE_FIELDS.map((field) => (
            <TypedRow
              key={field}
              {...withdrawer.payee[field]}
              keyboardType={field === 'bankAccountNum' ? 'number-pad' : 'default'}
              text={draft[field]}
              setText={(text) => change({ [field]: text })}
            />
          ))}
          <AmountRows
            withdrawer={withdrawer}
            available={available}
            dollar={draft.dollar}
            setDollar={(dollar) => change({ dollar })}
          />
        </>
      )}
      <WideButton
        buttonType="btn_rectangle_green"
        buttonText={withdrawer.confirmWord}
        marginTop={30}
        onClick={() =>
          confirmWithdrawal(page, withdrawer, withdrawalRequest(draft, available), afterLostReply)
        }
      />
    </View>
  );
};

interface MethodRowProps {
  label: string;
  method: string;
  setMethod: (method: string) => void;
}

/**
 * Shows the chosen method, or a grey prompt while `method` is empty, and opens a sheet to change
 * it.
 */
const MethodRow = ({ label, method, setMethod }: MethodRowProps) => {
  const sheet = useRef<ModalBottomSelectorHandle>(null);
  // Without an argument this gives the choices for the sheet; with a method, as in the row below,
  // it gives the text to show.
  const data = smallTableData.getWithdrawMethod();
  return (
    <>
      <LabelValueRow
        hasDivider
        label={label}
        value={method ? smallTableData.getWithdrawMethod(method) : t('General.pleaseSelect')}
        valueColor={method ? undefined : Colors.LightGray}
        onPress={() =>
          sheet.current?.openModal({ title: label, data, value: method || null, setValue: setMethod })
        }
      />
      <ModalBottomSelector ref={sheet} />
    </>
  );
};

interface AmountRowsProps {
  withdrawer: Withdrawer;
  available: number;
  dollar: number;
  setDollar: (dollar: number) => void;
}

/**
 * Text field and slider show the same `dollar`, so each follows the other. The text includes the
 * dollar sign, and `typedAmount` reads it back; if it gives no number, the old amount stays. Where
 * typing is not allowed, the amount is plain text and only the slider sets it, in steps of 1 from
 * 0 to `mostToWithdraw`.
 */
const AmountRows = ({
  withdrawer: { amount, canTypeAmount },
  available,
  dollar,
  setDollar,
}: AmountRowsProps) => (
  <>
    {canTypeAmount ? (
      <TypedRow
        isAmount
        label={amount}
        keyboardType="number-pad"
        text={`$${dollar}`}
        setText={(text) => setDollar(typedAmount(text, available) ?? dollar)}
      />
    ) : (
      <LabelValueRow bold label={amount} value={`$${dollar}`} style={styles.amount} />
    )}
    <SliderRow
      aria-label={amount}
      minimumValue={0}
      maximumValue={mostToWithdraw(available)}
      step={1}
      value={dollar}
      onValueChange={setDollar}
    />
  </>
);

const styles = StyleSheet.create({ nothing: { marginVertical: 40 }, amount: { minHeight: 52 } });
