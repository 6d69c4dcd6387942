/*
 * Builds two dialogs about adding a credit card. `cardOrBalanceDialog` offers a deposit or a card
 * as the two ways on, and its link opens `whyBindCardDialog`, which explains the advantages and
 * the fee. Both only return options, and the caller has to open them.
 */
import { StyleSheet, View } from 'react-native';
import type { AlertsModalOptions } from '@/components/dialogs/dialog';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { InfoLink } from '@/components/text/InfoLink';
import { Highlighted, Paragraph } from '@/components/text/Paragraph';
import { Colors } from '@/config/Colors';
import { type TranslationKey, t } from '@/i18n/Translations';
import { navigate } from '@/managers/navigation';
import { ScreenDimensions } from '@/platform/screen';
import { BindCardAdvantages } from './BindCardAdvantages';

/**
 * Takes a translation key and not a text, so `ButtonsRow` is given the key as `tx`.
 */
const Heading = ({ tx }: { tx: TranslationKey }) => (
  <ButtonsRow bold role="heading" size={Sizes.T3} color={Colors.Logo} textAlign="center" tx={tx} />
);

/**
 * Reasons first, then the list of advantages, then when the fee is charged. The second reason is
 * made of two translations, so that its end can be highlighted.
 */
const WhyBindCard = () => (
  <View style={styles.note}>
    <Heading tx="Tab4_Tutor.CreditCardPage.whyBindCard" />
    <Paragraph style={styles.centred}>{t('FAQ.bindCardWhy1')}</Paragraph>
    <Paragraph style={styles.centred}>
      {t('FAQ.bindCardWhy2')}
      <Highlighted color={Colors.Logo}>{t('FAQ.bindCardWhy2_')}</Highlighted>
    </Paragraph>
    <BindCardAdvantages />
    <Heading tx="FAQ.feeWhenB" />
    <Paragraph style={styles.centred}>{t('FAQ.chargeHowans')}</Paragraph>
  </View>
);

/**
 * A function and not a constant, so that the word on the button and the screen width are read at
 * each call and not once on import.
 */
export const whyBindCardDialog = (): AlertsModalOptions => ({
  content: <WhyBindCard />,
  width: 0.9 * ScreenDimensions.width,
  middleWord: t('General.confirm2'),
});

/** Tells a tutor that the chat opens only after adding a card or paying a deposit. */
export const cardOrBalanceDialog = (
  openDialog: (dialog: AlertsModalOptions) => void,
): AlertsModalOptions => ({
  title: t('Tab3_Tutor.Chatroom.lastStep'),
  content: (
    <View style={styles.ways}>
      <Paragraph>{t('Tab3_Tutor.Chatroom.bindInfo')}</Paragraph>
      <InfoLink text={t('Tab3_Tutor.Chatroom.whybind')} onPress={() => openDialog(whyBindCardDialog())} />
    </View>
  ),
  leftWord: t('Tab3_Tutor.Chatroom.addValue'),
  // Leads to the deposit, the way for a tutor who does not want to add a card.
  leftOnPress: () => navigate('TutorAccountDeposit'),
  rightWord: t('Tab3_Tutor.Chatroom.bindCard'),
  rightOnPress: () => navigate('TutorWalletBindCreditCard'),
});

const styles = StyleSheet.create({
  note: { gap: 14 },
  ways: { gap: 8 },
  centred: { textAlign: 'center' },
});
