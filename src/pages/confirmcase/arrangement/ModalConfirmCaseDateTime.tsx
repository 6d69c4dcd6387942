import { BusyLayer } from '@/components/page/BusyLayer';
import type { Waiting } from '@/components/page/useSubmit';
import { SheetPanel } from '@/components/sheets/Sheet';
import { t } from '@/i18n/Translations';
import type { LessonDateTime } from '@/net/records';
import { FirstLessonSubView } from './FirstLessonSubView';
import { lessonAt } from './lessonArrangement';

interface ModalConfirmCaseDateTimeProps {
  visible: boolean;
  lessonGroup?: readonly LessonDateTime[];
  waiting?: Waiting;
  onRequestClose: () => void;
  /** Gets the one chosen lesson; the sheet stays until it is hidden. */
  setValue: (lessons: LessonDateTime[]) => void;
}

/** The sheet in which either side chooses when the first lesson is. */
export const ModalConfirmCaseDateTime = ({
  visible,
  lessonGroup,
  waiting,
  onRequestClose,
  setValue,
}: ModalConfirmCaseDateTimeProps) => (
  <SheetPanel isVisible={visible} label={t('ModalConfirmCase.firstLessonTime')} cancel={onRequestClose}>
    <FirstLessonSubView
      defaultValue={lessonGroup?.[0]?.Time}
      goBack={onRequestClose}
      confirm={(time) => setValue([lessonAt(time)])}
    />
    <BusyLayer waiting={waiting} />
  </SheetPanel>
);
