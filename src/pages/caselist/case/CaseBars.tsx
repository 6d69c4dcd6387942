/*
 * Turns a posted case, its age and the tutor's wallet into info bars, and ties each bar to a
 * dialog that gives the details. The age by server time selects the early-bird and final-call
 * offers, while the wallet decides on the card bar and can hold back the early one. A press goes
 * through one helper, which logs the event and then opens the dialog on the page. No state is kept
 * here, so the bars follow the props and the clock at each render.
 */
import type { ReactNode } from 'react';
import type { AlertsModalOptions } from '@/components/dialogs/dialog';
import type { PageHandle } from '@/components/page/usePage';
import { Highlighted, Paragraph } from '@/components/text/Paragraph';
import { finalCallAt, hasFeeDiscount, isEarlyBird } from '@/data/feeDiscounts';
import { t, textsOf } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import type { Wallet } from '@/marketplace/money/balance';
import { type CaseRecord, PostedCaseStatus } from '@/net/records';
import { depositCover, urgesCard } from '@/pages/apply/deposit/deposit';
import { bindCardDialog } from '@/pages/apply/deposit/depositDialogs';
import { CARD_GAIN, InfoBar } from '@/pages/apply/deposit/InfoBar';
import { ownApplication } from '@/pages/apply/form/sendApplication';
import { serverTime } from '@/platform/clock';
import { AppStatusManager } from '@/session/AppStatusManager';

const text = textsOf('Tab3_Tutor.TutorCaseInfo');

const offerDialog = (title: string, words: ReactNode): AlertsModalOptions => ({
  title,
  content: <Paragraph>{words}</Paragraph>,
  width: '90%',
  middleWord: t('General.confirm2'),
});

const earlyBirdDialog = () =>
  offerDialog(
    text('earlybird_title'),
    <>
      {text('earlybird_content_pre')}
      <Highlighted>{text('earlybird_content_hl1')}</Highlighted>
      {text('earlybird_content_mid')}
      <Highlighted>{text('earlybird_content_hl2')}</Highlighted>
      {text('earlybird_content_suf')}
    </>,
  );

const finalCallDialog = ({ hour, price }: { hour: number; price: number }) =>
  offerDialog(
    text('finalcall_title'),
    <>
      {text('finalcall_content_pre', { hour })}
      <Highlighted>{text('finalcall_content_hl', { price: `$${price}` })}</Highlighted>
      {text('finalcall_content_suf')}
    </>,
  );

interface CaseBarsProps {
  page: PageHandle;
  record: CaseRecord;
  wallet: Wallet | undefined;
}

/** What the tutor could gain on this case: by a card, by being early, or by taking a case that has waited. */
export const CaseBars = ({ page, record, wallet }: CaseBarsProps) => {
  const age = serverTime() - record.CreateTime;
  // What an applicant gets was decided when applying.
  const hasDiscount = hasFeeDiscount(record) && !ownApplication(record);
  // False without a discount, otherwise whatever finalCallAt gives for the age. The bar takes its
  // price from here and the dialog its hour and price, so a price of 20 reads $20 in both.
  const call = hasDiscount && finalCallAt(age);
  // A wallet that is still undefined does not hide the early-bird bar. Once it is there, it must
  // cover the deposit, so the bar can disappear after loading.
  const mayBeEarly =
    hasDiscount && AppStatusManager.isUserLogin() && (!wallet || depositCover(wallet, record).isCovered);
  // The event completes a fixed prefix: earlybird is logged as T_casedetails_info_earlybird.
  const explain = (event: string, dialog: AlertsModalOptions) => {
    AnalyticsManager.logEvent(`T_casedetails_info_${event}`);
    page.openDialog(dialog);
  };
  // Statuses are compared by rank, so matched and anything above it show no bars at all.
  if (record.Status >= PostedCaseStatus.matched) return null;
  return (
    <>
      {urgesCard(wallet, record) && (
        <InfoBar
          text={text('bind')}
          highlight={CARD_GAIN}
          onPress={() => explain('bindcarddeposit', bindCardDialog())}
        />
      )}
      {mayBeEarly && isEarlyBird(age) && (
        <InfoBar
          text={text('bar_earlybird_pre')}
          highlight={text('bar_earlybird_hl')}
          onPress={() => explain('earlybird', earlyBirdDialog())}
        />
      )}
      {call && (
        <InfoBar
          text={text('bar_finalcall_pre')}
          highlight={text('bar_finalcall_hl', { price: `$${call.price}` })}
          onPress={() => explain('finalcall', finalCallDialog(call))}
        />
      )}
    </>
  );
};
