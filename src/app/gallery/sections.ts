import type { ComponentType } from 'react';
import { DialogSection } from './DialogSection';
import { FieldSection, OptionSection } from './FieldSection';
import { HeaderSection } from './HeaderSection';
import { IconSection } from './IconSection';
import { MediaSections } from './MediaSections';
import { PickerSection } from './PickerSection';
import { SheetSection } from './SheetSection';
import { TextSection } from './TextSection';
import { ToastSection } from './ToastSection';

/** The gallery from top to bottom, by the names that `?gallery=` takes. */
export const sections: Record<string, ComponentType> = {
  headers: HeaderSection,
  texts: TextSection,
  dialogs: DialogSection,
  toasts: ToastSection,
  sheets: SheetSection,
  pickers: PickerSection,
  options: OptionSection,
  fields: FieldSection,
  media: MediaSections,
  icons: IconSection,
};
