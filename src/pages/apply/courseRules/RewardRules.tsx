/*
 * Lists the rewards as three numbered points, with a captioned picture grid under the second and
 * label and value pairs under the third. It is static: it takes no props and keeps no state.
 */
import { StyleSheet, View } from 'react-native';
import { CaptionedPictures } from '@/components/text/CaptionedPictures';
import { Paragraph } from '@/components/text/Paragraph';
import { Colors } from '@/config/Colors';
import { Indented, Point, RuleSection, ruleText } from './RuleParts';

/**
 * Captions are full translation paths, unlike the short keys given to `ruleText`, because
 * `CaptionedPictures` receives them as they are.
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
        <View key={group} style={styles.reward}>
          <Paragraph>{ruleText(`tab2_point3_group${group}_label`)}</Paragraph>
          <Paragraph style={styles.value}>{ruleText(`tab2_point3_group${group}_value`)}</Paragraph>
        </View>
      ))}
    </Indented>
  </RuleSection>
);

/**
 * The value grows to fill the row and aligns right, so the values line up at the edge. If label
 * and value don't fit side by side, the value wraps below.
 */
const styles = StyleSheet.create({
  reward: { flexDirection: 'row', flexWrap: 'wrap' },
  value: { flexGrow: 1, textAlign: 'right', color: Colors.DarkGray },
});
