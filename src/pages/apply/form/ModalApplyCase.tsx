/*
 * Shows the application form as a sheet over the case's page and links its parts. `useApplication`
 * holds what the tutor enters, the rows read and change it, and `useSending` submits it and
 * decides whether a second button for chatting is offered. The page opens the form through the
 * ref. Each way to another page closes the form first and passes `reopenModal` as `closeAction`,
 * so that it can come back with its contents.
 */
import { type Ref, useImperativeHandle, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { PillButton } from '@/components/buttons/PillButton';
import { Alerts } from '@/components/dialogs/Alerts';
import { AlertsModal } from '@/components/dialogs/AlertsModal';
import { Modals } from '@/components/layers/Modals';
import { overlayInsets } from '@/components/layers/Overlay';
import type { Load } from '@/components/loading/useLoad';
import { BusyLayer } from '@/components/page/BusyLayer';
import { InputGuard } from '@/components/page/InputGuard';
import { SheetHeader } from '@/components/sheets/Sheet';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { navigate } from '@/managers/navigation';
import type { Wallet } from '@/marketplace/money/balance';
import type { CaseRecord } from '@/net/records';
import { ScreenDimensions } from '@/platform/screen';
import { urgesCard } from '../deposit/deposit';
import { bindCardDialog, type WalletWays } from '../deposit/depositDialogs';
import { CARD_GAIN, InfoBar } from '../deposit/InfoBar';
import { ProvideRow, SalaryBlock, SubjectRow } from './ChoiceRows';
import { TextRows } from './TextRows';
import { useApplication } from './useApplication';
import { useSending } from './useSending';

export interface ModalApplyCaseHandle {
  openModal: () => void;
}

interface ModalApplyCaseProps {
  ref?: Ref<ModalApplyCaseHandle>;
  record: CaseRecord;
  /** Read again whenever the case's page comes to the front. */
  wallet: Load<Wallet>;
  /**
   * Passed on to `useSending`; the form itself doesn't call it.
   */
  onApplied: () => void;
}

/** The form in which a tutor applies. It closes while another page is open, and keeps what was chosen and written. */
export const ModalApplyCase = ({ ref, record, wallet, onApplied }: ModalApplyCaseProps) => {
  // Governs visibility alone. The entries live in `useApplication` below, which belongs to this
  // component and not to the sheet's contents, so closing doesn't reset them.
  const [isOpen, setIsOpen] = useState(false);
  const closeModal = () => setIsOpen(false);
  // Unlike `openModal` of the ref, this doesn't load the chat status again.
  const reopenModal = () => setIsOpen(true);
  // Both ways close the form before they navigate, as it would otherwise lie over the new page.
  // `bindEvent` lets each place that offers the card log its own event.
  const walletWays = (bindEvent: string): WalletWays => ({
    topUp() {
      closeModal();
      navigate('TutorAccountDeposit', { closeAction: reopenModal });
    },
    bindCard() {
      AnalyticsManager.logEvent(bindEvent);
      closeModal();
      navigate('TutorWalletBindCreditCard', { closeAction: reopenModal });
    },
  });
  const form = useApplication(record);
  // `dialog` and `toast` are refs to the layers drawn at the end of the sheet. `useSending` can
  // fill them only while those are mounted, hence the optional calls below.
  const { dialog, toast, ...sending } = useSending({
    record,
    form,
    wallet,
    closeModal,
    onApplied,
    walletWays,
  });

  useImperativeHandle(ref, () => ({
    openModal() {
      // A record without `Subject` leaves the form closed. An empty array passes this check.
      if (!record.Subject) return;
      setIsOpen(true);
      sending.loadOpenChatStatus();
    },
  }));

  // Uses the form's own dialog, which is drawn inside the same modal layer and so appears over the
  // sheet.
  const onClickPriceReminder = () => {
    AnalyticsManager.logEvent('C_Tutor_Case_Apply_PriceReminder');
    dialog.current?.openModal({
      title: t('Modal.note'),
      content: t('Tab2_Tutor.TutorApplyCase.remind_change_price'),
      middleWord: t('General.confirm'),
    });
  };
  // The same dialog as in `deposit`, with an event that marks the info bar as the place of the
  // tap.
  const showBindCardInfo = () =>
    dialog.current?.openModal(bindCardDialog(walletWays('T_casedetails_info_bindcard')));

  const title = t('Tab2_Tutor.TutorApplyCase.title');
  return (
    <Modals
      isVisible={isOpen}
      label={title}
      cancelable={false}
      cancel={closeModal}
      justifyContent="flex-end"
      rise={0.3 * ScreenDimensions.height}
    >
      <View style={styles.sheet}>
        <SheetHeader
          title={title}
          left={
            <Buttons aria-label={t('General.back')} style={styles.back} onPress={closeModal}>
              <Icon name="btn_arrow_left_blue_green" size={22} />
            </Buttons>
          }
        />
        <View style={styles.body}>
          <ScrollView bounces={false} contentContainerStyle={styles.rows}>
            <SubjectRow form={form} />
            <ProvideRow form={form} />
            <SalaryBlock form={form} onClickPriceReminder={onClickPriceReminder} />
            <TextRows form={form} closeModal={closeModal} reopenModal={reopenModal} />
          </ScrollView>
          {urgesCard(wallet.value, record) && (
            <InfoBar
              text={t('Tab2_Tutor.TutorApplyCase.phrase3')}
              highlight={CARD_GAIN}
              onPress={showBindCardInfo}
            />
          )}
          <View style={styles.buttons}>
            <PillButton
              text={t('Tab2_Tutor.TutorApplyCase.send')}
              color={Colors.Trousers}
              style={sending.mayChatNow && styles.half}
              onPress={sending.send}
            />
            {sending.mayChatNow && (
              <PillButton
                text={t('Tab2_Tutor.TevrinPassRelated.chatNow')}
                style={styles.half}
                onPress={sending.specialApplyCase}
              />
            )}
          </View>
          <BusyLayer waiting={sending.isSending ? 'change' : undefined} />
        </View>
      </View>
      <AlertsModal ref={dialog} />
      <InputGuard />
      <Alerts ref={toast} />
    </Modals>
  );
};

/**
 * The negative bottom margin and equal padding cancel out for the contents: with an inset of 34
 * the white background reaches 34 further down while the buttons stay above it. Two `half` buttons
 * and their gap take 0.4 + 0.04 + 0.4 = 0.84 of the screen's width, exactly what the side paddings
 * of 0.08 leave to the rows.
 */
const styles = StyleSheet.create({
  sheet: {
    width: '100%',
    maxHeight: '92%',
    marginBottom: -overlayInsets.bottom,
    paddingBottom: overlayInsets.bottom,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: Colors.white,
  },
  back: { padding: 12 },
  body: { flexShrink: 1 },
  rows: { paddingHorizontal: 0.08 * ScreenDimensions.width },
  buttons: {
    paddingVertical: 16,
    flexDirection: 'row',
    justifyContent: 'center',
    gap: 0.04 * ScreenDimensions.width,
  },
  half: { width: 0.4 * ScreenDimensions.width },
});
