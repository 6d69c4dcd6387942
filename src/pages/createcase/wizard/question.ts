import type { AlertsModalOptions } from '@/components/dialogs/dialog';
import type { PageHandle } from '@/components/page/usePage';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import type { Answers } from './answers';

/** What the wizard gives each of its questions. */
export interface QuestionProps {
  page: PageHandle;
  answers: Answers;
  /** Holds an answer and stays. */
  change: (changes: Partial<Answers>) => void;
  /** Holds an answer and goes on. */
  answer: (changes: Partial<Answers>) => void;
  /** One answer of the review page is being changed. */
  isEdit: boolean;
  isOnline: boolean;
  feeDialog: AlertsModalOptions;
}

export const tapEvent = (name: string): string => `C_Student_CreateCaseV2_${name}`;

export const logTap = (name: string, params?: Record<string, unknown>): void =>
  AnalyticsManager.logEvent(tapEvent(name), params);
