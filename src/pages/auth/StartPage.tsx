/*
 * Makes the phone's support chat a guest's again, then waits for the choice of a role. Choosing
 * one stores it and tries the saved login: success opens the home page, a lost connection offers a
 * retry, and any other failure opens the login page of that role. When the page is opened with
 * unreachedRole, it begins with the same offer to retry. One dialog serves both this offer and the
 * question before leaving the app.
 */
import { useEffect, useEffectEvent, useReducer, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { AlertsModal, type AlertsModalHandle } from '@/components/dialogs/AlertsModal';
import { ProgressDialog } from '@/components/dialogs/ProgressDialog';
import { useBusy } from '@/components/page/useBusy';
import { useHardwareBack } from '@/components/page/useHardwareBack';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Text } from '@/components/text/Text';
import { BRAND, Colors } from '@/config/Colors';
import { VERSION_NAME } from '@/config/version';
import { t } from '@/i18n/Translations';
import { Logo } from '@/img/Logo';
import { StartScene } from '@/img/scenes/StartScene';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { LoginManager } from '@/managers/LoginManager';
import { push } from '@/managers/navigation';
import { identifyGuest } from '@/managers/supportChatIdentity';
import { openHome } from '@/managers/targets';
import { useParams } from '@/managers/useParams';
import { failureText } from '@/net/failureText';
import { StoreActions } from '@/net/store';
import { WebSocketManager } from '@/net/WebSocketManager';
import { supportChat } from '@/platform/supportChat';
import { requestTrackingPermission } from '@/platform/trackingPermission';
import { AppStatusManager } from '@/session/AppStatusManager';
import { AsyncStorageManager } from '@/session/AsyncStorageManager';
import { StorageKeys } from '@/session/storageKeys';
import type { UserType } from '@/session/types';
import { getRelativelyHeight } from '@/tools/layout';
import { LanguageSwitch } from './LanguageSwitch';
import { leaveDialog } from './leaveDialog';
import { MainButton } from './MainButton';
import { StartTerms } from './StartTerms';

/**
 * What differs between the two roles. The const assertion keeps the page names as exact types
 * instead of plain strings.
 */
const SIDES = {
  STUDENT: { event: 'C_Tutor_Student_Selection_Student', loginPage: 'StudentLoginPage' },
  TUTOR: { event: 'C_Tutor_Student_Selection_Tutor', loginPage: 'TutorLoginPage' },
} as const;

/** From here on, the support chat knows this phone's user only as a guest, even after a restart. */
const forgetPreviousUser = async (): Promise<void> => {
  // The steps wait for each other, so both entries are overwritten before the chat turns to a
  // guest. If a save fails, identifyGuest does not run.
  await AsyncStorageManager.save(StorageKeys.previousUserId, '');
  await AsyncStorageManager.save(StorageKeys.previousSupportChat, '');
  await identifyGuest();
};

/** Asks who uses the app, a student or a tutor, and logs a returning user in. */
export const StartPage = () => {
  const { unreachedRole } = useParams<'StartPage'>();
  const dialog = useRef<AlertsModalHandle>(null);
  const [isBusy, whileBusy] = useBusy();
  // True from the moment autoLogin reports its start. The progress dialog needs isBusy as well, so
  // it closes when enter ends, even though this stays true.
  const [isLoggingIn, setIsLoggingIn] = useState(false);
  // The count itself is not used; raising it draws the page again, so that its texts are looked up
  // anew after a change of language.
  const [, redraw] = useReducer((count: number) => count + 1, 0);

  useEffect(() => {
    AnalyticsManager.setCurrentScreen('S_Tutor_Student_Selection');
    forgetPreviousUser();
  }, []);
  useHardwareBack(() => dialog.current?.openModal(leaveDialog()));

  const logInAnew = (role: UserType) => push(SIDES[role].loginPage);
  /** The saved login is still valid: once the network is back, no password is needed. */
  const offerRetry = (role: UserType) =>
    dialog.current?.openModal({
      title: t('General.error'),
      content: failureText({ kind: 'noConnection' }),
      leftWord: t('StartPage.byPassword'),
      leftOnPress: () => logInAnew(role),
      rightWord: t('Kit.retry'),
      // Starts the whole attempt again, so a connection that is still missing brings this dialog
      // back. The name enter is declared further down, which works because it is read only on the
      // press.
      rightOnPress: () => enter(role),
    });
  // An effect event sees the current functions without being a dependency, so the effect below can
  // keep its empty list and run on mount alone.
  const tellWhyHere = useEffectEvent(() => {
    if (unreachedRole) offerRetry(unreachedRole);
  });
  // Has to be an effect: the dialog's handle is not filled until the page is mounted.
  useEffect(() => tellWhyHere(), []);

  const enter = (role: UserType) =>
    whileBusy(async () => {
      // An earlier attempt may have left this true. Without the reset, a retry would show the
      // progress dialog already during the question about tracking.
      setIsLoggingIn(false);
      // An error in the permission request is swallowed, so it cannot keep the user from logging
      // in.
      await requestTrackingPermission().catch(() => {});
      AnalyticsManager.logEvent(SIDES[role].event);
      // The unread messages, the role and the chat's property are all set before autoLogin, so
      // they hold whichever callback runs.
      WebSocketManager.getReduxStore().dispatch(StoreActions.setUnreadMessage([]));
      AppStatusManager.setUserType(role);
      supportChat.setProperties({ UserType: role });
      await LoginManager.autoLogin(role, {
        onStart: () => setIsLoggingIn(true),
        onSuccess: () => openHome(role),
        // A missing connection says nothing about the saved login, so a password is not asked for
        // at once.
        onFail: (reason) => (reason === 'NoConnection' ? offerRetry(role) : logInAnew(role)),
      });
    });

  return (
    <SafeAreaView style={styles.page}>
      <ScrollView bounces={false} contentContainerStyle={styles.content}>
        <View style={styles.top}>
          <Text style={styles.version}>{`v${VERSION_NAME}`}</Text>
          {AppStatusManager.isEnableLanguageSetting() && <LanguageSwitch onSwitch={redraw} />}
        </View>
        <View style={styles.pictures}>
          <Logo height={getRelativelyHeight(48)} color={BRAND} />
          <StartScene height={getRelativelyHeight(290)} />
        </View>
        <Text role="heading" style={styles.title}>
          {t('StartPage.title1')}
          <Text style={styles.brand}>{t('StartPage.title2')}</Text>
        </Text>
        <ButtonsRow color={Colors.ContentGray} tx="StartPage.title3" />
        <View style={styles.buttons}>
          <MainButton kind="brand" tx="StartPage.stdtutenter" onPress={() => enter('STUDENT')} />
          <MainButton kind="outlined" tx="StartPage.tutorenter" onPress={() => enter('TUTOR')} />
        </View>
        <StartTerms />
      </ScrollView>
      <ProgressDialog visible={isBusy && isLoggingIn} isShowBackground isLockScreen />
      <AlertsModal ref={dialog} />
    </SafeAreaView>
  );
};

/**
 * The content grows to at least the height of the screen, and the pictures take up what is left
 * over. On a small screen there is nothing left over, and the page scrolls.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.white },
  content: { flexGrow: 1, alignItems: 'center' },
  top: {
    alignSelf: 'stretch',
    minHeight: 30,
    paddingHorizontal: 20,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  version: { fontSize: Sizes.T8, color: BRAND },
  pictures: { flexGrow: 1, alignItems: 'center', justifyContent: 'space-evenly' },
  title: { fontSize: 46, fontWeight: 'bold', letterSpacing: 2.56, color: Colors.DarkGray },
  brand: { color: BRAND },
  buttons: {
    width: '95%',
    marginTop: getRelativelyHeight(28),
    marginBottom: getRelativelyHeight(22),
    gap: 15,
  },
});
