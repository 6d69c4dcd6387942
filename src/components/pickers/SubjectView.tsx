import { useState } from 'react';
import { useDispatch } from 'react-redux';
import { StoreActions } from '@/net/store';
import { PickerSections } from './PickerSections';
import {
  type SinglePageOptions,
  type SinglePageOutcome,
  type SinglePageState,
  singlePageSections,
  tapSinglePage,
  typeSinglePage,
} from './singlePageRules';
import type { SubjectRow } from './subjectRules';
import { subjectTables } from './subjectTables';

export interface SubjectViewProps extends SinglePageOptions {
  /** The subjects to choose from; by default those of the local curriculum. */
  data?: readonly SubjectRow[];
  value?: readonly string[];
  otherValue?: string | null;
  /** Called after each change with the subjects and the one that was typed. */
  setValue?: (subjects: readonly string[], otherText?: string) => void;
  /** These three open further lists, which the page must have itself. */
  showInternational?: (exam: string) => void;
  showMusic?: () => void;
  showLanguage?: () => void;
}

/** All subjects of one table, in sections, for use on a page. */
export const SubjectView = ({
  data = subjectTables.subject,
  value = [],
  otherValue,
  ...props
}: SubjectViewProps) => {
  const [state, setState] = useState<SinglePageState>({
    subjects: value,
    otherText: otherValue ?? undefined,
  });
  const dispatch = useDispatch();

  const take = ({ state: next, toast, opens }: SinglePageOutcome) => {
    if (toast) dispatch(StoreActions.showToastMessage(toast));
    if (opens === 'instrument') props.showMusic?.();
    else if (opens === 'language') props.showLanguage?.();
    else if (opens) props.showInternational?.(opens);
    if (next === state) return;
    setState(next);
    props.setValue?.(next.subjects, next.otherText);
  };
  const isTyped = props.isOtherValue ?? true;
  return (
    <PickerSections
      sections={singlePageSections(state, data, props)}
      onPress={(id) => take(tapSinglePage(state, id, props))}
      onType={isTyped ? (text) => take(typeSinglePage(state, text, props)) : undefined}
    />
  );
};
