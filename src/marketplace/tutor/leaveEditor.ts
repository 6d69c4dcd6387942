import type { PageHandle } from '@/components/page/usePage';
import { t } from '@/i18n/Translations';

/** Asks before an editor is left whose text has been changed, as it may have taken ten minutes to write. */
export const leaveEditor = (page: PageHandle, isChanged: boolean, leave: () => void): void => {
  if (!isChanged) leave();
  else
    page.openDialog({
      title: t('Kit.leaveForm'),
      content: t('Kit.textUnsaved'),
      leftWord: t('Kit.stayInForm'),
      rightWord: t('Kit.dropChanges'),
      rightOnPress: leave,
    });
};
