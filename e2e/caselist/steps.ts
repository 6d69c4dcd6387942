import type { Journey } from '../support/journey';

/** What a case holds of a tutor who applied to it or was invited. */
export const entryOf = ({ scene }: Journey, CID: number, TID: number) =>
  scene.case(CID).TutorIDList.find((entry) => entry.TID === TID);
