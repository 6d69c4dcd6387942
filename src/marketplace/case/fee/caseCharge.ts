import { getTutorialPrice } from '@/data/fees';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { AppStatusManager } from '@/session/AppStatusManager';
import { isGroupCase, isPremiumBooking, type SomeCase } from '../caseRules';

/** The level whose row in the table of charges applies to a case. */
export const getChargeLevel = (record: SomeCase): string | undefined => {
  const { Subject, Level } = record;
  if (!Subject) return undefined;
  const chargeOf = (level: unknown) =>
    Number(PreLoadDataManager.getPlatformCharge(level, !isGroupCase(record)));
  if (Subject.includes('other') && chargeOf('other') > chargeOf(Level)) return 'other';
  return Level === 'ADULT' ? 'U' : (Level ?? undefined);
};

/**
 * The platform's fee for a case. Undefined for a case from before the fixed fees, for a level without a fee, and for a
 * booking with a premium tutor, who gets a salary.
 */
export const getCasePrice = (record: SomeCase): number | undefined => {
  const price = getTutorialPrice(record);
  const hasFixedFee = (record.CreateTime ?? 0) > AppStatusManager.getFixedPriceStartTime();
  return hasFixedFee && Number.isFinite(price) && !isPremiumBooking(record) ? price : undefined;
};
