import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { ButtonsSelectRow } from '@/components/fields/ButtonsSelectRow';
import { examName } from '@/components/pickers/subjectRules';
import { SUB_PAPERS } from '@/components/pickers/subjectTables';
import { Sizes } from '@/components/Sizes';
import { ModalOptionSelector } from '@/components/sheets/ModalOptionSelector';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { type ExamRow, isSubPaper } from '@/marketplace/tutor/examRecord';
import { examSubjectName, examSystems } from '@/marketplace/tutor/examSystems';
import type { ExamResult, ExamSystem } from '@/net/records';

const TOUCH = 44;

/** What a tutor can do to a result. */
export interface ResultActions {
  change: (row: ExamRow, change: Partial<ExamResult>) => void;
  togglePublic: (row: ExamRow) => void;
  remove: (row: ExamRow) => void;
}

interface ResultProps extends ResultActions {
  row: ExamRow;
}

const GradeButton = ({ row, change }: ResultProps) => {
  const { Score } = row.result;
  const grade = Score || t('General.marks');
  return (
    <ModalOptionSelector
      title={t('General.marks')}
      data={examSystems[row.exam].grades(row.subject)}
      value={Score ? [Score] : []}
      setValue={([id]) => change(row, { Score: id === undefined ? undefined : String(id) })}
      button={
        <View aria-label={`${examSubjectName(row.exam, row.subject)} ${grade}`} style={styles.gradeTouch}>
          <View style={styles.grade}>
            <ButtonsRow size={Sizes.T6} color={Score ? Colors.DarkGray : Colors.TagGrey}>
              {grade}
            </ButtonsRow>
            <Icon name="icon_expand_grey" size={12} />
          </View>
        </View>
      }
    />
  );
};

/** Chooses the language or level of the paper, if the exam has a choice. */
const DetailChoice = ({ row, change }: ResultProps) => {
  const { detail } = examSystems[row.exam];
  const chosen = detail?.options.find(({ id }) => id === row.result[detail.field]);
  if (!detail || !chosen || detail.notFor === row.subject) return null;
  return (
    <ButtonsSelectRow
      data={detail.options}
      value={chosen.id}
      onPress={(id) => change(row, { [detail.field]: id })}
      containerStyle={styles.detail}
    />
  );
};

const PublicToggle = ({ row, togglePublic }: ResultProps) => {
  const { Show } = row.result;
  const color = Show ? Colors.PrimaryGreen : Colors.SecondaryOrange;
  return (
    <Buttons role="switch" aria-checked={Show} hitSlop={8} onPress={() => togglePublic(row)}>
      <ButtonsRow size={Sizes.T7} color={color} viewStyles={[styles.public, { borderColor: color }]}>
        {t(Show ? 'General.public' : 'General.notpublic')}
      </ButtonsRow>
    </Buttons>
  );
};

const SubPaper = (props: ResultProps) => (
  <View style={styles.line}>
    <ButtonsRow size={Sizes.T6} color={Colors.ContentGray} viewStyles={styles.paper}>
      {'・'.concat(examSubjectName(props.row.exam, props.row.subject))}
    </ButtonsRow>
    <GradeButton {...props} />
    <View style={styles.cross} />
  </View>
);

interface ExamResultProps extends ResultProps {
  papers: readonly ExamRow[];
  /** Marks grades that still have to be chosen. */
  isMissingScore?: boolean;
}

const Result = ({ papers, isMissingScore, ...props }: ExamResultProps) => {
  const { row, remove } = props;
  const subject = examSubjectName(row.exam, row.subject);
  return (
    <View style={styles.result}>
      <View style={styles.line}>
        <ButtonsRow bold size={Sizes.T5} color={Colors.DarkGray} viewStyles={styles.name}>
          {subject}
        </ButtonsRow>
        <PublicToggle {...props} />
        <GradeButton {...props} />
        <Buttons
          aria-label={t('Tab4_Tutor.ModalExam.remove', { subject })}
          style={styles.cross}
          onPress={() => remove(row)}
        >
          <Icon name="icon_cross" size={18} />
        </Buttons>
      </View>
      {isMissingScore && !row.result.Score && (
        <ButtonsRow
          size={Sizes.T7}
          color={Colors.NotificationRed}
          textAlign="right"
          tx="Tab4_Tutor.ModalExam.plsselectmark"
          viewStyles={styles.missing}
        />
      )}
      <DetailChoice {...props} />
      {papers.map((paper) => (
        <SubPaper key={paper.subject} {...props} row={paper} />
      ))}
    </View>
  );
};

interface ExamResultsProps extends ResultActions, Pick<ExamResultProps, 'isMissingScore'> {
  exam: ExamSystem;
  rows: readonly ExamRow[];
}

/** A tutor's results in one exam system. */
export const ExamResults = ({ exam, rows, isMissingScore, ...actions }: ExamResultsProps) => (
  <View role="group" aria-label={examName(exam)} style={styles.exam}>
    <View style={styles.line}>
      <ButtonsRow bold size={Sizes.T4} color={Colors.Trousers} viewStyles={styles.name}>
        {examName(exam)}
      </ButtonsRow>
      <ButtonsRow size={Sizes.T8} color={Colors.white} viewStyles={styles.badge} tx="General.notVerified" />
    </View>
    {rows
      .filter(({ subject }) => !isSubPaper(subject))
      .map((row) => (
        <Result
          key={row.subject}
          {...actions}
          row={row}
          papers={rows.filter(({ subject }) => SUB_PAPERS[row.subject]?.includes(subject))}
          isMissingScore={isMissingScore && exam === 'HKDSE'}
        />
      ))}
  </View>
);

const styles = StyleSheet.create({
  exam: { gap: 8, padding: 12, borderRadius: Sizes.selectorRadius, backgroundColor: Colors.Background1 },
  result: { padding: 10, borderRadius: Sizes.selectorRadius, backgroundColor: Colors.white },
  line: { minHeight: TOUCH, flexDirection: 'row', alignItems: 'center', gap: 6 },
  name: { flex: 1 },
  paper: { flex: 1 },
  /** Stands right below the grade's button. */
  missing: { paddingRight: 30, paddingBottom: 4 },
  detail: { marginTop: 4 },
  gradeTouch: { height: TOUCH, justifyContent: 'center' },
  grade: {
    minWidth: 62,
    height: 36,
    paddingHorizontal: 8,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 4,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: Colors.TagBorderGrey,
  },
  cross: { width: 24, height: TOUCH, alignItems: 'center', justifyContent: 'center' },
  public: { paddingHorizontal: 8, paddingVertical: 5, borderWidth: 1, borderRadius: 8 },
  badge: {
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 8,
    backgroundColor: Colors.SecondaryOrange,
  },
});
