/*
 * Shows the banner that starts a new case and decides where a tap leads. The hook checks for a
 * login and for short-term tutorials first, and asks for earlier cases only when both are there.
 * While that request runs, the hook reports isWaiting and the banner swaps its plus sign for a
 * spinner. The answer then opens either the list of earlier cases or an empty new case.
 */
import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { useAsk } from '@/components/page/useAsk';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { CaseType } from '@/data/caseKinds';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { CreateCaseScene } from '@/img/scenes/CreateCaseScene';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { navigate } from '@/managers/navigation';
import { openCreateCase } from '@/marketplace/case/openers';
import { requests } from '@/net/requests';
import { AppStatusManager } from '@/session/AppStatusManager';
import { getRelativelyWidth } from '@/tools/layout';
import { showLoginRegisterDialog } from '../openers';

/** Lets a student with earlier cases copy one. If there are none, or they can't be loaded, a new case opens. */
const useCreateCase = () => {
  const ask = useAsk();
  const home = useNavigation();
  // A ref changes at once, while state changes with the next render. A second tap before that
  // render would still see the old state and send a second request.
  const isAsking = useRef(false);
  const [isWaiting, setIsWaiting] = useState(false);

  const switchToCreateCasePage = async () => {
    if (isAsking.current) return;
    // A false result means that the tap ends here, with only the guest event logged.
    if (!showLoginRegisterDialog()) return AnalyticsManager.logEvent('C_Guest_Student_Home_Create_Case');
    AnalyticsManager.logEvent('C_Student_Home_Create_Case');
    // Without short-term tutorials a new case opens directly, with no request and no case type
    // set.
    if (!AppStatusManager.isEnableShortTermTutorial()) return openCreateCase();
    AnalyticsManager.logEvent('C_Student_Home_Create_Case_normal');

    isAsking.current = true;
    setIsWaiting(true);
    // The page needs to know whether there are any cases, so a short list of four is enough to
    // decide.
    const earlier = await ask(requests.getCaseListStudent({ isFullList: false, recordSize: 4 }));
    isAsking.current = false;
    setIsWaiting(false);
    // The student may have moved to another screen during the wait, and opening a page now would
    // pull them away. The flags are cleared before this return, so the banner works again when
    // they come back.
    if (!home.isFocused()) return;
    // The whole reply is passed on, not just the value tested here. A failed request and an empty
    // list both end in a new case of the fixed-charge type.
    if (earlier.kind === 'done' && earlier.value.length > 0)
      navigate('PreviousRequestList', { data: earlier.reply });
    else openCreateCase({ caseType: CaseType.fixedCharge });
  };
  return { isWaiting, switchToCreateCasePage };
};

export const CreateCaseBanner = () => {
  const { isWaiting, switchToCreateCasePage } = useCreateCase();
  // The end of a text key: the line under the title depends on the kind of account.
  const promise = AppStatusManager.getIsManualAccount() ? 'createCaseManual' : 'createCaseNormal';
  return (
    <Buttons
      aria-label={t('Tab1_Student.StudentSubjectHomePage.createCase')}
      aria-busy={isWaiting}
      viewStyles={styles.fill}
      style={styles.banner}
      onPress={switchToCreateCasePage}
    >
      <View style={StyleSheet.absoluteFill}>
        <CreateCaseScene />
      </View>
      <ButtonsRow
        bold
        size={getRelativelyWidth(Sizes.T3)}
        color={Colors.white}
        tx="Tab1_Student.StudentSubjectHomePage.createCase"
      />
      <ButtonsRow
        size={Sizes.T8}
        color={Colors.white}
        tx={`Tab1_Student.StudentSubjectHomePage.${promise}`}
      />
      <View style={styles.sign}>
        {isWaiting ? (
          <ActivityIndicator aria-label={t('Kit.loading')} color={Colors.SecondaryOrange} />
        ) : (
          <Icon name="icon_add" size={20} color={Colors.SecondaryOrange} />
        )}
      </View>
    </Buttons>
  );
};

/**
 * The scene fills the banner from edge to edge, and overflow cuts it off at the rounded corners.
 * The sign has a fixed size, so nothing moves when the spinner replaces the icon.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  banner: { flex: 1, paddingTop: 14, paddingLeft: 12, gap: 2, borderRadius: 16, overflow: 'hidden' },
  sign: {
    position: 'absolute',
    right: 10,
    bottom: 10,
    width: 32,
    height: 32,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.white,
  },
});
