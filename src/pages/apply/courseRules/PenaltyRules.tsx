/*
 * Lists the penalties as numbered points, with conditions under the first and a table under the
 * third. One colour, `stress`, is worked out from `isShowQuiz` and passed to the passages that
 * matter for the quiz, including those in the dialog that defines cancelling. The section holds
 * that dialog itself and opens it through a ref.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { AlertsModal, type AlertsModalHandle } from '@/components/dialogs/AlertsModal';
import { FigureTable } from '@/components/lists/FigureTable';
import { Paragraph } from '@/components/text/Paragraph';
import { Text } from '@/components/text/Text';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { ScreenDimensions } from '@/platform/screen';
import { Indented, Point, RuleSection, ruleText } from './RuleParts';

/**
 * Without a colour the text is just bold and keeps the colour of the text around it, which is what
 * an undefined `stress` relies on.
 */
const Strong = ({ color, children }: { color?: string; children: string }) => (
  <Text style={[styles.strong, color ? { color } : null]}>{children}</Text>
);

/**
 * The stress colour comes in as a prop because this is shown as dialog content, outside the
 * section's own markup. The first highlight has a fixed colour and ignores it.
 */
const CancellingDefined = ({ stress }: { stress?: string }) => (
  <View style={styles.paragraphs}>
    <Paragraph>
      {ruleText('cancel_tutorial_desp1_pre')}
      <Strong color={Colors.Logo}>{ruleText('cancel_tutorial_desp1_hl')}</Strong>
      {ruleText('cancel_tutorial_desp1_suf')}
    </Paragraph>
    <Paragraph>
      {ruleText('cancel_tutorial_desp2_pre')}
      <Strong color={stress}>{ruleText('cancel_tutorial_desp2_hl1')}</Strong>
      {ruleText('cancel_tutorial_desp2_mid')}
      <Strong color={stress}>{ruleText('cancel_tutorial_desp2_hl2')}</Strong>
      {ruleText('cancel_tutorial_desp2_suf')}
    </Paragraph>
  </View>
);

/** What breaking the rules of a course costs. `isShowQuiz` marks in red what the quiz will ask about. */
export const PenaltyRules = ({ isShowQuiz }: { isShowQuiz?: boolean }) => {
  const dialog = useRef<AlertsModalHandle>(null);
  // Undefined outside the quiz, where most of these passages are merely bold. The third point's
  // opening words fall back to orange instead, and the first point's highlight is red in both
  // cases.
  const stress = isShowQuiz ? Colors.NotificationRed : undefined;
  // The content is built at the press, with the `stress` of that render. If the dialog isn't
  // mounted, the press does nothing.
  const showCancelTutorialDefinition = () =>
    dialog.current?.openModal({
      title: ruleText('cancel_tutorial'),
      content: <CancellingDefined stress={stress} />,
      width: '90%',
      middleWord: t('General.confirm'),
    });
  // In the table, the text keys count rows from 1 and row 1 is the head, so the body starts at 2:
  // its first line reads `tab3_point3_c1r2` and `tab3_point3_c2r2`.
  return (
    <RuleSection title={ruleText('tab3_title')}>
      <Point mark={1}>
        {ruleText('tab3_point1_pre')}
        <Strong color={Colors.NotificationRed}>{ruleText('tab3_point1_hl')}</Strong>
        {ruleText('tab3_point1_suf')}
      </Point>
      <Indented>
        {([1, 2, 3, 4] as const).map((condition) => (
          <Point key={condition} mark={<Icon name="icon_stop_red" size={16} />}>
            {ruleText(`tab3_point1_cond${condition}`)}
          </Point>
        ))}
      </Indented>
      <Point mark={2}>{ruleText('tab3_point2')}</Point>
      <Point mark={3} info={{ label: ruleText('cancel_tutorial'), open: showCancelTutorialDefinition }}>
        <Strong color={stress ?? Colors.SecondaryOrange}>{ruleText('tab3_point3_hl')}</Strong>
        {ruleText('tab3_point3_suf')}
      </Point>
      <View style={styles.table}>
        <FigureTable
          widths={[3, 7]}
          rowHeight={38}
          head={[ruleText('tab3_point3_c1r1'), ruleText('tab3_point3_c2r1')]}
          rows={([2, 3, 4] as const).map((row) => [
            ruleText(`tab3_point3_c1r${row}`),
            <Paragraph key={row}>
              <Strong color={stress}>{ruleText(`tab3_point3_c2r${row}`)}</Strong>
            </Paragraph>,
          ])}
        />
      </View>
      <Point mark={4}>{ruleText('tab3_point4')}</Point>
      <AlertsModal ref={dialog} />
    </RuleSection>
  );
};

/**
 * The table takes 70% of the screen's width, 273 on a screen 390 wide, but never more than its
 * container has.
 */
const styles = StyleSheet.create({
  strong: { fontWeight: 'bold' },
  paragraphs: { gap: 12 },
  table: { width: 0.7 * ScreenDimensions.width, maxWidth: '100%', alignSelf: 'center' },
});
