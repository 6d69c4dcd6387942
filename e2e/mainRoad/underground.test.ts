/*
 * Walks the Android road through a slowed relay and changes the network at chosen requests.
 */
import { it } from 'vitest';
import { WITH_MICROPHONE } from '../support/browser';
import { startJourneys } from '../support/journey';
import { TIME_LIMIT, walkMainRoad } from './road';

const journey = startJourneys(WITH_MICROPHONE);

it(
  'two newcomers get there over a slow line, though the network changes under what matters most',
  async () => {
    (await journey.openRelay()).slowDown(200);
    const due = new Set([
      'case/createCase',
      'case/tutorApply',
      'chat/addChatMessage',
      'case/studentConfirmMCaseShortTerm',
      'wallet/addStudentTransaction',
    ]);
    journey.server.world.standingOrder = ({ service }) => {
      // `delete` is true only the first time, so the network changes once per service and repeats
      // get through. The server handles each request as usual.
      if (due.delete(service)) journey.changeNetwork();
      return undefined;
    };
    await walkMainRoad(journey, 'android');
  },
  TIME_LIMIT,
);
