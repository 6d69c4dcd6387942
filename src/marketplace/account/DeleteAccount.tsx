/*
 * Shows the settings row for deleting the account and leads through the steps: survey, phone
 * question, request, farewell, logout. One dialog, reached through a ref, serves the phone
 * question, the error and the farewell in turn. The deleting flag in `AppStatusManager` is raised
 * before the request and taken down after a failure or after the logout. If the result stays
 * unknown, a second flag there remembers it.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { AlertsModal, type AlertsModalHandle } from '@/components/dialogs/AlertsModal';
import { errorDialog } from '@/components/dialogs/errorDialog';
import { ModalSurveyQuestion } from '@/components/dialogs/ModalSurveyQuestion';
import { BoxField } from '@/components/fields/BoxField';
import { WaitingLayer } from '@/components/page/BusyLayer';
import { useBusy } from '@/components/page/useBusy';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { askChecked } from '@/net/askChecked';
import { failureText, mayStand } from '@/net/failureText';
import { requests } from '@/net/requests';
import { done, type Result } from '@/net/results';
import { AppStatusManager } from '@/session/AppStatusManager';
import { deleteDraftsOf } from '@/session/drafts';
import { isTutor } from '@/session/role';
import type { BackendQuestion } from '@/session/types';
import { localNumber } from '@/tools/localNumber';
import { logOut } from './logOut';
import { settingStyles } from './settingStyles';

/**
 * These are the last parts of translation keys, shown in this order: `noCase` becomes
 * `DeleteAccount.reasons.noCase`. `as const` keeps them as literal types, so the keys built from
 * them can be type-checked.
 */
const REASONS = {
  tutor: ['noNeed', 'otherApp', 'noCase', 'noDeposit', 'tooDear', 'other'],
  student: ['noNeed', 'otherApp', 'tutorialSchool', 'noTutor', 'noPrepayment', 'other'],
} as const;

/**
 * Called in each render, so the role and the language are those of the moment. For a tutor, `Key`
 * is `delete_account_tutor`.
 */
const leavingSurvey = (): BackendQuestion => {
  const side = isTutor() ? 'tutor' : 'student';
  return {
    Key: `delete_account_${side}`,
    Question: t('DeleteAccount.whyLeave'),
    Options: REASONS[side].map((reason) => t(`DeleteAccount.reasons.${reason}`)),
  };
};

/**
 * Deletes the account. If the reply is lost, the login on the next line tells the result: the server refuses it for a
 * deleted account.
 */
const askDeletion = async (Phone: string): Promise<Result<unknown>> => {
  const deletion = requests.deleteAccount({ Phone });
  // The callback gives false for whatever the account request returns, so an account that can
  // still be read doesn't count as deleted.
  const outcome = await askChecked(deletion, requests.getAccountInfo(['Phone']), () => false);
  // A failure turns into `done` if the user is no longer logged in by now. While the login stands,
  // the outcome is passed on unchanged, so the caller can tell a refusal from a lost reply.
  return outcome.kind === 'done' || AppStatusManager.isUserLogin() ? outcome : done(undefined);
};

/** The last row of the settings. It asks why the user leaves and for the phone number, deletes the account and logs out. */
export const DeleteAccount = () => {
  const dialog = useRef<AlertsModalHandle>(null);
  // A ref rather than state: typing doesn't render the row again, and `deleteAccount` reads the
  // latest text although the dialog holds a callback from an earlier render.
  const phoneNo = useRef('');
  const [visibleModalSurvey, setVisibleModalSurvey] = useState(false);
  const [isDeleting, whileBusy] = useBusy();

  const deleteAccount = async () => {
    AppStatusManager.setIsDeletingAccount(true);
    // Read before the request, because the login may have ended when the reply is in, and the
    // drafts are found by this id.
    const userId = AppStatusManager.getId();
    // If `localNumber` gives null or undefined, the text is sent as typed.
    const outcome = await askDeletion(localNumber(phoneNo.current) ?? phoneNo.current);
    if (outcome.kind !== 'done') {
      AppStatusManager.setIsDeletingAccount(false);
      // The next login tells, whatever page is open then.
      AppStatusManager.setIsDeletionOpen(mayStand(outcome));
      // Follows the same test as the flag above: where the deletion may have happened, the text
      // says that the result is unknown instead of calling it failed.
      const problem = mayStand(outcome)
        ? t('DeleteAccount.deletionUnknown')
        : t('DeleteAccount.deletionFailed', { reason: failureText(outcome) });
      dialog.current?.openModal(errorDialog(problem));
      return;
    }
    deleteDraftsOf(userId);
    const middleWord = t('General.confirm');
    const leave = async () => {
      // Awaited, so that the deleting flag still stands during the whole logout.
      await logOut();
      AppStatusManager.setIsDeletingAccount(false);
    };
    // The user is logged out however the dialog closes, and at once if the page has been closed.
    const farewell = {
      title: t('Modal.tip'),
      content: t('DeleteAccount.deleted'),
      middleWord,
      cancelable: false,
    };
    if (dialog.current) dialog.current.openModal({ ...farewell, cancel: () => whileBusy(leave) });
    else leave();
  };
  const showConfirmDeleteAccountMessage = () => {
    // The ref outlives the dialog. Without this, confirming an empty field would send the number
    // typed the last time the dialog was open.
    phoneNo.current = '';
    dialog.current?.openModal({
      title: t('DeleteAccount.confirmDeletion'),
      content: (
        <PhoneQuestion
          onChangeText={(text) => {
            phoneNo.current = text;
          }}
        />
      ),
      padding: false,
      disabledCloseModal: true,
      leftWord: t('General.confirm'),
      // `deleteAccount` ends as soon as the farewell is open, so the logout behind that dialog
      // takes the busy flag a second time.
      leftOnPress: () => whileBusy(deleteAccount),
      rightWord: t('General.cancel'),
      rightOnPress: () => dialog.current?.closeModal(),
    });
  };

  return (
    <>
      <Buttons
        viewStyles={styles.apart}
        style={settingStyles.row}
        onPress={() => setVisibleModalSurvey(true)}
      >
        <ButtonsRow color={Colors.NotificationRed} tx="DeleteAccount.delete" />
      </Buttons>
      <ModalSurveyQuestion
        visible={visibleModalSurvey}
        config={leavingSurvey()}
        onRequestClose={() => setVisibleModalSurvey(false)}
        callback={showConfirmDeleteAccountMessage}
      />
      <AlertsModal ref={dialog} />
      {isDeleting && <WaitingLayer />}
    </>
  );
};

/**
 * The field gets no `value`: it keeps its own text and only reports changes. That suits the
 * parent, whose ref wouldn't cause a render to hand the text back.
 */
const PhoneQuestion = ({ onChangeText }: { onChangeText: (text: string) => void }) => (
  <View style={styles.question}>
    <ButtonsRow
      size={Sizes.T7}
      color={Colors.SecondaryOrange}
      textAlign="center"
      tx="DeleteAccount.settleFirst"
    />
    <ButtonsRow size={Sizes.T5} color={Colors.gray} textAlign="center" tx="DeleteAccount.typePhone" />
    <BoxField
      autoFocus
      placeholder={t('LoginSystem.phoneNo')}
      keyboardType="number-pad"
      onChangeText={onChangeText}
    />
  </View>
);

const styles = StyleSheet.create({
  apart: { marginTop: 50, borderTopWidth: 1, borderTopColor: Colors.horizontalDivider },
  question: { paddingVertical: 8, gap: 14 },
});
