import { navigate } from '@/managers/navigation';
import type { PageKey } from '@/managers/routeParams';
import type { CourseRecord } from '@/net/records';

/** Opens a course. Those with pictures have the newer detail page. */
export const openCourse = ({ Code, CourseDetail }: CourseRecord, go_back_key?: PageKey): void =>
  navigate(
    CourseDetail?.SOneImage?.length ? 'StudentLiveTutorialDetailPageV2' : 'StudentLiveTutorialDetailPage',
    {
      CourseCode: Code,
      go_back_key,
    },
  );
