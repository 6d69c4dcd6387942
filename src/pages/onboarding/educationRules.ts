/** A tutor's highest education, as it is being filled in. */
export interface Education {
  readonly level: string | null;
  readonly school: string | null;
  /** The name of a school that the list lacks. */
  readonly otherSchool: string;
  /** The form of a secondary-school student, or the year of study. */
  readonly year: string | null;
  readonly major: string;
}

export type EducationField = 'level' | 'school' | 'year' | 'major';

export const emptyEducation: Education = {
  level: null,
  school: null,
  otherSchool: '',
  year: null,
  major: '',
};

export const OTHER_SCHOOL = 'Other';

const ALL_FIELDS: readonly EducationField[] = ['level', 'school', 'year', 'major'];

/** Levels that ask for less than a university does. */
const SECONDARY: Readonly<Record<string, readonly EducationField[]>> = {
  HS: ['level', 'year'],
  DSE: ['level'],
};

export const fieldsOf = ({ level }: Education): readonly EducationField[] =>
  SECONDARY[level ?? ''] ?? ALL_FIELDS;

/** Takes another level and forgets what was said of a school that it doesn't ask for. */
export const changeLevel = (education: Education, level: string | null): Education => {
  const isOtherKindOfSchool = fieldsOf(education) !== fieldsOf({ ...education, level });
  return isOtherKindOfSchool ? { ...emptyEducation, level } : { ...education, level };
};

/** Blanks are no answer, and the school that the list lacks needs a name. */
const isGiven = (education: Education, field: EducationField): boolean => {
  const isOtherSchool = field === 'school' && education.school === OTHER_SCHOOL;
  return Boolean((isOtherSchool ? education.otherSchool : education[field])?.trim());
};

export const missingFields = (education: Education): EducationField[] =>
  fieldsOf(education).filter((field) => !isGiven(education, field));

/** The fields of the tutor's record. */
export const educationRecord = ({ level, school, otherSchool, year, major }: Education) => ({
  Education_level: level,
  Education_level_Other: '',
  University: school,
  University_Other: otherSchool.trim(),
  UniversityLevel: year,
  Major: major.trim(),
});
