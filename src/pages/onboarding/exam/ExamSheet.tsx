import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { RemovableChips } from '@/components/fields/RemovableChips';
import { examName } from '@/components/pickers/subjectRules';
import { Sizes } from '@/components/Sizes';
import { Sheet, SheetWord } from '@/components/sheets/Sheet';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { type ExamRow, isSubPaper, rowsOf } from '@/marketplace/tutor/examRecord';
import { EXAM_SYSTEMS, examSubjectName, examSystems } from '@/marketplace/tutor/examSystems';
import type { ExamSystem, SubjectGroup } from '@/net/records';
import { ScreenDimensions } from '@/platform/screen';
import { getRelativelyWidth } from '@/tools/layout';

interface SheetRowProps {
  name: string;
  /** Says what a tap does. */
  word: string;
  onPress: () => void;
  children?: ReactNode;
}

/** Opens the subjects of an exam system, or a list of more systems. */
export const SheetRow = ({ name, word, onPress, children }: SheetRowProps) => (
  <View style={styles.row}>
    <Buttons style={styles.button} onPress={onPress}>
      <ButtonsRow bold size={Sizes.T5} color={Colors.DarkGray} viewStyles={styles.name}>
        {name}
      </ButtonsRow>
      <ButtonsRow size={Sizes.T5} color={Colors.TagGrey}>
        {word}
      </ButtonsRow>
      <Icon name="icon_arrow_go_gray" size={16} />
    </Buttons>
    {children}
  </View>
);

interface ExamSheetProps {
  title: string;
  record: SubjectGroup;
  isOpen: boolean;
  isInternational?: boolean;
  close: () => void;
  /** Returns to the previous sheet. */
  goBack?: () => void;
  choose: (exam: ExamSystem) => void;
  remove: (row: ExamRow) => void;
  children?: ReactNode;
}

/** The local or the international exam systems, each with the subjects that the tutor took in it. */
export const ExamSheet = ({
  title,
  record,
  isOpen,
  isInternational = false,
  close,
  goBack,
  choose,
  remove,
  children,
}: ExamSheetProps) => (
  <Sheet
    isVisible={isOpen}
    cancel={close}
    title={title}
    left={goBack && <SheetWord text={t('General.back')} onPress={goBack} />}
    right={<SheetWord text={t('General.confirm')} onPress={close} />}
  >
    <ScrollView bounces={false} style={styles.list}>
      {EXAM_SYSTEMS.filter((exam) => Boolean(examSystems[exam].isInternational) === isInternational).map(
        (exam) => {
          const rows = rowsOf(record, exam).filter(({ subject }) => !isSubPaper(subject));
          return (
            <SheetRow
              key={exam}
              name={examName(exam)}
              word={t(rows.length > 0 ? 'General.change' : 'General.select')}
              onPress={() => choose(exam)}
            >
              <RemovableChips
                items={rows}
                nameOf={({ subject }) => examSubjectName(exam, subject)}
                onRemove={remove}
              />
            </SheetRow>
          );
        },
      )}
      {children}
    </ScrollView>
  </Sheet>
);

const styles = StyleSheet.create({
  list: { flexGrow: 0, maxHeight: 0.6 * ScreenDimensions.height },
  row: {
    marginHorizontal: getRelativelyWidth(Sizes.paddingLeft),
    paddingVertical: 4,
    borderBottomWidth: 1,
    borderBottomColor: Colors.horizontalDivider,
  },
  button: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 6 },
  name: { flex: 1 },
});
