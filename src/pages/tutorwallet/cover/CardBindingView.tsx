/*
 * Shows the tutor's bound card, or a blank one, with a button that binds or unbinds it.
 * useBoundCard owns the card and the requests; this view only picks which of its actions the
 * button starts. To bind, the button opens the input modal, whose callback leads back to
 * onRecvCardInfo. To unbind, it asks for confirmation first. After a change the hook reloads the
 * card, and the picture, privileges and button follow from the new value.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { PillButton } from '@/components/buttons/PillButton';
import type { ModalHandle } from '@/components/layers/useModalHandle';
import { Loaded } from '@/components/loading/Loaded';
import { PageScroll } from '@/components/page/PageScroll';
import type { PageHandle } from '@/components/page/usePage';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { textsOf } from '@/i18n/Translations';
import { CardBrand } from '@/img/CardBrand';
import { ModalCreditCardInput } from '@/marketplace/money/ModalCreditCardInput';
import type { CreditCardDetail } from '@/net/records';
import { Policy, Privileges, QuestionsTooltip } from './notes';
import { useBoundCard } from './useBoundCard';

const text = textsOf('Tab4_Tutor.CreditCardPage');

export const CardBindingView = ({ page }: { page: PageHandle }) => {
  // Inside Loaded, a null card means that loading succeeded and there is no card, which is
  // different from a card that is still loading.
  const { card, onRecvCardInfo, confirmUnbindCreditCard } = useBoundCard(page);
  // The modal is opened through this handle. It is rendered beside Loaded, not inside it, so it
  // doesn't depend on the state of the card's loading.
  const cardInput = useRef<ModalHandle>(null);
  return (
    <>
      <Loaded load={card}>
        {(bound) => (
          <PageScroll contentContainerStyle={styles.body}>
            <CardPicture card={bound} />
            <Privileges isBound={bound !== null} />
            <Policy title="Tab4_Tutor.CreditCardPage.platformPolicy" text="Tab4_Tutor.CreditCardPage.rule" />
            <View style={styles.buttonRow}>
              <PillButton
                color={Colors.Logo}
                isOutlined={bound !== null}
                text={text(bound ? 'unbinded' : 'bindNow')}
                style={styles.button}
                onPress={bound ? confirmUnbindCreditCard : () => cardInput.current?.openModal()}
              />
              <QuestionsTooltip names={['bindCardWhy', 'feeWhen']} />
            </View>
          </PageScroll>
        )}
      </Loaded>
      <ModalCreditCardInput
        ref={cardInput}
        isBindCreditCard
        modalCancelable={false}
        callback={onRecvCardInfo}
      />
    </>
  );
};

/**
 * Pads and then cuts to the last two digits, so one function serves months and years: 3 gives '03'
 * and 2027 gives '27'. A missing value gives '00'.
 */
const twoDigits = (value = 0) => String(value).padStart(2, '0').slice(-2);

/**
 * Draws the same picture in both cases. Without a card it changes the background, leaves out the
 * brand, puts dots for the last four digits and says that there is no card yet.
 */
const CardPicture = ({ card }: { card: CreditCardDetail | null }) => (
  <View style={[styles.card, { backgroundColor: card ? Colors.Trousers : Colors.GrannySmith }]}>
    <View style={styles.shine} />
    <View style={styles.line}>
      <View style={styles.chip} />
      {card && <CardBrand brand={card.brand} width={56} />}
    </View>
    <View style={styles.words}>
      <ButtonsRow
        bold
        size={Sizes.T6}
        color={Colors.white}
      >{`···· ···· ···· ${card?.cardNumLastFour ?? '····'}`}</ButtonsRow>
      <ButtonsRow size={Sizes.T8} color={Colors.white} textAlign="right">
        {card
          ? `${text('validDate')} ${twoDigits(card.exp_month)}/${twoDigits(card.exp_year)}`
          : text('noCardYet')}
      </ButtonsRow>
    </View>
  </View>
);

/**
 * The card clips its overflow, which cuts the large, partly outside shine circle to the rounded
 * corners.
 */
const styles = StyleSheet.create({
  body: { gap: 28, paddingVertical: 24 },
  card: {
    alignSelf: 'center',
    width: 280,
    height: 172,
    padding: 20,
    justifyContent: 'space-between',
    borderRadius: 16,
    overflow: 'hidden',
  },
  shine: {
    position: 'absolute',
    top: -90,
    right: -70,
    width: 240,
    height: 240,
    borderRadius: 120,
    backgroundColor: '#FFFFFF22',
  },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  words: { gap: 6 },
  chip: { width: 40, height: 30, borderRadius: 6, backgroundColor: '#FFE29A' },
  buttonRow: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    paddingLeft: 28,
  },
  button: { width: 220 },
});
