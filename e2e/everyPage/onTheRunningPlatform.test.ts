import { it } from 'vitest';
import { startJourneys } from '../support/journey';
import { SWEEPING, sweepOnce } from './sweep';

const journey = startJourneys();

it.each(['student', 'tutor'] as const)(
  'opens the pages of a %s without what only the local server sends, and with late records',
  SWEEPING,
  (visitor) => {
    journey.scene.resembleRunningPlatform(3000);
    return sweepOnce(journey, visitor);
  },
);
