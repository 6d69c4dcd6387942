/*
 * Sweeps the pages of both logged-in users once, after making the scene resemble the running
 * platform.
 */
import { it } from 'vitest';
import { startJourneys } from '../support/journey';
import { SWEEPING, sweepOnce } from './sweep';

const journey = startJourneys();

it.each(['student', 'tutor'] as const)(
  'opens the pages of a %s without what only the local server sends',
  SWEEPING,
  (visitor) => {
    journey.scene.resembleRunningPlatform();
    return sweepOnce(journey, visitor);
  },
);
