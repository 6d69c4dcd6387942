import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { t } from '@/i18n/Translations';
import { livingArea } from '@/marketplace/tutor/tutorFacts';
import type { AccountChanges, TutorRecord } from '@/net/records';
import { validateEmail } from '@/tools/emailPattern';
import { checkingTutorName } from '@/tools/nickname';
import { labelsWhere } from '../editor/missing';

export const PERSONAL_FIELDS = ['English_last', 'English_first', 'Sex', 'area', 'Career'] as const;
const ACCOUNT_FIELDS = ['Email', 'Nickname', 'WhatsappPhoneno'] as const;

export type AccountTexts = Pick<AccountChanges, (typeof ACCOUNT_FIELDS)[number]>;

/** Stricter than the sign-up, which allows "dse" in small letters. A name that already contains it can be edited. */
export const mayBeNickname = (name: string, held = ''): boolean =>
  checkingTutorName(name) && (!/dse/i.test(name) || /dse/i.test(held));

/** The name of the area where the tutor lives; undefined for an unknown id. */
export const areaName = (tutor: TutorRecord): string | undefined => {
  const id = livingArea(tutor);
  const name = PreLoadDataManager.getAddressName(id);
  return name === id ? undefined : name;
};

export const missingPersonal = (tutor: TutorRecord, account: AccountTexts): string[] =>
  labelsWhere(
    [!account.Nickname?.trim(), t('Tab4_Tutor.PersonalFileView.nickname')],
    [!account.WhatsappPhoneno, t('Tab4_Tutor.PersonalFileView.inputWhatsappPhoneno')],
    [!tutor.English_last || !tutor.English_first, t('General.name')],
    [!tutor.Sex, t('General.sex')],
    [!areaName(tutor), t('Tab4_Tutor.PersonalFileView.livingArea')],
    [!tutor.Career, t('General.job')],
  );

export const isBrokenEmail = ({ Email }: AccountTexts, loaded: AccountTexts): boolean =>
  Boolean(Email && Email !== loaded.Email && !validateEmail(Email));

/** Leaves out emptied fields, and an invalid e-mail address. */
export const getChangedAccountInfo = (account: AccountTexts, loaded: AccountTexts): AccountTexts =>
  Object.fromEntries(
    ACCOUNT_FIELDS.filter((name) => account[name]?.trim() && account[name] !== loaded[name])
      .filter((name) => name !== 'Email' || !isBrokenEmail(account, loaded))
      .map((name) => [name, account[name]]),
  );
