import { StyleSheet, View } from 'react-native';
import type { AlertsModalOptions } from '@/components/dialogs/dialog';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { CaptionedPictures } from '@/components/text/CaptionedPictures';
import { Highlighted, Paragraph } from '@/components/text/Paragraph';
import { Colors } from '@/config/Colors';
import { type TranslationKey, t } from '@/i18n/Translations';
import { ScreenDimensions } from '@/platform/screen';

const ADVANTAGES = [
  { icon: 'icon_running_gray', caption: 'Modal.bindCardP1' },
  { icon: 'certificate', caption: 'Modal.bindCardP2' },
  { icon: 'icon_chat', caption: 'Modal.bindCardP3' },
] as const;

const Heading = ({ tx }: { tx: TranslationKey }) => (
  <ButtonsRow bold role="heading" size={Sizes.T3} color={Colors.Logo} textAlign="center" tx={tx} />
);

const WhyBindCard = () => (
  <View style={styles.note}>
    <Heading tx="Tab4_Tutor.CreditCardPage.whyBindCard" />
    <Paragraph style={styles.centred}>{t('FAQ.bindCardWhy1')}</Paragraph>
    <Paragraph style={styles.centred}>
      {t('FAQ.bindCardWhy2')}
      <Highlighted color={Colors.Logo}>{t('FAQ.bindCardWhy2_')}</Highlighted>
    </Paragraph>
    <CaptionedPictures pictures={ADVANTAGES} />
    <Heading tx="FAQ.feeWhenB" />
    <Paragraph style={styles.centred}>{t('FAQ.chargeHowans')}</Paragraph>
  </View>
);

export const whyBindCardDialog = (): AlertsModalOptions => ({
  content: <WhyBindCard />,
  width: 0.9 * ScreenDimensions.width,
  middleWord: t('General.confirm2'),
});

const styles = StyleSheet.create({
  note: { gap: 14 },
  centred: { textAlign: 'center' },
});
