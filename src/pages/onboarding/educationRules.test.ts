import { describe, expect, it } from 'vitest';
import {
  changeLevel,
  type Education,
  educationRecord,
  emptyEducation,
  fieldsOf,
  missingFields,
} from './educationRules';

const graduate: Education = {
  level: 'B',
  school: 'Other',
  otherSchool: '海外大學',
  year: 'Y2',
  major: '數學',
};

describe("a tutor's education", () => {
  it('forgets the university with a level that has none', () => {
    const student = changeLevel(graduate, 'HS');
    expect([fieldsOf(student), missingFields(student)]).toEqual([['level', 'year'], ['year']]);
    expect(educationRecord({ ...student, year: 'F5' })).toEqual({
      Education_level: 'HS',
      Education_level_Other: '',
      University: null,
      University_Other: '',
      UniversityLevel: 'F5',
      Major: '',
    });
    expect(missingFields(changeLevel({ ...student, year: 'F5' }, 'DSE'))).toEqual([]);
    expect(missingFields(changeLevel({ ...student, year: 'F5' }, 'B'))).toEqual(['school', 'year', 'major']);
  });

  it('keeps the university from one of its levels to another', () => {
    expect(changeLevel(graduate, 'PHD')).toEqual({ ...graduate, level: 'PHD' });
  });

  it('takes blanks for neither school nor major', () => {
    expect(missingFields({ ...graduate, otherSchool: ' ', major: '\u3000' })).toEqual(['school', 'major']);
  });

  it('asks for everything before a level is chosen', () => {
    expect(missingFields(emptyEducation)).toEqual(['level', 'school', 'year', 'major']);
  });
});
