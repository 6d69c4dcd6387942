/*
 * Acts as student 1001 on the local server's scene, then gathers the replies into one object from
 * which pages take their parameters. The order matters: the courses are applied for and the money
 * is granted before the returned records are read. `read` passes on the list in a reply, and
 * `first` builds on it where a page takes a single record.
 */
import type { Fields } from '@local-server/fields';
import type { Service } from '@local-server/scene';
import type { LocalServer } from '@local-server/server';
import {
  type CaseDraft,
  type CaseRecord,
  type CouponListItem,
  type CourseRecord,
  CourseRegistrationStatus,
  type MatchCaseRecord,
  type RecommendedTutor,
} from '@/net/records';
import { startingCase } from '@/session/CaseDataManager';

/**
 * Prepares what some pages need: adds two courses and free money for student 1001, and reads the records that are
 * passed to the pages. Call it once for each server.
 */
export const prepareSamples = ({ scene, world }: LocalServer) => {
  const student = scene.as(1001);
  const read = <Value>(service: Service, fields?: Fields) => student.does(service, fields).resMsg as Value[];
  // An empty list throws here with the name of the service, so seeds that no longer fit are
  // noticed before a page opens.
  const first = <Value>(service: Service, fields: Fields): Value => {
    const [value] = read<Value>(service, fields);
    if (!value) throw new Error(`The seeds give nothing for ${service}`);
    return value;
  };
  const course = (Code: string) => first<CourseRecord>('case/getTutorCourseDetail', { Code });

  student.does('case/applyTutorCourse', { Code: 'PHY01' });
  // This marks whatever registrations exist by now, PHY01's among them. TALK01 has to be applied
  // for after the loop, or it would become registered too.
  for (const registration of world.courseRegistrations)
    registration.Status = CourseRegistrationStatus.registered;
  student.does('case/applyTutorCourse', { Code: 'TALK01' });

  scene.staff.grant({ ID: 1001, money: 100 });

  const draft: CaseDraft = {
    ...startingCase(),
    ...{ Subject: ['math'], Level: 'F4', Price: 250, PriceRange: [200, 250], Address: ['mong_kok'] },
    Time: { 2: [[1700, 2000]] },
  };
  return {
    host: world.host,
    draft,
    photo: { uri: `${world.host}/app/img/posts/0.svg`, width: 600, height: 600 },
    caseList: {
      MID: { app: 'case', service: 'getStudentCaseList' },
      message: { resCode: 1, resMsg: read<CaseRecord>('case/getStudentCaseList') },
    },
    postedCase: first<CaseRecord>('case/getStudentCaseList', { CID: [3005] }),
    agreedLessons: first<MatchCaseRecord>('case/getMatchCase', { CID: 3006, TID: 2001 }),
    similarTutors: read<RecommendedTutor>('tutor/getSimilarTutor', { Subject: ['math'], Level: 'F4' }),
    coupons: read<CouponListItem>('account/getCoupon', { Code: 'WELCOME50' }),
    courseOnOffer: course('MATH01A'),
    trial: first<CourseRecord>('case/getLiveCourseTrialDetail', { Code: ['TRIAL01'] }),
    paidCourse: course('PHY01'),
  };
};

/**
 * Follows the object returned above, so a new sample needs no second declaration.
 */
export type Samples = ReturnType<typeof prepareSamples>;
