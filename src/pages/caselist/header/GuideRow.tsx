import { type GuideLink, GuideTiles } from '@/marketplace/case/guides/GuideTiles';

const LINKS: GuideLink[] = [
  ['TutorMatchFlowInstruction', 'ApplyStep'],
  ['TutorFeeInstruction', 'BusinessModel'],
  ['TutorPlatformInstruction', 'TutorRules'],
];

/** Leads to how matching, fees and rules work. */
export const GuideRow = () => <GuideTiles links={LINKS} />;
