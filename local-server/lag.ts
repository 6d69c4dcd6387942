import { pick } from '@/net/requests/pick';
import { accountOf, type Caller, type Records, type World } from './world';

export const recordsIn = (world: World): Records =>
  pick(
    world,
    'accounts',
    'cases',
    'rooms',
    'unseen',
    'comments',
    'transactions',
    'salaries',
    'posts',
    'courseRegistrations',
    'rewards',
  );

export const copyOfRecords = (world: World): Records => structuredClone(recordsIn(world));

/** Keeps the records for those who read soon after the coming change. */
export const beforeChange = (world: World): void => {
  if (world.lag === 0) return;
  const until = Date.now();
  const stillRead = world.earlier.filter((other) => other.until > until - world.lag);
  world.earlier = [...stillRead, { until, records: copyOfRecords(world) }];
};

/** True for a service that changes nothing. */
export const isRead = (service: string): boolean =>
  /\/(get|unreadMsg)/.test(service) && service !== 'tutor/getMissionReward';

/** The world as a reader finds it: `lag` milliseconds ago. Those who have just signed up find the present one. */
export const earlierWorld = (world: World, reader?: Caller): World => {
  const kept = world.earlier.find(({ until }) => until > Date.now() - world.lag);
  if (!kept) return world;
  const earlier = { ...world, ...kept.records };
  return !reader || accountOf(earlier, reader.ID, reader.Type) ? earlier : world;
};
