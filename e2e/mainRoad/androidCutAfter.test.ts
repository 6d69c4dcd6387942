/*
 * Walks the road with `os=android` while the server carries out a change's first try but its reply
 * gets lost.
 */
import { it } from 'vitest';
import { WITH_MICROPHONE } from '../support/browser';
import { startJourneys } from '../support/journey';
import { TIME_LIMIT, walkMainRoad } from './road';

const journey = startJourneys(WITH_MICROPHONE);

it(
  'two newcomers on Android phones get there though the line breaks under each change before its reply',
  () => walkMainRoad(journey, 'android', 'after'),
  TIME_LIMIT,
);
