/*
 * Shows a question with a button for each option, sends the chosen option to the backend, and then
 * lets the owner go on. Both ways out meet in `finish`: after the request for an answer, or
 * straight from an effect when there is nothing to choose. The owner holds the visibility, so the
 * dialog stays until `visible` changes.
 */
import { useEffect, useEffectEvent } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useAsk } from '@/components/page/useAsk';
import { Colors } from '@/config/Colors';
import { requests } from '@/net/requests';
import { now } from '@/platform/clock';
import { ScreenDimensions } from '@/platform/screen';
import type { BackendQuestion } from '@/session/types';
import { Buttons } from '../buttons/Buttons';
import { Modals } from '../layers/Modals';
import { BusyLayer } from '../page/BusyLayer';
import { useBusy } from '../page/useBusy';
import { Sizes } from '../Sizes';
import { ButtonsRow } from '../text/ButtonsRow';

export interface ModalSurveyQuestionProps {
  visible: boolean;
  /**
   * Must be there before `visible` becomes true. A missing `config` counts as a question without
   * answers, and is skipped at once.
   */
  config?: BackendQuestion;
  /** Must set `visible` to false. */
  onRequestClose?: () => void;
  /** Called after `onRequestClose`, to go on. */
  callback?: () => void;
}

/** Asks a question with answers to choose from. Only an answer closes it. Without any answers it is skipped. */
export const ModalSurveyQuestion = ({
  visible,
  config: { Key = '', Question, Options = [] } = {},
  onRequestClose,
  callback,
}: ModalSurveyQuestionProps) => {
  const ask = useAsk();
  const [isBusy, whileBusy] = useBusy();
  const hasAnswers = Options.length > 0;

  const finish = () => {
    onRequestClose?.();
    callback?.();
  };
  // An effect event calls the latest callbacks without being a dependency. As a dependency,
  // `finish` is new at each drawing and would run the effect, and so the callbacks, again and
  // again.
  const skip = useEffectEvent(finish);
  useEffect(() => {
    if (visible && !hasAnswers) skip();
  }, [visible, hasAnswers]);

  const answer = (Ans: string) =>
    whileBusy(async () => {
      // `finish` waits for this request. If it throws, the lines after it don't run and the
      // question stays open.
      await ask(requests.updateAccountSurvey({ uniqueID: `survey-${now()}`, Key, Question, Ans }));
      finish();
    });

  // `hasAnswers` is checked here too, because the effect runs only after drawing: an empty card
  // could show up before the skip.
  return (
    <Modals
      isVisible={visible && hasAnswers}
      cancelable={false}
      disableBack
      justifyContent="center"
      label={Question}
    >
      <View style={styles.card}>
        <ScrollView bounces={false} contentContainerStyle={styles.content}>
          <ButtonsRow bold color={Colors.DarkGray} viewStyles={styles.question}>
            {Question}
          </ButtonsRow>
          {Options.map((option) => (
            <Buttons key={option} style={styles.option} onPress={() => answer(option)}>
              <ButtonsRow size={Sizes.T5} color={Colors.Trousers} textAlign="center">
                {option}
              </ButtonsRow>
            </Buttons>
          ))}
        </ScrollView>
        <BusyLayer waiting={isBusy ? 'change' : undefined} />
      </View>
    </Modals>
  );
};

/**
 * `overflow` clips the busy layer to the card's round corners. On a screen 800 high the card stops
 * growing at 640, and the options scroll.
 */
const styles = StyleSheet.create({
  card: {
    width: '85%',
    maxHeight: 0.8 * ScreenDimensions.height,
    borderRadius: Sizes.selectorRadius,
    overflow: 'hidden',
    backgroundColor: Colors.white,
  },
  content: { padding: 20, gap: 12 },
  question: { marginBottom: 8 },
  option: {
    minHeight: 44,
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderRadius: 22,
    borderWidth: 1,
    borderColor: Colors.Logo,
    justifyContent: 'center',
  },
});
