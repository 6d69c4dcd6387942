/*
 * Shows the numbered check-in rules in a card over the page. The caller owns the visibility, and
 * the rules scroll while the button stays in place below them.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { DialogButton } from '@/components/dialogs/DialogButton';
import { Modals } from '@/components/layers/Modals';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Paragraph } from '@/components/text/Paragraph';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { ScreenDimensions } from '@/platform/screen';

/**
 * Each number is shown and also forms the text key: 2 gives "2. " and the text
 * `DailyCheckinRules.2content`. A new number therefore needs its own text.
 */
const RULES = [1, 2, 3, 4] as const;

export const DailyCheckinRules = ({
  modalVisible,
  cancel,
}: {
  modalVisible: boolean;
  /**
   * Has to set `modalVisible` to false, since nothing is hidden here. The button and the modal
   * both call it.
   */
  cancel: () => void;
}) => (
  <Modals
    isVisible={modalVisible}
    cancel={cancel}
    justifyContent="center"
    label={t('DailyCheckinRules.title')}
  >
    <View style={styles.card}>
      <ScrollView contentContainerStyle={styles.rules}>
        <ButtonsRow
          bold
          role="heading"
          color={Colors.DarkGray}
          textAlign="center"
          tx="DailyCheckinRules.title"
        />
        {RULES.map((rule) => (
          <Paragraph key={rule}>{`${rule}. ${t(`DailyCheckinRules.${rule}content`)}`}</Paragraph>
        ))}
      </ScrollView>
      <DialogButton word={t('General.understand')} onPress={cancel} />
    </View>
  </Modals>
);

/**
 * The height is fixed, 480 on a screen 800 high, so long rules scroll instead of stretching the
 * card.
 */
const styles = StyleSheet.create({
  card: {
    width: 0.9 * ScreenDimensions.width,
    height: 0.6 * ScreenDimensions.height,
    padding: 14,
    alignSelf: 'center',
    borderRadius: Sizes.selectorRadius,
    backgroundColor: Colors.white,
  },
  rules: { padding: 8, gap: 20 },
});
