import { CaseType } from '@/data/caseKinds';
import { lowestFee } from '@/marketplace/case/caseRules';
import type { CaseDraft, CaseRecord } from '@/net/records';
import { AppStatusManager } from '@/session/AppStatusManager';
import { CaseDataManager } from '@/session/CaseDataManager';

/** What is null or left out keeps the value of a fresh draft. */
export type DraftValues = { [Field in keyof CaseDraft]?: CaseDraft[Field] | null };

/** The lessons for which flexible dates are asked. */
export const NUM_OF_CLASS = 2;

/** Makes these values the case under construction; nothing of an abandoned one stays. */
export const startDraft = (values: DraftValues): void => {
  CaseDataManager.reset();
  CaseDataManager.setData({
    CaseType: AppStatusManager.getIsManualAccount() ? CaseType.manual : CaseType.fixedCharge,
    NumOfClass: NUM_OF_CLASS,
    ...values,
  });
};

/** Openers give one value or a list, and records hold "" for none. */
export const listOf = <Item extends string | number>(given?: Item | readonly Item[] | null): Item[] =>
  (typeof given === 'object' ? [...(given ?? [])] : [given]).filter((item): item is Item => Boolean(item));

/** The answers of an earlier case, without its tutors. A flexible fee is copied as its lower end. The draft takes no field of the server's. */
export const copyOf = ({ CaseType, NumOfClass, TutorIDList, ...earlier }: CaseRecord): DraftValues => ({
  ...earlier,
  Price: lowestFee(earlier),
  Address: earlier.Address && listOf(earlier.Address),
  ChargeMode: 'fixed',
  PriceRange: [],
  TutorSex: 'Both',
});
