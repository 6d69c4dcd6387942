/*
 * Shows a dialog with statements to be judged right or wrong, and lets the tutor go on once all
 * the judgments are correct. Both the statements and the columns are tables that pair a text key
 * with a boolean, so marking an answer is a comparison of two booleans. The answers live in the
 * quiz itself, and the caller hears just of confirming or cancelling.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { PillButton } from '@/components/buttons/PillButton';
import { Tick } from '@/components/fields/TickBox';
import { Modals } from '@/components/layers/Modals';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Paragraph } from '@/components/text/Paragraph';
import { Colors } from '@/config/Colors';
import { t, textsOf } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { NamedPicture } from '@/img/NamedPicture';

const text = textsOf('ModalChatroomRuleQuizTutor');

/**
 * Each text key with the correct judgment. The key also names the answer in the quiz's state, so
 * keys must be unique.
 */
const STATEMENTS = [
  ['question1', true],
  ['question2', false],
  ['question3', false],
  ['question4', false],
  ['question5', true],
] as const;

/**
 * Each column with the answer that ticking it stands for.
 */
const COLUMNS = [
  ['column_correct', true],
  ['column_wrong', false],
] as const;

/**
 * Tells whether the tutor judged correctly, not whether the statement is true. Ticking the wrong
 * column for a false statement earns the tick.
 */
const Mark = ({ isRight }: { isRight: boolean }) => (
  <NamedPicture aria-label={t(`Tab3_Tutor.TutorShortTermCaseNoticePage.${isRight ? 'right' : 'wrong'}`)}>
    <Icon name={isRight ? 'btn_tick_selected' : 'icon_circle_cross_orange'} size={18} />
  </NamedPicture>
);

interface QuizProps {
  /**
   * Can't be called before all answers are correct, as the button has no handler until then.
   */
  confirm: () => void;
  cancel: () => void;
}

const Quiz = ({ confirm, cancel }: QuizProps) => {
  // A missing or undefined entry means unanswered, which differs from false, the answer of the
  // second column.
  const [answers, setAnswers] = useState<Record<string, boolean | undefined>>({});
  // Strict comparison makes blanks fail: for 'question2' the correct answer is false, and
  // undefined isn't equal to it. A looser test for falsy values would accept an untouched
  // statement.
  const isAllCorrect = STATEMENTS.every(([question, isTrue]) => answers[question] === isTrue);
  return (
    <ScrollView style={styles.card} contentContainerStyle={styles.content}>
      <ButtonsRow role="heading" bold size={Sizes.T2} color={Colors.Logo} textAlign="center">
        {text('title')}
      </ButtonsRow>
      <View style={styles.row}>
        <View style={styles.statement} />
        {COLUMNS.map(([column]) => (
          <ButtonsRow key={column} size={Sizes.T6} color={Colors.DarkGray} viewStyles={styles.box}>
            {text(column)}
          </ButtonsRow>
        ))}
      </View>
      {STATEMENTS.map(([question, isTrue]) => (
        <View key={question} role="group" aria-label={text(question)} style={styles.row}>
          <View style={[styles.row, styles.statement]}>
            <View style={styles.mark}>
              {answers[question] !== undefined && <Mark isRight={answers[question] === isTrue} />}
            </View>
            <Paragraph style={styles.words}>{text(question)}</Paragraph>
          </View>
          {COLUMNS.map(([column, answer]) => {
            // An unanswered statement ticks neither column. Pressing the ticked box clears the
            // answer, and pressing the other one replaces it, so the two are never ticked together
            // although they are checkboxes.
            const isChosen = answers[question] === answer;
            return (
              <View key={column} style={styles.box}>
                <Buttons
                  role="checkbox"
                  aria-label={text(column)}
                  aria-checked={isChosen}
                  hitSlop={11}
                  onPress={() => setAnswers({ ...answers, [question]: isChosen ? undefined : answer })}
                >
                  <Tick isTicked={isChosen} />
                </Buttons>
              </View>
            );
          })}
        </View>
      ))}
      <PillButton
        text={text('enter_chatroom')}
        color={isAllCorrect ? Colors.SecondaryOrange : Colors.LightGray}
        style={styles.button}
        onPress={isAllCorrect ? confirm : undefined}
      />
      <PillButton
        isOutlined
        text={t('General.cancel')}
        color={Colors.RegularGray}
        style={styles.button}
        onPress={cancel}
      />
    </ScrollView>
  );
};

/** Five statements. Each answer is marked at once, and every opening starts blank. */
export const ModalChatroomRuleQuiz = ({ modalVisible, ...quiz }: QuizProps & { modalVisible: boolean }) => (
  <Modals
    justifyContent="center"
    isVisible={modalVisible}
    cancelable={false}
    cancel={quiz.cancel}
    label={text('title')}
  >
    <Quiz {...quiz} />
  </Modals>
);

/**
 * The heading row and the statements use the same shares, 14 to 3 to 3, or 70, 15 and 15 percent
 * of the width, which keeps the boxes under their headings. `mark` holds its width of 24 while
 * empty, so the words don't shift when an answer is marked. Without `flexGrow: 0` the scroll view
 * could stretch beyond its content.
 */
const styles = StyleSheet.create({
  card: {
    width: '90%',
    flexGrow: 0,
    alignSelf: 'center',
    borderRadius: Sizes.selectorRadius,
    backgroundColor: Colors.white,
  },
  content: { padding: 16, gap: 14 },
  row: { flexDirection: 'row', alignItems: 'center' },
  statement: { flex: 14 },
  mark: { width: 24 },
  words: { flex: 1 },
  box: { flex: 3, alignItems: 'center' },
  button: { width: '100%' },
});
