/*
 * Walks a student and a tutor through the main road with `os=android`, on a line that holds.
 */
import { it } from 'vitest';
import { WITH_MICROPHONE } from '../support/browser';
import { startJourneys } from '../support/journey';
import { TIME_LIMIT, walkMainRoad } from './road';

const journey = startJourneys(WITH_MICROPHONE);

it(
  'two newcomers on Android phones get from sign-up to a rated lesson',
  () => walkMainRoad(journey, 'android'),
  TIME_LIMIT,
);
