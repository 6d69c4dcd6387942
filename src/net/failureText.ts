import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { t } from '@/i18n/Translations';
import type { Outcome } from './ask';

export type Failure = Exclude<Outcome<never>, { kind: 'done' }>;

/** The code of a request that got no reply. The server never sends it, but the table of error texts has it. */
export const NO_CONNECTION = -1117;

export const failureCode = (failure: Failure): number =>
  failure.kind === 'refused' ? failure.code : NO_CONNECTION;

export const mayStand = (failure: Failure): boolean =>
  failure.kind === 'noConnection' && failure.mayStand === true;

/** The text for the user about a request that failed, or whose result is unknown. */
export const failureText = (failure: Failure): string =>
  mayStand(failure) ? t('Kit.changeUnknown') : PreLoadDataManager.getErrorMessage(failureCode(failure));
