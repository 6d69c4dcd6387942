/*
 * Shows which sign-in service the account is linked with and lets the user link one. The method
 * comes from the account record, unless a link was just made here, which takes precedence. A press
 * registers a listener with `LoginManager` and starts the linking; the code that the listener gets
 * decides between the success and the error dialog. After a success the rows change without
 * reading the account again.
 */
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { AlertsModal, type AlertsModalHandle } from '@/components/dialogs/AlertsModal';
import { useBusy } from '@/components/page/useBusy';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { t } from '@/i18n/Translations';
import { LoginManager } from '@/managers/LoginManager';
import { SUCCESS } from '@/net/envelope';
import type { AccountRecord } from '@/net/records';
import { AppStatusManager } from '@/session/AppStatusManager';
import { settingStyles } from './settingStyles';

/** The fields of the account that these rows need. */
export const SIGN_IN_FIELDS = ['FbID', 'GoogleID', 'AppleID'] as const;

/**
 * Apple isn't among them, though `signInMethodOf` knows it: an account linked with Apple matches
 * neither row, so both disappear.
 */
const LINKABLE = ['Facebook', 'Google'] as const;

/**
 * The first filled field wins, in the order Google, Facebook, Apple. Empty and missing ids count
 * alike, and an account that is still undefined gives null.
 */
const signInMethodOf = ({ GoogleID, FbID, AppleID }: AccountRecord = {}) =>
  (GoogleID && 'Google') || (FbID && 'Facebook') || (AppleID && 'Apple') || null;

/**
 * Rows that let the user sign in with Facebook or Google too. An account can have one such service, and can't change
 * it.
 */
export const SignInLinks = ({ account }: { account?: AccountRecord }) => {
  const dialog = useRef<AlertsModalHandle>(null);
  const [linkedHere, setLinkedHere] = useState<string>();
  const [, whileBusy] = useBusy();
  const signInMethod = linkedHere ?? signInMethodOf(account);

  const handelSyncLoginMethodResponse = (code: number, platform: string) => {
    const isLinked = code === SUCCESS;
    if (isLinked) {
      // The rows are filtered by this name, so it must be spelt as in `LINKABLE`. With `Google`,
      // only the Google row remains.
      setLinkedHere(platform);
      AppStatusManager.setIsFGLogin(true);
    }
    dialog.current?.openModal({
      title: t(isLinked ? 'Modal.tip' : 'General.error'),
      content: isLinked
        ? `${t('Tab4_Tutor.AccountSettingPage.linkSuccess')}${platform}`
        : PreLoadDataManager.getErrorMessage(code),
      middleWord: t('General.confirm'),
    });
  };
  const syncTo = (platform: (typeof LINKABLE)[number]) =>
    whileBusy(() => {
      // Registered before the linking starts, so that its result finds a listener.
      LoginManager.registerSyncListener(handelSyncLoginMethodResponse);
      return LoginManager.syncTo(platform);
    });

  // With no method both rows can be pressed. With Facebook linked, only the Facebook row is left,
  // disabled and marked as linked.
  return (
    <>
      {LINKABLE.filter((platform) => !signInMethod || platform === signInMethod).map((platform) => (
        <Buttons
          key={platform}
          style={settingStyles.row}
          disabled={signInMethod !== null}
          onPress={() => syncTo(platform)}
        >
          <ButtonsRow color={Colors.Matterhorn}>
            {[platform, t('Tab4_Tutor.AccountSettingPage.syncAc')].join(' ')}
          </ButtonsRow>
          <ButtonsRow
            size={Sizes.T8}
            color={signInMethod ? Colors.Logo : Colors.White}
            viewStyles={[styles.badge, !signInMethod && styles.notLinked]}
            tx={`Tab4_Tutor.AccountSettingPage.${signInMethod ? 'linked' : 'notLinked'}`}
          />
        </Buttons>
      ))}
      <AlertsModal ref={dialog} />
    </>
  );
};

const styles = StyleSheet.create({
  badge: { width: 55, height: 24, borderRadius: 12, alignItems: 'center', justifyContent: 'center' },
  notLinked: { backgroundColor: Colors.SecondaryOrange },
});
