/*
 * Answers with two lists of tutors, both taken from `searchTutors`. The ranking searches without
 * filters, applies its own level filter and order, and returns only ids. The other list passes the
 * request on as the search, keeps tutors with a recent login and returns the fields asked for.
 */
import { addressAreaData } from '@/data/areas';
import { DAY } from '@/tools/durations';
import { asAsked, numberOf, positiveOf, textsOf } from '../fields';
import { done, type Handler } from '../handlers';
import type { Account } from '../seeds/accounts';
import { lastLoginOf } from '../world';
import { publicTutor } from './profiles';
import { searchTutors } from './tutorSearch';

const ONLINE_FOR = 7 * DAY;

/** The tutors for a group of levels. Those in the district come first, then the best rated. */
const getTutorListRank: Handler = ({ recordSize, district, Teach_student_level }, { world }) => {
  const group = String(Teach_student_level ?? 'all');
  const isNear = ({ profile }: Account) =>
    textsOf(profile.Expected_teach_area).some(
      (area) => addressAreaData.getDistrictFromLocation(area) === district,
    );
  // Nearness decides first and `Rank` only between equals: a near tutor ranked 1 comes before a
  // distant one ranked 5. A missing rank counts as 0.
  const ranked = searchTutors(world, {})
    .filter(
      ({ profile }) =>
        group === 'all' || textsOf(profile.Teach_student_level).some((own) => own.startsWith(group)),
    )
    .sort(
      (one, other) =>
        Number(isNear(other)) - Number(isNear(one)) || (other.profile.Rank ?? 0) - (one.profile.Rank ?? 0),
    );
  // Without a positive `recordSize` the end of the slice is undefined, and all ids are sent.
  return done([{ IDs: ranked.slice(0, positiveOf(recordSize)).map(({ ID }) => ID) }]);
};

const getOnlinerTutorList: Handler = (fields, { world }) => {
  // This filter has to run before the paging, or pages would come out shorter than `recordSize`.
  const online = searchTutors(world, fields).filter(
    (tutor) => Date.now() - lastLoginOf(world, tutor) < ONLINE_FOR,
  );
  const page = online.slice(numberOf(fields.skip)).slice(0, positiveOf(fields.recordSize));
  return done(page.map((tutor) => asAsked(publicTutor(tutor), fields.FieldID)));
};

/** The tutors on a student's home, for guests too. */
export const tutorDiscoveryHandlers: Record<string, Handler> = {
  'tutor/getTutorListRank': getTutorListRank,
  'tutor/getOnlinerTutorList': getOnlinerTutorList,
};
