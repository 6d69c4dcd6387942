/*
 * Draws the answers on how many lessons there are, how long and when they are, and on special
 * requests. The rows keep no answers themselves: they read form and send a new value back through
 * change, or through update where the next form is worked out from the held one. The sliders
 * change the form while they move but log once the slide is complete. Warnings depend on the
 * current values and do not stop the answer from being stored.
 */
import { ButtonsSelectRow } from '@/components/fields/ButtonsSelectRow';
import { SliderRow } from '@/components/fields/SliderRow';
import { LabelValueRow } from '@/components/lists/LabelValueRow';
import { ModalTextInputs } from '@/components/sheets/ModalTextInputs';
import { LessonPlace, TimeMode } from '@/data/caseKinds';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { TimeTableOuput } from '@/marketplace/schedule/LessonTimeLines';
import { InfoButton, noteDialog, Warning } from '../explanations';
import { SUGGESTED_HOURS } from '../hours';
import { asksMuch, commonRequests, REQUEST_SEPARATOR } from '../specialRequests';
import { hasSkill } from '../subjects';
import { LESSON_DATES, TimePicker, WEEKLY_TIMES } from '../time/TimePicker';
import { lessonLabel } from '../time/TimeTableFlexible';
import { TIME_MODES } from '../time/timeModes';
import { Fading, FormRow, Spaced, TypedText } from './FormRow';
import { isPricedByHour, withRequests } from './formState';
import { logTap, type RowProps, tapEvent } from './useForm';

/**
 * More lessons a week than this open the warning: 3 keeps it closed, 4 opens it.
 */
const USUAL_LESSONS = 3;

export const LessonsRow = ({ form, change }: RowProps) => (
  <FormRow>
    <LabelValueRow label={t('Case.eachweek')} value={`${form.numLesson}${t('Case.lesson')}`} />
    <SliderRow
      aria-label={t('Case.eachweek')}
      minimumValue={1}
      maximumValue={7}
      step={1}
      value={form.numLesson}
      onValueChange={(numLesson) => change({ numLesson })}
      onSlidingComplete={() => AnalyticsManager.logEvent('F_Student_CreateCase_LessonPerWeek')}
    />
    <Fading isOpen={form.numLesson > USUAL_LESSONS}>
      <Warning tx="Case.weekcontent" />
    </Fading>
  </FormRow>
);

/**
 * The slider moves in the unit of hourLesson, while the label shows that number times salaryBase.
 * With a base of '0.75', 2 units read as 1.5 hours; with '1', both numbers are the same.
 */
export const HoursRow = ({ page, form, change }: RowProps) => {
  // Decides what the slider counts. Priced by the hour, it moves in halves from 1.5, or from 1 if
  // the lesson is online; otherwise it counts whole units from 1. The warning needs this flag too,
  // because a number of units can't be compared with SUGGESTED_HOURS.
  const isHourly = isPricedByHour(form);
  /** An instrument's lesson may count units of 45 minutes. */
  const length = `${form.hourLesson * Number(form.salaryBase)}${t('Case.hour')}`;
  return (
    <FormRow>
      <LabelValueRow
        label={t('Case.classtime')}
        hint={
          <InfoButton
            page={page}
            event={tapEvent('Suggest_Hour')}
            dialog={noteDialog('Case.suggest', 'Case.phrase0')}
          />
        }
        value={length}
      />
      <SliderRow
        aria-label={t('Case.classtime')}
        aria-valuetext={length}
        minimumValue={isHourly && form.mode1 !== LessonPlace.online ? SUGGESTED_HOURS : 1}
        maximumValue={10}
        step={isHourly ? 0.5 : 1}
        value={form.hourLesson}
        onValueChange={(hourLesson) => change({ hourLesson })}
        onSlidingComplete={() => AnalyticsManager.logEvent('F_Student_CreateCase_HourPerLesson')}
      />
      <Fading isOpen={isHourly && form.hourLesson < SUGGESTED_HOURS}>
        <Warning tx="Case.phrase9" />
      </Fading>
    </FormRow>
  );
};

/**
 * Weekly times and single dates live in separate fields, and switching the mode changes timeMode
 * alone, so the answer given in the other mode is still there after switching back.
 */
export const TimeRow = ({ form, change }: RowProps) => {
  const isWeekly = form.timeMode === TimeMode.weekly;
  // The two pickers have different keys, so React mounts a fresh one when the mode changes.
  // Without them it would reuse the instance, and any state inside would carry over to the other
  // kind of data.
  return (
    <FormRow>
      {isWeekly ? (
        <TimePicker key="weekly" kind={WEEKLY_TIMES} data={form.time} setData={(time) => change({ time })} />
      ) : (
        <TimePicker
          key="dates"
          kind={LESSON_DATES}
          data={form.lessonSchedule}
          setData={(lessonSchedule) => change({ lessonSchedule })}
        />
      )}
      <Spaced>
        <ButtonsSelectRow
          data={TIME_MODES}
          value={form.timeMode}
          onPress={(timeMode) => {
            logTap('Time_Mode', { timeMode });
            change({ timeMode });
          }}
        />
        {isWeekly ? (
          <TimeTableOuput data={form.time} />
        ) : (
          form.lessonSchedule.map((dates, index) => (
            <LabelValueRow
              key={lessonLabel(index)}
              label={lessonLabel(index)}
              value={PreLoadDataManager.getDateDisplayString(dates)}
            />
          ))
        )}
      </Spaced>
    </FormRow>
  );
};

/**
 * Skill subjects get no ready-made options, just the text field. For other subjects the common
 * requests are listed with one more at the end, and REQUEST_SEPARATOR is passed as the text that
 * ends an option.
 */
export const RequestsRow = ({ form, update }: RowProps) => (
  <>
    <ModalTextInputs
      button={
        <TypedText icon="btn_pencil_blue_green" text={form.other} placeholder={t('Case.otherrequest')} />
      }
      title={t('Case.otherrequest')}
      placeholder={t('Case.inputotherrequest')}
      multiline={false}
      autoCapitalize="none"
      preValue={form.other}
      options={hasSkill(form.subjects) ? undefined : [...commonRequests(), t('Case.temp10')]}
      optionsEndText={REQUEST_SEPARATOR}
      optionCallback={(option) => logTap('RequestOption', { option })}
      setValue={(text) => {
        logTap('SpecialRequest');
        // Works from the held form, not the one drawn here, so a change made in between isn't
        // overwritten.
        update((held) => withRequests(held, text));
      }}
    />
    <Fading isOpen={asksMuch(form.other)}>
      <Warning tx="Case.requestcontent" />
    </Fading>
  </>
);
