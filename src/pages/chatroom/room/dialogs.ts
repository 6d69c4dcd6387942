/*
 * Builds the options for dialogs in a chatroom, with titles and texts looked up when a function is
 * called, and links a failed request to the dialog that reports it.
 */
import type { AlertsModalOptions } from '@/components/dialogs/dialog';
import { failureNotice } from '@/components/dialogs/failureNotice';
import { notice } from '@/components/dialogs/notice';
import { t } from '@/i18n/Translations';
import type { Failure } from '@/net/failureText';
import { roomText } from '../roomText';
import type { Room } from './Room';

/**
 * The given options are spread last, so a caller that passes its own `leftWord` or `rightWord`
 * replaces the default.
 */
export const question = (options: AlertsModalOptions): AlertsModalOptions => ({
  leftWord: t('General.cancel'),
  rightWord: t('General.confirm2'),
  ...options,
});

export const confirmFailed = (failure: Failure): AlertsModalOptions =>
  failureNotice(roomText('failconfirm'), failure);

export const proposalChanged = (): AlertsModalOptions =>
  notice(roomText('failconfirm'), roomText('proposalChanged'));

export const alreadyAgreed = (): AlertsModalOptions =>
  notice(roomText('failchange'), roomText('alreadyAgreed'));

/** Options for `submit` that show a failure in the given dialog. */
export const failsWith = (room: Room, dialogFor: (failure: Failure) => AlertsModalOptions) => ({
  onFailure(failure: Failure): true {
    // The dialog is built here, once the failure is known, so its text can depend on it.
    room.openDialog(dialogFor(failure));
    return true;
  },
});
