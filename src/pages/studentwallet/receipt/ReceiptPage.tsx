/*
 * Builds one page component for each payment platform whose receipt is uploaded by hand. The
 * platform selects the title, the event names and the instructions, while `useReceipt` supplies
 * the sums and takes the chosen picture. The button only opens the picker through its ref, and the
 * picker hands the picture straight to `setImage`. The `receiptPages` record at the end offers the
 * finished components by platform.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { WideButton } from '@/components/buttons/WideButton';
import { LabelValueRow } from '@/components/lists/LabelValueRow';
import { ModalSelector, type ModalSelectorHandle } from '@/components/media/ModalSelector';
import { Page } from '@/components/page/Page';
import { PageScroll } from '@/components/page/PageScroll';
import { usePage } from '@/components/page/usePage';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { loggedBack } from '@/managers/loggedBack';
import type { ReceiptPlatform } from '@/net/records';
import { instructions, OctopusCode } from './instructions';
import { receiptMethods } from './receiptMethods';
import { useReceipt } from './useReceipt';

const back = loggedBack('C_Tutor_DP_Back');

/** Explains one way to pay outside the app, and uploads the receipt. For students and tutors. */
const ReceiptPage = ({ platform }: { platform: ReceiptPlatform }) => {
  // With a sum of 480 and a fee of 20, the page shows 480, 20 and a bold 500. Without a fee, the
  // 480 stands alone and is bold itself.
  const { title, event, isTopUpOnly } = receiptMethods[platform];
  // Octopus passes no event name here, though its upload button below still logs one.
  const page = usePage(platform === 'Octopus' ? undefined : `S_Tutor_DP_${event}`);
  const { isTutor, dollar, adminFee, setImage } = useReceipt(page, platform);
  const picker = useRef<ModalSelectorHandle>(null);
  const Instructions = instructions[platform];

  const openImagePicker = () => {
    AnalyticsManager.logEvent(`S_Tutor_DP_${event}_Upload`);
    picker.current?.openModal();
  };

  return (
    <Page isForm page={page} title={t(title)} onBack={back}>
      <PageScroll contentContainerStyle={styles.content}>
        <View style={styles.amounts}>
          <SumRow
            name={isTutor || isTopUpOnly ? 'topupvalue' : 'topupvalue_student'}
            dollars={dollar}
            bold={adminFee <= 0}
          />
          {adminFee > 0 && <SumRow name="adminFee" dollars={adminFee} />}
          {adminFee > 0 && <SumRow name="totalValue" dollars={dollar + adminFee} bold />}
        </View>
        <Instructions isTutor={isTutor} />
        <WideButton
          buttonType="btn_rectangle_green"
          buttonText={t(
            `Tab4_Tutor.${platform === 'BankTransfer' ? 'TutorAccountDeposit' : 'AccountDepositPayment'}.uploadRecepit`,
          )}
          onClick={openImagePicker}
        />
        {platform === 'Octopus' && <OctopusCode />}
      </PageScroll>
      <ModalSelector ref={picker} allowsEditing={false} setImage={setImage} />
    </Page>
  );
};

/**
 * Called once per platform when the module loads, so each component keeps its identity. If it were
 * called during a render, React would see a new component type each time and remount the page,
 * losing its state.
 */
const receiptPage = (platform: ReceiptPlatform) => () => <ReceiptPage platform={platform} />;

export const receiptPages = {
  BankTransfer: receiptPage('BankTransfer'),
  FPS: receiptPage('FPS'),
  Octopus: receiptPage('Octopus'),
  WechatPay: receiptPage('WechatPay'),
  PayMe: receiptPage('PayMe'),
  AliPay: receiptPage('AliPay'),
};

interface SumRowProps {
  /**
   * These names are also the last part of the translation key, so a new one needs a text in that
   * section.
   */
  name: 'topupvalue' | 'topupvalue_student' | 'adminFee' | 'totalValue';
  dollars: number;
  bold?: boolean;
}

/**
 * Bold marks the sum that counts in the end. It also enlarges the figure, not just the label's
 * weight.
 */
const SumRow = ({ name, dollars, bold }: SumRowProps) => (
  <LabelValueRow
    bold={bold}
    label={t(`Tab4_Tutor.TutorAccountDeposit.${name}`)}
    value={
      <ButtonsRow
        bold={bold}
        size={bold ? Sizes.T0 : Sizes.T5}
        color={Colors.Trousers}
      >{`$${dollars}`}</ButtonsRow>
    }
  />
);

const styles = StyleSheet.create({
  content: { gap: 14 },
  amounts: {
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderRadius: Sizes.selectorRadius,
    backgroundColor: Colors.LogoLight,
  },
});
