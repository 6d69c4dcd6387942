import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { t } from '@/i18n/Translations';
import type { StudentCommentRecord } from '@/net/records';

/** The fields of a comment that are shown, whether it is on a tutor or on a course. */
export type ShownComment = Partial<
  Pick<StudentCommentRecord, 'Nickname' | 'Level' | 'Subject' | 'Rank' | 'Rating' | 'Message'>
>;

const ASPECTS = [
  ['performance', 'StudentCommentPage.overall'],
  ['responsible', 'StudentCommentPage.responsiblity'],
  ['patient', 'StudentCommentPage.patient'],
  ['punct', 'StudentCommentPage.punt'],
] as const;

export const commentWriter = ({ Nickname }: ShownComment): string => Nickname || t('TutorInfo.anonymous');

/** The level and the first subject of the lessons. */
export const commentLessons = ({ Level, Subject }: ShownComment): string =>
  `${PreLoadDataManager.getLevelOfCase(Level)}${PreLoadDataManager.getLessonSubjectTitle([Subject].flat()[0]) ?? ''}`.trim();

/** The four scores of a comment. Older comments have only the overall score. */
export const commentScores = ({ Rank, Rating }: ShownComment): { label: string; stars: number }[] =>
  Rating && typeof Rating === 'object'
    ? ASPECTS.map(([aspect, label]) => ({ label: t(label), stars: Rating[aspect] ?? 0 }))
    : [{ label: t('StudentCommentPage.overall'), stars: Rank ?? 0 }];

export const newestFirst = (comments: readonly StudentCommentRecord[]): StudentCommentRecord[] =>
  [...comments].sort((one, other) => (other.LastUpdate ?? 0) - (one.LastUpdate ?? 0));
