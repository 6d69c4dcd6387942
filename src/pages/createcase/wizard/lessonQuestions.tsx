/*
 * Asks how the lessons are held: alone or in a group, how many a week, how long and when. Where
 * one tap settles the matter, the question calls answer, which saves and goes on. The two
 * timetables call change instead, since they take several taps and are left with the "next"
 * button.
 */
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { LessonMode } from '@/data/caseKinds';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { t } from '@/i18n/Translations';
import { groupDialog, InfoButton } from '../explanations';
import { TimeTable } from '../time/TimeTable';
import { TimeTableFlexible } from '../time/TimeTableFlexible';
import { TIME_MODES } from '../time/timeModes';
import { Options, QuestionBody, Subheading } from './Options';
import { logTap, type QuestionProps, tapEvent } from './question';

const GROUP_SIZES = [2, 3, 4, 5, 6, 7];
/**
 * The numbers serve as both ids and answers. None is 0, so an unanswered question has no option
 * marked.
 */
const LESSONS_A_WEEK = [1, 2, 3, 4, 5, 6, 7];
/**
 * Half-hour steps from 1.5 to 4. Online lessons also offer 1 hour, which HoursQuestion puts in
 * front.
 */
const HOURS = [1.5, 2, 2.5, 3, 3.5, 4];

/**
 * Builds options whose id is the number itself. With the unit " h" and 1.5 recommended, 1.5 is
 * named "1.5 h" plus the translated mark, and 2 just "2 h". Without a recommended number no name
 * gets the mark.
 */
const counted = (numbers: number[], unit = '', recommended?: number) =>
  numbers.map((id) => ({
    id,
    name: `${id}${unit}${id === recommended ? t('Tab2_Student.CreateCase.recommended') : ''}`,
  }));

export const ModeQuestion = ({ page, answers, change, answer }: QuestionProps) => (
  <QuestionBody>
    <Options
      options={PreLoadDataManager.getTutorialModelTwo()}
      held={answers.tutorialModeTwo}
      onPress={(tutorialModeTwo) => {
        logTap('TM2');
        // A group still needs its size, which appears below on the same page, so the choice is
        // only saved. Another mode is complete and goes on at once.
        (tutorialModeTwo === LessonMode.group ? change : answer)({ tutorialModeTwo });
      }}
    />
    {answers.tutorialModeTwo === LessonMode.group && (
      <>
        <Subheading text={t('Tab2_Student.CreateCase.groupSize')}>
          <InfoButton page={page} event={tapEvent('Tutor_Mode')} dialog={groupDialog()} />
        </Subheading>
        <Options
          columns={3}
          options={counted(GROUP_SIZES)}
          held={answers.tutorialModeThree}
          onPress={(tutorialModeThree) => {
            logTap('TM3');
            // The mode was saved by the earlier tap, so the size alone completes the answer.
            answer({ tutorialModeThree });
          }}
        />
      </>
    )}
  </QuestionBody>
);

export const LessonsQuestion = ({ answers, answer }: QuestionProps) => (
  <QuestionBody>
    <Options
      options={counted(LESSONS_A_WEEK, t('Case.lesson'), 2)}
      held={answers.numLesson}
      onPress={(numLesson) => {
        logTap('HourPerWeek');
        answer({ numLesson });
      }}
    />
    <ButtonsRow
      size={Sizes.T6}
      color={Colors.RegularGray}
      textAlign="center"
      tx="Tab2_Student.CreateCase.manyLessons"
    />
  </QuestionBody>
);

/**
 * The recommended length stays 1.5 hours for online lessons too, although their list begins with
 * 1.
 */
export const HoursQuestion = ({ answers, answer, isOnline }: QuestionProps) => (
  <QuestionBody>
    <Options
      options={counted(isOnline ? [1, ...HOURS] : HOURS, t('Case.hour'), 1.5)}
      held={answers.hourLesson}
      onPress={(hourLesson) => {
        logTap('HourPerLesson');
        answer({ hourLesson });
      }}
    />
  </QuestionBody>
);

/**
 * Passes no held value, even if a mode was chosen before. The chosen mode decides which timetable
 * comes next.
 */
export const TimeModeQuestion = ({ answer }: QuestionProps) => (
  <QuestionBody>
    <Options
      options={TIME_MODES}
      onPress={(timeMode) => {
        logTap('LessonDate');
        answer({ timeMode });
      }}
    />
  </QuestionBody>
);

/**
 * Each change of the table replaces the whole week in the answers.
 */
export const WeeklyTimesQuestion = ({ answers, change }: QuestionProps) => (
  <TimeTable data={answers.time} setData={(time) => change({ time })} />
);

/**
 * Works on a list of dates, kept apart from the weekly times, so neither timetable overwrites the
 * other.
 */
export const DatesQuestion = ({ answers, change }: QuestionProps) => (
  <TimeTableFlexible data={answers.lessonSchedule} setData={(lessonSchedule) => change({ lessonSchedule })} />
);
