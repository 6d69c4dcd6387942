/*
 * Sweeps a logged-in tutor's pages in one go, without splitting them into shares.
 */
import { it } from 'vitest';
import { startJourneys } from '../support/journey';
import { SWEEPING, sweepWithRefusals } from './sweep';

const journey = startJourneys();

it('opens the pages of a tutor, also with each load refused', SWEEPING, () =>
  sweepWithRefusals(journey, 'tutor'),
);
