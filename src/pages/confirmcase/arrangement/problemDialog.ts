/*
 * Turns a refused lesson choice into the options of an alert. Only `tooSoon` and `tooClose` carry
 * hours, so the other kinds pass no value to the text.
 */
import type { AlertsModalOptions } from '@/components/dialogs/dialog';
import { t } from '@/i18n/Translations';
import type { Problem } from './lessonPlan';

const TEXTS = {
  noDate: 'selectDate',
  passed: 'timePassed',
  tooSoon: 'dateselected',
  tooClose: 'timeSelected',
} as const;

export const problemDialog = (problem: Problem): AlertsModalOptions => ({
  title: t('ModalConfirmCase.error'),
  content: t(`ModalConfirmCase.${TEXTS[problem.kind]}`, 'hours' in problem ? { value: problem.hours } : {}),
  middleWord: t('General.confirm2'),
});
