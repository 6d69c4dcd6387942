/*
 * Lets the student pick a kind of exam and then a grade from the list that belongs to it. Both
 * choices stay local until the word at the top right hands the grade to confirm. The sheet doesn't
 * hide itself: it goes when the caller sets isVisible to false. The exam type isn't passed on,
 * only the grade.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { ButtonsSelectRow } from '@/components/fields/ButtonsSelectRow';
import { ModalBottomSelector, type ModalBottomSelectorHandle } from '@/components/sheets/ModalBottomSelector';
import { Sheet, SheetWord } from '@/components/sheets/Sheet';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { t } from '@/i18n/Translations';

type ExamType = 'normal' | 'international';

/**
 * Keyed by the exam type, so the picker's list follows from the choice without a further
 * condition.
 */
const GRADES = {
  normal: PreLoadDataManager.studentLevel,
  international: PreLoadDataManager.internationalStudentLevel,
};

export interface ModalStudentLevelProps {
  isVisible: boolean;
  confirm: (grade: string) => void;
}

/** Asks students for their grade. It closes only when they have answered. */
export const ModalStudentLevel = ({ isVisible, confirm }: ModalStudentLevelProps) => {
  const picker = useRef<ModalBottomSelectorHandle>(null);
  const [examType, setExamType] = useState<ExamType>('normal');
  const [value, setValue] = useState<string>();

  // The const assertion keeps the ids as the literals of ExamType; as plain strings they would not
  // fit chooseExamType.
  const examTypes = [
    { id: 'normal', name: t('StudentSexPage.examTypeNormal') },
    { id: 'international', name: t('StudentSexPage.examTypeInternational') },
  ] as const;
  // Each exam type has its own list, so a grade picked from the other one is dropped and
  // confirming is blocked until a new one is picked.
  const chooseExamType = (chosen: ExamType) => {
    setExamType(chosen);
    setValue(undefined);
  };
  // The picker writes the chosen grade straight into the state through setValue.
  const pickGrade = () =>
    picker.current?.openModal<string>({ title: t('Case.selectgrade2'), data: GRADES[examType], setValue });
  // Shared by the confirm word and the grade's text: both stay gray while no grade is chosen, and
  // a tap on confirm then does nothing.
  const color = value ? Colors.Logo : Colors.LightGray;

  return (
    <Sheet
      isVisible={isVisible}
      cancelable={false}
      disableBack
      title={t('ModalConfirmCase.setting')}
      right={<SheetWord text={t('General.confirm')} color={color} onPress={() => value && confirm(value)} />}
    >
      <View style={[styles.row, styles.divided]}>
        <ButtonsRow color={Colors.DarkGray} tx="StudentSexPage.examType" />
        <ButtonsSelectRow
          containerStyle={styles.examTypes}
          data={examTypes}
          value={examType}
          onPress={chooseExamType}
        />
      </View>
      <Buttons style={styles.row} onPress={pickGrade}>
        <ButtonsRow color={Colors.DarkGray} tx="Case.grade2" />
        <ButtonsRow color={color}>
          {value ? PreLoadDataManager.getStudentLevel(value) : t('Case.pleaseselect')}
        </ButtonsRow>
      </Buttons>
      <ModalBottomSelector ref={picker} />
    </Sheet>
  );
};

const styles = StyleSheet.create({
  row: {
    height: 68,
    marginHorizontal: 30,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  divided: { borderBottomWidth: 1, borderBottomColor: Colors.horizontalDivider },
  examTypes: { width: 180 },
});
