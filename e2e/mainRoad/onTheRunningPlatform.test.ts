/*
 * Walks the road on a sound line, with the scene set to resemble the running platform.
 */
import { it } from 'vitest';
import { WITH_MICROPHONE } from '../support/browser';
import { startJourneys } from '../support/journey';
import { TIME_LIMIT, walkMainRoad } from './road';

const journey = startJourneys(WITH_MICROPHONE);

it(
  'two newcomers get there without what only the local server sends',
  async () => {
    // Must precede the walk, which opens the phones.
    journey.scene.resembleRunningPlatform();
    await walkMainRoad(journey, 'android');
  },
  TIME_LIMIT,
);
