/*
 * Shows a modal page with the card form and a confirm button, either for saving a card or for
 * paying a price. The parent opens it through the ref. The form reports whether the card is
 * complete, and confirm reads that report: an incomplete card brings an alert, a complete one runs
 * the callback and closes the page. No card data passes through this component, so the callback
 * takes no arguments.
 */
import { type Ref, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { WideButton } from '@/components/buttons/WideButton';
import { Alerts, type AlertsHandle } from '@/components/dialogs/Alerts';
import { Modals } from '@/components/layers/Modals';
import { type ModalHandle, useModalHandle } from '@/components/layers/useModalHandle';
import { InputGuard } from '@/components/page/InputGuard';
import { TopHeaderView } from '@/components/page/TopHeaderView';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { CARD_BRANDS, CardBrand } from '@/img/CardBrand';
import { CardForm } from '@/platform/cards';
import { getRelativelyWidth } from '@/tools/layout';

export interface ModalCreditCardInputProps {
  /** True to save the card with the account, false to pay `price` with it. */
  isBindCreditCard?: boolean;
  /**
   * Shown in dollars above the form, and only when isBindCreditCard is not set. Pass it for each
   * payment.
   */
  price?: number;
  /**
   * Called when the user confirms a complete card. It must call `createCardToken()` at once, as the form closes right
   * after.
   */
  callback?: () => void;
  /** False if a tap beside the content must not close it. */
  modalCancelable?: boolean;
  ref?: Ref<ModalHandle>;
}

/** The page for entering a card, in the payment service's own form. The app never sees the card's number. */
export const ModalCreditCardInput = (props: ModalCreditCardInputProps) => {
  const { isBindCreditCard, price, callback, modalCancelable } = props;
  // Serves as the key of the card form. A new number makes React discard the old form and mount a
  // fresh one, so the entries of an earlier opening do not come back.
  const [openings, setOpenings] = useState(0);
  // A ref and not state, because nothing on the page is drawn from it. It is read only when the
  // user confirms.
  const isCardInfoCompleted = useRef(false);
  const toast = useRef<AlertsHandle>(null);
  // Both steps belong together: a fresh form is empty, so a flag left true from the last card
  // would let confirm accept it before anything is typed.
  const [isOpen, closeModal] = useModalHandle(props.ref, () => {
    isCardInfoCompleted.current = false;
    setOpenings((count) => count + 1);
  });

  const confirm = () => {
    // A press that arrives once the page is closed must not run the callback a second time.
    if (!isOpen) return;
    // The button stays enabled with an incomplete card, and the press explains what is missing.
    // The page remains open, so the entries are kept.
    if (!isCardInfoCompleted.current)
      return toast.current?.startAlert(t('Tab4_Tutor.CreditCardPage.incomplete'));
    callback?.();
    closeModal();
  };

  return (
    <Modals
      isVisible={isOpen}
      cancel={closeModal}
      cancelable={modalCancelable}
      backgroundColor={Colors.white}
      backgroundColorEdge={Colors.white}
      label={t('Tab4_Tutor.CreditCardPage.creditCard')}
    >
      <View style={styles.page}>
        <TopHeaderView
          border
          isShowBackButton
          backButtonOnPress={closeModal}
          headerText={t('Tab4_Tutor.CreditCardPage.creditCard')}
        />
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
          {!isBindCreditCard && <PriceRow price={`$${price}`} />}
          <BrandRow />
          <CardForm
            key={openings}
            labels={{
              number: t('Tab4_Tutor.CreditCardPage.number'),
              expiry: t('Tab4_Tutor.CreditCardPage.expiry'),
              cvc: t('Tab4_Tutor.CreditCardPage.cvc'),
            }}
            onChange={(isComplete) => {
              // This follows the latest report, so a complete card that is then edited into an
              // incomplete one is refused again.
              isCardInfoCompleted.current = isComplete;
            }}
          />
        </ScrollView>
        <WideButton
          buttonType="btn_rectangle_green"
          buttonText={t(`Tab4_Tutor.CreditCardPage.${isBindCreditCard ? 'save' : 'deposit'}`)}
          marginBottom={20}
          onClick={confirm}
        />
        <InputGuard />
        <Alerts ref={toast} />
      </View>
    </Modals>
  );
};

/**
 * The label has flex 1 and takes the free width, which pushes the price to the far end of the row.
 */
const PriceRow = ({ price }: { price: string }) => (
  <View style={styles.row}>
    <ButtonsRow
      color={Colors.MediumGrey}
      viewStyles={styles.label}
      tx="Tab4_Tutor.CreditCardPage.topUpAmount"
    />
    <ButtonsRow bold size={Sizes.T0} color={Colors.DarkGray}>
      {price}
    </ButtonsRow>
  </View>
);

const BrandRow = () => (
  <View style={styles.row}>
    <ButtonsRow
      color={Colors.MediumGrey}
      viewStyles={styles.label}
      tx="Tab4_Tutor.CreditCardPage.acceptCard"
    />
    {CARD_BRANDS.map((brand) => (
      <CardBrand key={brand} brand={brand} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, width: '100%' },
  content: { gap: 20, paddingVertical: 24, paddingHorizontal: getRelativelyWidth(Sizes.paddingLeft) },
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  label: { flex: 1 },
});
