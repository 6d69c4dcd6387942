import { type TranslationKey, t } from '@/i18n/Translations';
import { createListeners } from '@/platform/listeners';
import { without } from '@/tools/lists';
import { AppStatusManager } from './AppStatusManager';
import type { WeeklyTimeSlots } from './caseDraft';
import { ownValues } from './ownValues';
import { isTutor } from './role';
import { StorageKeys } from './storageKeys';

const emptyTutorFilter = () => ({
  subject: [] as string[],
  location: [] as string[],
  year: [] as string[],
  price: 0,
  maxPrice: 1000,
  /** International exam type, or null for local. */
  examType: null as string | null,
  district: [] as unknown[],
  /** -1 any mode, 3 online lessons only. */
  tutorialMode: -1,
  otherValue: null as string | null,
});

/** The automatic filter, made from the tutor's profile, lacks some fields. */
export type TutorFilter = Partial<ReturnType<typeof emptyTutorFilter>>;

const emptyStudentFilter = () => ({
  subject: '' as string | string[],
  location: [] as string[],
  sex: 'Both' as 'Both' | 'M' | 'F',
  level: undefined as string[] | undefined,
  price: 0,
  school: [] as string[],
  examType: null as string | null,
  district: [] as unknown[],
  /** -2 for any. */
  experience: -2,
  isOpenApply: false as boolean | undefined,
  TeachingVacancy: null as number | null | undefined,
  extraOptions: [] as string[] | undefined,
  otherValue: null as string | null,
  TID: undefined as number | undefined,
  keywords: undefined as string | undefined,
  Career: undefined as string | undefined,
  timeSlot: undefined as WeeklyTimeSlots | undefined,
});

export type StudentFilter = ReturnType<typeof emptyStudentFilter>;

/** A criterion by which lists of cases or tutors are sorted. With `order` null it isn't used. */
export interface SorterEntry {
  id: string;
  name: string;
  order: 'ASC' | 'DESC' | null;
  /** Ids of the areas from which distances are measured. */
  areaSource?: string[];
}

const sorter = (entries: [id: string, key: TranslationKey][]): SorterEntry[] =>
  entries.map(([id, key]) => ({ id, name: t(key), order: null }));

const emptyTutorSorter = () => sorter([['Price', 'SearchCaseManager.fee']]);
const emptyStudentSorter = () =>
  sorter([
    ['expected_salary', 'SearchCaseManager.fee'],
    ['Rank', 'SearchCaseManager.comment'],
  ]);

let tutorFilter: TutorFilter = emptyTutorFilter();
let studentFilter = emptyStudentFilter();
let tutorSorter: SorterEntry[] | undefined;
let studentSorter: SorterEntry[] | undefined;
let tutorList: number[] = [];
/** Who marked the tutors in `tutorList`; null for a guest. */
let listOwner: number | null = null;

const favouriteChanges = createListeners();

const currentSorter = () =>
  isTutor() ? (tutorSorter ?? emptyTutorSorter()) : (studentSorter ?? emptyStudentSorter());

/** True if nothing is chosen in a list. `undefined` counts as a choice; only `[]` is empty. */
const isNone = (list?: string | string[]): boolean => list?.length === 0;

const asList = (stored: number | number[] | null | undefined): number[] => [stored ?? []].flat();

const storedFavourites = async (): Promise<number[]> =>
  asList(await ownValues.get<number | number[]>(StorageKeys.favouriteTutors));

/** Changes the stored favourites. Changes run one after another, so that no quick tap is lost. */
const changeFavourites = (change: (favourites: number[]) => number[]): Promise<void> =>
  ownValues.change<number | number[]>(StorageKeys.favouriteTutors, (stored) => change(asList(stored)));

/** Changes the list in memory at once, before the stored one. */
const markFavourite = (id: number, isFavourite: boolean): void => {
  const others = without([AppStatusManager.getFavouriteTutor() ?? []].flat(), id);
  AppStatusManager.setFavouriteTutor(isFavourite ? [...others, id] : others);
  favouriteChanges.notify();
};

/** Each role's search filter and sort order, and the tutors that the student marks as favourites. */
export const SearchCaseManager = {
  getFilter: (): TutorFilter | StudentFilter => (isTutor() ? { ...tutorFilter } : { ...studentFilter }),
  getTutorFilter: (): TutorFilter => ({ ...tutorFilter }),
  setFilter(filter: TutorFilter | StudentFilter) {
    if (isTutor()) tutorFilter = filter as TutorFilter;
    else studentFilter = filter as StudentFilter;
  },
  /** True while nothing is chosen in the filter of the current role. */
  filterIsNull(): boolean {
    if (isTutor()) {
      const { subject, location, year, price, tutorialMode = 0 } = tutorFilter;
      return isNone(subject) && isNone(location) && isNone(year) && price === 0 && tutorialMode < 0;
    }
    const { subject, location, school, sex, price } = studentFilter;
    return isNone(subject) && isNone(location) && isNone(school) && sex === 'Both' && price === 0;
  },
  /**
   * An empty filter of the current role. In the student's, optional fields are undefined, so that a search leaves them
   * out.
   */
  nullFilter: (): TutorFilter | StudentFilter =>
    isTutor()
      ? emptyTutorFilter()
      : {
          ...emptyStudentFilter(),
          isOpenApply: undefined,
          TeachingVacancy: undefined,
          extraOptions: undefined,
        },
  resetFilter() {
    tutorFilter = emptyTutorFilter();
    studentFilter = emptyStudentFilter();
  },

  getSorter: (): SorterEntry[] => currentSorter().map((entry) => ({ ...entry })),
  setSorter(entries: SorterEntry[]) {
    if (isTutor()) tutorSorter = entries;
    else studentSorter = entries;
  },
  resetSorter() {
    tutorSorter = undefined;
    studentSorter = undefined;
  },
  sorterIsNull: (): boolean => currentSorter().every(({ order }) => order === null),
  getNullSorter: (): SorterEntry[] => (isTutor() ? emptyTutorSorter() : emptyStudentSorter()),

  followFavourites: favouriteChanges.subscribe,
  storedFavourites,
  /**
   * Loads the favourites of the user who is logged in now. Only a guest leaves the marked tutors to the next user. A
   * tutor has none, and leaves a guest's to the next student.
   */
  async loadFavourites(): Promise<void> {
    const id = AppStatusManager.getId();
    if (listOwner !== null && listOwner !== id) SearchCaseManager.reset();
    listOwner = id;
    AppStatusManager.setFavouriteTutor(id !== null && isTutor() ? [] : await storedFavourites());
    favouriteChanges.notify();
  },
  addTutor(id: number, isInvited = true): Promise<void> {
    markFavourite(id, true);
    return changeFavourites((favourites) => {
      if (favourites.includes(id)) return favourites;
      if (isInvited) tutorList.push(id);
      return [...favourites, id];
    });
  },
  deleteTutor(id: number): Promise<void> {
    markFavourite(id, false);
    return changeFavourites((favourites) => {
      if (!favourites.includes(id)) return favourites;
      tutorList = without(tutorList, id);
      return without(favourites, id);
    });
  },
  /**
   * Favourites to invite, marked since the last `reset`. The one-page form for a new case invites them, unless it was
   * opened with other tutors.
   */
  getTutorList: () => tutorList,
  getTutorListLength: () => tutorList.length,
  findTutor: (id: number): boolean => tutorList.includes(id),
  reset() {
    tutorList = [];
  },
};
