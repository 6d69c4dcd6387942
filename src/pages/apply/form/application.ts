import { lowestFee, type SomeCase } from '@/marketplace/case/caseRules';
import { SHORTEST_INTRO } from '@/marketplace/tutor/introRules';
import type {
  ApplicationReply,
  SelfIntroEntry,
  SubjectResults,
  TutorChanges,
  TutorRecord,
} from '@/net/records';

export const MATERIALS = ['notes', 'exercise', 'pp'] as const;
export type Material = (typeof MATERIALS)[number];
export type Materials = Partial<Record<Material, boolean>>;

const MATERIAL_FIELDS = { notes: 'Provide_note', exercise: 'Provide_exes', pp: 'Provide_pp' } as const;
const SKILL_FIELDS = { instrument: 'Music_Tutor_Info', language: 'Language_Tutor_Info' } as const;
const NEVER_SAVED = -1;

interface Texts {
  entry: SelfIntroEntry;
  /** Used in place of `entry` when the case is for an instrument or a language. */
  skill: Pick<SelfIntroEntry, 'intro' | 'experience'>;
}

/** Only what the tutor has chosen or written in the form. All else comes from the profile, which may load later. */
export interface Draft extends Texts {
  subjects: Readonly<Record<string, boolean>>;
  materials: Materials;
  salary?: number;
  /** The profile's texts when the form's texts were written; undefined if the profile hadn't loaded. */
  profileThen?: Texts;
}

export const EMPTY_DRAFT: Draft = { subjects: {}, materials: {}, entry: {}, skill: {} };

export interface Application {
  record: SomeCase;
  /** Undefined until it is loaded. */
  tutor: TutorRecord | undefined;
  draft: Draft;
  /** The materials that the tutor offered last time. */
  usualMaterials: Materials;
}

/** Undefined unless the case is for an instrument or a language. */
export const skillOf = ({ Subject }: SomeCase) =>
  (['instrument', 'language'] as const).find((skill) => Subject?.includes(skill));

export const activeIntro = ({ tutor, draft }: Application): SelfIntroEntry => {
  const stored = tutor?.selfIntros?.[0];
  return { ...stored, ...draft.entry, introId: stored?.introId ?? draft.entry.introId ?? NEVER_SAVED };
};

/** The fields that an editor has changed. */
export const editedFields = (given: SelfIntroEntry, saved: SelfIntroEntry): SelfIntroEntry => {
  const before = new Map(Object.entries(given));
  return Object.fromEntries(Object.entries(saved).filter(([name, value]) => value !== before.get(name)));
};

export const textsOf = (record: SomeCase, tutor: TutorRecord): Texts => {
  const skill = skillOf(record);
  const { intro, experience } = (skill && tutor[SKILL_FIELDS[skill]]) ?? {};
  return { entry: tutor.selfIntros?.[0] ?? {}, skill: { intro, experience } };
};

/** Drops the texts that the tutor has changed in the profile since writing the draft: the profile's are newer. */
export const withoutOutdated = (draft: Draft, profileNow: Texts): Draft => {
  const { profileThen } = draft;
  if (!profileThen) return draft;
  const kept = (part: keyof Texts): SelfIntroEntry => {
    const changed = editedFields(profileThen[part], profileNow[part]);
    return Object.fromEntries(Object.entries(draft[part]).filter(([name]) => !(name in changed)));
  };
  return { ...draft, entry: kept('entry'), skill: kept('skill') };
};

const isResults = (entry: unknown): entry is SubjectResults => typeof entry === 'object' && entry !== null;

export const provides = (
  { record, tutor, draft, usualMaterials }: Application,
  material: Material,
): boolean => {
  const results = tutor?.subject_group?.[String(record.Subject)];
  return (
    draft.materials[material] ??
    (isResults(results) ? results[MATERIAL_FIELDS[material]] : undefined) ??
    usualMaterials[material] ??
    false
  );
};

const selfIntroOf = (application: Application) => {
  const { record, tutor, draft } = application;
  const skill = skillOf(record);
  const { intro, experience } = skill
    ? { ...tutor?.[SKILL_FIELDS[skill]], ...draft.skill }
    : activeIntro(application);
  return { intro, experience };
};

export const replyOf = (application: Application): ApplicationReply => {
  const { record, draft } = application;
  return {
    selfIntro: selfIntroOf(application),
    request: activeIntro(application).request,
    Provide_exes: provides(application, 'exercise'),
    Provide_pp: provides(application, 'pp'),
    Provide_note: provides(application, 'notes'),
    Subject_chosen: (record.Subject ?? []).filter((subject) => draft.subjects[subject]),
    RequestSalary: draft.salary ?? lowestFee(record),
  };
};

/** Why an application can't go out, as the key of its text. */
export const submissionProblem = (record: SomeCase, { selfIntro, Subject_chosen }: ApplicationReply) => {
  const intro = selfIntro?.intro;
  const isOrdinary = !skillOf(record);
  if (isOrdinary ? typeof intro !== 'string' : !intro) return 'fillPersonal';
  if (intro && intro.length < SHORTEST_INTRO) return 'notenoughword';
  return isOrdinary && record.Subject?.length === 2 && !Subject_chosen?.length ? 'ataleastonesub' : undefined;
};

/** The form's texts as changes to the profile. They replace whole fields, so there are none before it has loaded. */
export const profileTexts = (application: Application): TutorChanges => {
  const { record, tutor, draft } = application;
  if (!tutor) return {};
  const skill = skillOf(record);
  if (Object.keys(skill ? draft.skill : draft.entry).length === 0) return {};
  if (skill) return { [SKILL_FIELDS[skill]]: { ...tutor[SKILL_FIELDS[skill]], ...draft.skill } };
  const active = activeIntro(application);
  const others = tutor.selfIntros?.slice(1) ?? [];
  return {
    selfIntros: [
      active,
      ...others.map((other) => (active.isDefault ? { ...other, isDefault: false } : other)),
    ],
  };
};
