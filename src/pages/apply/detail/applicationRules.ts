import { sameId } from '@/data/lookup';
import type { ApplicationDetailParams } from '@/managers/routeParams/apply';
import { isClosed } from '@/marketplace/case/caseRules';
import {
  ApplicationType,
  type CaseRecord,
  type TutorApplicationEntry,
  type TutorRecord,
} from '@/net/records';

export type OwnCase = CaseRecord &
  Pick<TutorApplicationEntry, 'Type' | 'isTutorApply'> & {
    /** True when the tutor has accepted and unlocked the chatroom. Looked up only after a link or a notification. */
    isUnlocked?: boolean;
  };

/** The case as this tutor sees it, with the fee that this tutor was offered; null when the tutor has no part in it. */
export const ownCase = (record: CaseRecord | undefined, tutorId: number | null): OwnCase | null => {
  const own = record?.TutorIDList?.find(({ TID }) => sameId(TID, tutorId));
  if (!record || !own) return null;
  const { NewPrice = 0, isTutorApply, Type } = own;
  const adapted = { ...record, Type, isTutorApply };
  return NewPrice > 0 ? { ...adapted, ChargeMode: 'fixed', Price: NewPrice, PriceRange: [] } : adapted;
};

/** The `ApplicationType` to show. A link always says `invited`; once that is answered, the case's own type counts. */
const shownType = (given: number | undefined, { Type }: Pick<OwnCase, 'Type'>) =>
  given === ApplicationType.invited && Type !== ApplicationType.chatting ? Type : given;

/** "answer" offers to refuse or accept; the other results name the text that tells the application's state. */
export const actionOf = (
  { Type: given, isLocked, Detail }: Omit<ApplicationDetailParams, 'ID'>,
  record: Pick<OwnCase, 'Status' | 'Type' | 'isUnlocked'>,
) => {
  const Type = shownType(given, record);
  const { confirmedNum = 0, chargedNum = 0 } = Detail ?? {};
  // The tutor may have refused since the link or the notification was sent.
  if (isClosed(record) || record.Type === ApplicationType.refusedByTutor) return undefined;
  if (Type === ApplicationType.accepted) return 'replied';
  // The link or the notification is older than the open chatroom.
  if (record.isUnlocked) return undefined;
  if (Type === ApplicationType.invited || (Type === ApplicationType.chatting && isLocked))
    return Number(record.Type) > ApplicationType.chatting ? 'lapsed' : 'answer';
  if (Type !== ApplicationType.applied) return undefined;
  if (chargedNum > 0) return 'finish';
  return confirmedNum > 0 ? 'chose' : 'choose';
};

const EXAMS = ['HKDSE', 'HKALE', 'HKCEE', 'IB', 'GCEAL', 'IELTS'] as const;

export const hasExamCertificate = (records: readonly Pick<TutorRecord, 'CertDetail'>[]): boolean =>
  records.some(({ CertDetail }) => EXAMS.some((exam) => CertDetail?.[exam]?.photo));
