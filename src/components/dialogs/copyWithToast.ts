/*
 * Copies a text, then shows a toast only if `copyText` resolves to something truthy.
 */
import { t } from '@/i18n/Translations';
import { copyText } from '@/platform/clipboard';
import { showToast } from './showToast';

export const copyWithToast = async (text: string): Promise<void> => {
  if (await copyText(text)) showToast(t('Kit.copied'));
};
