import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { TickBox } from '@/components/fields/TickBox';
import { ModalSubjectList, type ModalSubjectListHandle } from '@/components/pickers/ModalSubjectList';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import {
  changeResult,
  chooseSubjects,
  type ResultKey,
  removeSubject,
  rowsOf,
  toggleNoExam,
  togglePublic,
} from '@/marketplace/tutor/examRecord';
import { EXAM_SYSTEMS, examSystems } from '@/marketplace/tutor/examSystems';
import type { ExamSystem, SubjectGroup } from '@/net/records';
import { ExamResults } from './ExamResults';
import { ExamSheet, SheetRow } from './ExamSheet';

const TOUCH = 44;

interface ModalExamProps {
  exam: SubjectGroup;
  /** Called with the new record after every change. */
  setValue: (record: SubjectGroup) => void;
  /** Called when the tutor deletes a single result, before `setValue` gets the new record. */
  remove: (result: ResultKey) => void;
  /** Shows a text for a short time. */
  startAlert: (text: string) => void;
  /** Marks grades that still have to be chosen. */
  isMissingScore?: boolean;
}

/** Asks for a tutor's public-exam results, or notes that there are none yet. */
export const ModalExam = ({ exam: record, setValue, remove, startAlert, isMissingScore }: ModalExamProps) => {
  const [isShowExamView, setIsShowExamView] = useState(true);
  const [sheet, setSheet] = useState<'local' | 'international'>();
  /** The exam system whose subjects are being chosen. */
  const [system, setSystem] = useState<ExamSystem>('HKDSE');
  const subjects = useRef<ModalSubjectListHandle>(null);

  const openModal = () => {
    AnalyticsManager.logEvent('C_Tutor_Exam_First_SubjectSelect');
    setSheet('local');
  };
  const openSubjects = (exam: ExamSystem) => {
    setSystem(exam);
    subjects.current?.openModal({
      title: t('General.pleaseSelect') + t('General.subject'),
      examType: exam,
      value: rowsOf(record, exam).map(({ subject }) => subject),
      selectedTag: examSystems[exam].isInternational ? 1 : 0,
    });
  };
  const deleteResult = (result: ResultKey) => {
    remove(result);
    setValue(removeSubject(record, result));
  };
  const showOrHide = (result: ResultKey) => {
    const changed = togglePublic(record, result);
    if (changed) setValue(changed);
    else startAlert(t('Modal.verified_show_warning'));
  };

  const sheetProps = {
    record,
    close: () => setSheet(undefined),
    choose: openSubjects,
    remove: deleteResult,
  };
  return (
    <View style={styles.editor}>
      <Buttons
        aria-expanded={isShowExamView}
        style={styles.bar}
        onPress={() => setIsShowExamView(!isShowExamView)}
      >
        <ButtonsRow bold color={Colors.Trousers} tx="Tab4_Tutor.ModalExam.localAndInternational" />
        <Icon name={isShowExamView ? 'icon_collapse_grey' : 'icon_expand_grey'} size={18} />
      </Buttons>
      {isShowExamView && (
        <>
          <View style={styles.title}>
            <ButtonsRow bold size={Sizes.T5} color={Colors.DarkGray}>
              {t('General.publicExam') + t('General.result')}
            </ButtonsRow>
            <NoExamBox
              isChecked={Boolean(record.isNoExamResult)}
              onPress={() => setValue(toggleNoExam(record))}
            />
            <Buttons aria-label={t('General.add')} style={styles.add} onPress={openModal}>
              <Icon name="icon_add" size={24} />
            </Buttons>
          </View>
          {EXAM_SYSTEMS.map((exam) => ({ exam, rows: rowsOf(record, exam) }))
            .filter(({ rows }) => rows.length > 0)
            .map((results) => (
              <ExamResults
                key={results.exam}
                {...results}
                isMissingScore={isMissingScore}
                change={(result, change) => setValue(changeResult(record, result, change))}
                togglePublic={showOrHide}
                remove={deleteResult}
              />
            ))}
        </>
      )}
      <ExamSheet {...sheetProps} title={t('General.publicExamSub')} isOpen={sheet === 'local'}>
        <SheetRow
          name={t('General.internationalExam')}
          word={t('General.select')}
          onPress={() => setSheet('international')}
        />
      </ExamSheet>
      <ExamSheet
        {...sheetProps}
        title={t('General.publicExam') + t('General.subject')}
        isInternational
        isOpen={sheet === 'international'}
        goBack={() => setSheet('local')}
      />
      <ModalSubjectList
        ref={subjects}
        isHideCancel
        setValue={(ids) => setValue(chooseSubjects(record, system, ids))}
      />
    </View>
  );
};

const NoExamBox = ({ isChecked, onPress }: { isChecked: boolean; onPress: () => void }) => (
  <View style={styles.noExam}>
    <TickBox
      label={t('Tab4_Tutor.SecondarySchoolSearchView.notyethave')}
      isTicked={isChecked}
      onChange={onPress}
    />
  </View>
);

const styles = StyleSheet.create({
  editor: { gap: 12 },
  bar: {
    height: TOUCH,
    paddingHorizontal: 16,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderRadius: Sizes.selectorRadius,
    backgroundColor: Colors.Background1,
  },
  title: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  noExam: { flex: 1 },
  add: { width: TOUCH, height: TOUCH, alignItems: 'center', justifyContent: 'center' },
});
