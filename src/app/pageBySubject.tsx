import type { ReactElement } from 'react';
import { goBack } from '@/managers/navigation';
import { FaultGuard } from './FaultGuard';

/** The parameters that tell which case, tutor, course, post, coupon, offer or filter a page is about. */
const SUBJECT = ['ID', 'caseId', 'TID', 'tutorId', 'CourseCode', 'PID', 'CouponCode', 'tabIndex', 'tag'];

interface OpenPage {
  route: { params?: object };
  navigation: { canGoBack: () => boolean };
  children: ReactElement;
}

/**
 * Starts an open page afresh when its parameters name another case, tutor or course, as after a link: nothing of the
 * old one stays on it. If a page can't be drawn, the tabs and the pages below can still be used.
 */
export const pageBySubject = ({ route: { params = {} }, navigation, children }: OpenPage) => (
  <FaultGuard
    key={SUBJECT.map((name) => Reflect.get(params, name)).join()}
    onBack={navigation.canGoBack() ? goBack : undefined}
  >
    {children}
  </FaultGuard>
);
