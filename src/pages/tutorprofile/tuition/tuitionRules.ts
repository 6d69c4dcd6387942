/*
 * Holds the rules of the tuition tab, as plain functions over a record. `introductionsOf` brings
 * three differently stored introductions into one shape, on which both the rows of the tab and the
 * check for missing input rely. `tuitionChanges` then reduces the edited record to the fields that
 * go out.
 */
import { t, textsOf } from '@/i18n/Translations';
import type { IntroEditorParams } from '@/managers/routeParams/tutorprofile';
import { readWeek } from '@/marketplace/schedule/availability';
import { isEmptyWeek } from '@/marketplace/schedule/week';
import type { TutorProfile, TutorRecord } from '@/net/records';
import { changedFields } from '../changedFields';
import { labelsWhere } from '../editor/missing';

const text = textsOf('Tab4_Tutor.TutorPositionFileView');

/**
 * The list serves twice: the tab loads these fields, and `tuitionChanges` compares them with the
 * loaded record.
 */
export const TUITION_FIELDS = [
  'Expected_Teach_Subject',
  'Expected_teach_area',
  'AvailableTimeSlot',
  'Teach_exp',
  'selfIntros',
  'Music_Tutor_Info',
  'Language_Tutor_Info',
] as const;

type Written = Required<Pick<IntroEditorParams, 'yot' | 'intro' | 'experience'>>;

/** One of a tutor's three introductions. */
export interface Introduction {
  type: 0 | 1 | 2;
  label: 'local_intl' | 'music_instrument' | 'language';
  /**
   * Whether the tutor teaches something this introduction is about. One that does not apply is
   * never reported as missing.
   */
  applies: boolean;
  isWritten: boolean;
  texts: Partial<Written>;
  /** Returns the changed fields of the record for new texts. */
  write: (written: Written) => TutorRecord;
}

export const introductionsOf = (tutor: TutorRecord): Introduction[] => {
  // The defaults stand in for absent fields, so a new tutor still gets three introductions. Only
  // the first entry of `selfIntros` is edited; `others` is kept to be written back.
  const {
    Teach_exp,
    selfIntros: [first, ...others] = [],
    Music_Tutor_Info: music = {},
    Language_Tutor_Info: language = {},
  } = tutor;
  // An empty string in the held list is an unused place: `['', 'Piano']` applies, `['', '']` does
  // not. Being written takes the years and the introduction, while the experience may be absent.
  const ofSkill = ({ yot, intro, experience }: Partial<Written>, held: string[] = []) => ({
    applies: held.some(Boolean),
    isWritten: Boolean(yot && intro),
    texts: { yot, intro, experience },
  });
  return [
    {
      type: 0,
      label: 'local_intl',
      applies: true,
      isWritten: Boolean(Teach_exp && first),
      texts: { yot: Teach_exp, intro: first?.intro, experience: first?.experience },
      // The general years live in a field of their own and are stored as text, so 3 becomes '3'.
      // The texts are laid over the first entry and the remaining entries follow unchanged;
      // dropping `others` here would delete them on saving.
      write: ({ yot, ...texts }) => ({
        Teach_exp: String(yot),
        selfIntros: [{ ...first, ...texts }, ...others],
      }),
    },
    {
      type: 1,
      label: 'music_instrument',
      ...ofSkill(music, music.instrument),
      // The new values are spread last to win over the old ones, while the instruments and other
      // properties of the same object survive.
      write: (written) => ({ Music_Tutor_Info: { ...music, ...written } }),
    },
    {
      type: 2,
      label: 'language',
      ...ofSkill(language, language.language),
      write: (written) => ({ Language_Tutor_Info: { ...language, ...written } }),
    },
  ];
};

const hasNoTime = (tutor: TutorRecord) => isEmptyWeek(readWeek(tutor.AvailableTimeSlot));

/**
 * The introductions give a single label, however many are unwritten. The music one counts only for
 * a tutor with an instrument, the language one only for a tutor with a language.
 */
export const missingTuition = (tutor: TutorRecord): string[] =>
  labelsWhere(
    [!tutor.Expected_Teach_Subject?.length, text('teach_subject')],
    [!tutor.Expected_teach_area?.length, t('Tab4_Tutor.TutorAccountSummaryPage.teachArea')],
    [hasNoTime(tutor), text('available_time')],
    [introductionsOf(tutor).some(({ applies, isWritten }) => applies && !isWritten), text('tutor_intro')],
  );

/** An emptied week is not sent, like any emptied field. */
export const tuitionChanges = (tutor: TutorRecord, loaded: TutorRecord): TutorProfile =>
  changedFields(
    hasNoTime(tutor) ? { ...tutor, AvailableTimeSlot: undefined } : tutor,
    loaded,
    TUITION_FIELDS,
  );
