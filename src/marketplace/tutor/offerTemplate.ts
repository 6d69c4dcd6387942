import type { PageHandle } from '@/components/page/usePage';
import { t } from '@/i18n/Translations';

/** Takes a template for an introduction, but asks before it replaces what was written. */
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
