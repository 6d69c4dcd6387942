import type { ComponentType } from 'react';
import { CourseSection } from './CourseSection';
import { DialogSection } from './DialogSection';
import { FieldSection, OptionSection } from './FieldSection';
import { HeaderSection } from './HeaderSection';
import { IconSection } from './IconSection';
import { MediaSections } from './MediaSections';
import { ChargeSection, MoneySection, WithdrawalSection } from './MoneySections';
import { NoticeSection } from './NoticeSection';
import { ListSection, PageSection } from './PageSections';
import { PickerSection } from './PickerSection';
import { PieceSection, TabSection } from './PieceSections';
import { ScheduleSection, TimePickerSection } from './ScheduleSection';
import { SheetSection } from './SheetSection';
import { TextSection } from './TextSection';
import { ToastSection } from './ToastSection';

/** The gallery from top to bottom, by the names that `?gallery=` takes. */
export const sections: Record<string, ComponentType> = {
  headers: HeaderSection,
  texts: TextSection,
  dialogs: DialogSection,
  toasts: ToastSection,
  tabs: TabSection,
  pieces: PieceSection,
  list: ListSection,
  page: PageSection,
  sheets: SheetSection,
  pickers: PickerSection,
  times: TimePickerSection,
  schedule: ScheduleSection,
  charges: ChargeSection,
  money: MoneySection,
  withdrawal: WithdrawalSection,
  options: OptionSection,
  fields: FieldSection,
  media: MediaSections,
  notices: NoticeSection,
  courses: CourseSection,
  icons: IconSection,
};
