/*
 * Turns a failed answer to an invitation into what the tutor sees. tellFailure sends failures
 * other than refusals to the page's error display and sorts refusals by code into the deposit, ban
 * or card dialog, with a toast for the rest. The dialogs are built as plain options and opened
 * through the page handle, which the last-step dialog also uses to open further explanations from
 * within itself.
 */
import { StyleSheet } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import type { AlertsModalOptions } from '@/components/dialogs/dialog';
import { showToast } from '@/components/dialogs/showToast';
import type { PageHandle } from '@/components/page/usePage';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { InfoLink } from '@/components/text/InfoLink';
import { Paragraph } from '@/components/text/Paragraph';
import { Colors } from '@/config/Colors';
import { t, textsOf } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { goBack, navigate } from '@/managers/navigation';
import { banDialog } from '@/marketplace/account/banDialog';
import { cardOrBalanceDialog } from '@/marketplace/money/whyBindCardDialog';
import { type Failure, failureText } from '@/net/failureText';
import { ApplyResultCode } from '@/net/records';
import { AppStatusManager } from '@/session/AppStatusManager';
import { commonQuestionsDialog } from '../deposit/depositDialogs';

/**
 * Exported because the detail page and its view take their words from the same group of texts.
 */
export const text = textsOf('Tab2_Tutor.TutorApplicationDetailPage');

const oldPriceDialog = (): AlertsModalOptions => ({
  title: text('oldprice'),
  content: text('fee') + text('onecoursefee'),
  width: '90%',
  middleWord: t('General.confirm2'),
});

/**
 * The old price button appears in the title just when hasOldPrice is true; otherwise titleRight is
 * false and nothing is drawn there.
 */
const lastStepDialog = (page: PageHandle, hasOldPrice: boolean): AlertsModalOptions => {
  // Looks up the dialog handle at the moment of the press, not when the options are built, and
  // does nothing if there is none.
  const stack = (dialog: AlertsModalOptions) => page.dialog.current?.Alerts?.openModal(dialog);
  return {
    title: text('laststep'),
    titleRight: hasOldPrice && (
      <Buttons
        viewStyles={styles.corner}
        style={styles.oldPrice}
        hitSlop={11}
        onPress={() => stack(oldPriceDialog())}
      >
        <Icon name="icon_alert_orange" size={16} />
        <ButtonsRow size={Sizes.T8} color={Colors.SecondaryOrange}>
          {text('oldprice')}
        </ButtonsRow>
      </Buttons>
    ),
    content: (
      <>
        <Paragraph>{text('phrase0') + text('account')}</Paragraph>
        <InfoLink text={text('phrase3')} onPress={() => stack(commonQuestionsDialog())} />
      </>
    ),
    leftWord: t('General.cancel'),
    rightWord: text('addCreditCard'),
    rightOnPress: () => navigate('TutorWalletBindCreditCard'),
  };
};

/**
 * The spread comes first so that the button's word and action here replace any that banDialog
 * sets. Confirming leaves the page.
 */
const bannedDialog = (refusal: Failure): AlertsModalOptions => ({
  ...banDialog(refusal),
  middleWord: t('General.confirm'),
  middleOnPress: goBack,
});

/** Tells the tutor why an answer did not go through. */
export const tellFailure = (page: PageHandle, failure: Failure, hasOldPrice: boolean): void => {
  // Past this check the failure is a refusal, which is what gives it a `code`.
  if (failure.kind !== 'refused') {
    page.showError(failure);
    return;
  }
  const { code } = failure;
  // The order decides when several conditions hold. A missing deposit is told first, even to a
  // banned tutor. After that getBanned outranks the remaining codes, so a banned tutor refused
  // with cardOrBalanceNeeded sees the ban and not the card dialog.
  if (code === ApplyResultCode.depositNeeded) page.openDialog(lastStepDialog(page, hasOldPrice));
  else if (code === ApplyResultCode.banned || AppStatusManager.getBanned())
    page.openDialog(bannedDialog(failure));
  else if (code === ApplyResultCode.cardOrBalanceNeeded || code === ApplyResultCode.tooLate)
    page.openDialog(cardOrBalanceDialog(page.openDialog));
  else showToast(failureText(failure));
};

const styles = StyleSheet.create({
  corner: { position: 'absolute', right: 0 },
  oldPrice: { flexDirection: 'row', alignItems: 'center', gap: 2 },
});
