import type { ReactElement } from 'react';
import { goBack } from '@/managers/navigation';
import { FaultGuard } from './FaultGuard';

/** The parameters that say which case, tutor, course, post, coupon, offer or chip a page is about. */
const SUBJECT = ['ID', 'caseId', 'TID', 'tutorId', 'CourseCode', 'PID', 'CouponCode', 'tabIndex', 'tag'];

interface OpenPage {
  route: { params?: object };
  navigation: { canGoBack: () => boolean };
  children: ReactElement;
}

/**
 * An open page that is handed another subject, as by a link, starts afresh: nothing of the old one stays on it. One that
 * can't be drawn leaves the tabs and the pages below usable.
 */
export const pageBySubject = ({ route: { params = {} }, navigation, children }: OpenPage) => (
  <FaultGuard
    key={SUBJECT.map((name) => Reflect.get(params, name)).join()}
    onBack={navigation.canGoBack() ? goBack : undefined}
  >
    {children}
  </FaultGuard>
);
