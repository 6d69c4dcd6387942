/*
 * Opens a bottom sheet with the options of a course and turns the chosen row back into its record.
 * Without a mounted picker nothing happens.
 */
import type { BottomSelectorRow, ModalBottomSelectorHandle } from '@/components/sheets/ModalBottomSelector';
import { t } from '@/i18n/Translations';
import type { CourseRecord } from '@/net/records';
import { inOrderOf } from './loading';

interface OptionChoice {
  options: CourseRecord[];
  /**
   * The id is left out because it is set from the option's code.
   */
  nameOf: (option: CourseRecord) => Omit<BottomSelectorRow, 'id'>;
  onPick: (option: CourseRecord) => void;
}

/** Asks which option of a master course the student wants. */
export const pickOption = (
  picker: ModalBottomSelectorHandle | null,
  { options, nameOf, onPick }: OptionChoice,
): void =>
  picker?.openModal<string>({
    title: t('General.pleaseSelect'),
    data: options.map((option) => ({ id: option.Code, ...nameOf(option) })),
    // The sheet returns only the code. A code that matches no option gives an empty list, so
    // onPick isn't called.
    setValue: (code) => inOrderOf([code], options).forEach(onPick),
  });
