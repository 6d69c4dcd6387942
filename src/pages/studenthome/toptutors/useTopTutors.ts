/*
 * Gets a ranking of tutor IDs, picks some of them and loads their profiles. The result keeps the
 * whole ranking beside the picked tutors, so a later draw that is handed the earlier result needs
 * only the profile request.
 */
import { type Load, useLoad } from '@/components/loading/useLoad';
import { useAsk } from '@/components/page/useAsk';
import { createUniqueID } from '@/net/ask';
import type { ListedTutor } from '@/net/records';
import { requests } from '@/net/requests';
import { done, mapResult, type Result } from '@/net/results';
import { lastAddress } from '@/session/lastAddress';
import { ownValues } from '@/session/ownValues';
import { StorageKeys } from '@/session/storageKeys';
import { HOME_TUTOR_FIELDS } from '../tutorFields';
import { generatedRandomIDs, rankingWanted } from './ranking';

interface TopTutors {
  totalIDs: number[];
  /** In the order in which they were picked. */
  tutors: ListedTutor[];
}

/** Loads the ranking once. Each reload picks ten others from it. */
export const useTopTutors = (enabled: boolean): Load<TopTutors> => {
  const ask = useAsk();

  // Only the first ranking of the answer is used. If there is none, the list is empty, which is
  // not a failure.
  const getTutorListRank = async () => {
    const level = await ownValues.get<string>(StorageKeys.studentLevel);
    const wanted = rankingWanted(level, lastAddress.read()?.Address);
    return mapResult(await ask(requests.getTutorListRank(wanted)), ([ranking]) => ranking?.IDs ?? []);
  };

  const draw = async (held?: TopTutors): Promise<Result<TopTutors>> => {
    // An empty held ranking has length 0 and so counts as none: the ranking is asked for again.
    const ranking = held?.totalIDs.length ? done(held.totalIDs) : await getTutorListRank();
    if (ranking.kind !== 'done') return ranking;
    const totalIDs = ranking.value;
    const TID = generatedRandomIDs(totalIDs, held?.tutors.map(({ ID }) => ID) ?? []);
    // Without IDs there are no profiles to request, so the draw ends here as a success with no
    // tutors.
    if (TID.length === 0) return done({ totalIDs, tutors: [] });
    const UniqueID = `rank-${createUniqueID()}`;
    const profiles = await ask(requests.getTutorInfoList({ UniqueID, TID, FieldID: HOME_TUTOR_FIELDS }));
    // Restores the order of the pick and drops tutors without a profile: for the pick 7, 3, 9 and
    // rows for 3 and 7, the tutors are 7, 3.
    return mapResult(profiles, (rows) => ({
      totalIDs,
      tutors: TID.flatMap((ID) => rows.find((row) => row.ID === ID) ?? []),
    }));
  };

  return useLoad(draw, { enabled });
};
