/*
 * Lays out the letter that states the terms of the lessons, in one form for the student and
 * another for the tutor. Both derive their lines from the same letter data and pass them to
 * `Letter`, which puts the terms above whatever follows. The student's letter ends with a payment
 * reminder that depends on the kind of case, the tutor's with the fee and a fixed list of rules.
 * It only displays: confirming happens elsewhere.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { LabelValueRow } from '@/components/lists/LabelValueRow';
import { Sizes } from '@/components/Sizes';
import { Highlighted, Paragraph } from '@/components/text/Paragraph';
import { Text } from '@/components/text/Text';
import { Colors } from '@/config/Colors';
import { isGroupCase, isQuickMatch, isShortTermCourse } from '@/marketplace/case/caseRules';
import { lengthText, priceUnitText } from '@/marketplace/case/caseTexts';
import { lessonTuition, tuitionOf } from '@/marketplace/case/tuition';
import { toCents } from '@/marketplace/money/balance';
import { type ConfirmationLetterData, caseOfLetter } from '@/pages/confirmcase/letters/letterData';
import { isPrepaid } from '../model/caseTypeRules';
import { lessonTimeText } from '../model/times';
import { type RoomTextKey, roomText } from '../roomText';

interface LetterProps {
  data: ConfirmationLetterData;
}

/**
 * A group whose size is missing, zero or not a number counts as 1, and "3" gives 3. The size is
 * ignored for a case that is not a group.
 */
const studentsIn = ({ caseDetail }: ConfirmationLetterData): number =>
  isGroupCase(caseDetail) ? Number(caseDetail.TutorialMode3) || 1 : 1;

const lessonFee = (data: ConfirmationLetterData): number => toCents(lessonTuition(caseOfLetter(data)));

const feeText = ({ price, caseDetail }: ConfirmationLetterData): string =>
  `$${price}/${priceUnitText(caseDetail)}`;

/**
 * Each lesson gets its own line. If the list is missing or empty, the first lesson's time stands
 * in, even where all dates were asked for.
 */
const datesText = ({ lessonGroup, firstLessonTime }: ConfirmationLetterData, listsAll: boolean): string =>
  listsAll && lessonGroup?.length
    ? lessonGroup.map(({ Time }) => lessonTimeText(Time)).join('\n')
    : lessonTimeText(firstLessonTime);

const Term = ({ name, value }: { name: RoomTextKey; value: string }) => (
  <LabelValueRow label={roomText(name)} value={value} />
);

/**
 * Numbers come from the position, so the first point gets "1.", and they serve as keys, being
 * unique within a list. The rows are returned without a wrapper, so the letter's gap also
 * separates the points.
 */
const Points = ({ color, points }: { color?: string; points: ReactNode[] }) =>
  points
    .map((point, place) => ({ point, number: `${place + 1}.` }))
    .map(({ point, number }) => (
      <View key={number} style={styles.point}>
        <Paragraph style={color ? { color } : undefined}>{number}</Paragraph>
        <Paragraph style={[styles.pointText, color ? { color } : undefined]}>{point}</Paragraph>
      </View>
    ));

/**
 * Only `before` is a text key. The other two are printed as they stand, so callers must look them
 * up first; this also lets a bare "。" be passed.
 */
const stressed = (before: RoomTextKey, words: string, after: string): ReactNode => (
  <>
    {roomText(before)}
    <Highlighted>{words}</Highlighted>
    {after}
  </>
);

/** What the student will be asked to pay, before the wallet and any discount. */
const prepaidSum = (data: ConfirmationLetterData): string => `$${tuitionOf(caseOfLetter(data)) ?? '-'}`;

/**
 * The order of the checks matters: a quick match gets its own sentence even if it would also pass
 * a later test. A case that is neither a course nor prepaid names the fee from `lessonFee`, and
 * the rest get a numbered list with the prepaid sum.
 */
const PaymentReminder = ({ data }: LetterProps) => {
  const isCourse = isShortTermCourse(data.caseDetail);
  // This reads "$-" when the tuition is unknown, while a tuition of 0 still gives "$0".
  const sum = prepaidSum(data);
  if (isQuickMatch(data.caseDetail))
    return <Paragraph style={styles.orange}>{roomText('quickMatchPayment', { sum })}</Paragraph>;
  if (!isCourse && !isPrepaid(data.caseDetail))
    return (
      <Paragraph
        style={styles.orange}
      >{`${roomText('phrase27')}${roomText('phrase28')}$${lessonFee(data)}${roomText('phrase29')}`}</Paragraph>
    );
  // A course has its list wholly in orange. Other prepaid cases keep the normal colour and
  // highlight only the words with the sum.
  return (
    <>
      <Paragraph style={[styles.bold, isCourse && styles.orange]}>{roomText('aware')}</Paragraph>
      {isCourse ? (
        <Points
          color={Colors.SecondaryOrange}
          points={[roomText('phrase24', { sum }), roomText('phrase25'), roomText('phrase26')]}
        />
      ) : (
        <Points
          points={[
            stressed('phrase38_pre', roomText('phrase38_hl', { sum }), roomText('phrase38_suf')),
            roomText('phrase39'),
            roomText('phrase40'),
          ]}
        />
      )}
    </>
  );
};

const Letter = ({ terms, children }: { terms: ReactNode; children: ReactNode }) => (
  <View style={styles.letter}>
    <Paragraph style={styles.read}>{roomText('read')}</Paragraph>
    <View style={styles.terms}>{terms}</View>
    {children}
  </View>
);

export const StudentLetter = ({ data }: LetterProps) => {
  const { caseDetail } = data;
  const isCourse = isShortTermCourse(caseDetail);
  // The label and the value both follow this flag, so "date" goes with the full list and
  // "firstdate" with a single time.
  const listsAll = isCourse || isPrepaid(caseDetail);
  // The weekly number is taken from the letter first and from the case only if the letter has
  // none; a course leaves that line out. A group's fee is marked as being for each person.
  return (
    <Letter
      terms={
        <>
          <Term name="studentnum" value={`${studentsIn(data)}${roomText('person')}`} />
          <Term name="fee" value={`${feeText(data)}${isGroupCase(caseDetail) ? roomText('everyone') : ''}`} />
          <Term name="eachlessonhour" value={lengthText(caseOfLetter(data))} />
          {!isCourse && (
            <Term
              name="everyweeklesson"
              value={`${data.numberLeson ?? caseDetail.NumberLeson}${roomText('class')}`}
            />
          )}
          <Term name={listsAll ? 'date' : 'firstdate'} value={datesText(data, listsAll)} />
        </>
      }
    >
      <PaymentReminder data={data} />
    </Letter>
  );
};

/** The tutor's letter before `isNewPriceMode`, which began in September 2019. */
export const TutorTextLetter = ({ data }: LetterProps) => {
  // Only a course lists all its dates here. A prepaid case that is not a course shows just the
  // first, unlike in the student's letter.
  const isCourse = isShortTermCourse(data.caseDetail);
  // The blank line before the class rules sits in a template string, because JSX text would print
  // the backslashes themselves.
  return (
    <Letter
      terms={
        <>
          <Term name="fee" value={feeText(data)} />
          <Term name="eachlessonhour" value={lengthText(caseOfLetter(data))} />
          {isGroupCase(data.caseDetail) && (
            <Term name="group" value={`${studentsIn(data)}${roomText('people')}`} />
          )}
          <Term name={isCourse ? 'classtime' : 'firstclasstime'} value={datesText(data, isCourse)} />
        </>
      }
    >
      <Paragraph style={styles.orange}>{roomText('phrase6')}</Paragraph>
      <Paragraph style={styles.bold}>
        {roomText('phrase7')}
        <Text style={styles.red}>{`${roomText('fee2')} $${lessonFee(data)}`}</Text>
        {`${roomText('phrase8')}\n\n${roomText('classrule')}`}
      </Paragraph>
      <Points
        points={[
          stressed('phrase9', roomText('phrase10'), roomText('phrase11')),
          stressed('phrase12', roomText('phrase13'), '。'),
          stressed('phrase14', roomText('phrase15'), roomText('phrase16')),
          stressed('phrase17', roomText('phrase18'), roomText('phrase16')),
          stressed('phrase20', roomText('phrase21'), '。'),
          roomText('phrase22'),
        ]}
      />
      <Paragraph>{roomText('phrase23')}</Paragraph>
    </Letter>
  );
};

/**
 * `pointText` takes the width left beside the number, so wrapped lines stay aligned with the text
 * and don't run under the number.
 */
const styles = StyleSheet.create({
  letter: { gap: 6 },
  read: { textAlign: 'center', fontSize: Sizes.T8 },
  terms: { marginBottom: 8 },
  point: { flexDirection: 'row', gap: 6 },
  pointText: { flex: 1 },
  bold: { fontWeight: 'bold' },
  orange: { color: Colors.SecondaryOrange },
  red: { color: Colors.red },
});
