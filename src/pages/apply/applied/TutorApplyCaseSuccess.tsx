/*
 * Confirms a sent application and shows one tip, made of a title, a drawing and a line of advice
 * inside a white disc. The tip is picked by the clock when the screen mounts and stays the same
 * until it unmounts. The drawing's size is worked out once from the screen height, and the disc is
 * sized from the drawing. The button leads back to the case list.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ButtonText } from '@/components/buttons/ButtonText';
import { SafeScreen } from '@/components/page/SafeScreen';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { BRAND, Colors } from '@/config/Colors';
import { t, textsOf } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { AgreedScene, FullProfileScene, PrivilegeScene } from '@/img/scenes/ApplicationScenes';
import { showTabStart } from '@/managers/navigation';
import { EnablePushPrompt } from '@/marketplace/notices/ModalEnablePushNotification';
import { now } from '@/platform/clock';
import { ScreenDimensions } from '@/platform/screen';

const text = textsOf('Tab1_Tutor.TutorApplyCaseSuccess');

/**
 * The name is the stem of two text keys: 'profile' reads `profileTitle` and `profileTip`. Renaming
 * an entry therefore means renaming both texts.
 */
const TIPS = [
  { name: 'profile', Scene: FullProfileScene },
  { name: 'privilege', Scene: PrivilegeScene },
  { name: 'confirm', Scene: AgreedScene },
] as const;

/** The drawing's size: smaller on a short screen, so that the button stays in sight. */
const SCENE = Math.min(282, ScreenDimensions.height - 420);
/**
 * On a screen 667 high the drawing is 247 and the disc 467; from a height of 702 up they stay at
 * 282 and 502. A disc wider than the screen is cut off at the sides by the content's hidden
 * overflow.
 */
const DISC = SCENE + 220;

const backToCases = () => showTabStart('AfterLoginTutorMain', 'CaseList', { isApplyCase: true });

/** Says that the application has gone out, with one of three tips. */
export const TutorApplyCaseSuccess = () => {
  // The initialiser runs on mount alone, so a re-render can't swap the tip while it is being read.
  // With three tips, a clock value of 1000000 leaves remainder 1 and picks 'privilege'. The
  // fallback covers an index that matches no entry.
  const [{ name, Scene }] = useState(() => TIPS[now() % TIPS.length] ?? TIPS[0]);
  return (
    <SafeScreen backgroundColor={BRAND}>
      <ScrollView bounces={false} overScrollMode="never" contentContainerStyle={styles.content}>
        <View style={styles.heading}>
          <ButtonsRow role="heading" bold size={32} color={Colors.white}>
            {text('title')}
          </ButtonsRow>
          <ButtonsRow color={Colors.white}>{text('wait')}</ButtonsRow>
        </View>
        <View style={styles.disc}>
          <View style={styles.tipTitle}>
            <Icon name="icon_tooltip_orange" size={28} />
            <ButtonsRow bold size={36} color={BRAND}>
              {text(`${name}Title`)}
            </ButtonsRow>
          </View>
          <Scene size={SCENE} />
          <ButtonsRow color={Colors.ContentGray} textAlign="center" viewStyles={styles.tip}>
            {text(`${name}Tip`)}
          </ButtonsRow>
        </View>
        <ButtonText
          text={t('General.confirm')}
          style={styles.confirm}
          textStyle={styles.confirmWord}
          onPress={backToCases}
        />
      </ScrollView>
      <EnablePushPrompt asksWhenUnknown />
    </SafeScreen>
  );
};

const styles = StyleSheet.create({
  content: {
    flexGrow: 1,
    paddingVertical: 16,
    gap: 16,
    alignItems: 'center',
    justifyContent: 'space-evenly',
    overflow: 'hidden',
  },
  heading: { alignItems: 'center', gap: 6 },
  disc: {
    width: DISC,
    height: DISC,
    borderRadius: DISC / 2,
    gap: 12,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.white,
  },
  tipTitle: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  tip: { width: 252 },
  confirm: { height: 48, borderRadius: 24, backgroundColor: Colors.white },
  confirmWord: { color: BRAND, fontWeight: 'bold' },
});
