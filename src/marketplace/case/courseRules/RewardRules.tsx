/*
 * Lays out the section on rewards as three numbered points. The second is followed by a grid of
 * captioned pictures, the third by indented pairs of label and value. All words come from the
 * translations, so a change of wording needs no change here.
 */
import { LabelValueRow } from '@/components/lists/LabelValueRow';
import { CaptionedPictures } from '@/components/text/CaptionedPictures';
import { Indented, Point, RuleSection, ruleText } from './RuleParts';

/**
 * Shown in this order in two columns, so the four make two rows. `as const` keeps each caption a
 * literal key, not just a string.
 */
const RIGHTS = [
  { icon: 'icon_running_gray', caption: 'Tab1_Tutor.TutorCourseTermsConditionPage.tab2_point2_right1' },
  { icon: 'icon_matchsuccess_gray', caption: 'Tab1_Tutor.TutorCourseTermsConditionPage.tab2_point2_right2' },
  { icon: 'icon_medal_gray', caption: 'Tab1_Tutor.TutorCourseTermsConditionPage.tab2_point2_right3' },
  { icon: 'icon_pig_gray', caption: 'Tab1_Tutor.TutorCourseTermsConditionPage.tab2_point2_right4' },
] as const;

/** What a tutor earns by teaching courses well. */
export const RewardRules = () => (
  <RuleSection title={ruleText('tab2_title')}>
    <Point mark={1}>{ruleText('tab2_point1')}</Point>
    <Point mark={2}>{ruleText('tab2_point2')}</Point>
    <CaptionedPictures pictures={RIGHTS} columns={2} />
    <Point mark={3}>{ruleText('tab2_point3')}</Point>
    <Indented>
      {([1, 2, 3, 4] as const).map((group) => (
        <LabelValueRow
          key={group}
          label={ruleText(`tab2_point3_group${group}_label`)}
          value={ruleText(`tab2_point3_group${group}_value`)}
        />
      ))}
    </Indented>
  </RuleSection>
);
