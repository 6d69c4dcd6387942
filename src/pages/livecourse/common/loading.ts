import { useLoad } from '@/components/loading/useLoad';
import { ask } from '@/net/ask';
import type { CourseRecord, CourseTutorProfile } from '@/net/records';
import { requests } from '@/net/requests';
import { done, mapResult, type Result } from '@/net/results';
import { now } from '@/platform/clock';
import { FIELDS } from './fields';

/** The rows of a reply. A server may send a text in place of an empty list. */
export const rowsOf = <Row>(result: Result<Row[]>): Result<Row[]> =>
  mapResult(result, (rows) => (Array.isArray(rows) ? rows : []));

/** The one record that was asked for; null when the server says that there is none. */
export const firstOf = <Row>(result: Result<Row[]>): Result<Row | null> =>
  mapResult(rowsOf(result), ([row]) => row ?? null);

/** For what a link can name: the server may refuse a code or an id that it doesn't know. */
export const refusedAsNone = <Value>(result: Result<Value>): Result<Value | null> =>
  result.kind === 'refused' ? done(null) : result;

export const loadCourses = async (query: Parameters<typeof requests.getTutorCourseDetail>[0]) =>
  rowsOf(await ask(requests.getTutorCourseDetail(query)));

export const loadCourse = async (
  Code: string | undefined,
  dataField: string[],
): Promise<Result<CourseRecord | null>> =>
  Code ? firstOf(await loadCourses({ Code, dataField })) : done(null);

export const loadAppliedCourse = async (Code: string, dataField: string[]) =>
  firstOf(await ask(requests.getAppliedTutorCourseDetail({ Code, dataField })));

export interface CourseOnOffer {
  course: CourseRecord;
  /** Of a master course, in the order in which it names them. */
  options: CourseRecord[];
}

/** The records with these codes, in their order. */
export const inOrderOf = (codes: string[] = [], courses: CourseRecord[] = []): CourseRecord[] =>
  codes.flatMap((code) => courses.find(({ Code }) => Code === code) ?? []);

export const loadOffer = async (
  Code: string | undefined,
  dataField: string[],
  optionFields: string[],
): Promise<Result<CourseOnOffer | null>> => {
  const loaded = refusedAsNone(await loadCourse(Code, dataField));
  if (loaded.kind !== 'done') return loaded;
  const course = loaded.value;
  if (!course?.isMasterCourse || !course.CourseOption?.length) return done(course && { course, options: [] });
  const options = await loadCourses({ Code: course.CourseOption, dataField: optionFields });
  if (options.kind === 'refused') return done(null);
  return mapResult(options, (rows) =>
    rows.length > 0 ? { course, options: inOrderOf(course.CourseOption, rows) } : null,
  );
};

export const loadTutor = async (TID: number | undefined): Promise<Result<CourseTutorProfile | null>> =>
  TID
    ? refusedAsNone(firstOf(await ask(requests.getCourseTutorDetail({ TID, dataField: FIELDS.tutor() }))))
    : done(null);

/** The tutor of a course, once both are there. */
export const useCourseTutor = (TID: number | undefined): CourseTutorProfile =>
  useLoad(() => loadTutor(TID), { key: TID }).value ?? {};

/** A tutor's courses that are still open for registration. */
export const useOpenCourses = (TID: number | undefined, dataField: string[]) =>
  useLoad(
    async () =>
      mapResult(await loadCourses({ TID, dataField }), (courses) =>
        courses.filter(({ RegisterDeadline = 0 }) => RegisterDeadline > now()),
      ),
    { key: TID, enabled: Boolean(TID) },
  );
