/*
 * Shows the six steps of the matching, for students and for tutors. Both pages share the look and
 * the rows and differ in their texts, their frame and where they lead back to.
 */
import { t } from '@/i18n/Translations';
import { navigate } from '@/managers/navigation';
import { GuidePage, GuideStep, GuideText, TutorGuidePage } from './GuidePage';

const LOOK = { accent: '#5C69AB', signs: ['btn_tab_search', 'icon_matchsuccess_gray', 'icon_chat'] } as const;
/**
 * The literal numbers let the compiler check text keys such as step1; a plain number type
 * wouldn't.
 */
const STEPS = [1, 2, 3, 4, 5, 6] as const;

const MatchFlow = ({
  texts,
}: {
  texts: 'Tab1_Student.StudentMatchFlowInstruction' | 'Tab1_Tutor.TutorMatchFlowInstruction';
}) => (
  <>
    <GuideText kind="title">{t(`${texts}.matchFlow`)}</GuideText>
    {STEPS.map((step) => (
      <GuideStep key={step} number={t(`${texts}.${step}`)}>
        {t(`${texts}.step${step}`)}
      </GuideStep>
    ))}
  </>
);

export const StudentMatchFlowInstruction = () => (
  <GuidePage {...LOOK} onClose={() => navigate('AfterLoginStudentMain')}>
    <MatchFlow texts="Tab1_Student.StudentMatchFlowInstruction" />
  </GuidePage>
);

export const TutorMatchFlowInstruction = () => (
  <TutorGuidePage guide="TutorMatchFlowInstruction" {...LOOK}>
    <MatchFlow texts="Tab1_Tutor.TutorMatchFlowInstruction" />
  </TutorGuidePage>
);
