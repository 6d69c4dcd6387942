/*
 * Shows the letter for a course: lesson times and rules in folding remarks, then two tabs about
 * money. One tab lists what the tutor earns for each lesson, the other the platform's percentage
 * for each run of lessons. Both are worked out from the letter's data and the number of lessons
 * the tutor has already taught, so the two have to be given the same number. The selected tab is
 * the only state kept here.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TopTabs } from '@/components/tabs/TopTabs';
import { Highlighted } from '@/components/text/Paragraph';
import { Fact, FoldingRemark, LessonTimes, Letter, Point, PriceAndLength, Remark } from './LetterParts';
import { lessonName, letterText } from './lessonTexts';
import type { ConfirmationLetterData } from './letterData';
import { earnings, type PercentageRun, percentageRuns } from './letterSums';

/**
 * Used to reserve space in the tabs. It is a minimum for the whole panel and doesn't set the
 * height of a row.
 */
const ROW_HEIGHT = 30;

interface ShortTermLetterProps {
  data: ConfirmationLetterData;
  /** The lessons that the tutor has taught so far. */
  tutorTotalLessonNum?: number;
}

/** What a tutor reads before agreeing to the lessons of a course. */
export const TutorConfirmationShortTermLetterView = ({ data, tutorTotalLessonNum }: ShortTermLetterProps) => (
  <Letter>
    <FoldingRemark text={letterText('phrase0')} link={letterText('caseInfo')}>
      <PriceAndLength data={data} />
      <LessonTimes lessons={data.lessonGroup} />
    </FoldingRemark>
    <Remark>
      {letterText('phrase1')}
      <Highlighted>{letterText('phrase2')}</Highlighted> {letterText('phrase3')}
    </Remark>
    <Remark>{letterText('phrase4')}</Remark>
    <FoldingRemark text={letterText('phrase5')} link={letterText('tutorrule')}>
      <Remark icon="icon_green_tick">{letterText('phrase6')}</Remark>
      <Remark icon="icon_circle_cross_orange">
        {letterText('phrase7')}
        <Highlighted>{letterText('phrase8')}</Highlighted>
        {letterText('phrase9')}
      </Remark>
      <Remark icon="icon_circle_cross_orange">
        {letterText('phrase10')}
        <Highlighted>{letterText('phrase11')}</Highlighted>
        {letterText('phrase12')}
      </Remark>
    </FoldingRemark>
    <Point>
      <MoneyTabs data={data} tutorTotalLessonNum={tutorTotalLessonNum} />
    </Point>
  </Letter>
);

/**
 * A run of one lesson is named once, a longer one by its first and last lesson. The run from 3 to
 * 4 at 19.5 names "第3堂" and "第4堂" with the word for "to" between them, and ends in "19.5%".
 */
const runText = ({ from, to, percentage }: PercentageRun): string => {
  const lessons = from === to ? lessonName(from) : lessonName(from) + letterText('to') + lessonName(to);
  return `${lessons}：${letterText('tuitionfeeof')}${percentage}%`;
};

/**
 * A missing count is taken as 0, a tutor who hasn't taught any lessons yet.
 */
const MoneyTabs = ({ data, tutorTotalLessonNum = 0 }: ShortTermLetterProps) => {
  const [tab, setTab] = useState<'earn' | 'fee'>('earn');
  const earned = earnings(data, tutorTotalLessonNum);
  // `as const` keeps the ids as the literals 'earn' and 'fee', which the tab state accepts. As
  // plain strings they wouldn't match its type.
  const tabs = [
    { id: 'earn', name: letterText('earn') },
    { id: 'fee', name: letterText('platformfee') },
  ] as const;
  // The height is reserved from the earnings for both tabs. Four lessons reserve 120, so a fee tab
  // with only two runs doesn't make the letter shrink when the reader switches.
  return (
    <>
      <TopTabs tabs={tabs} shown={tab} onPress={setTab} style={styles.tabs} />
      <View role="tabpanel" style={{ minHeight: ROW_HEIGHT * earned.length }}>
        {tab === 'earn'
          ? earned.map((amount, place) => (
              <Fact key={lessonName(place + 1)} name={lessonName(place + 1)} value={amount} />
            ))
          : percentageRuns(data.caseDetail, tutorTotalLessonNum).map((run) => (
              <Fact key={run.from} name={runText(run)} />
            ))}
      </View>
    </>
  );
};

const styles = StyleSheet.create({ tabs: { marginTop: -11, marginBottom: 4 } });
