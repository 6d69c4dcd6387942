/*
 * Shows full-screen pictures with dots under them and a skip button that unlocks after a short
 * countdown. Skipping sends the finished status to the server, logs the event and starts the
 * navigation over at the given home. The countdown, the current picture and the busy state are
 * kept apart, so a swipe neither restarts the wait nor touches a running request.
 */
import { useFocusEffect } from '@react-navigation/native';
import { Image } from 'expo-image';
import { useCallback, useEffect, useRef, useState } from 'react';
import { type ColorValue, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { Buttons } from '@/components/buttons/Buttons';
import { Alerts, type AlertsHandle } from '@/components/dialogs/Alerts';
import { ProgressDialog } from '@/components/dialogs/ProgressDialog';
import { Carousel } from '@/components/lists/Carousel';
import { useWhileOpen } from '@/components/page/useAsk';
import { useBusy } from '@/components/page/useBusy';
import { useHardwareBack } from '@/components/page/useHardwareBack';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Backdrop } from '@/img/Backdrop';
import { StartScene } from '@/img/scenes/StartScene';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { startOver } from '@/managers/navigation';
import { SIGN_UP_FINISHED } from '@/managers/registrationProgress';
import { askRepeatable } from '@/net/askRepeatable';
import { failureText } from '@/net/failureText';
import { requests } from '@/net/requests';
import { ScreenDimensions } from '@/platform/screen';

/**
 * The skip button is disabled for this many ticks of one second after each focus.
 */
const SECONDS_TO_WAIT = 3;
/**
 * Read once when the module loads. The styles below are computed from the same numbers and do not
 * follow a later change of the window.
 */
const { width, height, safeAreaHeight } = ScreenDimensions;
/**
 * The diameter of a dot, 2% of the height: on a screen 800 high it is 16, with a corner radius of
 * 8.
 */
const DOT = 0.02 * height;

/** The seconds left to wait. They start again each time the page comes to the front. */
const useCountdown = (): number => {
  const [timer, setTimer] = useState(SECONDS_TO_WAIT);
  useFocusEffect(
    useCallback(() => {
      // Resets the count on every focus. The callback must stay the same between renders, hence
      // the empty dependency list: a new function at each tick would run the effect again and put
      // the timer back to 3.
      setTimer(SECONDS_TO_WAIT);
      // Counts 3, 2, 1, 0 and then stays at 0, because Math.max stops it from going negative. The
      // updater form reads the latest count, which the closure made at focus would not see.
      const ticks = setInterval(() => setTimer((left) => Math.max(left - 1, 0)), 1000);
      // Runs when the page loses focus or unmounts. Without it, each return to the page would add
      // another interval and the count would fall faster.
      return () => clearInterval(ticks);
    }, []),
  );
  return timer;
};

/**
 * The addresses are also the React keys of the pictures and the dots, so each may occur only once.
 * The list may be empty: then StartScene is drawn over the empty carousel and there are no dots.
 */
interface SlideShowProps {
  /** Addresses of the pictures. */
  pictures: readonly string[];
  screen: string;
  /** The names of the page's events start with this. */
  event: string;
  skipColor: ColorValue;
  /**
   * Where startOver leads after the skip.
   */
  home: 'AfterLoginTutorMain' | 'AfterLoginStudentMain';
}

/** Pictures to swipe through at the end of a sign-up. The skip button ends it. */
export const SlideShow = ({ pictures, screen, event, skipColor, home }: SlideShowProps) => {
  // Zero-based index of the picture in view. The dot with the same index is filled.
  const [page, setPage] = useState(0);
  const whileOpen = useWhileOpen();
  const [isBusy, whileBusy] = useBusy();
  const toast = useRef<AlertsHandle>(null);
  const timer = useCountdown();
  // Depends on the name alone, so the renders caused by the countdown do not report the screen
  // again.
  useEffect(() => AnalyticsManager.setCurrentScreen(screen), [screen]);
  // An empty handler: the hardware back button does nothing here, which leaves the skip button as
  // the way out.
  useHardwareBack(() => {});

  // The index selects both the dot and the address in the event. Turning to the second picture
  // gives page 1 and logs pictures[1].
  const followSwipe = (shown: number) => {
    setPage(shown);
    AnalyticsManager.logEvent(`${event}_Slider`, { page: shown, item_name: pictures[shown] });
  };
  /** If the server refuses the status, the user goes on all the same. */
  const skip = () =>
    whileBusy(async () => {
      // The request runs inside whileBusy, whose flag shows the progress dialog that locks the
      // screen meanwhile.
      const outcome = await whileOpen(
        askRepeatable(requests.updateAccountInfo({ Status: SIGN_UP_FINISHED })),
      );
      // Only a missing connection keeps the user here, with a toast, and the button can be pressed
      // again. Every other outcome falls through to the event and the home screen.
      if (outcome.kind === 'noConnection') return toast.current?.startAlert(failureText(outcome));
      AnalyticsManager.logEvent(`${event}_Next`);
      startOver(home);
    });

  return (
    <Backdrop>
      <SafeAreaView style={styles.screen}>
        <Carousel dots="none" style={styles.screen} onTurn={followSwipe}>
          {pictures.map((uri) => (
            <Image key={uri} source={uri} alt="" contentFit="fill" style={styles.picture} />
          ))}
        </Carousel>
        {pictures.length === 0 && (
          <View style={styles.scene}>
            <StartScene height={0.7 * width} />
          </View>
        )}
        <View style={styles.dots}>
          {pictures.map((uri, index) => (
            <View key={uri} style={[styles.dot, index === page && styles.shownDot]} />
          ))}
        </View>
        <Buttons
          viewStyles={styles.skipPlace}
          style={styles.skip}
          hitSlop={8}
          disabled={timer > 0}
          onPress={skip}
        >
          <ButtonsRow size={Sizes.small} color={skipColor}>
            {timer > 0 ? `${timer}${t('StudentFinishPage.secremain')}` : t('StudentFinishPage.clickSkip')}
          </ButtonsRow>
        </Buttons>
        <ProgressDialog visible={isBusy} isShowBackground isLockScreen />
        <Alerts ref={toast} />
      </SafeAreaView>
    </Backdrop>
  );
};

/**
 * The offsets are shares of the screen. With a height of 800 and a safe area of 40, a picture is
 * 760 high and the dots start at 0.95 * 760 = 722.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  scene: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  picture: { width, height: height - safeAreaHeight },
  skipPlace: { position: 'absolute', top: safeAreaHeight + 8, right: 0.01 * width + 8 },
  skip: {
    minHeight: 0.04 * height,
    paddingHorizontal: 14,
    borderRadius: 16,
    justifyContent: 'center',
    backgroundColor: '#000000A0',
  },
  dots: {
    position: 'absolute',
    top: 0.95 * (height - safeAreaHeight),
    left: 0,
    right: 0,
    flexDirection: 'row',
    justifyContent: 'center',
    gap: 0.01 * width,
  },
  dot: { width: DOT, height: DOT, borderRadius: DOT / 2, borderWidth: 1, borderColor: Colors.white },
  shownDot: { backgroundColor: Colors.white },
});
