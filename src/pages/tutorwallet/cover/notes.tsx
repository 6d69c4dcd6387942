/*
 * Holds the explanatory parts that the deposit and card views share: a tooltip with questions, the
 * privileges of binding a card, and a policy note.
 */
import { StyleSheet, View } from 'react-native';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Text } from '@/components/text/Text';
import { Tooltip } from '@/components/text/Tooltip';
import { Colors } from '@/config/Colors';
import { type TranslationKey, t } from '@/i18n/Translations';
import { selectFAQ } from '@/managers/faq';
import { BindCardAdvantages } from '@/marketplace/money/BindCardAdvantages';

/** An info icon that shows some of the tutors' common questions with their answers. */
export const QuestionsTooltip = ({ names }: { names: readonly string[] }) => (
  <Tooltip
    label={t('Tab4_Tutor.TutorAccountSummaryPage.Q&A')}
    width={300}
    text={selectFAQ({ type: 'Tutor', names }).map(({ name, question, answer }, place) => (
      <Text key={name}>
        {place > 0 && '\n\n'}
        <Text style={styles.question}>{question}</Text>
        {`\n${answer}`}
      </Text>
    ))}
  />
);

/**
 * The heading's key is built from isBound: true gives privilegeHeaderAfterBindCard, while false or
 * a missing value gives privilegeHeaderBeforeBindCard. Both keys must exist in the translations.
 * The deposit view passes nothing and so shows the 'Before' heading.
 */
export const Privileges = ({ isBound }: { isBound?: boolean }) => (
  <View style={styles.note}>
    <ButtonsRow
      bold
      role="heading"
      size={Sizes.T3}
      color={Colors.DarkGray}
      tx={`Tab4_Tutor.CreditCardPage.privilegeHeader${isBound ? 'After' : 'Before'}BindCard`}
    />
    <View style={styles.bar} />
    <BindCardAdvantages />
  </View>
);

/**
 * Takes translation keys, not finished texts, and leaves the lookup to ButtonsRow through tx. A
 * caller that passes translated words would have them treated as a key.
 */
export const Policy = ({ title, text }: { title: TranslationKey; text: TranslationKey }) => (
  <View style={styles.note}>
    <ButtonsRow bold size={Sizes.T5} color={Colors.DarkGray} textAlign="center" tx={title} />
    <ButtonsRow size={Sizes.T8} color={Colors.RegularGray} textAlign="center" tx={text} />
  </View>
);

const styles = StyleSheet.create({
  question: { fontWeight: 'bold', textDecorationLine: 'underline' },
  note: { alignItems: 'center', gap: 6 },
  bar: { width: 32, height: 3, marginBottom: 10, borderRadius: 2, backgroundColor: Colors.Logo },
});
