import { INTERNATIONAL_EXAMS } from '@/data/subjects';
import { t } from '@/i18n/Translations';
import type { PickerOutcome, PickerSection } from './picker';
import { limitRefusal, OTHER, type SubjectRow, sectionsByType, withoutBlanks } from './subjectRules';
import { SUB_PAPERS } from './subjectTables';

export interface SinglePageState {
  readonly subjects: readonly string[];
  /** The typed subject. */
  readonly otherText?: string;
}

export interface SinglePageOptions {
  readonly maximumValue?: number;
  /** How many subjects the page has already, and their exam system. */
  readonly selectedLength?: number;
  readonly prevExamType?: string;
  /** The exam system of the subjects shown. */
  readonly examType?: string;
  readonly isShowInternational?: boolean;
  readonly isShowMusic?: boolean;
  readonly isShowLanguage?: boolean;
  readonly noOther?: boolean;
  readonly isOther?: boolean;
  /** If false, the "other" button is switched on and off without a text. */
  readonly isOtherValue?: boolean;
}

/** The result of a tap. The page is told of each new state; a tap that changes nothing returns the same object. */
export interface SinglePageOutcome extends PickerOutcome<SinglePageState> {
  /** The list that the page must open next: an exam, "instrument" or "language". */
  readonly opens?: string;
}

/** If the page has this many subjects already, a picker with a limit accepts no more. */
const FULL_SELECTION = 2;

const fullRefusal = (
  { subjects }: SinglePageState,
  { maximumValue = 0, selectedLength }: SinglePageOptions,
): string | undefined =>
  limitRefusal(selectedLength === FULL_SELECTION ? maximumValue : subjects.length, maximumValue);

/** An instrument or a language can't be combined with other subjects. */
const aloneRefusal = ({ subjects }: SinglePageState): string | undefined => {
  if (subjects.includes('instrument')) return t('SubjectView.err1');
  return subjects.includes('language') ? t('SubjectView.err2') : undefined;
};

const examRefusal = ({
  examType,
  prevExamType,
  selectedLength = 0,
}: SinglePageOptions): string | undefined =>
  examType && prevExamType !== examType && prevExamType !== '' && selectedLength > 0
    ? t('SubjectView.err4')
    : undefined;

const remove = ({ subjects }: SinglePageState, id: string): readonly string[] => {
  const removed = [id, ...(SUB_PAPERS[id] ?? [])];
  return subjects.filter((subject) => !removed.includes(subject));
};

/** Adds a typed subject. The text is kept even if the limit refuses the subject. */
const addOther = (
  state: SinglePageState,
  otherText: string | undefined,
  options: SinglePageOptions,
): SinglePageOutcome => {
  const toast = fullRefusal(state, options);
  return toast
    ? { state: { ...state, otherText }, toast }
    : { state: { subjects: [...state.subjects, OTHER], otherText } };
};

const openOwnList = (state: SinglePageState, kind: 'instrument' | 'language'): SinglePageOutcome => {
  if (state.subjects.length === 0 || state.subjects.includes(kind)) return { state, opens: kind };
  return { state, toast: t(kind === 'instrument' ? 'SubjectView.err1' : 'SubjectView.err2') };
};

/** A tap on any button but the one for a typed subject. */
export const tapSinglePage = (
  state: SinglePageState,
  id: string,
  options: SinglePageOptions = {},
): SinglePageOutcome => {
  if (INTERNATIONAL_EXAMS.some((exam) => exam.id === id)) return { state, opens: id };
  if (id === 'instrument' || id === 'language') return openOwnList(state, id);

  const isHeld = state.subjects.includes(id);
  const alone = aloneRefusal(state);
  if (alone) return { state, toast: alone };
  if (id === OTHER)
    return isHeld ? { state: { subjects: remove(state, OTHER) } } : addOther(state, undefined, options);

  const toast = examRefusal(options) ?? (isHeld ? undefined : fullRefusal(state, options));
  if (toast) return { state, toast };
  const subjects = isHeld ? remove(state, id) : [...state.subjects.filter(Boolean), id];
  return { state: { ...state, subjects } };
};

/** A typed subject replaces the one typed before; an empty text removes it. */
export const typeSinglePage = (
  state: SinglePageState,
  typed: string,
  options: SinglePageOptions = {},
): SinglePageOutcome => {
  const alone = aloneRefusal(state);
  if (alone) return { state, toast: alone };
  const otherText = withoutBlanks(typed);
  if (!otherText) return { state: { subjects: remove(state, OTHER) }, toast: t('SubjectView.err3') };
  return state.subjects.includes(OTHER)
    ? { state: { ...state, otherText } }
    : addOther(state, otherText, options);
};

const otherLabel = ({ subjects, otherText }: SinglePageState, isOtherValue = true): string => {
  if (!isOtherValue) return t('SubjectView.other2');
  return (subjects.includes(OTHER) && otherText) || t('SubjectView.other3');
};

export const singlePageSections = (
  state: SinglePageState,
  rows: readonly SubjectRow[],
  options: SinglePageOptions = {},
): PickerSection[] => {
  const { examType, prevExamType = examType } = options;
  const { subjects } = state;
  const offered: SubjectRow[] = [...rows];
  if (options.isShowInternational)
    offered.push(
      ...INTERNATIONAL_EXAMS.map(({ id, name }) => ({ id, type: 'international', shortName: name })),
    );
  if (options.isShowMusic)
    offered.push({ id: 'instrument', type: 'instrument', shortName: t('SubjectView.instrument') });
  if (options.isShowLanguage)
    offered.push({ id: 'language', type: 'oral', shortName: t('SubjectView.language') });
  if (options.isOther)
    offered.push({ id: OTHER, type: 'other', shortName: otherLabel(state, options.isOtherValue) });

  const isSelected = (id: string): boolean => {
    if (INTERNATIONAL_EXAMS.some((exam) => exam.id === id))
      return id === options.prevExamType && subjects.length > 0;
    const isRow = id !== OTHER && id !== 'instrument' && id !== 'language';
    return subjects.includes(id) && (!isRow || prevExamType === examType);
  };
  return sectionsByType(
    options.noOther ? offered.filter((row) => row.type !== 'other') : offered,
    isSelected,
  );
};
