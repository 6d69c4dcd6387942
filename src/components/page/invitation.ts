import { ServerConfig } from '@/config/ServerConfig';
import { setting } from '@/config/settings';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { t } from '@/i18n/Translations';
import type { CaseRecord, TutorRecord } from '@/net/records';
import { AppStatusManager } from '@/session/AppStatusManager';
import { isStudent } from '@/session/role';
import { encryptDES } from '@/tools/ciphers';

type RecordId = number | string | null | undefined;

/** The page that a shared link opens: a tutor's profile if `tutorID` is given, else a case. */
export interface SharedPage {
  tutorID?: RecordId;
  studentID?: RecordId;
  /** The kind of tutor profile, such as "exam". */
  Type?: string;
  Level?: string;
}

export type SharedTutor = Pick<TutorRecord, 'University' | 'Major'>;

export type SharedCase = Pick<CaseRecord, 'Level' | 'Subject' | 'ExamType' | 'Price'> &
  Partial<Pick<CaseRecord, 'Subject_Other'>> & {
    /** Records have a list of areas, a single one, or "" for none. */
    Address?: string[] | string | null;
  };

/** False for -1, which pages pass while they have no record. */
const isRecord = (id: RecordId): boolean => id !== undefined && id !== null && id !== -1;

const withContent = (address: string, payload: string): string =>
  `${address}?content=${encryptDES(payload, ServerConfig.WS_ENCRYPTION_KEY)}`;

/** Makes the link to one of the students' pages from a content such as "type=postsDetail&id=9". */
export const pageLink = (kind: 'POST' | 'COURSE' | 'COURSE_TUTOR', payload: string): string =>
  withContent(setting(`${kind}_SHARE_LINK`) || setting('STUDENT_SHARE_LINK'), payload);

/** Makes the link that opens a page in the app. Undefined if no page is given. */
export const shareLink = (
  { tutorID, studentID, Type, Level }: SharedPage,
  shareCode?: string,
): string | undefined => {
  const sharesTutor = isRecord(tutorID);
  if (!sharesTutor && !isRecord(studentID)) return undefined;
  const pairs = [
    ['type', sharesTutor ? 'tutorProfile' : 'caseProfile'],
    ['id', sharesTutor ? tutorID : studentID],
    ['profileType', Type],
    ['Level', Level],
    ['shareCode', shareCode],
  ];
  const payload = pairs.flatMap(([key, value]) => (value ? `${key}=${value}` : [])).join('&');
  return withContent(setting(isStudent() ? 'STUDENT_SHARE_LINK' : 'TUTOR_SHARE_LINK'), payload);
};

const sharerName = () => AppStatusManager.getNickName() || t('TopHeaderView.guest');

const subjectNames = (shared: SharedCase): string =>
  shared.Subject.map(
    (id, index) =>
      PreLoadDataManager.getSubjectLongName(id) ||
      PreLoadDataManager.getSubjectNameInternational(shared, index),
  ).join(',');

export interface Invitation {
  title: string;
  message: string;
}

export const tutorInvitation = (
  { University, Major }: SharedTutor,
  tutorName: string | undefined,
  code: string | undefined,
  link: string,
): Invitation => {
  const university = University
    ? PreLoadDataManager.getUniversitySchoolData(University)
    : t('TopHeaderView.uni');
  const tutor = [university, Major, tutorName].filter(Boolean).join(' ');
  const offer = code ? t('TopHeaderView.discount', { code }) : t('TopHeaderView.tutorial');
  return {
    title: t('TopHeaderView.tutorshare'),
    message: `${sharerName()}${t('TopHeaderView.invite')}${tutor}${offer}${link}`,
  };
};

export const caseInvitation = (shared: SharedCase, code: string | undefined, link: string): Invitation => {
  const [area] = [shared.Address].flat();
  const place = area ? PreLoadDataManager.getAddressName(area) : '';
  const level = PreLoadDataManager.getLevelOfCase(shared.Level);
  const offer = code ? t('TopHeaderView.content', { CODE: code }) : t('TopHeaderView.contentWithoutCode');
  return {
    title: t('TopHeaderView.studentShare'),
    message: `${sharerName()}${t('TopHeaderView.invite2')}${place}${level}${subjectNames(shared)} $${shared.Price}${offer}${link}`,
  };
};
