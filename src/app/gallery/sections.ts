import type { ComponentType } from 'react';
import { AccountSection } from './AccountSection';
import { CaseDetailSection, CaseRowSection, CaseSheetSection } from './CaseSections';
import { ChatModalSection } from './ChatModalSection';
import { CourseSection } from './CourseSection';
import { DeviceSection } from './DeviceSection';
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
import { SkillSection } from './SkillSection';
import { TextSection } from './TextSection';
import { ToastSection } from './ToastSection';
import { TutorRowSection, TutorSection } from './TutorSections';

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
  device: DeviceSection,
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
  caseDetail: CaseDetailSection,
  caseRows: CaseRowSection,
  caseSheets: CaseSheetSection,
  chatModals: ChatModalSection,
  skills: SkillSection,
  account: AccountSection,
  tutorRows: TutorRowSection,
  tutor: TutorSection,
  icons: IconSection,
};
