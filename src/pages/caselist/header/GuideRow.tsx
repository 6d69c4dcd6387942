import { type GuideLink, GuideTiles } from '@/marketplace/case/guides/GuideTiles';

const LINKS: GuideLink[] = [
  ['TutorMatchFlowInstruction', 'ApplyStep'],
  ['TutorFeeInstruction', 'BusinessModel'],
  ['TutorPlatformInstruction', 'TutorRules'],
];

/** Links to the pages that explain matching, fees and rules. */
export const GuideRow = () => <GuideTiles links={LINKS} />;
