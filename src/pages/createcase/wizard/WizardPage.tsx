/*
 * Frames one wizard question with its title, progress bar, header and send button. The step
 * selects the question's body and its optional check from `QUESTIONS`; answers and the step itself
 * belong to the parent. A body may store a value with `change` or finish the question with
 * `answer`, while the header's next button first checks that the question is answered. Leaving
 * goes through a dialog, unless the parent gives the arrow its own action.
 */
import { Keyboard, StyleSheet, View } from 'react-native';
import { ButtonText } from '@/components/buttons/ButtonText';
import { doubleTap } from '@/components/buttons/doubleTap';
import { showToast } from '@/components/dialogs/showToast';
import { HeaderCross, HeaderWord } from '@/components/page/HeaderButtons';
import { Page } from '@/components/page/Page';
import { usePage } from '@/components/page/usePage';
import { Colors } from '@/config/Colors';
import { LessonPlace } from '@/data/caseKinds';
import { t } from '@/i18n/Translations';
import { HighlightMessage } from '@/marketplace/notices/HighlightMessage';
import { DailyLimitCheck } from '../DailyLimitCheck';
import { leaveDialog } from '../explanations';
import { useFeeDialog } from '../price/useFeeDialog';
import { type Answers, priceFacts } from './answers';
import { logTap, type QuestionProps } from './question';
import { type NextCheck, QUESTIONS, titleOf } from './questions';
import { percentDone, placeOf, type Step } from './steps';

interface WizardPageProps extends Pick<QuestionProps, 'answers' | 'change' | 'answer'> {
  step: Step;
  /** The record's `LessonPlace` while one of its answers is being changed; undefined for a new case. */
  editedPlace?: number;
  /**
   * Shows the send button on steps before `requests`, where it appears anyway.
   */
  isShowSubmitButton?: boolean;
  /** Without it, the arrow asks whether to leave. */
  onBack?: () => void;
  onLeave: () => void;
  onSend: () => void;
}

/** The wizard's frame with one question. */
export const WizardPage = (props: WizardPageProps) => {
  // `answer` is left out here because the wrapper below takes that name and calls `props.answer`.
  const { step, answers, change, editedPlace, isShowSubmitButton, onBack, onLeave, onSend } = props;
  const page = usePage('S_Student_CreateCase');
  const feeDialog = useFeeDialog('wizard', priceFacts(answers));
  const { Body, next } = QUESTIONS[step];

  // The keyboard is closed and the scene change noted before the parent hears of the answer and
  // can replace the question.
  const answer = (changes: Partial<Answers>) => {
    Keyboard.dismiss();
    doubleTap.noteSceneChange();
    props.answer(changes);
  };
  // With `logsFirst` the tap is logged even when the answer is missing; otherwise only a
  // successful one is. The empty object adds no changes, as the values checked are already in
  // `answers`.
  const checkAndGoOn = ({ isAnswered, missing, event, logsFirst }: NextCheck) => {
    if (logsFirst || isAnswered(answers)) logTap(event);
    if (isAnswered(answers)) answer({});
    else showToast(t(`Tab2_Student.CreateCase.${missing}`));
  };
  // Logs twice if the student does leave: once with the page when asking, and once without it on
  // confirmation. The dialog gets the share still to do, so 40 percent done gives "60%".
  const askToLeave = () => {
    logTap('Back', { page: placeOf(step) });
    const leave = () => {
      logTap('Back');
      onLeave();
    };
    page.openDialog(leaveDialog(`${100 - percentDone(step)}%`, leave));
  };

  // A question without `next` has no button to go on, so the cross takes its place.
  const headerRight = next ? (
    <HeaderWord tx="General.nextStep" onPress={() => checkAndGoOn(next)} />
  ) : (
    <HeaderCross onPress={askToLeave} />
  );
  // The back key asks before leaving even when `onBack` is given; only the arrow uses that.
  // `editedPlace` is compared with undefined rather than tested for truth, so a place numbered 0
  // would still count as editing.
  return (
    <Page
      isForm
      page={page}
      title={titleOf(step, answers)}
      header={{ headerRight, border: false }}
      onBack={onBack ?? askToLeave}
      onBackKey={askToLeave}
      footer={
        (step === 'requests' || isShowSubmitButton) && <ButtonText text={t('Case.send')} onPress={onSend} />
      }
    >
      <ProgressBar percent={percentDone(step)} />
      <HighlightMessage id="createCase" />
      <Body
        {...{ page, answers, change, answer, feeDialog }}
        isEdit={editedPlace !== undefined}
        isOnline={(editedPlace ?? answers.tutorialModeOne) === LessonPlace.online}
      />
      <DailyLimitCheck />
    </Page>
  );
};

/**
 * Expects a percentage from 0 to 100, used both as the bar's width and as the value for screen
 * readers.
 */
const ProgressBar = ({ percent }: { percent: number }) => (
  <View
    role="progressbar"
    aria-label={t('Tab2_Student.CreateCase.progress')}
    aria-valuenow={percent}
    style={styles.track}
  >
    <View style={[styles.done, { width: `${percent}%` }]} />
  </View>
);

const styles = StyleSheet.create({
  track: { height: 3, backgroundColor: Colors.horizontalDivider },
  done: { flex: 1, backgroundColor: Colors.Logo },
});
