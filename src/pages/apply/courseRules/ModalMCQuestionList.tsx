/*
 * Runs a multiple-choice quiz in a modal: one question per tab, then a verdict. The chosen answers
 * live in the outer component, while the current tab, the notice about gaps and the verdict live
 * in the attempt inside it. Finishing on the last question checks the answers; gaps raise the
 * notice, and a full set gives a pass or a fail. The result is reported as soon as it is known,
 * before the tutor presses the verdict's button.
 */
import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { ButtonText } from '@/components/buttons/ButtonText';
import { Modals } from '@/components/layers/Modals';
import { Sizes } from '@/components/Sizes';
import { TopTabs } from '@/components/tabs/TopTabs';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t, textsOf } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import type { IconName } from '@/img/icons';
import { ScreenDimensions } from '@/platform/screen';
import { QuestionView } from './QuestionView';
import { type Answers, checkAns, type MCQuestion } from './quiz';

const text = textsOf('ModalChatroomRuleQuiz');

interface QuizProps {
  questions: readonly MCQuestion[];
  successContent?: ReactNode;
  failedContent?: ReactNode;
  /**
   * Called once the answers are judged right, while the verdict appears; `confirm` follows later,
   * on the press of its button.
   */
  onSuccess?: () => void;
  /**
   * Called when at least one answer is wrong, but not when answers are missing.
   */
  onFailed?: () => void;
  /** Called when the tutor leaves the quiz without passing. */
  cancel?: () => void;
  /** Called when the tutor has passed and presses the button to go on. */
  confirm?: () => void;
}

const Verdict = ({
  icon,
  onPress,
  children,
}: {
  icon: IconName;
  onPress?: () => void;
  children: ReactNode;
}) => (
  <View style={styles.verdict}>
    <Icon name={icon} size={96} />
    {children}
    <ButtonText text={t('General.confirm')} style={styles.button} onPress={onPress} />
  </View>
);

/**
 * The rest properties are the host's verdict contents and callbacks, kept together as `host`.
 */
const Attempt = ({
  questions,
  answers,
  setAnswers,
  ...host
}: QuizProps & { answers: Answers; setAnswers: (answers: Answers) => void }) => {
  const [currentTag, setCurrentTag] = useState(0);
  const [isIncomplete, setIsIncomplete] = useState(false);
  // Has three states: undefined while the quiz is being answered, an empty list after a pass, and
  // the places of the wrong answers after a fail.
  const [errorList, setErrorList] = useState<number[]>();
  // Undefined when there are no questions, in which case neither the question nor the button below
  // it is rendered.
  const question = questions[currentTag];
  const isLast = currentTag === questions.length - 1;

  // No list from `checkAns` means that the quiz is incomplete, so the notice appears and nothing
  // else changes. An empty list is truthy and goes on as a pass.
  const finish = () => {
    const wrong = checkAns(questions, answers);
    setIsIncomplete(!wrong);
    if (!wrong) return;
    // Keeps the right answers for a later attempt. With answers A, C, B and `wrong` as [1], the
    // result is A, undefined, B; the places stay in line with the questions.
    setAnswers(answers.map((answer, place) => (wrong.includes(place) ? undefined : answer)));
    setErrorList(wrong);
    (wrong.length === 0 ? host.onSuccess : host.onFailed)?.();
  };
  // Moving to another tab removes the notice, while pressing the current tab leaves it. The next
  // button may skip this function because the notice arises on the last question, which has no
  // next button and is left through the tabs.
  const showQuestion = (place: number) => {
    if (place !== currentTag) setIsIncomplete(false);
    setCurrentTag(place);
  };
  // Maps over the questions and not the answers, so the list has one place per question even when
  // it starts empty. Choosing B on the second of three gives undefined, B, undefined.
  const choose = (key: string) =>
    setAnswers(questions.map((_, place) => (place === currentTag ? key : answers[place])));

  if (errorList?.length === 0)
    return (
      <Verdict icon="icon_circle_tick_blue" onPress={host.confirm}>
        {host.successContent}
      </Verdict>
    );
  // A fail offers no retry here: its button calls `cancel`. Places count from zero, so [0, 2] is
  // shown to the tutor as 1, 3.
  if (errorList)
    return (
      <Verdict icon="icon_circle_cross_orange" onPress={host.cancel}>
        {host.failedContent}
        <ButtonsRow bold color={Colors.SecondaryOrange}>
          {`${text('failed_question')}: ${text('failed_question_pre')}${errorList.map((place) => place + 1).join(', ')}${text('failed_question_suf')}`}
        </ButtonsRow>
      </Verdict>
    );
  // The scroll view is keyed by the tab, so a new question starts at its top and doesn't inherit
  // the previous scroll position.
  return (
    <>
      <ButtonsRow
        role="heading"
        bold
        size={Sizes.T2}
        color={Colors.DarkGray}
        viewStyles={styles.title}
        tx="ModalChatroomRuleQuiz.title"
      />
      <Buttons
        aria-label={t('General.close')}
        viewStyles={styles.corner}
        style={styles.cross}
        onPress={host.cancel}
      >
        <Icon name="icon_cross" size={20} />
      </Buttons>
      <TopTabs
        tabs={questions.map((_, id) => ({ id, name: String(id + 1) }))}
        shown={currentTag}
        color={Colors.Logo}
        lineHeight={4}
        onPress={showQuestion}
      />
      {question && (
        <>
          <ScrollView key={currentTag}>
            <QuestionView {...question} chosen={answers[currentTag]} onChoose={choose} />
          </ScrollView>
          <View style={styles.foot}>
            {isIncomplete && (
              <ButtonsRow
                role="alert"
                size={Sizes.T7}
                color={Colors.NotificationRed}
                tx="Modal.ans_all_question"
              />
            )}
            <ButtonText
              text={isLast ? t('General.done') : text('next')}
              style={styles.button}
              onPress={isLast ? finish : () => setCurrentTag(currentTag + 1)}
            />
          </View>
        </>
      )}
    </>
  );
};

/** Each opening starts at the first question. Right answers stay chosen, wrong ones are cleared. */
export const ModalMCQuestionList = ({ modalVisible, ...quiz }: QuizProps & { modalVisible: boolean }) => {
  // Held here and not in `Attempt`, so the answers survive when an attempt is unmounted. Moving
  // this state inward would lose the right answers between openings.
  const [answers, setAnswers] = useState<Answers>([]);
  return (
    <Modals
      isVisible={modalVisible}
      label={text('title')}
      cancelable={false}
      cancel={quiz.cancel}
      justifyContent="center"
    >
      <View style={styles.card}>
        <Attempt {...quiz} answers={answers} setAnswers={setAnswers} />
      </View>
    </Modals>
  );
};

const styles = StyleSheet.create({
  card: {
    width: '90%',
    // A lower card would hide all answers but the first on a short screen.
    height: Math.max(0.7 * ScreenDimensions.height, 530),
    maxHeight: '96%',
    borderRadius: Sizes.selectorRadius,
    overflow: 'hidden',
    backgroundColor: Colors.white,
  },
  title: { height: 48, alignItems: 'center', justifyContent: 'center' },
  corner: { position: 'absolute', right: 0 },
  cross: { padding: 14 },
  foot: { paddingTop: 8, paddingBottom: 16, alignItems: 'center', gap: 6 },
  verdict: { flex: 1, padding: 28, alignItems: 'center', justifyContent: 'center', gap: 24 },
  button: { width: 200 },
});
