import type { ReplyEnvelope } from '@/net/envelope';
import type { CaseDraft, CaseRecord, TutorApplicationEntry, TutorRecord } from '@/net/records';
import type { PageKey } from './common';

/**
 * What the page before can fill in for a new case, in the wizard (`CreateCaseV2`) and in the one-page form
 * (`CreateCase`).
 */
export interface NewCaseParams {
  /** The tutors whom the case invites. */
  TID?: number | readonly number[] | null;
  /** The subjects. For the wizard this must be a list. */
  subject?: string | readonly string[] | null;
  otherValue?: string | null;
  /** The exam system, "" for the local one. Without it, that of the last search. */
  examType?: string | null;
  studentLevel?: string | null;
  tutorialMode2?: number | null;
  tutorialMode3?: number | null;
  /** Ids of areas. Only the wizard reads them. */
  address?: readonly string[] | null;
  /** The prices of the invited tutor. */
  PriceSetting?: TutorRecord['PriceSetting'] | null;
  /** What the invited tutor takes for levels that `PriceSetting` lacks. */
  defaultPrice?: number | null;
  /** "online" or "group"; anything else is an ordinary case. */
  specialCase?: string | null;
  /** With 1 the one-page form has the heading and the advantages of a short-term course. */
  caseType?: number;
  /** A picture shown over the page when it opens. */
  imageUrl?: string;
  /** Where the student came from: "new_stu_ac", "search_promote" or "favourite_tutor". */
  source?: string;
  from?: string;
  /** If true, the wizard shows its send button on every page. */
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
  /** "copy" for a copied case, else the form's `specialCase`. */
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
  /** `callback` gets the draft as it stands when the student goes back. */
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
  /**
   * `data` is the whole reply of `getStudentCaseList`. The other parameters are handed on to the page for a new case.
   */
  PreviousRequestList: NewCaseParams & { data: ReplyEnvelope<CaseRecord[]> };
};
