/*
 * Renders the written part of a profile: the message that came with a request, and the tutor's
 * introduction with a line on interest beside its title. Both texts have contact details hidden
 * before they are shown, the message in the strict way. The introduction is folded to a few lines,
 * and a button unfolds it if an unseen second copy turns out taller than the folded one.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Paragraph } from '@/components/text/Paragraph';
import { Text } from '@/components/text/Text';
import { Colors } from '@/config/Colors';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { t } from '@/i18n/Translations';
import type { TutorInfoParams } from '@/managers/routeParams/tutorsearch';
import { ProfileSection } from '@/marketplace/tutor/ProfileSection';
import { interestedCount } from '@/marketplace/tutor/tutorFacts';
import { profileText, type ShownTutor, withoutContacts } from './profileRules';

const LINES = 3;

export const TutorMessage = ({ request }: { request: string }) => (
  <View style={styles.message}>
    <ButtonsRow bold size={Sizes.T6} color={Colors.Trousers} tx="TutorInfo.message" />
    <Paragraph>{withoutContacts(request, true)}</Paragraph>
  </View>
);

/**
 * Teaching experience follows after a bar only if Teach_exp is set; otherwise the count stands
 * alone.
 */
const interestLine = (tutor: ShownTutor): string => {
  const interest = `${interestedCount(tutor)}${t('TutorInfo.interestedppl')}`;
  return tutor.Teach_exp
    ? `${interest} | ${PreLoadDataManager.getTeachExpData(tutor.Teach_exp)}${t('General.teachExp')}`
    : interest;
};

/**
 * The aside depends on interestedValue alone, so with 0 or no value the teaching experience is
 * left out too.
 */
export const IntroSection = ({ tutor, params }: { tutor: ShownTutor; params: TutorInfoParams }) => (
  <ProfileSection
    title={t('TutorInfo.intro')}
    aside={
      (tutor.interestedValue ?? 0) > 0 && (
        <ButtonsRow size={Sizes.T8} color={Colors.RegularGray}>
          {interestLine(tutor)}
        </ButtonsRow>
      )
    }
  >
    <TextLoadMore text={profileText('intro', tutor, params)} />
  </ProfileSection>
);

/** Three lines of a text. An invisible copy measures whether there are more. */
const TextLoadMore = ({ text }: { text: string }) => {
  // Infinity until the folded text has been laid out. If the unseen copy reports its height first,
  // the comparison stays false and the button does not flash up.
  const [shownHeight, setShownHeight] = useState(Number.POSITIVE_INFINITY);
  // Height of the unfolded text. With lines of 21, five lines give 105 against 63 for three, and
  // 105 > 64 shows the button. A text of three lines gives 63 on both sides; the extra 1 absorbs
  // rounding.
  const [wholeHeight, setWholeHeight] = useState(0);
  // Goes from false to true and not back: once unfolded, the text has no line limit and the button
  // is gone.
  const [isWhole, setIsWhole] = useState(false);
  return (
    <View style={styles.clipped}>
      <Text
        aria-hidden
        style={[styles.text, styles.unseen]}
        onLayout={({ nativeEvent }) => setWholeHeight(nativeEvent.layout.height)}
      >
        {text}
      </Text>
      <Text
        style={styles.text}
        numberOfLines={isWhole ? undefined : LINES}
        onLayout={({ nativeEvent }) => setShownHeight(nativeEvent.layout.height)}
      >
        {text}
      </Text>
      {!isWhole && wholeHeight > shownHeight + 1 && (
        <Buttons viewStyles={styles.more} hitSlop={12} onPress={() => setIsWhole(true)}>
          <ButtonsRow bold size={Sizes.T6} color={Colors.Logo} tx="TutorInfo.loadMore" />
        </Buttons>
      )}
    </View>
  );
};

/**
 * The unseen copy is absolute, so it adds no height, and its left and right of 0 make it wrap at
 * the same width as the visible text. The button is as high as one line, 21, and its white ground
 * covers the end of the last line.
 */
const styles = StyleSheet.create({
  message: { padding: 14, gap: 4, borderRadius: 10, backgroundColor: Colors.Background1 },
  clipped: { overflow: 'hidden' },
  text: { fontSize: Sizes.T6, lineHeight: 21, color: Colors.ContentGray },
  unseen: { position: 'absolute', left: 0, right: 0, opacity: 0 },
  more: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    height: 21,
    paddingLeft: 14,
    justifyContent: 'center',
    backgroundColor: Colors.White,
  },
});
