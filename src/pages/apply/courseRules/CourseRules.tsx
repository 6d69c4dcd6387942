/*
 * Renders the rule points on how a course runs, with info buttons on the fee line and on the
 * matching point. Both buttons go through one helper that adds the common width and confirm word
 * and passes the options to the `openDialog` it was given. The section therefore holds no dialog
 * of its own, and the parent must show it.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import type { AlertsModalOptions } from '@/components/dialogs/dialog';
import { Sizes } from '@/components/Sizes';
import { Highlighted, Paragraph } from '@/components/text/Paragraph';
import { Colors } from '@/config/Colors';
import { t, textsOf } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { TutorCourseChargeDetailView } from '@/marketplace/money/TutorCourseChargeDetailView';
import { Point, RuleSection, ruleText } from './RuleParts';

const text = textsOf('Tab1_Tutor.CourseListPage');

/**
 * The numbers serve as the mark beside a point and as the end of its text key, so 4 reads
 * `tab1_point4`. A new point needs a text with the next number.
 */
const POINTS = [1, 2, 3, 4, 5, 6, 7, 8, 9] as const;
/**
 * Compared with the point's own number, not its index in the list: the button lands on the text
 * `tab1_point3`.
 */
const POINT_ON_MATCHING = 3;

const MatchFlow = () => {
  // Only `before` is set for all steps. It is also the React key below, so no two steps may begin
  // with the same text.
  const steps = [
    { before: text('step1') },
    { before: text('step2') },
    { before: text('step3') },
    {
      before: text('step4_pre'),
      highlight: text('step4_hl'),
      after: text('step4_suf'),
      remark: text('step4_remark'),
    },
    { before: text('step5'), remark: text('step5_remark') },
    { before: text('step6') },
  ];
  // An arrow goes before every step but the first, so six steps get five arrows.
  return (
    <View style={styles.flow}>
      {steps.map(({ before, highlight, after, remark }, place) => (
        <Fragment key={before}>
          {place > 0 && <Icon name="icon_arrow_down_darkgray" size={18} />}
          <Paragraph style={styles.step}>
            {before}
            <Highlighted>{highlight}</Highlighted>
            {after}
          </Paragraph>
          {remark && <Paragraph style={styles.remark}>{remark}</Paragraph>}
        </Fragment>
      ))}
    </View>
  );
};

/** The first of the page's three sections: how a course is matched, taught and paid. */
export const CourseRules = ({ openDialog }: { openDialog: (options: AlertsModalOptions) => void }) => {
  // Returns a press handler, so nothing opens during render. The width and the confirm word come
  // after the spread and win over the same fields in `options`.
  const explain = (options: AlertsModalOptions) => () =>
    openDialog({ ...options, width: '90%', middleWord: t('General.confirm') });
  const fees = {
    label: ruleText('tab1_platfromfee'),
    open: explain({ content: <TutorCourseChargeDetailView />, padding: false }),
  };
  const flow = {
    label: text('findstep'),
    open: explain({ title: text('findstep'), content: <MatchFlow /> }),
  };
  return (
    <RuleSection title={ruleText('tab1_title')}>
      <Point info={fees}>{ruleText('tab1_platfromfee')}</Point>
      {POINTS.map((point) => (
        <Point key={point} mark={point} info={point === POINT_ON_MATCHING ? flow : undefined}>
          {ruleText(`tab1_point${point}`)}
        </Point>
      ))}
    </RuleSection>
  );
};

const styles = StyleSheet.create({
  flow: { alignItems: 'center', gap: 4 },
  step: { textAlign: 'center', color: Colors.Matterhorn },
  remark: { fontSize: Sizes.T8, lineHeight: 16, textAlign: 'center' },
});
