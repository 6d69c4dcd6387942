/*
 * Shows tutors the platform rules as numbered steps with descriptions, then what follows a
 * violation. That last sentence is split into three texts so that only its middle part turns red.
 */
import { Fragment } from 'react';
import { Highlighted } from '@/components/text/Paragraph';
import { Colors } from '@/config/Colors';
import { textsOf } from '@/i18n/Translations';
import { GuideStep, GuideText, TutorGuidePage } from './GuidePage';

const text = textsOf('Tab1_Tutor.TutorPlatformInstruction');
/**
 * Rule 2 reads the keys '2', 'step2' and 'step2Description', so another number here needs three
 * more texts.
 */
const RULES = [1, 2, 3] as const;

export const TutorPlatformInstruction = () => (
  <TutorGuidePage
    guide="TutorPlatformInstruction"
    accent="#36AF9F"
    signs={['icon_lock', 'btn_shield_green', 'calendar_check']}
  >
    <GuideText kind="title">{text('platformRules')}</GuideText>
    <GuideText>{text('platformRulesDescription')}</GuideText>
    {RULES.map((rule) => (
      <Fragment key={rule}>
        <GuideStep number={text(`${rule}`)}>{text(`step${rule}`)}</GuideStep>
        <GuideText>{text(`step${rule}Description`)}</GuideText>
      </Fragment>
    ))}
    <GuideText kind="title">{text('violation')}</GuideText>
    <GuideText>
      {text('consequence1')}
      <Highlighted color={Colors.red}>{text('consequence2')}</Highlighted>
      {text('consequence3')}
    </GuideText>
  </TutorGuidePage>
);
