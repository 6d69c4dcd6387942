import type { Journey } from '../support/journey';

/** The entry in a case for a tutor who applied or was invited. */
export const entryOf = ({ scene }: Journey, CID: number, TID: number) =>
  scene.case(CID).TutorIDList.find((entry) => entry.TID === TID);
