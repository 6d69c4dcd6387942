/*
 * Builds a complete made-up tutor record, so the example can be shown by the same views as a real
 * profile. The grades are put together once when the module loads, while the translated texts are
 * looked up on each call and so follow the language in use then.
 */
import { t } from '@/i18n/Translations';
import { sampleMedia } from '@/marketplace/tutor/sampleMedia';
import type { ExamResult, SubjectGroup, TutorRecord } from '@/net/records';

/**
 * The keys serve twice: as the list of subjects and as the source of their results. A subject
 * added here appears in both.
 */
const HKDSE_GRADES = {
  chinese_reading: '4',
  chinese_writing: '5*',
  chinese_listening: '3',
  chinese_speaking: '2',
  chinese_compulsory: '4',
  english_reading: '3',
  english_writing: '3',
  english_listening: '3',
  english_speaking: '4',
  chinese_overall: '4',
  english_overall: '5*',
  combined_sci_biochem: '5**',
};

/**
 * The language depends only on the start of the id: chinese_reading gives Chinese, and anything
 * else, such as combined_sci_biochem, gives English.
 */
const result = (subject: string, Score: string): ExamResult => ({
  Score,
  Language: subject.startsWith('chinese') ? 'Chinese' : 'English',
  Show: true,
});

/**
 * Order matters: chinese_overall comes after the spread to replace the generated entry with one
 * that has both exams. Before it, the HKALE result would be lost. The subject psy has no HKDSE
 * grade, so it is added by hand to the key list and to the results.
 */
const subject_group: SubjectGroup = {
  key: [...Object.keys(HKDSE_GRADES), 'psy'],
  isNoExamResult: false,
  ...Object.fromEntries(
    Object.entries(HKDSE_GRADES).map(([id, grade]) => [id, { HKDSE: result(id, grade) }]),
  ),
  chinese_overall: { HKDSE: result('chinese_overall', '4'), HKALE: result('chinese_overall', 'B') },
  psy: { HKALE: result('psy', 'E') },
};

/** The sample profile shown to tutors. */
export const exampleProfile = (): TutorRecord => {
  // Fields that the music and language parts have in common; skill(3) gives a yot of 3 followed by
  // the translated unit.
  const skill = (years: number) => ({
    yot: `${years}${t('PreLoadDataManager.teachExpData.yr')}`,
    intro: t('TutorMusicEditPage.backgroundTemp'),
    experience: t('TutorMusicEditPage.expTemp'),
  });
  // Each call returns a new record, but subject_group is the same object every time, so a caller
  // must not change it in place.
  return {
    Sex: 'F',
    University: 'Other',
    University_Other: t('University.hku'),
    UniversityLevel: 'Y1',
    Education_level: t('General.university'),
    Major: 'Use of English',
    Secondary_school: t('TutorInfo.USInternationalSch'),
    IELTS: t('PreLoadDataManager.ieltsLevelData.notsuit'),
    Teach_exp: '1yr',
    Expected_Teach_Subject: ['math'],
    Teach_student_level: ['f4-f6', 'f1-f3'],
    Expected_teach_area: ['central', 'admiralty', 'kennedy_town', 'chai_wan'],
    area: ['quarry_bay'],
    AvailableTimeSlot: {
      1: [
        [1200, 1600],
        [1600, 1900],
        [1900, 2300],
      ],
      2: [[900, 1200]],
    },
    CertDetail: { HKALE: { status: 0 }, HKDSE: { status: 0 }, University: { status: 1 } },
    expected_salary: 100,
    interestedValue: 270,
    TotalMatched: 4,
    TeachingVacancy: 0,
    selfIntros: [{ intro: t('TutorInfo.temp2'), experience: t('TutorInfo.temp'), isDefault: true }],
    subject_group,
    VideoDetail: { url: sampleMedia.video, status: 1, show: true },
    AudioDetail: { url: sampleMedia.audio, status: 1, show: true },
    Music_Tutor_Info: { instrument: ['violin', 'flute'], level: ['eight'], ...skill(3) },
    Language_Tutor_Info: { language: ['english_oral', 'spanish'], salary: 150, ...skill(2) },
  };
};
