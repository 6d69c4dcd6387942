import type { CaseDraft } from './caseDraft';

export const startingCase = (): Required<CaseDraft> => ({
  Subject: [],
  Subject_Other: null,
  Level: null,
  Price: 0,
  ChargeMode: 'fixed',
  PriceRange: [0, 0],
  Lang: 'chi',
  TutorialMode1: 2,
  TutorialMode2: 0,
  TutorialMode3: 2,
  CaseType: 0,
  Address: [],
  DetailAddress: '',
  AddressCoordinate: {},
  TutorSex: 'Both',
  StudentSex: 'M',
  NumberLeson: 1,
  HourPerLesson: 1.5,
  SalaryBase: 1,
  Time: {},
  TimeMode: 0,
  NumOfClass: 4,
  LessonSchedule: [],
  TutorIDList: [],
  Requirement: null,
  ExamType: '',
  TextSubjectDetail: '',
});

let data: CaseDraft = startingCase();

/** The new case that the student is writing. It isn't stored. */
export const CaseDataManager = {
  /** Returns the record itself, not a copy: pages change its fields directly. */
  getData: () => data,
  /** Takes over the fields that a case has, unless their value is null or undefined. */
  setData(values: { [Field in keyof CaseDraft]?: CaseDraft[Field] | null }) {
    const given = Object.entries(values).filter(
      ([field, value]) => field in data && value !== null && value !== undefined,
    );
    Object.assign(data, Object.fromEntries(given));
  },
  reset() {
    data = startingCase();
  },
};
