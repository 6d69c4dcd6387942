import { useEffect, useEffectEvent, useState } from 'react';
import { showToast } from '@/components/dialogs/showToast';
import { tellLateFailure, tellNow } from '@/components/dialogs/tellLateFailure';
import { useLoad } from '@/components/loading/useLoad';
import type { PageHandle } from '@/components/page/usePage';
import { type TranslationKey, t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { goBack } from '@/managers/navigation';
import { sendActivationMail } from '@/marketplace/account/activationMail';
import { afterSaves, saveInTurn } from '@/marketplace/account/ownSaves';
import { ask } from '@/net/ask';
import { askRepeatable } from '@/net/askRepeatable';
import { failureText } from '@/net/failureText';
import type { AccountChanges, StudentChanges } from '@/net/records';
import { requests } from '@/net/requests';
import { done, mapResult, type Result } from '@/net/results';
import { onForeground } from '@/platform/appState';
import { AppStatusManager } from '@/session/AppStatusManager';
import { noteNewEmail } from '@/session/newEmail';
import { whileSameUser } from '@/session/whileSameUser';
import { validateEmail } from '@/tools/emailPattern';
import { loadOwnRecord, saveOwnRecord } from '../ownRecord';
import { changesOf, checkIsEdit, formOf, type LoadedProfile, type ProfileForm } from './profileForm';

/** Read the nickname after the record: that load waits for earlier saves, which may change the nickname. */
const loadProfile = async (): Promise<Result<LoadedProfile>> =>
  mapResult(await loadOwnRecord(), (record) => ({
    ...record,
    nickName: AppStatusManager.getNickName() ?? undefined,
  }));

const loadEmail = async () =>
  mapResult(await afterSaves(() => ask(requests.getAccountInfo(['Email', 'flag']))), ([account]) => {
    if (account?.flag) AppStatusManager.setEmailVerified(account.flag.isEmailActivate === true);
    if (account?.Email) AppStatusManager.setEmail(account.Email);
    return { address: account?.Email };
  });

const holdsAny = (changes: object): boolean => Object.values(changes).some((value) => value !== undefined);

/** Saves what changed in account and record. It succeeds only if both do. */
const saveProfile = async (account: AccountChanges, record: StudentChanges): Promise<Result<unknown>> => {
  const [accountSaved, recordSaved] = await Promise.all([
    holdsAny(account) ? askRepeatable(requests.updateAccountInfo(account)) : done(undefined),
    holdsAny(record) ? saveOwnRecord(record) : done(undefined),
  ]);
  if (accountSaved.kind === 'done') {
    if (account.Nickname !== undefined) AppStatusManager.setNickName(account.Nickname);
    if (account.Email) noteNewEmail(account.Email);
  }
  return accountSaved.kind === 'done' ? recordSaved : accountSaved;
};

/** The profile while it is being edited. Until the record has loaded, there is no form and nothing to save. */
export const useProfileEditor = (page: PageHandle) => {
  const record = useLoad(loadProfile);
  const email = useLoad(loadEmail);
  const [edits, setEdits] = useState<Partial<ProfileForm>>({});
  const [newAddress, setNewAddress] = useState<string>();
  const ownAddress = email.value?.address ?? AppStatusManager.getEmail() ?? undefined;

  const formFor = (loaded: LoadedProfile): ProfileForm => ({ ...formOf(loaded), ...edits });
  /** Returns whether it is saved. The toast also shows if the user has left the page meanwhile. */
  const saveAndTell = async (loaded: LoadedProfile, success: TranslationKey): Promise<boolean> => {
    const { account, record: changes } = changesOf(formFor(loaded), loaded);
    const saved = await whileSameUser(
      saveInTurn(() => saveProfile({ ...account, Email: newAddress }, changes)),
    );
    if (saved.kind === 'done') showToast(t(success));
    else (page.isInFront() ? tellNow : tellLateFailure)(t('General.updateFail'));
    return saved.kind === 'done';
  };
  // The user may have opened the link in the activation mail.
  const reloadEmail = useEffectEvent(email.reload);
  useEffect(() => onForeground(() => reloadEmail()), []);

  const checkingStudentEmail = async (address = '') => {
    if (!validateEmail(address)) return showToast(t('General.pleaseInputvalidemail'));
    const isSent = await page.submit(() => sendActivationMail('STUDENT', address), {
      onFailure: (failure) => {
        showToast(failureText(failure));
        return true;
      },
    });
    if (!isSent) return;
    page.openDialog({
      content: `${t('Tab4_Student.StudentProfileView.emailSent')}\n${address}`,
      middleWord: t('General.confirm2'),
    });
    AnalyticsManager.logEvent('C_Student_Account_Email');
    setNewAddress(address);
  };

  return {
    record,
    formFor,
    emailAddress: newAddress ?? ownAddress,
    /** The session's flag is about the account's address, not about a new one typed here. */
    isEmailVerified: AppStatusManager.getEmailVerified() && (newAddress ?? ownAddress) === ownAddress,
    checkingStudentEmail,
    change: (part: Partial<ProfileForm>) => setEdits((before) => ({ ...before, ...part })),
    async save(loaded: LoadedProfile) {
      const saved = await page.submit(async () => done(await saveAndTell(loaded, 'General.updateSucc')));
      if (!saved?.value) return;
      if (page.isInFront()) goBack();
      else record.reload();
    },
    back() {
      AnalyticsManager.logEvent('C_Student_Personal_File_Back');
      const loaded = record.value;
      // A new address alone is dropped: it may be mistyped.
      if (loaded && checkIsEdit(formFor(loaded), formOf(loaded))) saveAndTell(loaded, 'General.autosave');
      goBack();
    },
  };
};
