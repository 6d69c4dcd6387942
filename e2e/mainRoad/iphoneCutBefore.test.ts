/*
 * Walks the road with `os=ios` while a change's first try is cut off before the server acts on it.
 */
import { it } from 'vitest';
import { WITH_MICROPHONE } from '../support/browser';
import { startJourneys } from '../support/journey';
import { TIME_LIMIT, walkMainRoad } from './road';

const journey = startJourneys(WITH_MICROPHONE);

it(
  'two newcomers on iPhones get there though the line breaks under each change before it reaches the server',
  () => walkMainRoad(journey, 'ios', 'before'),
  TIME_LIMIT,
);
