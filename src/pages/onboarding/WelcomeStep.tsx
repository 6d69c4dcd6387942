import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { WideButton } from '@/components/buttons/WideButton';
import { useBusy } from '@/components/page/useBusy';
import { useHardwareBack } from '@/components/page/useHardwareBack';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { Backdrop } from '@/img/Backdrop';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { navigate } from '@/managers/navigation';
import { ask } from '@/net/ask';
import { requests } from '@/net/requests';
import { getRelativelyWidth } from '@/tools/layout';

interface WelcomeStepProps {
  Scene: ComponentType<{ height: number }>;
  title: string;
  content: string;
  /** The text of the button that goes on. */
  word: string;
  event: string;
  next: 'TutorSexPage' | 'StudentSexPage';
}

const WELCOMED = 1;

/** Greets a new user. The next page opens at once, without waiting until the account's status is saved. */
export const WelcomeStep = ({ Scene, title, content, word, event, next }: WelcomeStepProps) => {
  const [, whileBusy] = useBusy();
  useHardwareBack(() => {});

  const nextPage = () =>
    whileBusy(() => {
      AnalyticsManager.logEvent(event);
      navigate(next);
      return ask(requests.updateAccountInfo({ Status: WELCOMED }));
    });

  return (
    <Backdrop>
      <SafeAreaView style={styles.page}>
        <View style={styles.greeting}>
          <ButtonsRow role="heading" bold size={Sizes.textExtraLarge} color={Colors.Trousers}>
            {title}
          </ButtonsRow>
          <Scene height={getRelativelyWidth(170)} />
          <ButtonsRow color={Colors.ContentGray} textAlign="center" viewStyles={styles.content}>
            {content}
          </ButtonsRow>
        </View>
        <WideButton buttonType="btn_rectangle_green" buttonText={word} onClick={nextPage} marginBottom={40} />
      </SafeAreaView>
    </Backdrop>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1 },
  greeting: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 40 },
  content: { width: 285 },
});
