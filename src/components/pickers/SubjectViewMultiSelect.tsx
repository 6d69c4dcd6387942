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
  /** An id without an exam system is a subject of the local curriculum. */
  value?: readonly (string | ExamSubjectEntry)[];
  /** The exam systems to choose from. Each has its own tab. */
  selectedTag?: readonly string[];
  /** Called after each tap on a choice, even if it was refused. */
  setValue?: SetExamSubjects;
  maxValueLength?: number;
  showTabBar?: boolean;
}

/** Lets the user choose subjects of several exam systems. */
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
