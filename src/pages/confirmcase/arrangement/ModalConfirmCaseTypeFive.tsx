/*
 * Runs a proposal as a sheet of small pages: a main page listing the terms, an editor for each
 * term, and a success page. The outer component owns the alert dialog and the sheet, while `Pages`
 * holds the entered values and decides which page is shown. Confirming passes the terms to the
 * parent along with the dialog. Success is not taken from that call: `Pages` watches the status of
 * the case and moves on when it changes, whichever side caused the change.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AlertsModal, type AlertsModalHandle } from '@/components/dialogs/AlertsModal';
import type { SliderRange } from '@/components/fields/sliderValue';
import { BusyLayer } from '@/components/page/BusyLayer';
import { InputGuard } from '@/components/page/InputGuard';
import type { Waiting } from '@/components/page/useSubmit';
import { Sizes } from '@/components/Sizes';
import { SheetPanel } from '@/components/sheets/Sheet';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { caseTypeOf } from '@/marketplace/case/caseRules';
import { feeLabel } from '@/marketplace/case/caseTexts';
import { CaseStatus, type MatchCaseRecord } from '@/net/records';
import { serverTime } from '@/platform/clock';
import { isTutor } from '@/session/role';
import { inHongKong } from '@/tools/dates';
import { otherSideWord } from '../sides';
import { FirstLessonSubView } from './FirstLessonSubView';
import { type LessonArrangement, lengthRange, lessonAt, minPriceOf } from './lessonArrangement';
import { noticeProblem, type Problem } from './lessonPlan';
import { problemDialog } from './problemDialog';
import { feeValue, lengthValue, SettingRow } from './SettingRow';
import { SheetPage } from './SheetPage';
import { SliderSetting } from './SliderSetting';

interface ModalConfirmCaseTypeFiveProps {
  visible: boolean;
  caseDetail: MatchCaseRecord;
  waiting?: Waiting;
  onRequestClose: () => void;
  /** Show the letter in the given dialog: the sheet stays open, and shows success once the case's status changes. */
  setValue: (arrangement: LessonArrangement, dialog: AlertsModalHandle) => void;
}

/** The sheet in which one side of a fixed-charge case proposes the fee, the hours and the first lesson. */
export const ModalConfirmCaseTypeFive = ({
  visible,
  caseDetail,
  waiting,
  onRequestClose,
  setValue,
}: ModalConfirmCaseTypeFiveProps) => {
  const dialog = useRef<AlertsModalHandle>(null);
  // The parent needs the dialog handle to show its letter, so nothing is proposed while the dialog
  // is not mounted.
  const propose = (arrangement: LessonArrangement) => dialog.current && setValue(arrangement, dialog.current);
  // The dialog is closed first because it is rendered outside the sheet and would otherwise remain
  // after the sheet has gone. On a hidden sheet there is nothing to close, so the parent is not
  // called.
  const giveWay = () => {
    if (!visible) return;
    dialog.current?.closeModal();
    onRequestClose();
  };
  return (
    <>
      <SheetPanel isVisible={visible} label={t('ModalConfirmCase.confirmtutorial')} cancel={onRequestClose}>
        <Pages
          caseDetail={caseDetail}
          onClose={onRequestClose}
          onOvertaken={giveWay}
          onProposed={() => dialog.current?.closeModal()}
          onPropose={propose}
          onProblem={(problem) => dialog.current?.openModal(problemDialog(problem))}
        />
        <InputGuard />
        <BusyLayer waiting={waiting} />
      </SheetPanel>
      <AlertsModal ref={dialog} />
    </>
  );
};

interface PagesProps {
  caseDetail: MatchCaseRecord;
  onClose: () => void;
  /** Called when the other side has proposed, cancelled or answered first. */
  onOvertaken: () => void;
  /** Called when the server has the user's proposal, even if its reply was lost and a failure was shown. */
  onProposed: () => void;
  onPropose: (arrangement: LessonArrangement) => void;
  onProblem: (problem: Problem) => void;
}

const Pages = ({ caseDetail, onClose, onOvertaken, onProposed, onPropose, onProblem }: PagesProps) => {
  const [page, setPage] = useState<'main' | 'fee' | 'hours' | 'firstLesson' | 'success'>('main');
  // These three states copy the record once, on mounting. Later updates of the record therefore
  // leave the user's entries alone. For the fee and the length, 0 stands for not chosen.
  const [price, setPrice] = useState(caseDetail.Price ?? 0);
  const [timePerLesson, setTimePerLesson] = useState(caseDetail.HourPerLesson ?? 0);
  const [lessonGroup, setLessonGroup] = useState(caseDetail.LessonDateTime ?? []);
  // A time of 0 is treated like a missing one, so the row shows the tag that asks for a choice.
  const firstLessonTime = lessonGroup[0]?.Time || undefined;
  const isReady = price > 0 && timePerLesson > 0 && firstLessonTime !== undefined;

  // Starts with the status found on mounting, so a case that is already proposed by then does not
  // count as a change.
  const seenStatus = useRef(caseDetail.Status);
  // Without a dependency list this runs after every render, and the comparison with `seenStatus`
  // makes it act once per change. The ref is updated before the callbacks, so the render caused by
  // `setPage` finds nothing new.
  useEffect(() => {
    const { Status } = caseDetail;
    if (Status === seenStatus.current) return;
    seenStatus.current = Status;
    // The user's own side having proposed leads to the success page. For a student,
    // `studentProposed` does so, while `tutorProposed` falls through to the test below.
    if (Status === (isTutor() ? CaseStatus.tutorProposed : CaseStatus.studentProposed)) {
      setPage('success');
      // Removes a letter or failure message that may still cover the sheet, so that the success
      // page can be seen.
      onProposed();
    } else if (Status > CaseStatus.talking || page === 'success') onOvertaken();
  });

  const lengthOf = (units: number) => lengthValue(caseDetail, units);
  const toMain = () => setPage('main');
  // Wraps a setter so that confirming an editor stores its value and then returns to the main
  // page.
  const returning = (take: (value: number) => void) => (value: number) => {
    take(value);
    toMain();
  };
  // The button reacts even while grey, so both tests are needed here. A notice problem is reported
  // first; if there is none but a term is missing, for example a fee of 0, the tap does nothing.
  const confirm = () => {
    const problem = noticeProblem(caseTypeOf(caseDetail), firstLessonTime, serverTime());
    if (problem) onProblem(problem);
    else if (isReady) onPropose({ price, firstLessonTime, hourPerLesson: timePerLesson, lessonGroup });
  };

  // An editor is mounted only while its page is shown. It therefore starts from the stored value
  // each time, and going back drops what was not confirmed.
  switch (page) {
    case 'fee':
      return (
        <SliderPage
          title={feeLabel(caseDetail)}
          range={{ minimumValue: minPriceOf(caseDetail), maximumValue: 1000, step: 10 }}
          start={price}
          format={feeValue}
          goBack={toMain}
          confirm={returning(setPrice)}
        />
      );
    case 'hours':
      return (
        <SliderPage
          title={t('ModalConfirmCase.eachhr')}
          range={lengthRange(caseDetail)}
          start={timePerLesson}
          format={lengthOf}
          goBack={toMain}
          confirm={returning(setTimePerLesson)}
        />
      );
    // The calendar offers the current month and three more. The chosen time replaces the whole
    // group with a single lesson.
    case 'firstLesson':
      return (
        <FirstLessonSubView
          maxMonth={3}
          defaultValue={firstLessonTime}
          goBack={toMain}
          confirm={returning((time) => setLessonGroup([lessonAt(time)]))}
        />
      );
    case 'success':
      return <SuccessPage onClose={onClose} />;
    case 'main':
      return (
        <SheetPage
          title={t('ModalConfirmCase.confirmtutorial')}
          button="ModalConfirmCase.confirmtutorial"
          isReady={isReady}
          goBack={onClose}
          onPress={confirm}
        >
          <SettingRow label={feeLabel(caseDetail)} value={feeValue(price)} onPress={() => setPage('fee')} />
          <SettingRow
            label={t('ModalConfirmCase.eachhr')}
            value={lengthOf(timePerLesson)}
            onPress={() => setPage('hours')}
          />
          <SettingRow
            label={t('ModalConfirmCase.firstLessonTime')}
            value={firstLessonTime ? inHongKong(firstLessonTime).format('YYYY/MM/DD HH:mm') : <ChooseTag />}
            onPress={() => setPage('firstLesson')}
          />
        </SheetPage>
      );
  }
};

/**
 * Passed as the row's value, so SettingRow shows this tag in place of its own plain request to
 * choose.
 */
const ChooseTag = () => (
  <ButtonsRow
    size={Sizes.T7}
    color={Colors.Logo}
    viewStyles={styles.tag}
    tx="ModalConfirmCase.please_choose"
  />
);

interface SliderPageProps {
  title: string;
  range: SliderRange;
  start: number;
  /**
   * May return undefined, as `feeValue` does for 0.
   */
  format: (value: number) => string | undefined;
  goBack: () => void;
  confirm: (value: number) => void;
}

const SliderPage = ({ title, range, start, format, goBack, confirm }: SliderPageProps) => {
  // An unset value of 0 begins at the lowest allowed one. With a minimum of 100, confirming
  // without moving the slider stores 100.
  const [value, setValue] = useState(start || range.minimumValue);
  return (
    <SheetPage title={title} goBack={goBack} onPress={() => confirm(value)}>
      <SliderSetting label={title} range={range} value={value} format={format} onChange={setValue} />
    </SheetPage>
  );
};

/**
 * No `goBack` is given, so the page has no arrow and leads only to closing, not back to the terms
 * already sent.
 */
const SuccessPage = ({ onClose }: { onClose: () => void }) => {
  const otherSide = { value: otherSideWord() };
  return (
    <SheetPage
      title={t('ModalConfirmCase.confirmtutorial')}
      button="ModalConfirmCase.known"
      onPress={onClose}
    >
      <View style={styles.success}>
        <Icon name="icon_create_case_success" size={110} />
        <ButtonsRow bold size={Sizes.T2} color={Colors.DarkGray} tx="ModalConfirmCase.congratulations" />
        <ButtonsRow color={Colors.ContentGray}>{t('ModalConfirmCase.waitForAnswer', otherSide)}</ButtonsRow>
        <ButtonsRow size={Sizes.T7} color={Colors.SecondaryOrange}>
          {t('ModalConfirmCase.secondLesson', otherSide)}
        </ButtonsRow>
      </View>
    </SheetPage>
  );
};

const styles = StyleSheet.create({
  tag: {
    paddingHorizontal: 10,
    paddingVertical: 3,
    borderRadius: 12,
    borderWidth: 1,
    borderColor: Colors.Logo,
  },
  success: { paddingTop: 24, paddingBottom: 8, alignItems: 'center', gap: 10 },
});
