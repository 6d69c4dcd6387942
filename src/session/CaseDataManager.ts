const startingCase = () => ({
  Subject: [] as string[],
  Subject_Other: null as string | null,
  Level: null as string | null,
  Price: 0,
  ChargeMode: 'fixed' as 'fixed' | 'flexible',
  PriceRange: [0, 0] as [low: number, high: number],
  Lang: 'chi' as 'chi' | 'en',
  /** 2 home visit or not, 0 home visit, 1 no visit, 3 online. */
  TutorialMode1: 2,
  /** 0 one student, 1 a group. */
  TutorialMode2: 0,
  /** Number of students of a group. */
  TutorialMode3: 2,
  CaseType: 0,
  Address: [] as string[],
  DetailAddress: '',
  AddressCoordinate: {} as { lat?: number; lng?: number },
  TutorSex: 'Both' as 'Both' | 'M' | 'F',
  StudentSex: 'M' as 'M' | 'F',
  /** Lessons in a week. */
  NumberLeson: 1,
  HourPerLesson: 1.5,
  SalaryBase: 1,
  Time: {} as Partial<Record<`${0 | 1 | 2 | 3 | 4 | 5 | 6}`, [start: number, end: number][]>>,
  TimeMode: 0,
  /** Lessons in one block. */
  NumOfClass: 4,
  LessonSchedule: [] as number[][],
  TutorIDList: [] as unknown[],
  Requirement: null as string | null,
  ExamType: '',
  TextSubjectDetail: '',
});

export type CaseUnderConstruction = ReturnType<typeof startingCase>;

let data = startingCase();

/** The one case that the student is putting together. Nothing of it is stored. */
export const CaseDataManager = {
  /** The held record itself: pages change its fields directly. */
  getData: () => data,
  /** Takes over every known field whose value is there. */
  setData(values: { [Field in keyof CaseUnderConstruction]?: CaseUnderConstruction[Field] | null }) {
    const given = Object.entries(values).filter(
      ([field, value]) => field in data && value !== null && value !== undefined,
    );
    Object.assign(data, Object.fromEntries(given));
  },
  reset() {
    data = startingCase();
  },
};
