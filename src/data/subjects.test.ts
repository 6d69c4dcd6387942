/*
 * Checks how subjects are named for a record, for a single exam and for a lesson. The first group
 * runs through the kinds of records, from plain ids to texts typed by the user; the others cover
 * fallbacks, papers and the way from id to name and back. The expected texts are Chinese unless a
 * test changes the shared locale.
 */
import { afterEach, describe, expect, it } from 'vitest';
import { Translations } from '@/i18n/Translations';
import { lessonSubjectData } from './lessonSubjects';
import { type SubjectRecord, subjectData } from './subjects';

/**
 * Taken off the object and called alone, so these functions must work without this.
 */
const { getSubjectNameInternational, getHKDSESubject, getIBSubject, isSubSubject } = subjectData;

describe('getSubjectNameInternational', () => {
  // Names depend on the exam as well as the id: 'm2' is 純數 for HKALE, while 'm1' has no row for IB
  // and is shown as the bare id. With HKDSE a paper gives an empty name.
  it.each<[string, SubjectRecord, { long?: boolean; lineBreak?: boolean }, string]>([
    ['local', { Subject: ['chinese_history'] }, {}, '中史'],
    ['local, long', { Subject: ['chinese_history'], ExamType: '' }, { long: true }, '中國歷史'],
    ['HKDSE as local', { Subject: ['chinese_reading'], ExamType: 'HKDSE' }, {}, ''],
    ['IB', { Subject: ['economics'], ExamType: 'IB' }, { long: true }, 'Economics'],
    ['HKALE', { Subject: ['m2'], ExamType: 'HKALE' }, {}, '純數'],
    ['unknown to its exam', { Subject: ['m1'], ExamType: 'IB' }, {}, 'm1'],
    ['IELTS', { Subject: ['ielts'], ExamType: 'IB' }, {}, 'IELTS'],
    ['typed by the user', { Subject: ['other'], Subject_Other: 'Robotics', ExamType: 'IB' }, {}, 'Robotics'],
    [
      'typed, marked as other',
      { Subject: ['other'], Subject_Other: 'Robotics' },
      { lineBreak: true },
      '其他-Robotics',
    ],
    ['instrument', { Subject: ['instrument'], Subject_Other: 'erhu' }, { lineBreak: true }, '二胡'],
    ['instrument not chosen', { Subject: ['instrument'] }, {}, '樂器'],
    ['instrument typed', { Subject: ['instrument'], Subject_Other: 'Ukulele' }, {}, 'Ukulele'],
    ['language', { Subject: ['language'], Subject_Other: 'italian' }, {}, '意語'],
    ['language not chosen', { Subject: ['language'], Subject_Other: null }, {}, '會話'],
    ['two lines', { Subject: ['chinese_literature'] }, { lineBreak: true }, '中國\n文學'],
  ])('names a subject: %s', (_, record, { long, lineBreak }, name) => {
    expect(getSubjectNameInternational(record, 0, false, long, lineBreak)).toBe(name);
  });

  it('hides the name, and has none without a record', () => {
    // Hiding comes before the check for a record, so even null gives the dashes.
    expect(getSubjectNameInternational(null, 0, true)).toBe('---');
    expect(getSubjectNameInternational(null, 0)).toBeNull();
  });
});

describe('exam subjects', () => {
  it('take the long name where the form asked for is missing', () => {
    expect(getHKDSESubject('m1', 'fullName')).toBe('數學延伸部分單元一 (微積分與統計)');
    expect(getHKDSESubject('m1')).toBe('數學延伸部分單元一');
    // Math has no full name, so both calls end at the long one.
    expect(getHKDSESubject('math', 'fullName')).toBe(getHKDSESubject('math'));
    // The IB table has no such row, so the id itself comes back.
    expect(getIBSubject('further_math', 'shortName')).toBe('further_math');
  });

  it('tell papers from subjects', () => {
    expect(isSubSubject('english_listening')).toBe(true);
    expect(isSubSubject('english_overall')).toBe(false);
  });
});

describe('lesson subjects', () => {
  // The locale is shared state; left at 'en', it would change the texts in later tests.
  afterEach(() => {
    Translations.locale = 'zh_hk';
  });

  it('read both ways', () => {
    const { getLessonSubject, getLessonSubjectTitle, getLessonSubjectsArray } = lessonSubjectData;
    // The count must be raised or lowered with the list.
    expect(getLessonSubjectsArray()).toHaveLength(42);
    for (const { id, name } of getLessonSubjectsArray()) {
      // Going back from name to id works only if no two subjects share a name.
      expect(getLessonSubject(name)).toBe(id);
      expect(getLessonSubjectTitle(id)).toBe(` ${name}`);
    }
    expect(getLessonSubjectTitle('piano')).toBeNull();
  });

  it('show English readers the id', () => {
    Translations.locale = 'en';
    expect(lessonSubjectData.getLessonSubjectTitle('math')).toBe(' math');
  });
});
