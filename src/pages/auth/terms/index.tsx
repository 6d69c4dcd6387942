/*
 * Ties each legal document to the word on its button; visibility and the callbacks pass straight
 * through to `TermsCard`, which does the rest.
 */
import { privacyPolicy, studentTerms, tutorTerms } from './documents';
import { TermsCard, type TermsModalProps } from './TermsCard';

/** The privacy policy. */
export const Rules = (props: TermsModalProps) => (
  <TermsCard {...props} document={privacyPolicy} button="General.agree" />
);

export const StudentTerms = (props: TermsModalProps) => (
  <TermsCard {...props} document={studentTerms} button="General.confirm2" />
);

export const TutorTerms = (props: TermsModalProps) => (
  <TermsCard {...props} document={tutorTerms} button="General.agree" />
);
