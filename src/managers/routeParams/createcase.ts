import type { ReplyEnvelope } from '@/net/envelope';
import type { CaseDraft, CaseRecord, TutorApplicationEntry, TutorRecord } from '@/net/records';
import type { PageKey } from './common';

/** What an opener presets in the wizard and in the one-page form. */
export interface NewCaseParams {
  /** The tutors whom the case invites. */
  TID?: number | readonly number[] | null;
  /** The wizard takes only a list. */
  subject?: string | readonly string[] | null;
  otherValue?: string | null;
  studentLevel?: string | null;
  tutorialMode2?: number | null;
  tutorialMode3?: number | null;
  /** Area ids; the wizard alone reads them. */
  address?: readonly string[] | null;
  /** Of the invited tutor. */
  PriceSetting?: TutorRecord['PriceSetting'] | null;
  /** The invited tutor's expected fee; the form alone reads it. */
  defaultPrice?: number | null;
  /** "online" or "group"; anything else is an ordinary case. */
  specialCase?: string | null;
  /** 1 gives the form the heading and the benefits of a short-term course. */
  caseType?: number;
  /** Shown over the page when it opens. */
  imageUrl?: string;
  /** The kind of opener: "new_stu_ac", "search_promote" or "favourite_tutor". */
  source?: string;
  from?: string;
  /** The wizard shows its send button on every page. */
  isShowSubmitButton?: boolean;
}

/** A row of the review page whose answer can be changed. */
export type EditableRow =
  | 'level'
  | 'price'
  | 'subject'
  | 'tutorialmode1'
  | 'address'
  | 'addressDetail'
  | 'lessonPerWeek'
  | 'hourPerLesson'
  | 'lessonDateTime'
  | 'specialRequest';

interface ReviewParams {
  /** "copy", or the form's own. */
  specialCase?: string | null;
  source?: string;
  go_back_key?: PageKey;
}

/** A case that was just posted, or into which tutors were just invited. */
export type PostedCase = Partial<Omit<CaseRecord, 'TutorIDList'>> & {
  ID: number;
  TutorIDList?: readonly (number | string | readonly number[] | TutorApplicationEntry)[];
};

export type CreateCaseRoutes = {
  CreateCaseV2: NewCaseParams | undefined;
  CreateCase: NewCaseParams | undefined;
  /** `callback` gets the record as the student leaves it with back. */
  ConfirmCaseV2: (ReviewParams & { callback?: (record: CaseDraft) => void }) | undefined;
  ConfirmCaseEdit: {
    type: EditableRow;
    data: CaseDraft;
    from: 'ConfirmCase';
    callback?: (record: CaseDraft) => void;
  };
  ConfirmCase: ReviewParams | undefined;
  ConfirmCaseOld: ReviewParams | undefined;
  CreateCaseSuccess: { data?: PostedCase; go_back_key?: PageKey } | undefined;
  /** `data` is the whole reply of `getStudentCaseList`; the rest goes on to a new case. */
  PreviousRequestList: NewCaseParams & { data: ReplyEnvelope<CaseRecord[]> };
};
