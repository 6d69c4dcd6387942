import { t } from '@/i18n/Translations';
import type { AlertsModalOptions } from './dialog';

/** A dialog with a single button, which closes it. */
export const notice = (title: string, content?: AlertsModalOptions['content']): AlertsModalOptions => ({
  title,
  content,
  middleWord: t('General.confirm2'),
});
