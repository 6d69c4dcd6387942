/*
 * Small display pieces for the payment pages: a section heading, a titled assurance beside a
 * shield icon, and the view that stands in for a payment without a price. They hold no state.
 * SectionTitle takes finished text, while Assurance takes PaymentWord keys and looks both up
 * through words, so a key outside that type fails to compile.
 */
import { StyleSheet, View } from 'react-native';
import { EmptyView } from '@/components/loading/LoadViews';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { type PaymentWord, words } from './words';

export const SectionTitle = ({ text }: { text: string }) => (
  <ButtonsRow bold role="heading" size={Sizes.T5} color={Colors.DarkGray} viewStyles={styles.title}>
    {text}
  </ButtonsRow>
);

/** A promise that the platform makes for payments. */
export const Assurance = ({ title, text }: { title: PaymentWord; text: PaymentWord }) => (
  <View style={styles.assurance}>
    <View style={styles.heading}>
      <Icon name="btn_shield_green" size={20} />
      <ButtonsRow bold size={Sizes.T6} color={Colors.DarkGray}>
        {words(title)}
      </ButtonsRow>
    </View>
    <ButtonsRow size={Sizes.T7} color={Colors.RegularGray}>
      {words(text)}
    </ButtonsRow>
  </View>
);

/**
 * Shown by the page when it was given nothing to pay for, and by StudentAccountDepositView when
 * priceOf finds no price.
 */
export const NoPrice = () => <EmptyView icon="icon_load_failed" text={t('Payment.noPrice')} />;

const styles = StyleSheet.create({
  title: { marginBottom: 10 },
  assurance: { gap: 6 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 6 },
});
