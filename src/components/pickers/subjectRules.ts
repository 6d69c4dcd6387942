import { item, lookup } from '@/data/lookup';
import { INTERNATIONAL_EXAMS, type InternationalExam, isSkill } from '@/data/subjects';
import { type TranslationKey, t } from '@/i18n/Translations';
import { without } from '@/tools/lists';
import type { PickerOutcome, PickerSection } from './picker';

export interface SubjectRow {
  readonly id: string;
  /** The section that lists the subject. Without one, or if there is no such section, the subject isn't offered. */
  readonly type?: string;
  readonly shortName: string;
}

/**
 * The tables of subjects. `subject` is that of the local curriculum; the others are for exams, instruments and
 * languages.
 */
export type SubjectTables = Readonly<
  Record<
    'subject' | 'HKDSE' | 'HKALE' | 'HKCEE' | InternationalExam | 'instrument' | 'language',
    readonly SubjectRow[]
  >
>;

/** Further buttons that a page can add to those of the tables. */
export interface SubjectExtras {
  readonly showPrimary?: boolean;
  readonly showIELTS?: boolean;
  readonly isManualInput?: boolean;
}

export const SUBJECT_TABS = [
  item('local', 'SubjectView.local'),
  item('international', 'SubjectView.intl'),
  item('instrument', 'SubjectView.instrument'),
  item('language', 'SubjectView.language'),
];

export type SubjectTab = (typeof SUBJECT_TABS)[number]['id'];

const isInternational = (examType: string): examType is InternationalExam =>
  INTERNATIONAL_EXAMS.some((exam) => exam.id === examType);

export const examName = (examType: string): string => lookup(INTERNATIONAL_EXAMS, examType, 'name', examType);

/** The id of the button for a typed subject, and of that subject in the choice. */
export const OTHER = 'other';

export interface SubjectState {
  readonly tab: SubjectTab;
  readonly subjects: readonly string[];
  /** The typed subject, or the chosen instrument or language. */
  readonly otherText: string;
  readonly examType: string;
}

export interface SubjectOpening {
  readonly value?: readonly string[] | null;
  readonly otherValue?: string | null;
  readonly examType?: string | null;
  /** The index in `SUBJECT_TABS` of the tab to open. With 0 the chosen subjects decide. */
  readonly selectedTag?: number | null;
}

const openingTab = (subjects: readonly string[], examType: string, selectedTag: number): SubjectTab => {
  const asked = SUBJECT_TABS[selectedTag];
  if (selectedTag > 0 && asked) return asked.id;
  if (subjects.includes('instrument')) return 'instrument';
  if (subjects.includes('language')) return 'language';
  return isInternational(examType) ? 'international' : 'local';
};

export const openSubjects = (opening: SubjectOpening): SubjectState => {
  const subjects = opening.value ?? [];
  const examType = opening.examType ?? '';
  return {
    tab: openingTab(subjects, examType, opening.selectedTag ?? 0),
    subjects,
    otherText: opening.otherValue ?? '',
    examType,
  };
};

/** Why the tab or the international exam can't be changed, or undefined if it can. */
export const changeRefusal = (state: SubjectState): string | undefined =>
  state.subjects.length > 0 ? t('SubjectView.err4') : undefined;

export const changeTab = (state: SubjectState, tab: SubjectTab): PickerOutcome<SubjectState> => {
  if (tab === state.tab) return { state };
  const toast = changeRefusal(state);
  return toast ? { state, toast } : { state: { tab, subjects: [], otherText: '', examType: '' } };
};

/** Chooses an exam on the international tab, or none. */
export const chooseExam = (state: SubjectState, examType = ''): SubjectState => ({ ...state, examType });

/** Why nothing can be added to a list of this length, or undefined if it can. */
export const limitRefusal = (length: number, limit = 0): string | undefined =>
  limit > 0 && length >= limit ? t('SubjectView.maxChose', { value: limit }) : undefined;

const ieltsRefusal = (subjects: readonly string[], id: string): string | undefined =>
  subjects.includes('ielts') || (id === 'ielts' && subjects.length > 0)
    ? t('SubjectView.ieltsSingleSelect')
    : undefined;

const add = (
  state: SubjectState,
  id: string,
  otherText: string,
  limit?: number,
): PickerOutcome<SubjectState> => {
  const toast = limitRefusal(state.subjects.length, limit) ?? ieltsRefusal(state.subjects, id);
  return toast ? { state, toast } : { state: { ...state, subjects: [...state.subjects, id], otherText } };
};

const clearOther = (state: SubjectState): SubjectState => ({
  ...state,
  subjects: state.subjects.filter((id) => id !== OTHER && id !== 'instrument' && id !== 'language'),
  otherText: '',
});

/**
 * A tap on any button but the one for a typed subject. Returns the new choice, or the old one if the tap is refused.
 */
export const tapSubject = (state: SubjectState, id: string, limit?: number): PickerOutcome<SubjectState> => {
  if (state.subjects.includes(id)) return { state: { ...state, subjects: without(state.subjects, id) } };
  if (!isSkill(state.tab)) return add(state, id, state.otherText, limit);
  return {
    state: state.otherText === id ? clearOther(state) : { ...state, subjects: [state.tab], otherText: id },
  };
};

export const withoutBlanks = (text: string): string => text.replace(/\s/g, '');

/** A typed subject replaces the one typed before; an empty text removes it. */
export const typeSubject = (
  state: SubjectState,
  typed: string,
  limit?: number,
): PickerOutcome<SubjectState> => {
  const otherText = withoutBlanks(typed);
  if (!otherText) return { state: clearOther(state) };
  if (isSkill(state.tab)) return { state: { ...state, subjects: [state.tab], otherText } };
  return state.subjects.includes(OTHER)
    ? { state: { ...state, otherText } }
    : add(state, OTHER, otherText, limit);
};

/** The sections of all pickers, in the order in which they are shown. */
const SECTION_TITLES: readonly (readonly [type: string, title: TranslationKey])[] = [
  ['core', 'SubjectView.core'],
  ['international', 'SubjectView.intl'],
  ['arts', 'SubjectView.libArt'],
  ['science', 'SubjectView.science'],
  ['business', 'SubjectView.business'],
  ['western', 'SubjectView.western'],
  ['eastern', 'SubjectView.eastern'],
  ['instrument', 'SubjectView.instrument'],
  ['oral', 'SubjectView.oral'],
  ['other', 'SubjectView.other'],
];

const sectionOf = (
  title: string,
  rows: readonly SubjectRow[],
  isSelected: (id: string) => boolean,
): PickerSection => ({
  title,
  buttons: rows.map(({ id, shortName }) => ({ id, label: shortName, selected: isSelected(id) })),
});

export const sectionsByType = (
  rows: readonly SubjectRow[],
  isSelected: (id: string) => boolean,
): PickerSection[] =>
  SECTION_TITLES.map(([type, title]) =>
    sectionOf(
      t(title),
      rows.filter((row) => row.type === type),
      isSelected,
    ),
  ).filter((section) => section.buttons.length > 0);

export const localRows = (tables: SubjectTables, examType: string, extras: SubjectExtras): SubjectRow[] => [
  ...tables[examType === 'HKALE' || examType === 'HKCEE' ? examType : 'HKDSE'],
  ...(extras.showPrimary ? tables.subject.filter(({ id }) => id === 'primary' || id === 'homework') : []),
  ...(extras.showIELTS ? [{ id: 'ielts', type: 'other', shortName: 'IELTS' }] : []),
];

const rowsOfTab = (
  state: SubjectState,
  tables: SubjectTables,
  extras: SubjectExtras,
): readonly SubjectRow[] => {
  if (isSkill(state.tab)) return tables[state.tab];
  if (state.tab === 'local') return localRows(tables, state.examType, extras);
  return isInternational(state.examType) ? tables[state.examType] : [];
};

/** The sections of the open tab. The international tab has none until an exam is chosen. */
export const subjectSections = (
  state: SubjectState,
  tables: SubjectTables,
  extras: SubjectExtras = {},
): PickerSection[] => {
  const rows = rowsOfTab(state, tables, extras);
  if (rows.length === 0) return [];

  const { tab, subjects, otherText } = state;
  const isTyped = isSkill(tab)
    ? otherText !== '' && !rows.some((row) => row.id === otherText)
    : subjects.includes(OTHER);
  const isSelected = (id: string): boolean => {
    if (id === OTHER) return isTyped;
    return isSkill(tab) ? id === otherText : subjects.includes(id);
  };
  const typed = { id: OTHER, type: 'other', shortName: isTyped ? otherText : t('SubjectView.other3') };
  const offered = extras.isManualInput ? [...rows, typed] : rows;
  return tab === 'language' ? [sectionOf('', offered, isSelected)] : sectionsByType(offered, isSelected);
};
