/*
 * Sweeps the last of three shares of a logged-in student's pages, refusing loads as well.
 */
import { it } from 'vitest';
import { startJourneys } from '../support/journey';
import { SWEEPING, sweepWithRefusals } from './sweep';

const journey = startJourneys();

it('opens share 3 of the pages of a student, also with each load refused', SWEEPING, () =>
  sweepWithRefusals(journey, 'student', { share: 3, of: 3 }),
);
