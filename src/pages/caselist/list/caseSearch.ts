import { LessonPlace } from '@/data/caseKinds';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { teachSubjects } from '@/marketplace/tutor/tutorFacts';
import type { TutorRecord } from '@/net/records';
import type { TutorFilter } from '@/session/SearchCaseManager';
import { unlessEmpty } from '@/tools/lists';

const EXAM_TYPES = ['local', 'IB', 'IGCSE', 'GCEAL'];

export const unfiltered = (): TutorFilter => ({ location: [], year: [], subject: [], examType: '' });

/** Cases have these in place of a subject. A profile shows them only in its teaching levels. */
const SKILL_OF_LEVELS = new Map([
  ['music_instrument', 'instrument'],
  ['langauge', 'language'],
]);

/** The filter that suits a profile. It takes only one exam system: the first in which the tutor teaches. */
export const filterOfProfile = (tutor: TutorRecord): TutorFilter => {
  const taught = teachSubjects(tutor.Expected_Teach_Subject);
  const examType = EXAM_TYPES.find((type) => taught.some((subject) => subject.examType === type));
  const isLocal = !examType || examType === 'local';
  const skills = isLocal
    ? (tutor.Teach_student_level ?? []).flatMap((id) => SKILL_OF_LEVELS.get(id) ?? [])
    : [];
  return {
    location: [...(tutor.Expected_teach_area ?? [])],
    year: PreLoadDataManager.getTeachStudentLevel(tutor.Teach_student_level),
    subject: [...taught.filter((subject) => subject.examType === examType).map(({ id }) => id), ...skills],
    ...(isLocal ? {} : { examType }),
  };
};

/** The filter as fields of the list's request. Empty choices are left out. */
export const searchFields = (filter: TutorFilter) => ({
  subject: unlessEmpty(filter.subject),
  address: unlessEmpty(filter.location),
  level: unlessEmpty(filter.year),
  salaryStart: filter.price || undefined,
  salaryEnd: filter.maxPrice || undefined,
  examType: filter.examType || undefined,
  otherValue: filter.otherValue,
  tutorialMode: filter.tutorialMode === LessonPlace.online ? LessonPlace.online : undefined,
});
