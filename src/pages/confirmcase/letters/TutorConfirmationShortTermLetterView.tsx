import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TopTabs } from '@/components/tabs/TopTabs';
import { Highlighted, Paragraph } from '@/components/text/Paragraph';
import { t } from '@/i18n/Translations';
import { Fact, FoldingRemark, LessonTimes, Letter, Point, Remark } from './LetterParts';
import { lessonName, TEXTS } from './lessonTexts';
import type { ConfirmationLetterData } from './letterData';
import { earnings, type PercentageRun, percentageRuns } from './letterSums';

const ROW_HEIGHT = 30;

interface ShortTermLetterProps {
  data: ConfirmationLetterData;
  /** The lessons that the tutor has taught so far. */
  tutorTotalLessonNum?: number;
}

/** What a tutor reads before agreeing to the lessons of a course. */
export const TutorConfirmationShortTermLetterView = ({ data, tutorTotalLessonNum }: ShortTermLetterProps) => (
  <Letter>
    <FoldingRemark text={t(`${TEXTS}.phrase0`)} link={t(`${TEXTS}.caseInfo`)}>
      <Paragraph>{t(`${TEXTS}.eachfee`, { value: `$${data.price ?? 0}` })}</Paragraph>
      <Paragraph>{t(`${TEXTS}.classperhour`, { value: data.hourPerLesson ?? 0 })}</Paragraph>
      <LessonTimes lessons={data.lessonGroup} />
    </FoldingRemark>
    <Remark>
      {t(`${TEXTS}.phrase1`)}
      <Highlighted>{t(`${TEXTS}.phrase2`)}</Highlighted> {t(`${TEXTS}.phrase3`)}
    </Remark>
    <Remark>{t(`${TEXTS}.phrase4`)}</Remark>
    <FoldingRemark text={t(`${TEXTS}.phrase5`)} link={t(`${TEXTS}.tutorrule`)}>
      <Remark icon="icon_green_tick">{t(`${TEXTS}.phrase6`)}</Remark>
      <Remark icon="icon_circle_cross_orange">
        {t(`${TEXTS}.phrase7`)}
        <Highlighted>{t(`${TEXTS}.phrase8`)}</Highlighted>
        {t(`${TEXTS}.phrase9`)}
      </Remark>
      <Remark icon="icon_circle_cross_orange">
        {t(`${TEXTS}.phrase10`)}
        <Highlighted>{t(`${TEXTS}.phrase11`)}</Highlighted>
        {t(`${TEXTS}.phrase12`)}
      </Remark>
    </FoldingRemark>
    <Point>
      <MoneyTabs data={data} tutorTotalLessonNum={tutorTotalLessonNum} />
    </Point>
  </Letter>
);

const runText = ({ from, to, percentage }: PercentageRun): string => {
  const lessons = from === to ? lessonName(from) : lessonName(from) + t(`${TEXTS}.to`) + lessonName(to);
  return `${lessons}：${t(`${TEXTS}.tuitionfeeof`)}${percentage}%`;
};

const MoneyTabs = ({ data, tutorTotalLessonNum = 0 }: ShortTermLetterProps) => {
  const [tab, setTab] = useState<'earn' | 'fee'>('earn');
  const earned = earnings(data, tutorTotalLessonNum);
  const tabs = [
    { id: 'earn', name: t(`${TEXTS}.earn`) },
    { id: 'fee', name: t(`${TEXTS}.platformfee`) },
  ] as const;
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
