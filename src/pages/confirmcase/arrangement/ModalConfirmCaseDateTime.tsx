import { useRef } from 'react';
import { AlertsModal, type AlertsModalHandle } from '@/components/dialogs/AlertsModal';
import { BusyLayer } from '@/components/page/BusyLayer';
import type { Waiting } from '@/components/page/useSubmit';
import { SheetPanel } from '@/components/sheets/Sheet';
import type { CaseType } from '@/data/caseKinds';
import { t } from '@/i18n/Translations';
import type { LessonDateTime } from '@/net/records';
import { serverTime } from '@/platform/clock';
import { FirstLessonSubView } from './FirstLessonSubView';
import { lessonAt } from './lessonArrangement';
import { noticeProblem } from './lessonPlan';
import { problemDialog } from './problemDialog';

interface ModalConfirmCaseDateTimeProps {
  visible: boolean;
  caseType: CaseType;
  lessonGroup?: readonly LessonDateTime[];
  waiting?: Waiting;
  onRequestClose: () => void;
  /** Called with the one chosen lesson. The sheet stays open until `visible` is false. */
  setValue: (lessons: LessonDateTime[]) => void;
}

/** The sheet in which student or tutor chooses the time of the first lesson. It refuses times that come too soon. */
export const ModalConfirmCaseDateTime = ({
  visible,
  caseType,
  lessonGroup,
  waiting,
  onRequestClose,
  setValue,
}: ModalConfirmCaseDateTimeProps) => {
  const dialog = useRef<AlertsModalHandle>(null);
  const confirm = (time: number) => {
    const problem = noticeProblem(caseType, time, serverTime());
    if (problem) dialog.current?.openModal(problemDialog(problem));
    else setValue([lessonAt(time)]);
  };
  return (
    <SheetPanel isVisible={visible} label={t('ModalConfirmCase.firstLessonTime')} cancel={onRequestClose}>
      <FirstLessonSubView defaultValue={lessonGroup?.[0]?.Time} goBack={onRequestClose} confirm={confirm} />
      <BusyLayer waiting={waiting} />
      <AlertsModal ref={dialog} />
    </SheetPanel>
  );
};
