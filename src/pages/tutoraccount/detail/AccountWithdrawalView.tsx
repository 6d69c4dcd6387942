/*
 * Loads the wallet, shows its balance, held amount and net amount, and offers a bank transfer of
 * what may be withdrawn. The net amount goes down to TransferForm, which keeps the payee and the
 * amount in one draft and turns it into a request when the button is pressed. The wallet's reload
 * goes down as well, so that the form can refresh the figures after a reply is lost.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ButtonDefault } from '@/components/buttons/ButtonDefault';
import { SliderRow, type SliderRowProps } from '@/components/fields/SliderRow';
import { TextInputDefault } from '@/components/fields/TextInputDefault';
import { LabelValueRow } from '@/components/lists/LabelValueRow';
import { Loaded } from '@/components/loading/Loaded';
import { useLoad } from '@/components/loading/useLoad';
import { PageScroll } from '@/components/page/PageScroll';
import type { PageHandle } from '@/components/page/usePage';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t, textsOf } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { loadWallet } from '@/marketplace/money/loading';
import { confirmWithdrawal } from '@/marketplace/money/withdrawal/confirmWithdrawal';
import {
  mostToWithdraw,
  NO_PAYEE,
  type WithdrawalDraft,
  withdrawalRequest,
} from '@/marketplace/money/withdrawal/withdrawalRules';
import { withdrawers } from '@/marketplace/money/withdrawal/withdrawers';

const text = textsOf('Tab4_Tutor.AccountWithdrawalPage');

/**
 * Order of the inputs, with the event logged when each gets the focus. The literal types from `as
 * const` let `field` index both the draft and the payee's labels.
 */
const FIELDS = [
  { field: 'bankName', event: 'F_Tutor_WD_Bankname' },
  { field: 'bankAccountNum', event: 'F_Tutor_WD_BankAccountNum' },
  { field: 'bankAccountName', event: 'F_Tutor_WD_BankAccountName' },
] as const;

/** Withdraws money by bank transfer, except for the amount on hold. */
export const AccountWithdrawalView = ({ page }: { page: PageHandle }) => {
  const wallet = useLoad(loadWallet);
  // The form appears only if mostToWithdraw gives more than 0, so its slider has a range to move
  // in. A held amount of 0 is shown as a dash.
  return (
    <PageScroll contentContainerStyle={styles.body}>
      <Loaded load={wallet}>
        {({ balance, onHold, net }) => (
          <>
            <View style={styles.box}>
              <LabelValueRow label={text('balance')} value={`$${balance}`} />
              <LabelValueRow
                hasDivider
                label={`${text('balance')}(${t('Modal.wait')})`}
                value={onHold > 0 ? `$${onHold}` : '-'}
              />
              <LabelValueRow bold label={t('Modal.availablebalance')} value={`$${net}`} />
            </View>
            {mostToWithdraw(net) > 0 ? (
              <TransferForm page={page} available={net} reload={wallet.reload} />
            ) : (
              <ButtonsRow color={Colors.RegularGray} textAlign="center" tx="Modal.nobalance" />
            )}
          </>
        )}
      </Loaded>
    </PageScroll>
  );
};

interface TransferFormProps {
  page: PageHandle;
  /**
   * The wallet's net amount, not yet limited by mostToWithdraw. Both the slider's maximum and the
   * request are worked out from it.
   */
  available: number;
  reload: () => void;
}

const TransferForm = ({ page, available, reload }: TransferFormProps) => {
  // The tutor's wording with another confirm word. The button uses it, and confirmWithdrawal gets
  // the same object.
  const withdrawer = { ...withdrawers.tutor(), confirmWord: t('General.confirm2') };
  // The amount starts at 0, so nothing is asked for until the slider moves.
  const [draft, setDraft] = useState<WithdrawalDraft>({
    ...NO_PAYEE,
    withdrawMethod: 'BankTransfer',
    dollar: 0,
  });
  // Merges one part into the latest draft: change({ dollar: 200 }) leaves the bank fields as
  // typed. The updater function keeps two changes made in the same render from overwriting each
  // other.
  const change = (part: Partial<WithdrawalDraft>) => setDraft((before) => ({ ...before, ...part }));
  // A withdrawal without a reply may still have gone through. Setting the amount to 0 means a
  // second press doesn't repeat it, and keeps the slider within its range if the reloaded net
  // amount is smaller. The bank details stay.
  const afterLostReply = () => {
    change({ dollar: 0 });
    reload();
  };
  // Each move of the slider updates the draft, but the event is logged when the slide ends, so one
  // drag doesn't log many. The request is built at the press, from the draft and net amount of the
  // latest render.
  return (
    <>
      <View style={styles.fields}>
        {FIELDS.map(({ field, event }) => (
          <TextInputDefault
            key={field}
            title={withdrawer.payee[field].label}
            placeholder={withdrawer.payee[field].placeholder}
            keyboardType={field === 'bankAccountNum' ? 'number-pad' : 'default'}
            returnKeyType="done"
            value={draft[field]}
            onFocus={() => AnalyticsManager.logEvent(event)}
            onChangeText={(typed) => change({ [field]: typed })}
          />
        ))}
      </View>
      <LabelledSlidersInput
        title={withdrawer.amount}
        maximumValue={mostToWithdraw(available)}
        value={draft.dollar}
        onValueChange={(dollar) => change({ dollar })}
        onSlidingComplete={() => AnalyticsManager.logEvent('F_Tutor_WD_Amount')}
      />
      <ButtonDefault
        text={withdrawer.confirmWord}
        onPress={() =>
          confirmWithdrawal(page, withdrawer, withdrawalRequest(draft, available), afterLostReply)
        }
      />
    </>
  );
};

/**
 * Takes the types from SliderRow, so a change to its props shows up here at compile time.
 */
type LabelledSliderProps = { title: string } & Pick<
  SliderRowProps,
  'maximumValue' | 'value' | 'onValueChange' | 'onSlidingComplete'
>;

/**
 * The amount above the slider comes from the same value as the slider, so the two can't differ.
 * The labels at the ends use their numbers as keys, which needs a maximum other than 0; the caller
 * mounts the form only above 0.
 */
const LabelledSlidersInput = ({ title, ...slider }: LabelledSliderProps) => (
  <View>
    <LabelValueRow
      label={title}
      value={
        <ButtonsRow bold size={Sizes.textExtraLarge} color={Colors.DarkGray}>{`$${slider.value}`}</ButtonsRow>
      }
    />
    <SliderRow aria-label={title} minimumValue={0} step={1} {...slider} />
    <View style={styles.ends}>
      {[0, slider.maximumValue].map((end) => (
        <ButtonsRow key={end} size={Sizes.T8} color={Colors.RegularGray}>{`$${end}`}</ButtonsRow>
      ))}
    </View>
  </View>
);

const styles = StyleSheet.create({
  body: { gap: 18 },
  box: {
    paddingHorizontal: 16,
    paddingVertical: 6,
    borderWidth: 1,
    borderColor: Colors.TagBorderGrey,
    borderRadius: 12,
  },
  fields: { alignItems: 'center' },
  ends: { flexDirection: 'row', justifyContent: 'space-between' },
});
