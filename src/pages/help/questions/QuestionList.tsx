/*
 * Renders one part of the FAQ as a scrolling list in which a tap on a question opens or closes its
 * answer. The entries are picked once, and the names of the open ones are kept in state, so
 * several answers can be open together. Opening also logs an event and starts the shared fade, and
 * the last entry brings the list down to its end.
 */
import { useEffect, useRef, useState } from 'react';
import { Animated, Easing, ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { NATIVE_DRIVER } from '@/components/layers/useFade';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Paragraph } from '@/components/text/Paragraph';
import { Colors } from '@/config/Colors';
import type { FAQEntry } from '@/data/faq';
import { Icon } from '@/img/Icon';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { selectFAQ } from '@/managers/faq';
import { ScholarshipTable } from '@/marketplace/money/ScholarshipInfo';
import { CourseChargeTable } from '@/marketplace/money/TutorCourseChargeDetailView';
import { without } from '@/tools/lists';

export type Asker = 'Student' | 'Tutor';

const INK = '#656565';
const FADE = { toValue: 1, duration: 1000, easing: Easing.linear, useNativeDriver: NATIVE_DRIVER };
/** Waits until the last answer is laid out, then the list scrolls to it. */
const SCROLL_DELAY = 200;

/** Questions that unfold their answers. Only the first answer to open fades in. */
export const QuestionList = ({ asker, part }: { asker: Asker; part: NonNullable<FAQEntry['part']> }) => {
  // Chosen on the first render only. A later change of asker or part would not refresh the
  // entries; that takes a new mount.
  const [faqItem] = useState(() => selectFAQ({ type: asker, part }));
  const [opened, setOpened] = useState<string[]>([]);
  // One value serves all answers and is not set back to 0. The first opening takes it from 0 to 1
  // within a second; later ones animate from 1 to 1 and appear at once.
  const [opacity] = useState(() => new Animated.Value(0));
  const list = useRef<ScrollViewInstance>(null);
  const scrolling = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Clears a scroll that is still waiting when the list unmounts.
  useEffect(() => () => clearTimeout(scrolling.current), []);

  const toggle = (name: string) => {
    // Closing ends here, so it is neither logged nor animated.
    if (opened.includes(name)) return setOpened(without(opened, name));
    AnalyticsManager.logEvent(`C_${asker}_QA_${part}_${name}`);
    setOpened([...opened, name]);
    Animated.timing(opacity, FADE).start();
    // The last answer opens below its question, perhaps out of sight, hence the scroll. With no
    // entries, at(-1) gives undefined and the optional chaining copes with it.
    if (name === faqItem.at(-1)?.name)
      scrolling.current = setTimeout(() => list.current?.scrollToEnd(), SCROLL_DELAY);
  };

  return (
    <ScrollView ref={list}>
      {faqItem.map(({ name, question, answer }) => {
        const isOpen = opened.includes(name);
        return (
          <Buttons key={name} aria-expanded={isOpen} style={styles.row} onPress={() => toggle(name)}>
            <View style={styles.question}>
              <ButtonsRow color={isOpen ? Colors.DarkGray : INK} viewStyles={styles.text}>
                {question}
              </ButtonsRow>
              <Icon name={isOpen ? 'icon_collapse_grey' : 'icon_expand_grey'} size={17} />
            </View>
            {isOpen && (
              <Animated.View style={[styles.answer, { opacity }]}>
                <Paragraph style={{ color: INK }}>{answer}</Paragraph>
                {name === 'scholarship' && <ScholarshipTable />}
                {name === 'courseCharge' && <CourseChargeTable stripeColor="#E8F5F3" />}
              </Animated.View>
            )}
          </Buttons>
        );
      })}
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  row: {
    paddingHorizontal: Sizes.paddingLeft,
    paddingVertical: 18,
    borderBottomWidth: 1,
    borderBottomColor: Colors.horizontalDivider,
  },
  question: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  text: { flex: 1 },
  answer: { marginTop: 10, gap: 10 },
});
