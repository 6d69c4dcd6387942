import type { PageHandle } from '@/components/page/usePage';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { navigate, push } from '@/managers/navigation';
import type { PageKey } from '@/managers/routeParams';
import type { CourseDetailParams } from '@/managers/routeParams/livecourse';
import { showStudentHome } from '@/managers/targets';
import { requireLogin } from '@/marketplace/account/guestGate';
import type { CourseRecord } from '@/net/records';
import { AppStatusManager } from '@/session/AppStatusManager';
import { funnelOf } from './coursePrice';

/** Opens the tab of the courses, or the home while that tab is switched off. */
export const showCourseTab = (): void =>
  AppStatusManager.isEnableLiveCourseDisplay()
    ? navigate('AfterLoginStudentMain', { screen: 'StudentLiveHome' })
    : showStudentHome();

/** Opens a course that is offered on another course's page. */
export const openRelatedCourse = (CourseCode: string, go_back_key: PageKey): void =>
  push('StudentRelatedLiveTutorialDetailPage', { CourseCode, go_back_key, noRecommend: true });

/** Opens the newer page for a course with a list of pictures, even an empty one, and else the older page. */
export const openDetailPage = ({ Code, CourseDetail }: CourseRecord, params: CourseDetailParams): void =>
  push(CourseDetail?.SOneImage ? 'StudentLiveTutorialDetailPageV2' : 'StudentLiveTutorialDetailPage', {
    CourseCode: Code,
    ...params,
  });

/** Logs the first step of a course's funnel: a tap on the course. */
export const logFirstStep = (course: CourseRecord): void =>
  AnalyticsManager.logEvent(`${funnelOf(course)}_S1`, { Code: course.Code });

export const requireStudent = (event: string): boolean =>
  requireLogin({ title: 'General.backMain', event, source: 'Notes' });

export const remind = (page: PageHandle, content: string): void =>
  page.openDialog({ title: t('General.reminder'), content, middleWord: t('General.confirm') });
