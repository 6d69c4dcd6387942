/*
 * Offers two ways out of a failure: a button that runs `restartApp` and, when `onBack` is given,
 * one that goes back. It keeps no state, since `FaultGuard` decides when it appears and hands its
 * own `onBack` through. `Root` gives its guard none, so when the app as a whole fails, only the
 * restart is offered.
 */
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/buttons/Button';
import { WideButton } from '@/components/buttons/WideButton';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { BRAND, Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Logo } from '@/img/Logo';
import { restartApp } from '@/platform/restart';

/** Shown instead of a page, or of the whole app, that threw an error while it was drawn. */
export const FaultPage = ({ onBack }: { onBack?: () => void }) => (
  <View style={styles.page}>
    <Logo height={40} color={BRAND} />
    <View style={styles.words}>
      <ButtonsRow
        role="heading"
        bold
        size={Sizes.textExtraLarge}
        color={Colors.Trousers}
        tx="FaultPage.title"
      />
      <ButtonsRow color={Colors.ContentGray} tx="FaultPage.text" />
    </View>
    <WideButton buttonType="btn_rectangle_green" buttonText={t('FaultPage.restart')} onClick={restartApp} />
    {onBack && <Button tx="General.back" textColor={Colors.ContentGray} onPress={onBack} />}
  </View>
);

/**
 * `flex: 1` makes the page fill the space of what it replaces, which lets the column stand in the
 * middle.
 */
const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 24, backgroundColor: Colors.white },
  words: { alignItems: 'center', gap: 8, paddingHorizontal: 24 },
});
