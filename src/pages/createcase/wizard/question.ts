import type { AlertsModalOptions } from '@/components/dialogs/dialog';
import type { PageHandle } from '@/components/page/usePage';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import type { Answers } from './answers';

/** The props of each question. */
export interface QuestionProps {
  page: PageHandle;
  answers: Answers;
  /** Saves an answer and stays on the question. */
  change: (changes: Partial<Answers>) => void;
  /** Saves an answer and goes on to the next question. */
  answer: (changes: Partial<Answers>) => void;
  /** True when one answer of the review page is being changed. */
  isEdit: boolean;
  isOnline: boolean;
  feeDialog: AlertsModalOptions;
}

export const tapEvent = (name: string): string => `C_Student_CreateCaseV2_${name}`;

export const logTap = (name: string, params?: Record<string, unknown>): void =>
  AnalyticsManager.logEvent(tapEvent(name), params);
