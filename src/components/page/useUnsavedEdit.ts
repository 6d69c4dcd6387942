import { t } from '@/i18n/Translations';
import { forgetEdit, type KeptEdit, useKeptEdit } from './useKeptEdit';
import type { PageHandle } from './usePage';

/** For a page whose texts are saved by a button: the way back asks before it drops them. */
export const useUnsavedEdit = <Content>(page: PageHandle, edit: KeptEdit<Content>) => {
  const isChanged = useKeptEdit(edit);
  const forget = () => forgetEdit(edit.name);
  return {
    /** Call it once the edit has been saved. */
    forget,
    leave(go: () => void) {
      const drop = () => {
        forget();
        go();
      };
      if (!isChanged) return drop();
      page.openDialog({
        title: t('Kit.leaveForm'),
        content: t('Kit.textUnsaved'),
        leftWord: t('Kit.stayInForm'),
        rightWord: t('Kit.dropChanges'),
        rightOnPress: drop,
      });
    },
  };
};
