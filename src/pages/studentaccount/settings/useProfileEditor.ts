import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { showToast } from '@/components/dialogs/showToast';
import { useLoad } from '@/components/loading/useLoad';
import { forgetEdit, noteSavedEdit, saveLeftEdit, useKeptEdit } from '@/components/page/useKeptEdit';
import type { PageHandle } from '@/components/page/usePage';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { goBack, goBackPast } from '@/managers/navigation';
import { usePageKey } from '@/managers/useParams';
import { sendActivationMail } from '@/marketplace/account/activationMail';
import { afterSaves, beforeLoads, saveInTurn } from '@/marketplace/account/ownSaves';
import { askRepeatable } from '@/net/askRepeatable';
import { failureText } from '@/net/failureText';
import type { AccountChanges, StudentChanges } from '@/net/records';
import { requests } from '@/net/requests';
import { allDone, done, mapResult, type Result } from '@/net/results';
import { onForeground, onLeaving } from '@/platform/appState';
import { AppStatusManager } from '@/session/AppStatusManager';
import { noteNewEmail } from '@/session/newEmail';
import { validateEmail } from '@/tools/emailPattern';
import { loadOwnRecord, saveOwnRecord } from '../ownRecord';
import {
  changesOf,
  checkIsEdit,
  formOf,
  type LoadedProfile,
  type ProfileForm,
  withForm,
} from './profileForm';

const PROFILE_FORM = 'StudentProfileView';

/** Keeps what was entered in the loaded form, in case the phone closes the app before it is saved. */
export const KeptProfile = ({ form, change }: { form: ProfileForm; change: (form: ProfileForm) => void }) => {
  useKeptEdit({ name: PROFILE_FORM, content: form, isRecord: true, restore: change });
  return null;
};

/** The nickname may have been changed on another phone since the login. */
const loadNickname = async () =>
  mapResult(await afterSaves(requests.getAccountInfo(['Nickname'])), ([account]) => account?.Nickname);

const loadProfile = async (): Promise<Result<LoadedProfile>> =>
  mapResult(await allDone(loadOwnRecord(), loadNickname()), ([record, nickname]) => ({
    ...record,
    nickName: nickname ?? AppStatusManager.getNickName() ?? undefined,
  }));

const loadEmail = async () =>
  mapResult(await afterSaves(requests.getAccountInfo(['Email', 'flag'])), ([account]) => {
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

/** Saves what the student changed before the phone closed the app without a line. */
export const saveLeftProfile = async (): Promise<void> => {
  const loaded = await loadProfile();
  if (loaded.kind !== 'done') return;
  const record = loaded.value;
  await saveLeftEdit({
    name: PROFILE_FORM,
    isRecord: true,
    load: async () => done(formOf(record)),
    save(form, _, onEnd) {
      const changes = changesOf(form, record);
      saveInTurn({ send: () => saveProfile(changes.account, changes.record), onEnd });
    },
  });
};

/** The profile while it is being edited. Until the record has loaded, there is no form and nothing to save. */
export const useProfileEditor = (page: PageHandle) => {
  const pageKey = usePageKey();
  const record = useLoad(loadProfile);
  const email = useLoad(loadEmail);
  const [edits, setEdits] = useState<Partial<ProfileForm>>({});
  const [newAddress, setNewAddress] = useState<string>();
  const ownAddress = email.value?.address ?? AppStatusManager.getEmail() ?? undefined;

  const formFor = (loaded: LoadedProfile): ProfileForm => ({ ...formOf(loaded), ...edits });
  /** The record with what was saved since it was loaded. */
  const base = useRef<LoadedProfile>(undefined);
  const send = (loaded: LoadedProfile) => {
    const { account, record: changes } = changesOf(formFor(loaded), loaded);
    return saveProfile({ ...account, Email: newAddress }, changes);
  };

  /** Saves changes without waiting for the outcome. A new address alone is dropped: it may be mistyped. */
  const saveInPassing = () => {
    const before = base.current ?? record.value;
    if (!before) return;
    const form = formFor(before);
    if (!checkIsEdit(form, formOf(before))) return;
    base.current = withForm(before, form);
    saveInTurn({
      send: () => send(before),
      onEnd(isSaved) {
        if (isSaved) noteSavedEdit(PROFILE_FORM, form);
        else base.current = before;
      },
      onSaved: () => showToast(t('General.autosave')),
      failureWords: () => t('General.updateFail'),
    });
  };
  // The phone may close an app that isn't in front.
  const saveOnLeaving = useEffectEvent(saveInPassing);
  useEffect(() => onLeaving(() => saveOnLeaving()), []);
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
      // The toast also shows if the user has left the page meanwhile.
      const sendAndTell = async () => {
        const isSaved = (await beforeLoads(() => send(base.current ?? loaded))).kind === 'done';
        showToast(t(isSaved ? 'General.updateSucc' : 'General.updateFail'));
        return done(isSaved);
      };
      const saved = await page.submit(sendAndTell);
      if (!saved?.value) return;
      forgetEdit(PROFILE_FORM);
      goBackPast(pageKey);
    },
    back() {
      AnalyticsManager.logEvent('C_Student_Personal_File_Back');
      saveInPassing();
      goBack();
    },
  };
};
