import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import type { Outcome } from './ask';

const NO_CONNECTION = -1117;

/** What a user reads about a request that did not succeed. */
export const failureText = (failure: Exclude<Outcome<never>, { kind: 'done' }>): string =>
  PreLoadDataManager.getErrorMessage(failure.kind === 'refused' ? failure.code : NO_CONNECTION);
