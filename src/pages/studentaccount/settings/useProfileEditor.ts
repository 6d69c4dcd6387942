import { useState } from 'react';
import { showToast } from '@/components/dialogs/showToast';
import { useLoad } from '@/components/loading/useLoad';
import type { PageHandle } from '@/components/page/usePage';
import { type TranslationKey, t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { goBack, goBackPast } from '@/managers/navigation';
import { usePageKey } from '@/managers/useParams';
import { sendActivationMail } from '@/marketplace/account/activationMail';
import { ask } from '@/net/ask';
import { askRepeatable } from '@/net/askRepeatable';
import { failureText } from '@/net/failureText';
import type { AccountChanges, StudentChanges } from '@/net/records';
import { requests } from '@/net/requests';
import { done, mapResult } from '@/net/results';
import { AppStatusManager } from '@/session/AppStatusManager';
import { validateEmail } from '@/tools/emailPattern';
import { beforeLoads, loadOwnRecord, type StudentInfoRecord } from '../ownRecord';
import { changesOf, checkIsEdit, formOf, type ProfileForm } from './profileForm';

const loadEmail = async () =>
  mapResult(await ask(requests.getAccountInfo(['Email', 'flag'])), ([account]) => {
    if (account?.flag) AppStatusManager.setEmailVerified(account.flag.isEmailActivate === true);
    return { address: account?.Email };
  });

const ownNickname = () => AppStatusManager.getNickName() ?? undefined;

/** Runs to its end when the page has closed too. It has succeeded only when both halves have. */
const saveProfile = async (account: AccountChanges, record: StudentChanges, success: TranslationKey) => {
  const [accountSaved, recordSaved] = await Promise.all([
    askRepeatable(requests.updateAccountInfo(account)),
    askRepeatable(requests.updateStudentInfo(record)),
  ]);
  if (accountSaved.kind === 'done') {
    AppStatusManager.setNickName(account.Nickname ?? null);
    if (account.Email) AppStatusManager.setEmail(account.Email);
  }
  const isSaved = accountSaved.kind === 'done' && recordSaved.kind === 'done';
  showToast(t(isSaved ? success : 'General.updateFail'));
  return done(isSaved);
};

/** The profile as it is being edited; there is no form, and nothing to save, before the record has loaded. */
export const useProfileEditor = (page: PageHandle) => {
  const pageKey = usePageKey();
  const record = useLoad(loadOwnRecord);
  const email = useLoad(loadEmail, { enabled: record.value !== undefined });
  const [edits, setEdits] = useState<Partial<ProfileForm>>({});
  const [newAddress, setNewAddress] = useState<string>();
  const knownAddress = newAddress ?? email.value?.address;
  const ownAddress = email.value?.address ?? AppStatusManager.getEmail() ?? undefined;

  const formFor = (loaded: StudentInfoRecord): ProfileForm => ({
    ...formOf(loaded, ownNickname()),
    ...edits,
  });
  const send = (loaded: StudentInfoRecord, success: TranslationKey) => {
    const form = formFor(loaded);
    const account = { Nickname: form.nickName, Email: knownAddress };
    return beforeLoads(saveProfile(account, changesOf(form, loaded), success));
  };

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
    /** The session's flag speaks of the account's address, not of one that was typed here. */
    isEmailVerified: AppStatusManager.getEmailVerified() && (newAddress ?? ownAddress) === ownAddress,
    checkingStudentEmail,
    change: (part: Partial<ProfileForm>) => setEdits((before) => ({ ...before, ...part })),
    async save(loaded: StudentInfoRecord) {
      const saved = await page.submit(() => send(loaded, 'General.updateSucc'));
      if (saved?.value) goBackPast(pageKey);
    },
    /** Leaving saves what was changed, without waiting. */
    back() {
      AnalyticsManager.logEvent('C_Student_Personal_File_Back');
      const loaded = record.value;
      if (loaded && checkIsEdit(formFor(loaded), formOf(loaded, ownNickname())))
        send(loaded, 'General.autosave');
      goBack();
    },
  };
};
