import { type ReactNode, useRef } from 'react';
import { ModalBottomSelector, type ModalBottomSelectorHandle } from '@/components/sheets/ModalBottomSelector';
import { getArrayObject, lookup, type ReferenceItem } from '@/data/lookup';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { ChoiceField } from './Form';

interface SelectFieldProps<Id extends string | number> {
  label: string;
  /** Replaces the label in the sheet's title. */
  asks?: string;
  data: readonly (Id | ReferenceItem<Id>)[];
  value?: Id | null;
  /** Shown instead of the chosen row's name. */
  shown?: string;
  badge?: ReactNode;
  isLocked?: boolean;
  /** Logged when the sheet opens. */
  event?: string;
  onChange: (value: Id) => void;
}

/** A field whose value is one row of a table. */
export const SelectField = <Id extends string | number>({
  asks,
  data,
  value,
  shown,
  event,
  onChange,
  ...field
}: SelectFieldProps<Id>) => {
  const selector = useRef<ModalBottomSelectorHandle>(null);
  const open = () => {
    if (event) AnalyticsManager.logEvent(event);
    selector.current?.openModal({
      title: `${t('General.pleaseSelect')}${asks ?? field.label}`,
      data,
      value: value || undefined,
      setValue: onChange,
    });
  };
  return (
    <>
      <ChoiceField
        {...field}
        value={value ? (shown ?? String(lookup(getArrayObject(data), value, 'name'))) : undefined}
        onPress={open}
      />
      <ModalBottomSelector ref={selector} />
    </>
  );
};
