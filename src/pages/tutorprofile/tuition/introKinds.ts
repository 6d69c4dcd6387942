/*
 * Holds the translation keys for the three introductions and turns years of teaching into choices
 * and labels. The general introduction takes its choices from preloaded data, the other two from
 * numbers named by `skillYears`.
 */
import type { ReferenceItem } from '@/data/lookup';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { t } from '@/i18n/Translations';

/**
 * The highest id among the skill choices. It stands for ten years and above, not for eleven years.
 */
const OVER_TEN = 11;

/** The texts of the introduction editor. The route's `type` is the index. */
export const INTRO_KINDS = [
  {
    name: 'general',
    years: 'Tab4_Tutor.TutorPositionFileView.tuitionExp',
    intro: 'Tab4_Tutor.TutorialIntroduction.selfintro',
    template: 'EditIntro.tempIntro',
    experience: 'General.teachExp',
  },
  {
    name: 'music',
    years: 'General.teachExp',
    intro: 'TutorMusicEditPage.musicBackground',
    template: 'TutorMusicEditPage.backgroundTemp',
    experience: 'TutorMusicEditPage.exp',
  },
  {
    name: 'language',
    years: 'General.teachExp',
    intro: 'TutorLanguageEditPage.selfIntro',
    template: 'TutorLanguageEditPage.temp',
    experience: 'TutorLanguageEditPage.exp',
  },
] as const;

/** The years of teaching an instrument or a language. Older records hold them as text. */
export const skillYears = (yot: string | number): string => {
  // Takes the first run of digits, so both 3 and a text such as "3 years" give 3. Without digits
  // the result is NaN and the input is returned as it is; an empty value stays empty.
  const years = Number(/\d+/.exec(String(yot))?.[0]);
  if (Number.isNaN(years)) return String(yot);
  // The id 11 is shown as 10 with the "above" wording, and 4 as 4 with the plain one.
  return Number(yot) >= OVER_TEN
    ? `${years - 1}${t('TutorMusicEditPage.yearAbove')}`
    : `${years}${t('TutorMusicEditPage.year')}`;
};

/**
 * The skill ids run from 1 to 11, because `place` starts at 0.
 */
export const yearChoices = (isGeneral: boolean): readonly ReferenceItem<string | number>[] =>
  isGeneral
    ? PreLoadDataManager.getTeachExpData()
    : Array.from({ length: OVER_TEN }, (_, place) => ({ id: place + 1, name: skillYears(place + 1) }));
