import { nextReplyOf } from '@local-server/nextReply';
import type { World } from '@local-server/world';
import type { Dice } from './dice';

const SLOW_REPLY = 1500;
const READS = /^(get|check|list|search|unread)|LastSeen|login/i;
/** Changes that may be made twice. They are sent again on a new line if their reply was lost. */
const SAVES = /^update/;

/** Disturbs the next request of a service that the app has used lately. Returns what will happen. */
export const spoilNextReply = (world: World, dice: Dice): string | undefined => {
  const MID = dice.pick(world.received.slice(-20))?.MID;
  if (!MID || /login/i.test(MID.service)) return undefined;
  const service = `${MID.app}/${MID.service}`;
  const next = nextReplyOf(world, service);
  const mishaps = {
    refused: () => next.answer(-1),
    cut: next.actThenCut,
    slow() {
      const { arrived, release } = next.hold();
      arrived.then(() => setTimeout(release, SLOW_REPLY));
    },
  };
  const mishap = dice.pick(['refused', 'cut', 'slow', 'slow'] as const) ?? 'slow';
  mishaps[mishap]();
  return `the next ${service} will be ${mishap}`;
};

/** Returns a function that names a change which the app has sent twice since the last call. */
export const watchForDoubles = ({ received, connections }: World) => {
  let [since, linesBefore] = [0, new Set(connections)];
  return (): string | undefined => {
    const isNewLine = [...connections].some((line) => !linesBefore.has(line));
    const changes = received
      .slice(since)
      .filter(({ MID }) => !READS.test(MID.service) && !(isNewLine && SAVES.test(MID.service)))
      .map(({ MID, fields }) => `${MID.service} ${JSON.stringify({ ...fields, UniqueID: undefined })}`);
    [since, linesBefore] = [received.length, new Set(connections)];
    return changes.find((change, place) => changes.indexOf(change) < place);
  };
};
