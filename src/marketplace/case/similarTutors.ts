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

/** Other tutors who may suit a case. Undefined if the server has none or doesn't answer. */
export const askSimilarTutors = async (
  wanted: Parameters<typeof requests.getSimilarTutorAndRelatedInfo>[0],
): Promise<RecommendedTutor[] | undefined> => {
  const similar = await ask(requests.getSimilarTutorAndRelatedInfo(wanted, SIMILAR_TUTOR_FIELDS));
  return similar.kind === 'done' ? similar.value : undefined;
};
