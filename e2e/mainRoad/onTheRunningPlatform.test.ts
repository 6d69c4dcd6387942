import { it } from 'vitest';
import { WITH_MICROPHONE } from '../support/browser';
import { startJourneys } from '../support/journey';
import { TIME_LIMIT, walkMainRoad } from './road';

const journey = startJourneys(WITH_MICROPHONE);

it(
  'two newcomers get there without what only the local server sends, and with records that show changes late',
  async () => {
    journey.scene.resembleRunningPlatform(3000);
    await walkMainRoad(journey, 'android');
  },
  TIME_LIMIT,
);
