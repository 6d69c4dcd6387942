/** A tutor's highest education, while the form is being filled in. */
export interface Education {
  readonly level: string | null;
  readonly school: string | null;
  /** The name of a school that isn't in the list. */
  readonly otherSchool: string;
  /** The form of a secondary-school student, or the year of study at a university. */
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

/** Levels for which fewer fields are asked than for a university. */
const SECONDARY: Readonly<Record<string, readonly EducationField[]>> = {
  HS: ['level', 'year'],
  DSE: ['level'],
};

export const fieldsOf = ({ level }: Education): readonly EducationField[] =>
  SECONDARY[level ?? ''] ?? ALL_FIELDS;

/** Changes the level. If the new level asks for other fields, the answers are cleared. */
export const changeLevel = (education: Education, level: string | null): Education => {
  const isOtherKindOfSchool = fieldsOf(education) !== fieldsOf({ ...education, level });
  return isOtherKindOfSchool ? { ...emptyEducation, level } : { ...education, level };
};

/** Blanks don't count as an answer, and a school that isn't in the list needs a name. */
const isGiven = (education: Education, field: EducationField): boolean => {
  const isOtherSchool = field === 'school' && education.school === OTHER_SCHOOL;
  return Boolean((isOtherSchool ? education.otherSchool : education[field])?.trim());
};

export const missingFields = (education: Education): EducationField[] =>
  fieldsOf(education).filter((field) => !isGiven(education, field));

/** The answers as fields of the tutor's record. */
export const educationRecord = ({ level, school, otherSchool, year, major }: Education) => ({
  Education_level: level,
  Education_level_Other: '',
  University: school,
  University_Other: otherSchool.trim(),
  UniversityLevel: year,
  Major: major.trim(),
});
