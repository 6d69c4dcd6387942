/*
 * Sweeps the pages open to visitors without a login, once for each kind of guest.
 */
import { it } from 'vitest';
import { startJourneys } from '../support/journey';
import { SWEEPING, sweepWithRefusals } from './sweep';

const journey = startJourneys();

it.each(['guestStudent', 'guestTutor'] as const)(
  'opens the pages of a %s, also with each load refused',
  SWEEPING,
  (guest) => sweepWithRefusals(journey, guest),
);
