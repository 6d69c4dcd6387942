import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import type { AccountChanges, StudentChanges } from '@/net/records';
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

/**
 * Only what was changed here: a family's other phone may have changed the rest meanwhile, and the record may hold more
 * areas than the one that is shown.
 */
export const changesOf = (form: ProfileForm, loaded: LoadedProfile) => {
  const before = formOf(loaded);
  const ifChanged = <Value>(name: (typeof COMPARED)[number], value: Value): Value | undefined =>
    String(form[name]) === String(before[name]) ? undefined : value;
  const account: AccountChanges = { Nickname: ifChanged('nickName', form.nickName) };
  const record: StudentChanges = {
    Year: ifChanged('levels', [...form.levels]),
    Role: ifChanged('role', form.role),
    Sex: ifChanged('sex', form.sex),
    TutorialMode1: ifChanged('mode1', form.mode1),
    Location: ifChanged('location', [form.location ?? []].flat()),
  };
  return { account, record };
};
