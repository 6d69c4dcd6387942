/*
 * Supplies the building blocks that the confirmation letters share: the column, remarks with an
 * icon, folding panels, rows of name and value, and the coupon link. The larger blocks are made of
 * the smaller ones, so a change to the icon row or to the fact row reaches every remark or lesson
 * list built on it. Data flows one way, from the letter's data through the text helpers into the
 * rows. The one piece of state is whether a folding panel is open.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { ExpandAnimationView } from '@/components/lists/FoldingPanel';
import { Sizes } from '@/components/Sizes';
import { Paragraph } from '@/components/text/Paragraph';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import type { IconName } from '@/img/icons';
import { feeLabel, lengthText } from '@/marketplace/case/caseTexts';
import type { LessonDateTime } from '@/net/records';
import { fitToWidth } from '@/tools/layout';
import { dateText, lessonName, letterText, timeText } from './lessonTexts';
import { type ConfirmationLetterData, caseOfLetter } from './letterData';

export const Letter = ({ children }: { children: ReactNode }) => (
  <View style={styles.letter}>{children}</View>
);

/** A paragraph beside an icon. */
export const Point = ({ icon = 'icon_alert_orange', children }: { icon?: IconName; children: ReactNode }) => (
  <View style={styles.point}>
    <View style={styles.sign}>
      <Icon name={icon} size={16} />
    </View>
    <View style={styles.fill}>{children}</View>
  </View>
);

/**
 * Without an icon, `undefined` is passed on, so the default orange alert of `Point` applies.
 */
export const Remark = ({ icon, children }: { icon?: IconName; children: ReactNode }) => (
  <Point icon={icon}>
    <Paragraph>{children}</Paragraph>
  </Point>
);

interface FoldingRemarkProps {
  text: string;
  link: string;
  /**
   * True shows the panel open from the first render, without the unfolding animation.
   */
  startsOpen?: boolean;
  children: ReactNode;
}

/** A remark whose last words fold and unfold a panel. A closed panel unfolds by itself at first, to be noticed. */
export const FoldingRemark = ({ text, link, startsOpen = false, children }: FoldingRemarkProps) => {
  const [isOpen, setIsOpen] = useState(startsOpen);
  // Runs once after the first render, so a panel that started closed is seen to unfold. The empty
  // dependency list matters: if the effect ran again, it would reopen a panel that the reader has
  // folded. With `startsOpen` it sets the value that is already there.
  useEffect(() => setIsOpen(true), []);
  return (
    <View>
      <Point>
        <Buttons
          aria-label={text + link}
          aria-expanded={isOpen}
          hitSlop={8}
          style={styles.words}
          onPress={() => setIsOpen(!isOpen)}
        >
          <Paragraph>{text}</Paragraph>
          <View style={styles.linkWithArrow}>
            <Paragraph style={styles.link}>{link}</Paragraph>
            <Icon name={isOpen ? 'icon_collapse_grey' : 'icon_expand_grey'} size={14} color={Colors.Logo} />
          </View>
        </Buttons>
      </Point>
      <ExpandAnimationView expanded={isOpen} style={styles.panel}>
        {children}
      </ExpandAnimationView>
    </View>
  );
};

interface FactProps {
  name: string;
  /**
   * May be left out for a row that is a single text, as in the fee tab of the course letter.
   */
  value?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** A name on the left and its value on the right, or below if both don't fit on one line. */
export const Fact = ({ name, value, style }: FactProps) => (
  <View style={[styles.fact, style]}>
    <Paragraph style={styles.name}>{name}</Paragraph>
    <Paragraph style={styles.value}>{value}</Paragraph>
  </View>
);

export const PriceAndLength = ({ data }: { data: ConfirmationLetterData }) => {
  // Puts the letter's price and hours over those of the case before the texts are made. With a
  // case price of 999 and a letter price of 200, the line says $200. A letter without a price
  // shows $0.
  const record = caseOfLetter(data);
  return (
    <>
      <Paragraph>{`${feeLabel(record)}: $${record.Price}`}</Paragraph>
      <Paragraph>{letterText('classperhour', { value: lengthText(record) })}</Paragraph>
    </>
  );
};

/**
 * Places count from 0 and lesson names from 1, so place 1 is "第2堂". A missing list renders no
 * rows, and a lesson without a time keeps its name but has no value. Every second row is shaded,
 * starting with the second lesson, and the side padding is added only when there is more than one
 * lesson.
 */
export const LessonTimes = ({ lessons = [] }: { lessons?: readonly LessonDateTime[] }) => (
  <View>
    {lessons.map(({ Time }, place) => (
      <Fact
        key={lessonName(place + 1)}
        name={lessonName(place + 1) + letterText('date')}
        value={Time ? `${dateText(Time)}\n${timeText(Time)}` : undefined}
        style={[lessons.length > 1 && styles.lesson, place % 2 === 1 && styles.shaded]}
      />
    ))}
  </View>
);

export const CouponLink = ({ onPress }: { onPress: () => void }) => (
  <Buttons hitSlop={8} viewStyles={styles.end} onPress={onPress}>
    <Paragraph style={styles.link}>{`(${t('TutorConfirmationLetterView.click')})`}</Paragraph>
  </Buttons>
);

const FACT_SIZE = fitToWidth(Sizes.T6);

/**
 * The panel's left padding of 22 is the icon's 16 plus the gap of 6 in a point, which lines its
 * content up with the remark's text. A value grows to fill its line, so it stays at the right edge
 * even after wrapping below the name.
 */
const styles = StyleSheet.create({
  letter: { gap: 10, paddingBottom: 4 },
  point: { flexDirection: 'row', gap: 6 },
  sign: { height: 21, justifyContent: 'center' },
  fill: { flex: 1 },
  words: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 2 },
  linkWithArrow: { flexDirection: 'row', alignItems: 'center' },
  link: { color: Colors.Logo, textDecorationLine: 'underline' },
  panel: { gap: 4, paddingTop: 6, paddingLeft: 22 },
  fact: { paddingVertical: 4, flexDirection: 'row', flexWrap: 'wrap', columnGap: 8 },
  lesson: { paddingHorizontal: 5, columnGap: 0, borderRadius: Sizes.buttonRadius },
  shaded: { backgroundColor: Colors.Background1 },
  name: { fontSize: FACT_SIZE },
  value: { fontSize: FACT_SIZE, flexGrow: 1, textAlign: 'right', color: Colors.DarkGray },
  end: { alignSelf: 'flex-end' },
});
