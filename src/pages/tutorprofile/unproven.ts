/*
 * Takes out of a set of profile changes what certificates have already proven, judged by the
 * latest record. A proven single field is dropped from the changes. Lists are sent whole, so they
 * are kept and their proven places are filled from the latest record instead.
 */
import { PROFILE_EXAMS, withGradesOf } from '@/marketplace/tutor/examRecord';
import { isCertSettled, isNameVerified, SKILL_CERTS } from '@/marketplace/tutor/tutorFacts';
import type { CertKey, TutorProfile, TutorRecord } from '@/net/records';
import { certifiedIn, resultsOf, withSlot } from './education/educationRules';

/**
 * A name counts as proven when names are verified and the latest record holds a value for it, so
 * an empty one can still be filled in.
 */
const NAMES = ['English_last', 'English_first'] as const;
const LISTS = ['subject_group', 'Music_Tutor_Info', 'Language_Tutor_Info'] as const;
const TEXTS = ['University', 'University_Other', 'Major', 'Secondary_school', 'IELTS'] as const;
/** The fields of which a certificate can prove something. */
export const PROVABLE = [...NAMES, ...LISTS, ...TEXTS];

/** Leaves out of the changes whatever certificates prove in the latest record. Lists keep it as it stands there. */
export const unproven = (changes: TutorProfile, latest: TutorRecord): TutorProfile => {
  const proven: string[] = [
    ...certifiedIn(latest),
    ...NAMES.filter((name) => isNameVerified(latest.CertDetail) && latest[name]),
  ];
  // A certificate's position in `certs` is also its place in the list. If the second is settled,
  // with 'B' edited and 'C' stored there, 'C' goes back in; a missing stored value goes in as an
  // empty string. With nothing settled, the edited list passes through, even when undefined.
  const slots = (certs: readonly CertKey[], edited?: string[], stored: string[] = []) =>
    certs.reduce(
      (list, cert, slot) =>
        isCertSettled(latest.CertDetail, cert) ? withSlot(list, slot, stored[slot] ?? '') : list,
      edited,
    );
  const { subject_group: results, Music_Tutor_Info: music, Language_Tutor_Info: language } = changes;
  const [oldMusic, oldLanguage] = [latest.Music_Tutor_Info, latest.Language_Tutor_Info];
  // The exams whose grades have to come from the latest record, whatever the edited results say.
  const exams = PROFILE_EXAMS.filter((exam) => proven.includes(exam));
  // Order matters: the rebuilt lists are spread after the filtered changes and replace the edited
  // versions. A list that is absent from the changes is not added.
  return {
    ...Object.fromEntries(Object.entries(changes).filter(([name]) => !proven.includes(name))),
    ...(results && { subject_group: withGradesOf(results, resultsOf(latest), exams) }),
    ...(music && {
      Music_Tutor_Info: {
        ...music,
        instrument: slots(SKILL_CERTS.music, music.instrument, oldMusic?.instrument),
        level: slots(SKILL_CERTS.music, music.level, oldMusic?.level),
      },
    }),
    ...(language && {
      Language_Tutor_Info: {
        ...language,
        language: slots(SKILL_CERTS.language, language.language, oldLanguage?.language),
      },
    }),
  };
};
