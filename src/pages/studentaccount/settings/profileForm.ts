import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import type { StudentChanges } from '@/net/records';
import type { StudentInfoRecord } from '../ownRecord';

export type ExamType = 'normal' | 'international';

/** The content of the profile editor. */
export interface ProfileForm {
  nickName?: string;
  role?: string;
  /** Only decides which list of levels to show. The server doesn't store it. */
  examType: ExamType;
  levels: readonly string[];
  sex?: string;
  /** The first area of the record. */
  location?: string;
  mode1?: number;
}

export interface LoadedProfile extends StudentInfoRecord {
  nickName?: string;
}

export const formOf = (record: LoadedProfile): ProfileForm => ({
  nickName: record.nickName,
  role: record.Role || undefined,
  examType: PreLoadDataManager.getStudentLevelArray().some(({ id }) => id === record.Year[0])
    ? 'normal'
    : 'international',
  levels: record.Year,
  sex: record.Sex || undefined,
  location: record.Location[0],
  mode1: typeof record.TutorialMode1 === 'number' ? record.TutorialMode1 : undefined,
});

const COMPARED = ['nickName', 'role', 'levels', 'sex', 'location', 'mode1'] as const;

export const checkIsEdit = (form: ProfileForm, loaded: ProfileForm): boolean =>
  COMPARED.some((name) => String(form[name]) !== String(loaded[name]));

/** Sends the areas only if the shown one was changed: the record may hold more, which would get lost. */
export const changesOf = (form: ProfileForm, record: StudentInfoRecord): StudentChanges => ({
  Year: [...form.levels],
  Subjects: record.Subjects,
  Role: form.role,
  Sex: form.sex,
  TutorialMode1: form.mode1,
  Location: form.location === record.Location[0] ? undefined : [form.location ?? []].flat(),
});

/** The record once the form has been saved. */
export const withForm = (record: LoadedProfile, form: ProfileForm): LoadedProfile => ({
  ...record,
  nickName: form.nickName,
  Role: form.role,
  Year: [...form.levels],
  Sex: form.sex,
  TutorialMode1: form.mode1,
  Location: form.location === record.Location[0] ? record.Location : [form.location ?? []].flat(),
});
