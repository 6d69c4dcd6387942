/*
 * Offers the actions that the opener passes in and asks what each one still needs before a single
 * `setValue` reports the choice. Plain actions finish at once, and an extension asks for the days.
 * A cancellation asks for reasons from a list or, if lessons have been paid for, goes through
 * lesson count, proof, typed reason and cost summary. These steps share one `AlertsModal`, and the
 * menu's open state lasts until `finish` or a cancelled summary ends it.
 */
import { type Ref, type RefObject, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { AlertsModal, type AlertsModalHandle } from '@/components/dialogs/AlertsModal';
import type { AlertsModalOptions } from '@/components/dialogs/dialog';
import { BoxField } from '@/components/fields/BoxField';
import { type ModalHandle, useModalHandle } from '@/components/layers/useModalHandle';
import { ModalSelector, type ModalSelectorHandle } from '@/components/media/ModalSelector';
import { InputGuard } from '@/components/page/InputGuard';
import { ModalOptionSelector, type ModalOptionSelectorHandle } from '@/components/sheets/ModalOptionSelector';
import { Highlighted, Paragraph } from '@/components/text/Paragraph';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { isMatched, isQuickMatch, isShortTermCourse, paysFirst } from '@/marketplace/case/caseRules';
import type { MatchCaseRecord } from '@/net/records';
import { serverTime } from '@/platform/clock';
import { CancelReasons } from './CancelReasons';
import { hasTermBegun, LessonsTakenPicker, summaryDialog } from './lessonsTaken';
import { type MenuEntry, MenuSheet } from './MenuSheet';

/**
 * Actions that need no further question.
 */
type PlainAction = 'casedetail' | 'tutorrule' | 'record' | 'reportTutor' | 'help';

/**
 * There is no entry for 'cancelCaseShortTerm': the entry 'cancelCase' leads to it when the student
 * has paid for lessons.
 */
export type MoreMenuEntry = MenuEntry<PlainAction | 'extendTime' | 'cancelCase'>;

/**
 * What the caller must carry out, each action with its own answers. For 'cancelCaseShortTerm',
 * `reasons` holds the one typed text, and `rejectRefUri` is empty if `lessonComplete` is 0.
 */
export type MoreChoice =
  | { action: PlainAction }
  | { action: 'extendTime'; days: number }
  | { action: 'cancelCase'; reasons: string[] }
  | { action: 'cancelCaseShortTerm'; reasons: string[]; lessonComplete: number; rejectRefUri: string };

interface ModalChatroomMoreProps {
  caseDetail: MatchCaseRecord;
  setValue: (choice: MoreChoice) => void;
  /**
   * The opener hands over the entries as the argument of `openModal`, and `setEntries` receives
   * them through `useModalHandle`.
   */
  ref?: Ref<ModalHandle<[readonly MoreMenuEntry[]]>>;
}

/** True when the student has paid for lessons: to give up, their number and a proof are needed. */
const hasPaidLessons = (record: MatchCaseRecord): boolean =>
  isMatched(record) && paysFirst(record) && !isQuickMatch(record);

/** A chatroom's further actions, with the questions that some of them need. `setValue` carries them out. */
export const ModalChatroomMore = ({ caseDetail, setValue, ref }: ModalChatroomMoreProps) => {
  const [entries, setEntries] = useState<readonly MoreMenuEntry[]>([]);
  const [isOpen, closeModal] = useModalHandle(ref, setEntries);
  // Carries the count over the choice of a picture, since the chooser's callback gets only the
  // proof.
  const [lessonComplete, setLessonComplete] = useState(0);
  const dialog = useRef<AlertsModalHandle>(null);
  /** Kept for another try after a failed cancellation. */
  const typedReason = useRef('');
  const dayPicker = useRef<ModalOptionSelectorHandle>(null);
  const reasonList = useRef<ModalHandle>(null);
  const lessonsPicker = useRef<ModalOptionSelectorHandle>(null);
  const proofChooser = useRef<ModalSelectorHandle>(null);

  const finish = (choice: MoreChoice) => {
    closeModal();
    setValue(choice);
  };
  // Picks one of two refs, then opens what it holds: the lesson count for paid lessons, the list
  // of reasons for other cases.
  const askWhy = () => (hasPaidLessons(caseDetail) ? lessonsPicker : reasonList).current?.openModal();
  // The order of the checks matters to the types as well: once 'extendTime' and 'cancelCase' are
  // ruled out, `action` is a `PlainAction` and fits `finish`. A continued case gets a warning
  // first, and only its confirm button leads on to `askWhy`.
  const confirmed = (action: MoreMenuEntry['id']) => {
    if (action === 'extendTime') dayPicker.current?.openModal();
    else if (action !== 'cancelCase') finish({ action });
    else if (caseDetail.isContinuedCase) dialog.current?.openModal(renewalWarning(askWhy));
    else askWhy();
  };
  // Passes `lessons` on directly when it is 0, because `lessonComplete` still has its old value
  // until the next render. With 3 lessons, the state is set to 3, the chooser opens, and the later
  // `setImage` reads the 3.
  const takeCount = (lessons: number) => {
    setLessonComplete(lessons);
    AnalyticsManager.logEvent(`S_matched_cancelled_lesson_${lessons}`);
    // No picture can prove that no lesson has taken place.
    if (lessons === 0) askForReason(lessons, '');
    else proofChooser.current?.openModal();
  };
  // The last step before the cancellation is reported. Its cancel button closes the menu too,
  // whereas the one in the reason dialog closes only that dialog.
  const sumUp = (lessons: number, rejectRefUri: string, reason: string) =>
    dialog.current?.openModal({
      ...summaryDialog(caseDetail, lessons),
      leftOnPress: closeModal,
      rightOnPress: () => {
        AnalyticsManager.logEvent('S_matched_cancelled');
        finish({ action: 'cancelCaseShortTerm', reasons: [reason], lessonComplete: lessons, rejectRefUri });
      },
    });
  // `typedReason.current` is read when the user confirms, not when the dialog opens, so the
  // summary step gets the text as it was last typed.
  const askForReason = (lessons: number, proof: string) =>
    dialog.current?.openModal({
      ...reasonDialog(typedReason, () => sumUp(lessons, proof, typedReason.current)),
      leftOnPress: dialog.current.closeModal,
    });

  // Once a lesson of the paid term has begun, the count must be at least 1. For a course of 10
  // lessons the picker then offers 1 to 10; before that it offers 0 to 10 with 0 selected. The
  // time clash is left out of the reasons for a matched short-term course.
  return (
    <>
      <MenuSheet
        isVisible={isOpen}
        title={t('Modal.otherfunc')}
        entries={entries}
        onPress={confirmed}
        onClose={closeModal}
      />
      <ModalOptionSelector
        ref={dayPicker}
        checkEmpty
        title={t('Modal.extenddays')}
        data={PreLoadDataManager.getExtendConfirmDateArray()}
        setValue={([days]) => finish({ action: 'extendTime', days: Number(days) })}
      />
      <CancelReasons
        ref={reasonList}
        withoutTimeClash={isShortTermCourse(caseDetail) && isMatched(caseDetail)}
        setValue={(reasons) => finish({ action: 'cancelCase', reasons })}
      />
      <LessonsTakenPicker
        ref={lessonsPicker}
        caseDetail={caseDetail}
        {...(hasTermBegun(caseDetail, serverTime()) ? { fewest: 1 } : { fewest: 0, suggested: 0 })}
        setValue={takeCount}
      />
      <ModalSelector
        ref={proofChooser}
        title={t('Modal.upload_ref')}
        allowsEditing={false}
        setImage={(proof) => askForReason(lessonComplete, proof)}
      />
      <AlertsModal ref={dialog} />
    </>
  );
};

/**
 * Stands between the menu and the questions for a continued case. It takes the next step as a
 * parameter, so it needs nothing from the component.
 */
const renewalWarning = (goOn: () => void): AlertsModalOptions => ({
  title: t('Modal.note'),
  content: (
    <Paragraph>
      {t('Modal.cancelcase_warning1_1')}
      <Highlighted>{t('Modal.cancelcase_warning1_1_highlight')}</Highlighted>
      {t('Modal.cancelcase_warning1_2')}
    </Paragraph>
  ),
  leftWord: t('General.cancel'),
  rightWord: t('General.confirm'),
  rightOnPress: goOn,
});

/**
 * The field is uncontrolled: its content is built once, when the dialog opens, so a `value` from
 * state would stay at what it was then. Typing writes to the ref instead, and `defaultValue`
 * brings the text back when the dialog opens again.
 */
const reasonDialog = (reason: RefObject<string>, goOn: () => void): AlertsModalOptions => ({
  title: t('Modal.canceltuition'),
  content: (
    <>
      <Paragraph>{t('Modal.cancelcase_reason')}</Paragraph>
      <BoxField
        multiline
        aria-label={t('Modal.cancelcase_reason')}
        style={styles.reason}
        defaultValue={reason.current}
        onChangeText={(text) => {
          reason.current = text;
        }}
      />
      <InputGuard />
    </>
  ),
  cancelable: false,
  disabledCloseModal: true,
  leftWord: t('General.cancel'),
  rightWord: t('General.confirm'),
  rightOnPress: goOn,
});

const styles = StyleSheet.create({
  reason: { height: 100, marginTop: 8 },
});
