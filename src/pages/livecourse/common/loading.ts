import { useLoad } from '@/components/loading/useLoad';
import { ask } from '@/net/ask';
import type { CourseRecord, CourseTutorProfile } from '@/net/records';
import { requests } from '@/net/requests';
import { done, mapResult, orEmpty, type Result, rowsOf } from '@/net/results';
import { serverTime } from '@/platform/clock';
import { FIELDS } from './fields';

/** Refusals that mean "there is none": a plain no, an unknown case or an unknown tutor. Any other is a failure. */
const UNKNOWN = [0, -1304, -1306];

/** The first record of a reply; null when the server says that there is none. */
export const firstOf = <Row>(result: Result<Row[]>): Result<Row | null> =>
  mapResult(rowsOf(orEmpty(result, ...UNKNOWN)), ([row]) => row ?? null);

export const loadCourses = async (query: Parameters<typeof requests.getTutorCourseDetail>[0]) =>
  rowsOf(await ask(requests.getTutorCourseDetail(query)));

export const loadCourse = async (
  Code: string | undefined,
  dataField: string[],
): Promise<Result<CourseRecord | null>> =>
  Code ? firstOf(await loadCourses({ Code, dataField })) : done(null);

export const loadAddOns = async (Codes: string[]) =>
  rowsOf(orEmpty(await ask(requests.getCourseMaterialDetail({ Codes })), ...UNKNOWN));

/** Loads what only those see who have registered, such as the classroom. */
export const loadAppliedCourse = async (Code: string, dataField: string[]) =>
  firstOf(await ask(requests.getAppliedTutorCourseDetail({ Code, dataField })));

export interface CourseOnOffer {
  course: CourseRecord;
  /** The options of a master course, in the order in which it lists them; empty for other courses. */
  options: CourseRecord[];
}

/** The courses with these codes, in the order of the codes. */
export const inOrderOf = (codes: string[] = [], courses: CourseRecord[] = []): CourseRecord[] =>
  codes.flatMap((code) => courses.find(({ Code }) => Code === code) ?? []);

export const loadOffer = async (
  Code: string | undefined,
  dataField: string[],
  optionFields: string[],
): Promise<Result<CourseOnOffer | null>> => {
  const loaded = await loadCourse(Code, dataField);
  if (loaded.kind !== 'done') return loaded;
  const course = loaded.value;
  if (!course?.isMasterCourse || !course.CourseOption?.length) return done(course && { course, options: [] });
  const options = await loadCourses({ Code: course.CourseOption, dataField: optionFields });
  return mapResult(orEmpty(options, ...UNKNOWN), (rows) =>
    rows.length > 0 ? { course, options: inOrderOf(course.CourseOption, rows) } : null,
  );
};

export const loadTutor = async (TID: number | undefined): Promise<Result<CourseTutorProfile | null>> =>
  TID ? firstOf(await ask(requests.getCourseTutorDetail({ TID, dataField: FIELDS.tutor() }))) : done(null);

/** A course's tutor; empty until both have loaded. */
export const useCourseTutor = (TID: number | undefined): CourseTutorProfile =>
  useLoad(() => loadTutor(TID), { key: TID }).value ?? {};

/** A tutor's courses that are still open for registration. */
export const useOpenCourses = (TID: number | undefined, dataField: string[]) =>
  useLoad(
    async () =>
      mapResult(await loadCourses({ TID, dataField }), (courses) =>
        courses.filter(({ RegisterDeadline = 0 }) => RegisterDeadline > serverTime()),
      ),
    { key: TID, enabled: Boolean(TID) },
  );
