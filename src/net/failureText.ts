import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import type { Outcome } from './ask';

export type Failure = Exclude<Outcome<never>, { kind: 'done' }>;

/** Stands for a request that got no reply. */
export const NO_CONNECTION = -1117;

export const failureCode = (failure: Failure): number =>
  failure.kind === 'refused' ? failure.code : NO_CONNECTION;

/** What a user reads about a request that did not succeed. */
export const failureText = (failure: Failure): string =>
  PreLoadDataManager.getErrorMessage(failureCode(failure));
