import { Fragment, type ReactElement } from 'react';

/** The parameters that say which case, tutor, course, post, coupon, offer or chip a page is about. */
const SUBJECT = ['ID', 'caseId', 'TID', 'tutorId', 'CourseCode', 'PID', 'CouponCode', 'tabIndex', 'tag'];

interface OpenPage {
  route: { params?: object };
  children: ReactElement;
}

/** An open page that is handed another subject, as by a link, starts afresh: nothing of the old one stays on it. */
export const pageBySubject = ({ route: { params = {} }, children }: OpenPage) => (
  <Fragment key={SUBJECT.map((name) => Reflect.get(params, name)).join()}>{children}</Fragment>
);
