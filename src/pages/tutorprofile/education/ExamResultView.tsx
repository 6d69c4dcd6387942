/*
 * Draws the results of one exam system as a column of lines, a subject first and its papers
 * indented below it. The view holds no state of its own: it reads the rows, and each touch of a
 * control goes to updateSubjectValue as the row plus the changed field, for the caller to store.
 * ResultLine is the layout of a name with its controls beside it, exported so that a result
 * without subject rows can have the same look.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ButtonsSelectRow } from '@/components/fields/ButtonsSelectRow';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { detailOf, type ExamRow, subjectRows } from '@/marketplace/tutor/examRecord';
import { examSystems } from '@/marketplace/tutor/examSystems';
import type { ExamResult } from '@/net/records';
import { Stepper } from './parts';

interface ExamResultViewProps {
  /** The results of one exam system. */
  rows: readonly ExamRow[];
  /** True locks the grades. Paper and level can still be changed. */
  isLocked: boolean;
  /**
   * The change carries just the field that was touched, such as { Score } or { Level }, so the
   * caller has to merge it into the rest of the row's result.
   */
  updateSubjectValue: (row: ExamRow, change: Partial<ExamResult>) => void;
}

export const ResultLine = ({
  name,
  isPaper,
  children,
}: {
  name: string;
  isPaper?: boolean;
  children: ReactNode;
}) => (
  <View style={styles.line}>
    <ButtonsRow
      bold={!isPaper}
      size={isPaper ? Sizes.T7 : Sizes.T6}
      color={isPaper ? Colors.RegularGray : Colors.DarkGray}
      viewStyles={[styles.name, isPaper && styles.paper]}
    >
      {name}
    </ButtonsRow>
    {children}
  </View>
);

export const ExamResultView = ({ rows, isLocked, updateSubjectValue }: ExamResultViewProps) => {
  // Serves subjects and papers alike. The key is the bare subject id and all lines end up as
  // siblings, so an id must not occur twice among the subjects and papers shown.
  const line = (row: ExamRow, name: string, isPaper = false) => {
    // The grades depend on the subject, so two lines of the same exam can offer different steps.
    const { grades, detail } = examSystems[row.exam];
    // Names the result field that the toggle edits; without one, the line has a stepper only. A
    // missing Language is displayed as English but is not written to the result until the tutor
    // presses an option.
    const field = detailOf(row);
    return (
      <ResultLine key={row.subject} name={name} isPaper={isPaper}>
        {field && (
          <ButtonsSelectRow
            data={detail?.options}
            value={row.result[field] ?? (field === 'Language' ? 'English' : '')}
            containerStyle={styles.detail}
            selectedTextStyle={styles.detailText}
            unSelectedTextStyle={styles.detailText}
            onPress={(id) => updateSubjectValue(row, { [field]: id })}
          />
        )}
        <Stepper
          isBestFirst
          label={name}
          steps={grades(row.subject).map(({ id }) => id)}
          value={row.result.Score}
          isLocked={isLocked}
          onChange={(Score) => updateSubjectValue(row, { Score })}
        />
      </ResultLine>
    );
  };
  // Flattening puts papers directly after their subject: a subject with two papers gives three
  // lines, all separated by the same gap.
  return (
    <View style={styles.rows}>
      {subjectRows(rows).flatMap((row) => [
        line(
          row,
          PreLoadDataManager.getSubjectNameInternational(
            { Subject: [row.subject], ExamType: row.exam },
            0,
            false,
            true,
          ) ?? '',
        ),
        ...row.papers.map((paper) =>
          line(paper, PreLoadDataManager.getHKDSESubject(paper.subject, 'fullName'), true),
        ),
      ])}
    </View>
  );
};

const styles = StyleSheet.create({
  rows: { gap: 8 },
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'flex-end',
    columnGap: 10,
    rowGap: 4,
  },
  /** Wide enough for an English word: on a narrow screen, the grade moves below it. */
  name: { flex: 1, minWidth: 92 },
  paper: { paddingLeft: 16 },
  detail: { width: 112 },
  detailText: { fontSize: Sizes.T8 },
});
