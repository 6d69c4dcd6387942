/*
 * Builds the subject buttons for the home tabs and cuts them into pages. Two tabs take their
 * subjects from preloaded lists, while the third joins two fixed lists of ids, each closed by a
 * button for the rest. All buttons share one shape, whose kind tells the code that handles a tap
 * how to read the id.
 */
import { lookup } from '@/data/lookup';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { t } from '@/i18n/Translations';
import type { IconName } from '@/img/icons';
import { breakdownArray } from '@/tools/lists';

export type SubjectKind = 'Subject' | 'International' | 'MusicInstrument' | 'Language';

export interface SubjectButton {
  kind: SubjectKind;
  /**
   * Its meaning depends on `kind`: for 'International' it is passed on as an exam type, for the
   * other kinds it names a subject, an instrument or a language.
   */
  id: string;
  name: string;
  icon: IconName;
}

/** The last button of the instruments and of the languages. It opens the list of all. */
export const OTHERS = 'others';

const OTHERS_ICON: IconName = 'icon_subject_others_v2';
const BUTTONS_A_PAGE = 6;

const INSTRUMENTS = [
  ...['piano', 'violin', 'viola', 'cello', 'harp', 'guitar', 'flute', 'clarinet', 'saxophone', 'bassoon'],
  ...['percussion', 'tuba', 'trombone', 'erhu', 'guzheng', 'lute', 'theory', 'harmonica', 'zhongruan'],
];

const LANGUAGES = [
  ...['english_phonics', 'putonghua', 'japanese', 'korean', 'german', 'spanish', 'french', 'russian'],
  'portuguese',
];

const others = (kind: SubjectKind, name: string): SubjectButton => ({
  kind,
  id: OTHERS,
  name,
  icon: OTHERS_ICON,
});

/**
 * Functions and not ready lists, so names and icons are read when a tab is drawn and not when the
 * module is imported.
 */
const BUTTONS = {
  first: () =>
    PreLoadDataManager.getPopularSubject().map(
      ({ id, name }): SubjectButton => ({
        kind: 'Subject',
        id,
        name,
        icon: PreLoadDataManager.getSubjectIcon(id),
      }),
    ),
  second: () =>
    PreLoadDataManager.getInternationalSubject().map(
      ({ id, name }): SubjectButton => ({
        kind: 'International',
        id,
        name,
        icon: PreLoadDataManager.getInternationalIcon(id),
      }),
    ),
  // The 19 instruments and 9 languages, each group with its closing button, make 30 buttons, or
  // five full pages. The screen keys a page by the id of its first button. Both closing buttons
  // have the id OTHERS, so they must not both head a page; now they stand at places 20 and 30.
  third: () => [
    ...INSTRUMENTS.map(
      (id): SubjectButton => ({
        kind: 'MusicInstrument',
        id,
        name: PreLoadDataManager.getInstrumentData(id),
        icon: lookup(PreLoadDataManager.musicInstrument, id, 'icon', OTHERS_ICON),
      }),
    ),
    others('MusicInstrument', t('Tab1_Student.StudentSubjectHomePage.musicInstrumentOthers')),
    ...LANGUAGES.map(
      (id): SubjectButton => ({
        kind: 'Language',
        id,
        name: PreLoadDataManager.getLanguageData(id),
        icon: lookup(PreLoadDataManager.languageData, id, 'icon', OTHERS_ICON),
      }),
    ),
    others('Language', t('Tab1_Student.StudentSubjectHomePage.languageOthers')),
  ],
};

/**
 * Follows the keys of BUTTONS, so a tab added there also widens this type.
 */
export type SubjectTab = keyof typeof BUTTONS;

/** The buttons of a tab, in pages of six. */
export const subjectPages = (tab: SubjectTab): SubjectButton[][] => {
  const buttons = BUTTONS[tab]();
  return breakdownArray(buttons, BUTTONS_A_PAGE);
};
