import type { PageHandle } from '@/components/page/usePage';
import { t } from '@/i18n/Translations';

/** Fills a template into an introduction. If the tutor has written something, it asks before replacing that. */
export const offerTemplate = (
  page: PageHandle,
  template: string,
  written = '',
  take: (text: string) => void,
): void => {
  if (!written.trim() || written === template) take(template);
  else
    page.openDialog({
      title: t('Tab4_Tutor.TutorialIntroduction.useTemplate'),
      content: t('Tab4_Tutor.TutorialIntroduction.templateReplaces'),
      leftWord: t('General.cancel'),
      rightWord: t('General.confirm'),
      rightOnPress: () => take(template),
    });
};
