import { ask } from '@/net/ask';
import type { RecommendedTutor } from '@/net/records';
import { requests } from '@/net/requests';

const SIMILAR_TUTOR_FIELDS = [
  'ID',
  'Major',
  'expected_salary',
  'University',
  'University_Other',
  'Teach_exp',
  'Sex',
  'CertDetail',
  'TotalFavourite',
  'TotalSelected',
  'TotalMatched',
  'interestedValue',
  'Rank',
  'PriceSetting',
] as const;

/** The case or the invitation is out by then, so the student waits no longer for suggestions. */
const SIMILAR_TUTOR_WAIT = 8_000;

/** Tutors who may suit a case too; undefined when the server has none to offer, or doesn't say. */
export const askSimilarTutors = async (
  wanted: Parameters<typeof requests.getSimilarTutorAndRelatedInfo>[0],
): Promise<RecommendedTutor[] | undefined> => {
  const similar = await ask(
    requests.getSimilarTutorAndRelatedInfo(wanted, SIMILAR_TUTOR_FIELDS),
    SIMILAR_TUTOR_WAIT,
  );
  return similar.kind === 'done' ? similar.value : undefined;
};
