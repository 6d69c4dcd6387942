import { useRef, useState } from 'react';
import type { AlertsHandle } from '../dialogs/Alerts';
import { ChooserFrame } from './ChooserFrame';
import {
  type ExamSubjectEntry,
  type ExamSubjectExtras,
  examSubjectSections,
  examTabs,
  readEntries,
  tapExamSubject,
} from './multiExamRules';
import { PickerSections } from './PickerSections';
import { subjectTables } from './subjectTables';

export type SetExamSubjects = (entries: readonly ExamSubjectEntry[]) => void;

export interface SubjectViewMultiSelectProps extends ExamSubjectExtras {
  /** A bare id is a local subject. */
  value?: readonly (string | ExamSubjectEntry)[];
  /** The exam systems offered, each on a tab of its own. */
  selectedTag?: readonly string[];
  /** Called after every tap on a choice, also a refused one. */
  setValue?: SetExamSubjects;
  maxValueLength?: number;
  showTabBar?: boolean;
}

/** Chooses subjects of several exam systems together. */
export const SubjectViewMultiSelect = (props: SubjectViewMultiSelectProps) => {
  const { value = [], selectedTag = [], setValue, maxValueLength, showTabBar } = props;
  const tabs = examTabs(selectedTag);
  const [entries, setEntries] = useState<readonly ExamSubjectEntry[]>(() => readEntries(value));
  const [shown, setShown] = useState(tabs[0]?.id);
  const toast = useRef<AlertsHandle>(null);
  if (!shown) return null;

  const tap = (id: string) => {
    const outcome = tapExamSubject(entries, { id, examType: shown }, maxValueLength);
    setEntries(outcome.state);
    if (outcome.toast) toast.current?.startAlert(outcome.toast);
    setValue?.(outcome.state);
  };
  return (
    <ChooserFrame toast={toast} showTabBar={showTabBar} tabs={tabs} shown={shown} onPress={setShown}>
      <PickerSections sections={examSubjectSections(entries, shown, subjectTables, props)} onPress={tap} />
    </ChooserFrame>
  );
};
