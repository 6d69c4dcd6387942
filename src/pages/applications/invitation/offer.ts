import { CaseType } from '@/data/caseKinds';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { isGroupCase, isShortTermCourse, lowestFee, type SomeCase } from '@/marketplace/case/caseRules';

export const HIGHEST_OFFER = 1000;

type Minimums = readonly [oneToOne: number, group: number];

const LOWEST: Minimums = [60, 50];

const MINIMUMS: Record<string, Minimums> = {
  P1: [70, 60],
  P2: [80, 60],
  P3: [90, 60],
  P4: [90, 60],
  P5: [90, 60],
  P6: [90, 60],
  F1: [100, 80],
  F2: [110, 80],
  F3: [120, 80],
  F4: [120, 90],
  F5: [130, 90],
  F6: [130, 90],
  U: [140, 90],
};

const courseMinimum = (request: SomeCase) => {
  const kind = request.ExamType ? 'international' : request.Subject_Other ? 'other' : null;
  const level = request.Level || 'K';
  return PreLoadDataManager.getFlexibleSalary(
    level,
    'min',
    isGroupCase(request),
    kind,
    CaseType.shortTermCourse,
  );
};

/** The least that a tutor may be offered for an hour. */
export const getMinimumPriceValue = (request: SomeCase): number => {
  const [oneToOne, group] = MINIMUMS[request.Level ?? ''] ?? LOWEST;
  return (isShortTermCourse(request) && courseMinimum(request)) || (isGroupCase(request) ? group : oneToOne);
};

/** The request's own fee, even when it is under the minimum; the minimum when the request names none. */
export const firstOffer = (request: SomeCase): number =>
  [lowestFee(request), request.PriceRange?.[0]].find((price = 0) => price > 0) ??
  getMinimumPriceValue(request);
