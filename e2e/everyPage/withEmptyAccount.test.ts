/*
 * Sweeps the pages of an account without data, once as student and once as tutor.
 */
import { it } from 'vitest';
import { startJourneys } from '../support/journey';
import { SWEEPING, sweepEmptyAccount } from './sweep';

const journey = startJourneys();

it.each(['student', 'tutor'] as const)('opens the pages of a %s who has nothing yet', SWEEPING, (user) =>
  sweepEmptyAccount(journey, user),
);
