/*
 * Shows the terms of a proposal as rows and opens a separate picker for each. The values live in
 * the form from `useArrangementForm`: the pickers write into it, and the rows are drawn from it
 * again. Opening the sheet through its ref runs `form.reset`, and confirming runs `form.finish`,
 * whose result goes to `setValue` after the sheet has closed. The calendar and the time picker
 * serve all lessons, so the place of the lesson being edited is kept in `currentIndex`.
 */
import { type Ref, useRef, useState } from 'react';
import { ScrollView } from 'react-native';
import { AlertsModal, type AlertsModalHandle } from '@/components/dialogs/AlertsModal';
import { type ModalHandle, useModalHandle } from '@/components/layers/useModalHandle';
import { InputGuard } from '@/components/page/InputGuard';
import { ModalCalendarInput, type ModalCalendarInputHandle } from '@/components/pickers/ModalCalendarInput';
import { ModalSlider, type ModalSliderHandle } from '@/components/pickers/ModalSlider';
import { ModalTimeSelector, type ModalTimeSelectorHandle } from '@/components/pickers/ModalTimeSelector';
import { Sheet, SheetWord } from '@/components/sheets/Sheet';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { isQuickMatch, isShortTermCourse } from '@/marketplace/case/caseRules';
import { feeLabel } from '@/marketplace/case/caseTexts';
import type { MatchCaseRecord } from '@/net/records';
import { ScreenDimensions } from '@/platform/screen';
import { ModalChatroomContinueTuition } from '../renewal/ModalChatroomContinueTuition';
import { LessonRows } from './LessonRows';
import { type LessonArrangement, lengthRange, minPriceOf } from './lessonArrangement';
import { clockOf } from './lessonPlan';
import { getWeekDayName, ModalWeekDay } from './ModalWeekDay';
import { problemDialog } from './problemDialog';
import { feeValue, lengthValue, SettingRow } from './SettingRow';
import { type ArrangementForm, useArrangementForm } from './useArrangementForm';

interface ModalConfirmCaseProps {
  caseDetail: MatchCaseRecord;
  /**
   * Gets the finished terms. `isSaveOnly` is true when a short-term course is just stored for
   * later, and undefined on a real confirmation.
   */
  setValue: (arrangement: LessonArrangement) => void;
  /** Open it with the record whose terms it shall start from. */
  ref?: Ref<ModalHandle<[MatchCaseRecord]>>;
}

/**
 * The lower bound of a per-lesson fee depends on the case, while other fees start at 70. The step
 * differs too: 10 against 5.
 */
const feeRange = (form: ArrangementForm, record: MatchCaseRecord) =>
  form.isPerLesson
    ? { minimumValue: minPriceOf(record), maximumValue: 600, step: 10 }
    : { minimumValue: 70, maximumValue: 600, step: 5 };

/**
 * Place 0 has its own wording, and later lessons share one text that takes the number, so place 2
 * is announced as lesson 3. Cases not charged per lesson get one fixed title whatever the place.
 */
const calendarTitle = (form: ArrangementForm, place: number): string => {
  if (!form.isPerLesson) return t('ModalConfirmCase.firstClassDate');
  const lesson = t(place ? 'ModalConfirmCase.session' : 'ModalConfirmCase.first', { value: place + 1 });
  return lesson + t('ModalConfirmCase.avilable');
};

/**
 * Up to four per-lesson rows let the sheet grow with the count: two lessons give 0.3 + 0.1 = 0.4
 * of the screen height, four give 0.5. Everything else may take 0.7, and the rows scroll beyond
 * that.
 */
const rowsHeight = ({ isPerLesson, count }: ArrangementForm): number =>
  ScreenDimensions.height * (isPerLesson && count <= 4 ? 0.3 + 0.05 * count : 0.7);

/** The form in which one side sets the fee, the hours and the lessons that it proposes. */
export const ModalConfirmCase = ({ caseDetail, setValue, ref }: ModalConfirmCaseProps) => {
  const dialog = useRef<AlertsModalHandle>(null);
  const lessonsChooser = useRef<ModalHandle>(null);
  const feeSlider = useRef<ModalSliderHandle>(null);
  const hoursSlider = useRef<ModalSliderHandle>(null);
  const weekDays = useRef<ModalHandle>(null);
  const calendar = useRef<ModalCalendarInputHandle>(null);
  const timePicker = useRef<ModalTimeSelectorHandle>(null);
  // Problems that the form reports are shown in the alert at the end of this component, over the
  // open sheet.
  const form = useArrangementForm(caseDetail, (problem) => dialog.current?.openModal(problemDialog(problem)));
  // The record passed to `openModal` goes to `form.reset`, so each opening starts from that
  // record's terms and not from what was typed before.
  const [isOpen, closeModal] = useModalHandle(ref, form.reset);
  // The place of the lesson that the calendar or time picker is editing. Their callbacks carry a
  // day or a time but no place, so it has to be set before either of them opens.
  const [currentIndex, setCurrentIndex] = useState(0);
  // A short-term course gets the weekday row, the calendar's reschedule option and, on the left of
  // the title, a word that saves in place of one that cancels.
  const isCourse = isShortTermCourse(caseDetail);
  const lengthOf = (units: number) => lengthValue(caseDetail, units);

  // Without an arrangement the sheet stays open and keeps the entries. The save word calls this
  // with true whatever the state of the form, whereas the confirm word calls it only while
  // `isEnableConfirmButton` holds.
  const confirm = (isSaveOnly?: true) => {
    const arrangement = form.finish();
    if (!arrangement) return;
    closeModal();
    setValue({ ...arrangement, isSaveOnly });
  };
  // A lesson without a day opens the calendar with nothing selected. The calendar's answer is
  // ignored when it contains no day.
  const openCalendar = (place: number) => {
    const day = form.slots[place]?.day;
    setCurrentIndex(place);
    calendar.current?.openModal({ title: calendarTitle(form, place), value: day ? [day] : [] });
  };
  const openTimePicker = (place: number) => {
    setCurrentIndex(place);
    timePicker.current?.openModal();
  };

  // A fee or length of 0 means not chosen yet: the row then asks for a choice, and the slider is
  // opened with null instead of 0. The fee row is left out for a quick match, and the number of
  // lessons appears just for a continued case charged per lesson.
  return (
    <>
      <Sheet
        isVisible={isOpen}
        cancel={closeModal}
        title={t('ModalConfirmCase.confirmtutorial')}
        left={
          isCourse ? (
            <SheetWord text={t('ModalConfirmCase.tempsave')} onPress={() => confirm(true)} />
          ) : (
            <SheetWord text={t('General.cancel')} onPress={closeModal} />
          )
        }
        right={
          <SheetWord
            text={t('General.confirm')}
            color={form.isEnableConfirmButton ? Colors.Logo : Colors.LightGray}
            onPress={() => form.isEnableConfirmButton && confirm()}
          />
        }
      >
        <ScrollView bounces={false} style={{ maxHeight: rowsHeight(form) }}>
          {form.isPerLesson && caseDetail.isContinuedCase && (
            <SettingRow
              label={t('Case.numclass')}
              value={`${form.numOfClass} ${t('Tab2_Tutor.CaseDetail.lesson')}`}
              onPress={() => lessonsChooser.current?.openModal()}
            />
          )}
          {!isQuickMatch(caseDetail) && (
            <SettingRow
              label={feeLabel(caseDetail)}
              value={feeValue(form.price)}
              onPress={() =>
                feeSlider.current?.openModal({ ...feeRange(form, caseDetail), value: form.price || null })
              }
            />
          )}
          <SettingRow
            label={t('ModalConfirmCase.eachhr')}
            value={lengthOf(form.timePreLesson)}
            onPress={() =>
              hoursSlider.current?.openModal({
                ...lengthRange(caseDetail),
                value: form.timePreLesson || null,
              })
            }
          />
          {isCourse && (
            <SettingRow
              label={t('ModalConfirmCase.fixDate')}
              value={getWeekDayName(form.weekDays)}
              onPress={() => weekDays.current?.openModal()}
            />
          )}
          <LessonRows form={form} onDate={openCalendar} onTime={openTimePicker} />
        </ScrollView>
        <InputGuard />
      </Sheet>

      <ModalChatroomContinueTuition
        ref={lessonsChooser}
        continueTuition={(numOfClass) => form.change({ numOfClass })}
      />
      <ModalSlider
        ref={feeSlider}
        isHideCancel
        title={feeLabel(caseDetail)}
        prefixRight="$"
        setValue={(price) => form.change({ price })}
      />
      <ModalSlider
        ref={hoursSlider}
        isHideCancel
        title={t('ModalConfirmCase.eachhr')}
        format={lengthOf}
        setValue={(timePreLesson) => form.change({ timePreLesson })}
      />
      <ModalWeekDay ref={weekDays} value={form.weekDays} setValue={form.chooseWeekDays} />
      <ModalCalendarInput
        ref={calendar}
        singleDayMode
        maxMonth={3}
        reschedule={isCourse}
        rescheduleDate={() => form.skipLesson(currentIndex)}
        setDate={([day]) => day && form.chooseDay(currentIndex, day)}
      />
      <ModalTimeSelector
        ref={timePicker}
        selectedHours={8}
        selectedMinutes={0}
        onChange={(hour, minute) => form.chooseTime(currentIndex, clockOf(hour, minute))}
      />
      <AlertsModal ref={dialog} />
    </>
  );
};
