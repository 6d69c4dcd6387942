/*
 * Turns the fields of a case into the words that the review shows, without changing the record.
 */
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { t } from '@/i18n/Translations';
import { firstArea, isGroupCase, type SomeCase } from '@/marketplace/case/caseRules';
import { paperLanguage } from '@/marketplace/case/detail/caseHeading';
import type { CaseDraft } from '@/net/records';
import { longSubjectName, needsLanguage } from '../subjects';

/** "一對一", or the number of students in the group. */
export const groupFormText = (record: SomeCase): string =>
  isGroupCase(record) ? `${record.TutorialMode3}${t('Tab2_Tutor.CaseDetail.pergroup')}` : t('Case.onetoone');

/**
 * An area without a name gives an empty text, so callers need no check for null.
 */
export const areaText = (record: SomeCase): string =>
  PreLoadDataManager.getAddressName(firstArea(record)) ?? '';

/** For example "數學 (中文) & 英文". */
export const subjectLine = (record: CaseDraft): string =>
  record.Subject.map((subject) => {
    const name = longSubjectName(subject, record.Subject_Other, record.ExamType);
    // False for a subject that needs no language, and `paperLanguage` isn't asked then. Without a
    // language, the name stands alone, with no empty brackets.
    const language = needsLanguage(subject, record.ExamType) && paperLanguage(record, subject);
    return language ? `${name} (${language})` : name;
  }).join(' & ');
