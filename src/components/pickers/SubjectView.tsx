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
  /** The subjects offered; the local ones when left out. */
  data?: readonly SubjectRow[];
  value?: readonly string[];
  otherValue?: string | null;
  /** Called after each change with the subjects and the typed one. */
  setValue?: (subjects: readonly string[], otherText?: string) => void;
  /** Open the lists that the owner has of its own. */
  showInternational?: (exam: string) => void;
  showMusic?: () => void;
  showLanguage?: () => void;
}

/** Every section of one subject table on the page of its owner. */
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
