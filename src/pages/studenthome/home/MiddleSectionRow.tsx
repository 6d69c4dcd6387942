/*
 * Picks one message for the strip in the middle of the home page by going through the candidates
 * in a fixed order and returning at the first that applies. The operators' message comes first and
 * is the only one a guest can get through the login check of the second. The reminder about
 * notifications outranks the countdown, so a new student with notifications off sees the countdown
 * only after they are permitted. The last two share one layout.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ButtonText } from '@/components/buttons/ButtonText';
import { useLoad } from '@/components/loading/useLoad';
import { useAsk } from '@/components/page/useAsk';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Countdown } from '@/components/time/Countdown';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { navigate } from '@/managers/navigation';
import { HighlightMessage } from '@/marketplace/notices/HighlightMessage';
import { useIsPushPermitted } from '@/marketplace/notices/useIsPushPermitted';
import { requests } from '@/net/requests';
import { openAppSettings } from '@/platform/appSettings';
import { serverTime } from '@/platform/clock';
import { AppStatusManager } from '@/session/AppStatusManager';
import { showLoginRegisterDialog } from '../openers';
import { unmatchedDeadline } from './homeRules';

const openPushSettings = () => {
  AnalyticsManager.logEvent('C_Student_CaseList_Push_Setting_Open');
  openAppSettings();
};

/** Shows at most one message: the operators', or that notifications are off, or a new student's countdown. */
export const MiddleSectionRow = () => {
  const ask = useAsk();
  const isLoggedIn = AppStatusManager.isUserLogin();
  // Read from the session only once, at mounting; a message that arrives later doesn't appear
  // until the component is mounted again. Dismissing sets this to false, and the next candidate
  // can take the place at once.
  const [hasHighlight, setHasHighlight] = useState(() =>
    Boolean(AppStatusManager.getHighlightMessage('home')),
  );
  const isPushPermitted = useIsPushPermitted();
  // A guest has no balance to load, so for them the value stays undefined.
  const balance = useLoad(() => ask(requests.getAccountBalance()), { on: 'focus', enabled: isLoggedIn });
  // Undefined for a guest, before the first answer and for an empty list. The rule below has to
  // cope with that as well as with a number.
  const matchCount = balance.value?.[0]?.StudentCaseMatchCount;
  // Worked out anew at each render from the match count, the date the account was created and
  // server time. Undefined means that there is nothing to count down to.
  const deadline = unmatchedDeadline(matchCount, AppStatusManager.getAccountCreateDate(), serverTime());

  if (hasHighlight)
    return (
      <HighlightMessage
        id="home"
        showLoginRegisterPopup={showLoginRegisterDialog}
        onMessageDismiss={() => setHasHighlight(false)}
      />
    );
  // The login is checked too, so a guest is never asked to turn notifications on.
  if (isLoggedIn && !isPushPermitted)
    return (
      <Tip
        text={t('Tab1_Student.StudentSubjectHomePage.warmtip')}
        word={t('Tab1_Student.StudentSubjectHomePage.open')}
        onPress={openPushSettings}
      />
    );
  // Has to come after the two messages above, which don't depend on a deadline.
  if (deadline === undefined) return null;
  return (
    <Tip
      text={t('Tab1_Student.StudentSubjectHomePage.warmtip2')}
      word={t('Tab1_Student.StudentSubjectHomePage.matchNow')}
      onPress={() => navigate('SearchCase')}
    >
      <Countdown
        deadline={deadline}
        units={['days', 'hours', 'minutes']}
        size={Sizes.T7}
        color={Colors.DimOrange}
        tileColor={Colors.SecondaryOrange}
      />
    </Tip>
  );
};

interface TipProps {
  text: string;
  word: string;
  onPress: () => void;
  /**
   * Shown under the text, between icon and button; the countdown uses it, the notification
   * reminder leaves it out.
   */
  children?: ReactNode;
}

/**
 * Text and word arrive translated. The words take all the width that icon and button leave, so
 * longer texts wrap and the strip grows beyond its minimum height.
 */
const Tip = ({ text, word, onPress, children }: TipProps) => (
  <View style={styles.ground}>
    <View style={styles.strip}>
      <Icon name="icon_tooltip_orange" size={25} />
      <View style={styles.words}>
        <ButtonsRow bold size={Sizes.T6} color={Colors.DimOrange}>
          {text}
        </ButtonsRow>
        {children}
      </View>
      <ButtonText text={word} style={styles.button} textStyle={styles.word} onPress={onPress} />
    </View>
  </View>
);

/**
 * The button's width is 'auto' so that it fits its word, whose length differs between the two
 * messages and between languages.
 */
const styles = StyleSheet.create({
  ground: { paddingHorizontal: 12, paddingVertical: 4, backgroundColor: Colors.white },
  strip: {
    minHeight: 60,
    paddingHorizontal: 12,
    paddingVertical: 10,
    borderRadius: 12,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    backgroundColor: Colors.OrangeExtraLight,
  },
  words: { flex: 1, gap: 4 },
  button: { width: 'auto', height: 34, paddingHorizontal: 14, backgroundColor: Colors.SecondaryOrange },
  word: { fontSize: Sizes.T7, fontWeight: 'bold' },
});
