import { navigate } from '@/managers/navigation';
import type { CourseRecord } from '@/net/records';

/** A course with pictures has the newer detail page. */
export const openCourse = ({ Code, CourseDetail }: CourseRecord): void =>
  navigate(
    CourseDetail?.SOneImage?.length ? 'StudentLiveTutorialDetailPageV2' : 'StudentLiveTutorialDetailPage',
    {
      CourseCode: Code,
    },
  );
