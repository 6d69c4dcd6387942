/*
 * Shows one quiz question with its options as a radio group. It keeps no state: the parent passes
 * in the chosen key, and a press reports the key of the pressed option.
 */
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Paragraph } from '@/components/text/Paragraph';
import { Colors } from '@/config/Colors';
import type { MCQuestion } from './quiz';

interface QuestionViewProps extends MCQuestion {
  /**
   * A key of `options`, not the option's text. Undefined leaves every option unchecked.
   */
  chosen?: string;
  onChoose: (key: string) => void;
}

/**
 * The key doubles as the visible label, so key A with the text Yes reads "A. Yes". Options appear
 * in the object's own key order. Missing or empty hints take up no row.
 */
export const QuestionView = ({ question, hints, desp, options, chosen, onChoose }: QuestionViewProps) => (
  <View role="radiogroup" style={styles.question}>
    <ButtonsRow bold size={Sizes.T5} color={Colors.DarkGray}>
      {question}
    </ButtonsRow>
    {hints ? (
      <ButtonsRow size={Sizes.T8} color={Colors.RegularGray}>
        {hints}
      </ButtonsRow>
    ) : null}
    <Paragraph>{desp}</Paragraph>
    {Object.entries(options).map(([key, option]) => (
      <Buttons
        key={key}
        role="radio"
        aria-checked={key === chosen}
        style={[styles.option, key === chosen && styles.chosen]}
        onPress={() => onChoose(key)}
      >
        <ButtonsRow
          size={Sizes.T6}
          color={key === chosen ? Colors.white : Colors.Matterhorn}
        >{`${key}. ${option}`}</ButtonsRow>
      </Buttons>
    ))}
  </View>
);

const styles = StyleSheet.create({
  question: { paddingHorizontal: 20, paddingTop: 16, gap: 8 },
  option: {
    minHeight: 40,
    paddingHorizontal: 14,
    borderRadius: 8,
    justifyContent: 'center',
    backgroundColor: Colors.Background1,
  },
  chosen: { backgroundColor: Colors.Logo },
});
