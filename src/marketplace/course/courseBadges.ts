/*
 * Builds a course's badges in a fixed order, with the subject always first.
 */
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { t } from '@/i18n/Translations';
import { type CourseRecord, CourseType } from '@/net/records';
import { HOUR } from '@/tools/durations';
import { isSeatKept } from './registration';

const NEW_FOR = 48 * HOUR;

export interface CourseBadge {
  text: string;
  isHot?: boolean;
}

/**
 * Falls back to the raw subject code if no name is found.
 */
const subjectOf = ({ Subject }: CourseRecord): string =>
  Subject?.[0] && Subject[0] !== 'other'
    ? PreLoadDataManager.getSubjectNameInternational({ Subject }, 0) || Subject[0]
    : t('General.other');

export const courseBadges = (course: CourseRecord, time: number): CourseBadge[] => {
  const { CreateTime = 0, RegisterDeadline = 0, Price = 0, Type } = course;
  // Exactly 48 hours still counts as new. A missing `CreateTime` or `RegisterDeadline` becomes 0,
  // so the course isn't new.
  const isNew = time - CreateTime <= NEW_FOR && time < RegisterDeadline;
  // Conditions that fail leave `false` in the list, which the filter removes.
  return [
    { text: subjectOf(course) },
    isNew && { text: t('Course.badge.new'), isHot: true },
    Price > 0 && { text: t('Course.badge.notes') },
    Type === CourseType.onDemand && { text: t('Course.badge.online') },
    isSeatKept(course) && { text: t('Course.badge.seatKept'), isHot: true },
  ].filter((badge) => badge !== false);
};
