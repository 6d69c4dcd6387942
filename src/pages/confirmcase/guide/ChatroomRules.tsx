/*
 * Lists the rules of a chatroom as numbered paragraphs, one set for tutors and three for students.
 * The sets are plain data made of translation keys, and the texts are looked up only during
 * rendering. `Rules` draws whichever set the two exported views hand it, so a wording or an order
 * is changed in the data alone.
 */
import { StyleSheet, View } from 'react-native';
import { Sizes } from '@/components/Sizes';
import { Highlighted, Paragraph } from '@/components/text/Paragraph';
import { Colors } from '@/config/Colors';
import { type TranslationKey, t } from '@/i18n/Translations';

/** A part of a rule's paragraph, with a colour if it stands out. */
type Words = TranslationKey | [text: TranslationKey, color: string];

interface Rule {
  title: TranslationKey;
  /**
   * The parts are joined without a separator, so spaces and punctuation must come from the
   * translations.
   */
  body: Words[];
}

const TUTOR = 'Tab3_Tutor.TutorChatroomPage';
const STUDENT = 'Tab3_Student.StudentChatRoomPage';
const RED = Colors.NotificationRed;

const TUTOR_RULES: Rule[] = [
  {
    title: `${TUTOR}.phraseone`,
    body: [
      `${TUTOR}.phrasetwo`,
      [`${TUTOR}.phrasetwo_highlight`, RED],
      `${TUTOR}.phrasethree`,
      [`${TUTOR}.phrasethree_highlight`, RED],
      `${TUTOR}.phrasefour`,
    ],
  },
  {
    title: `${TUTOR}.phrasefive`,
    body: [`${TUTOR}.phraseseven`, [`${TUTOR}.phraseeight`, Colors.SecondaryOrange], `${TUTOR}.phrasenine`],
  },
  { title: `${TUTOR}.phrase13`, body: [`${TUTOR}.phrase14`] },
];

/**
 * The sets for students differ in the body of the second rule, which the caller picks.
 */
const studentRules = (confirming: 'phrase4' | 'phrase4_2'): Rule[] => [
  {
    title: `${STUDENT}.phrase0`,
    body: [
      `${STUDENT}.phrase1`,
      [`${STUDENT}.phrase1_highlight`, RED],
      `${STUDENT}.phrase2`,
      [`${STUDENT}.phrase2_highlight`, RED],
      `${STUDENT}.fullStop`,
    ],
  },
  { title: `${STUDENT}.phrase3`, body: [`${STUDENT}.${confirming}`] },
  { title: `${STUDENT}.phrase5`, body: [`${STUDENT}.phrase6`] },
];

/**
 * `satisfies` checks the sets but keeps their exact names, so `kind` accepts only `brief`,
 * `course` or `other`. A course has a fourth rule; the other two sets have three.
 */
const STUDENT_RULES = {
  /** Shown in the side panel, for every kind of case. */
  brief: studentRules('phrase4'),
  course: [...studentRules('phrase4'), { title: `${STUDENT}.phrase7`, body: [`${STUDENT}.phrase8`] }],
  other: studentRules('phrase4_2'),
} satisfies Record<string, Rule[]>;

/**
 * Plain strings need no key in a list, but elements do. The translation key serves as one, so a
 * highlighted part may occur only once in a body.
 */
const wordsOf = (words: Words) =>
  typeof words === 'string' ? (
    t(words)
  ) : (
    <Highlighted key={words[0]} color={words[1]}>
      {t(words[0])}
    </Highlighted>
  );

/**
 * Numbers come from the position, starting at 1, so reordering a set renumbers it. Titles are the
 * keys and must differ within a set.
 */
const Rules = ({ rules }: { rules: Rule[] }) => (
  <View style={styles.rules}>
    {rules.map(({ title, body }, place) => (
      <View key={title} style={styles.rule}>
        <Paragraph style={styles.number}>{`${place + 1}.`}</Paragraph>
        <View style={styles.words}>
          <Paragraph style={styles.title}>{t(title)}</Paragraph>
          <Paragraph style={styles.body}>{body.map(wordsOf)}</Paragraph>
        </View>
      </View>
    ))}
  </View>
);

export const TutorRuleCaseView = () => <Rules rules={TUTOR_RULES} />;

export const StudentRuleCaseView = ({ kind }: { kind: keyof typeof STUDENT_RULES }) => (
  <Rules rules={STUDENT_RULES[kind]} />
);

const styles = StyleSheet.create({
  rules: { gap: 10 },
  rule: { flexDirection: 'row', gap: 6 },
  number: { fontSize: Sizes.T4, color: Colors.black },
  words: { flex: 1, gap: 2 },
  title: { fontSize: Sizes.T4, color: Colors.SecondaryOrange },
  body: { color: Colors.RegularGray },
});
