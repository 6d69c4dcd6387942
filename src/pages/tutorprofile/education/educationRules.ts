/*
 * Holds the rules of the education tab as functions without state. Some read the record, to tell
 * which exams have results, what certificates lock and what is missing; the others return a
 * partial record or a new value for the form to pass to edit, and leave their input unchanged.
 * resultsOf is the common entry to the exam results, because it supplies an empty subject list
 * where the record has none.
 */
import { t, textsOf } from '@/i18n/Translations';
import {
  chooseSubjects,
  detailOf,
  examRows,
  isSubPaper,
  PROFILE_EXAMS,
  rowsOf,
} from '@/marketplace/tutor/examRecord';
import { ieltsBand, isCertVerified } from '@/marketplace/tutor/tutorFacts';
import type {
  CertDetail,
  CertKey,
  ExamSystem,
  MusicTutorInfo,
  SubjectGroup,
  TutorRecord,
} from '@/net/records';
import { labelsWhere } from '../editor/missing';

const text = textsOf('Tab4_Tutor.EducationFileView');

/**
 * Serves both loading and the search for changes, so a field that the tab edits has to be listed
 * here to be saved.
 */
export const EDUCATION_FIELDS = [
  'Education_level',
  'UniversityLevel',
  'University',
  'University_Other',
  'Major',
  'Secondary_school',
  'IELTS',
  'subject_group',
  'Music_Tutor_Info',
  'Language_Tutor_Info',
] as const;

/**
 * IELTS stands apart from the exam systems because its result is a field of the record, not part
 * of subject_group.
 */
export type Exam = ExamSystem | 'IELTS';
export const EXAMS: readonly Exam[] = [...PROFILE_EXAMS, 'IELTS'];

/**
 * Any other level counts as university, including one that is not set yet.
 */
export const isAtUniversity = ({ Education_level }: TutorRecord): boolean =>
  Education_level !== 'HS' && Education_level !== 'DSE';

/** Changes the level. Schools and universities count years differently, so a change between them clears the year. */
export const withEducationLevel = (tutor: TutorRecord, Education_level: string): TutorRecord =>
  (tutor.Education_level === 'HS') === (Education_level === 'HS')
    ? { Education_level }
    : { Education_level, UniversityLevel: '' };

/**
 * Ensures that key is an array, so callers can map it and read its length without a check. The
 * other fields are kept.
 */
export const resultsOf = ({ subject_group }: TutorRecord): SubjectGroup => ({
  ...subject_group,
  key: subject_group?.key ?? [],
});

/** The exams in which the tutor has results, in the order of the subjects. */
export const examsOf = (tutor: TutorRecord): Exam[] => {
  const results = resultsOf(tutor);
  const rows = examRows(results);
  // Goes through the subjects in order and collects the exams in which each has a row. Subjects in
  // exams A, B and A again give A, B, A.
  const systems = results.key.flatMap((subject) =>
    PROFILE_EXAMS.filter((exam) => rows.some((row) => row.subject === subject && row.exam === exam)),
  );
  // The Set drops repeats and keeps first positions, so A, B, A becomes A, B. IELTS comes last, if
  // there is a band.
  return [...new Set<Exam>(ieltsBand(tutor) ? [...systems, 'IELTS'] : systems)];
};

/**
 * A row alone is not a result: a subject just added has Score "" and does not count until it has a
 * grade.
 */
const holdsResult = (tutor: TutorRecord, exam: Exam): boolean =>
  exam === 'IELTS'
    ? Boolean(ieltsBand(tutor))
    : rowsOf(resultsOf(tutor), exam).some(({ result }) => result.Score);

/**
 * Both are proved by the one University certificate.
 */
const UNIVERSITY_FIELDS = ['University', 'University_Other'] as const;

export type Certified = (typeof UNIVERSITY_FIELDS)[number] | 'Secondary_school' | Exam;

/** What certificates prove. What was left empty can still be filled in. */
export const certifiedIn = (tutor: TutorRecord): Certified[] => {
  // A lock needs a verified certificate and a value. With University set and University_Other
  // empty, only University is locked.
  const isVerified = (cert: CertKey) => isCertVerified(tutor.CertDetail, cert);
  return [
    ...UNIVERSITY_FIELDS.filter((field) => isVerified('University') && tutor[field]),
    ...(isVerified('High_School') && tutor.Secondary_school ? (['Secondary_school'] as const) : []),
    ...EXAMS.filter((exam) => isVerified(exam) && holdsResult(tutor, exam)),
  ];
};

/** Adds subjects without a grade. Paper and level start as their toggles show them. */
export const withExamSubjects = (
  tutor: TutorRecord,
  exam: ExamSystem,
  subjects: readonly string[],
): TutorRecord => ({
  subject_group: chooseSubjects(resultsOf(tutor), exam, subjects, (subject) => ({
    Score: '',
    Language: isSubPaper(subject) && subject.startsWith('chinese') ? 'Chinese' : 'English',
    Show: true,
    ...(detailOf({ exam, subject }) === 'Level' && { Level: 'HL' }),
  })),
});

/** Changes the instruments. Each grade stays with its instrument. */
export const withInstruments = (music: MusicTutorInfo = {}, instrument: string[]): MusicTutorInfo => ({
  ...music,
  instrument,
  level: instrument.map((id) => (id && music.level?.[music.instrument?.indexOf(id) ?? -1]) || ''),
});

/** Sets one slot of a list. Missing slots before it become "". */
export const withSlot = (list: readonly string[] = [], slot: number, value: string): string[] =>
  Array.from({ length: Math.max(list.length, slot + 1) }, (_, place) =>
    place === slot ? value : (list[place] ?? ''),
  );

/**
 * Replaces the status of one certificate and keeps its other details. It also works if the
 * certificate or the whole record of them is undefined, since spreading undefined adds nothing.
 */
export const withStatus = (certs: CertDetail | undefined, key: CertKey, status: number): CertDetail => ({
  ...certs,
  [key]: { ...certs?.[key], status },
});

/**
 * Pairs each test for a gap with the label of its field. The tests follow the form: fields hidden
 * for a level are not demanded, so DSE needs neither a year nor a university.
 */
export const missingEducation = (tutor: TutorRecord, exams: readonly Exam[]): string[] => {
  const { Education_level, University, IELTS, Music_Tutor_Info, Language_Tutor_Info } = tutor;
  // Can contain "" for empty slots, which some(Boolean) below skips.
  const skills = [...(Music_Tutor_Info?.instrument ?? []), ...(Language_Tutor_Info?.language ?? [])];
  // Choosing "Other" is not enough; it counts once the name has been typed.
  const hasSchool = University && (University !== 'Other' || tutor.University_Other);
  // The last test asks for at least one subject, skill or IELTS value. A subject counts there even
  // without a grade.
  return labelsWhere(
    [!Education_level, text('educationLevel')],
    [Education_level !== 'DSE' && !tutor.UniversityLevel, text('currentGrade')],
    [isAtUniversity(tutor) && !hasSchool, text('school')],
    [isAtUniversity(tutor) && !tutor.Major, text('mainSub')],
    [!tutor.Secondary_school, t('Tab4_Tutor.SecondarySchoolSearchView.currentSecondary')],
    [exams.includes('IELTS') && !IELTS, 'IELTS'],
    [resultsOf(tutor).key.length === 0 && !skills.some(Boolean) && !IELTS, text('publicExam')],
  );
};
