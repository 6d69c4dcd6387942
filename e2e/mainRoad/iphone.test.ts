/*
 * Walks the road with `os=ios`, where the student posts by the form instead of the wizard.
 */
import { it } from 'vitest';
import { WITH_MICROPHONE } from '../support/browser';
import { startJourneys } from '../support/journey';
import { TIME_LIMIT, walkMainRoad } from './road';

const journey = startJourneys(WITH_MICROPHONE);

it(
  'two newcomers on iPhones get from sign-up to a rated lesson',
  () => walkMainRoad(journey, 'ios'),
  TIME_LIMIT,
);
