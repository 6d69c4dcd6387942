import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { t } from '@/i18n/Translations';
import type { Outcome } from './ask';

export type Failure = Exclude<Outcome<never>, { kind: 'done' }>;

/** Stands for a request that got no reply. */
export const NO_CONNECTION = -1117;

export const failureCode = (failure: Failure): number =>
  failure.kind === 'refused' ? failure.code : NO_CONNECTION;

export const mayStand = (failure: Failure): boolean =>
  failure.kind === 'noConnection' && failure.mayStand === true;

/** What a user reads about a request that did not succeed, as far as anyone knows. */
export const failureText = (failure: Failure): string =>
  mayStand(failure) ? t('Kit.changeUnknown') : PreLoadDataManager.getErrorMessage(failureCode(failure));
