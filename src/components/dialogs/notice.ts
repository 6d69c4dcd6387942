import { t } from '@/i18n/Translations';
import type { AlertsModalOptions } from './dialog';

/** A dialog whose one button closes it. */
export const notice = (title: string, content?: AlertsModalOptions['content']): AlertsModalOptions => ({
  title,
  content,
  middleWord: t('General.confirm2'),
});
