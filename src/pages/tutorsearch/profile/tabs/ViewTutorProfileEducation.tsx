/*
 * Draws the education part of a tutor's profile: the secondary school first, then one card picked
 * by `profileType`. Exam results are filtered by `publicResults`, grouped for each exam by
 * `subjectRows` and dealt to two columns of grades. Instruments and languages are instead read by
 * position from lists in the tutor's record. The three cards share one frame, which puts a line
 * about missing results in place of rows that came out empty. Badges are looked up by certificate
 * key throughout.
 */
import { Children, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { LabelValueRow } from '@/components/lists/LabelValueRow';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { t } from '@/i18n/Translations';
import {
  detailOf,
  type ExamRow,
  PROFILE_EXAMS,
  type SubjectRow,
  subjectRows,
} from '@/marketplace/tutor/examRecord';
import { ProfileSection } from '@/marketplace/tutor/ProfileSection';
import {
  ieltsBand,
  isCertVerified,
  publicResults,
  SKILL_CERTS,
  translateSecondarySchool,
} from '@/marketplace/tutor/tutorFacts';
import { VerificationBadge } from '@/marketplace/tutor/VerificationBadge';
import type { CertKey } from '@/net/records';
import type { ProfileType } from '@/tools/subjects';
import { inTwoColumns, type ShownTutor } from '../profileRules';

/**
 * Gives `false` for an unverified certificate. React draws nothing for that, so callers can pass
 * the result straight on as a mark, hint or child.
 */
const badgeOf = ({ CertDetail }: ShownTutor, key: CertKey) =>
  isCertVerified(CertDetail, key) && <VerificationBadge status />;

/** The school, then the exam results, instruments or languages, depending on the kind of profile. */
export const ViewTutorProfileEducation = ({
  data,
  profileType = 'exam',
}: {
  data: ShownTutor;
  /**
   * Picks the card below the school. Without it, the exam results are shown.
   */
  profileType?: ProfileType;
}) => (
  <>
    <ProfileSection
      title={t('Tab4_Tutor.SecondarySchoolSearchView.currentSecondary')}
      mark={badgeOf(data, 'High_School')}
      aside={
        <ButtonsRow size={Sizes.T6} color={Colors.ContentGray} textAlign="right">
          {translateSecondarySchool(data.Secondary_school)}
        </ButtonsRow>
      }
    />
    {profileType === 'exam' && <Exams data={data} />}
    {profileType === 'music' && <Instruments data={data} />}
    {profileType === 'language' && <Languages data={data} />}
  </>
);

/**
 * `Children.toArray` drops null and booleans, so a card whose rows all turned out null counts as
 * empty. Testing `children` itself would not do, since an array of nulls is still truthy.
 */
const Card = ({ title, children }: { title: string; children: ReactNode }) => (
  <ProfileSection title={title}>
    <View style={styles.card}>
      {Children.toArray(children).length > 0 ? (
        children
      ) : (
        <ButtonsRow size={Sizes.T6} color={Colors.LightGray} textAlign="center" tx="TutorInfo.noResults" />
      )}
    </View>
  </ProfileSection>
);

/**
 * The exams come in the order of `PROFILE_EXAMS`. IELTS follows on its own, because it has a
 * single total band from `ieltsBand` and no subject rows.
 */
const Exams = ({ data }: { data: ShownTutor }) => {
  const results = publicResults(data);
  const band = ieltsBand(data);
  return (
    <Card title={t('General.publicExam')}>
      {PROFILE_EXAMS.map((exam) => {
        // Rows are narrowed to one exam before grouping, so subjects of two exam systems never mix
        // in a block. An exam without subjects becomes null and leaves no heading behind.
        const subjects = subjectRows(results.filter((row) => row.exam === exam));
        if (subjects.length === 0) return null;
        const [left, right] = inTwoColumns(subjects);
        return (
          <Exam key={exam} data={data} exam={exam}>
            <Column subjects={left} />
            <Column subjects={right} />
          </Exam>
        );
      })}
      {band && (
        <Exam data={data} exam="IELTS">
          <View style={styles.column}>
            <Grade name={t('TutorInfo.total')} grade={band} />
          </View>
        </Exam>
      )}
    </Card>
  );
};

/**
 * `exam` serves twice: it is drawn untranslated as the heading, and it is the certificate key for
 * the badge beside it.
 */
const Exam = ({ data, exam, children }: { data: ShownTutor; exam: CertKey; children: ReactNode }) => (
  <View style={styles.exam}>
    <View style={styles.title}>
      <ButtonsRow bold size={Sizes.T5} color={Colors.Trousers}>
        {exam}
      </ButtonsRow>
      {badgeOf(data, exam)}
    </View>
    <View style={styles.columns}>{children}</View>
  </View>
);

/**
 * `detailOf` decides which detail matters for a row. For 'Language', any value but 'Chinese' is
 * worded as English. For another detail the level follows in brackets, so a Level of 'HL' gives
 * '(HL)', and a row without a level gets no suffix.
 */
const suffixOf = (row: ExamRow): string => {
  const { Language, Level } = row.result;
  const detail = detailOf(row);
  if (detail === 'Language') return t(Language === 'Chinese' ? 'TutorInfo.inChinese' : 'TutorInfo.inEnglish');
  return detail && Level ? `(${Level})` : '';
};

/**
 * The last argument is true just for HKDSE keys that end in '_overall': 'chinese_overall' sets it,
 * 'combined_sci_biochem' does not. The suffix is joined on without a space.
 */
const nameOf = (row: ExamRow): string => {
  const isLong = row.exam === 'HKDSE' && row.subject.endsWith('_overall');
  return `${PreLoadDataManager.getSubjectNameInternational({ Subject: [row.subject], ExamType: row.exam }, 0, false, isLong)}${suffixOf(row)}`;
};

/**
 * `flatMap` puts each subject and its papers into one flat list, so papers sit right below their
 * subject and share the column's gap. The keys are subject keys, which must therefore not repeat
 * within a column.
 */
const Column = ({ subjects }: { subjects: readonly SubjectRow[] }) => (
  <View style={styles.column}>
    {subjects.flatMap((row) => [
      <Grade key={row.subject} name={nameOf(row)} grade={row.result.Score} />,
      ...row.papers.map(({ subject, result }) => (
        <Grade
          key={subject}
          isPaper
          name={PreLoadDataManager.getHKDSESubject(subject, 'fullName')}
          grade={result.Score}
        />
      )),
    ])}
  </View>
);

const Grade = ({ name, grade, isPaper }: { name: string; grade?: string | null; isPaper?: boolean }) => {
  const size = isPaper ? Sizes.T8 : Sizes.T6;
  return (
    <View style={[styles.grade, isPaper && styles.paper]}>
      <ButtonsRow size={size} color={isPaper ? Colors.RegularGray : Colors.DarkGray} viewStyles={styles.name}>
        {name}
      </ButtonsRow>
      <ButtonsRow bold={!isPaper} size={size} color={isPaper ? Colors.RegularGray : Colors.Trousers}>
        {grade}
      </ButtonsRow>
    </View>
  );
};

/**
 * The position ties three lists together: certificate, instrument and level at the same slot
 * belong to one row. Reordering `SKILL_CERTS.music` would put badges beside the wrong instruments.
 */
const Instruments = ({ data }: { data: ShownTutor }) => (
  <Card title={t('TutorInfo.music_instrument')}>
    {SKILL_CERTS.music.map((cert, slot) => {
      // Both values are needed for a row. If slot 1 has an instrument but no level, it is skipped,
      // while slot 2 still reads its own entries.
      const instrument = data.Music_Tutor_Info?.instrument?.[slot];
      const level = data.Music_Tutor_Info?.level?.[slot];
      return instrument && level ? (
        <LabelValueRow
          key={cert}
          label={PreLoadDataManager.getInstrumentData(instrument)}
          hint={badgeOf(data, cert)}
          value={PreLoadDataManager.getMusicLevelData(level)}
        />
      ) : null;
    })}
  </Card>
);

/**
 * Pairs certificates with languages by slot, as for instruments, but there is no level to require
 * or show.
 */
const Languages = ({ data }: { data: ShownTutor }) => (
  <Card title={t('TutorInfo.teachLanguage')}>
    {SKILL_CERTS.language.map((cert, slot) => {
      const language = data.Language_Tutor_Info?.language?.[slot];
      return language ? (
        <LabelValueRow
          key={cert}
          label={PreLoadDataManager.getLanguageData(language)}
          hint={badgeOf(data, cert)}
        />
      ) : null;
    })}
  </Card>
);

/**
 * Columns share the width equally through `flex: 1`, so the single IELTS column fills the whole
 * row. In a grade line the name takes the spare width and pushes the grade to the right edge.
 */
const styles = StyleSheet.create({
  card: { padding: 16, gap: 18, borderWidth: 1, borderRadius: 12, borderColor: Colors.horizontalDivider },
  exam: { gap: 12 },
  title: {
    paddingVertical: 6,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    borderRadius: 6,
    backgroundColor: Colors.Background1,
  },
  columns: { flexDirection: 'row', gap: 24 },
  column: { flex: 1, gap: 8 },
  grade: { flexDirection: 'row', gap: 6 },
  paper: { paddingLeft: 10 },
  name: { flex: 1 },
});
