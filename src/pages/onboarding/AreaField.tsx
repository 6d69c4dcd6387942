/*
 * Shows the chosen areas as a row that opens a modal list, with a removable chip for each area
 * under it. The selection belongs to the parent: the list and the chips both answer through
 * setValue with a whole new selection. The error goes to the outer FormField and not to the row,
 * so it appears below the chips.
 */
import { useRef } from 'react';
import { RemovableChips } from '@/components/fields/RemovableChips';
import { ModalLocationList, type ModalLocationListHandle } from '@/components/pickers/ModalLocationList';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { t } from '@/i18n/Translations';
import { without } from '@/tools/lists';
import { ChoiceField, FormField } from './FormField';

interface AreaFieldProps {
  label: string;
  /** The title of the list of areas. */
  title: string;
  /**
   * Keys, not texts to show: getAddressName turns each into the name on its chip.
   */
  value: readonly string[];
  setValue: (areas: readonly string[]) => void;
  error?: string | false;
}

/** Lets the user choose any number of areas, and remove each again. */
export const AreaField = ({ label, title, value, setValue, error }: AreaFieldProps) => {
  // The list stays mounted and is opened through this handle, so it gets the title and selection
  // of the latest render.
  const areas = useRef<ModalLocationListHandle>(null);
  return (
    <FormField error={error}>
      <ChoiceField
        label={label}
        placeholder={t(value.length > 0 ? 'TutorExamPage.change' : 'TutorExamPage.pleaseselect')}
        onPress={() => areas.current?.openModal({ title, value, setValue })}
      />
      <RemovableChips
        items={value}
        nameOf={PreLoadDataManager.getAddressName}
        onRemove={(area) => setValue(without(value, area))}
      />
      <ModalLocationList ref={areas} />
    </FormField>
  );
};
