import { useEffect, useEffectEvent, useState } from 'react';
import { t } from '@/i18n/Translations';
import { AppStatusManager } from '@/session/AppStatusManager';
import { createDrafts } from '@/session/drafts';
import { showToast } from '../dialogs/showToast';

const drafts = createDrafts<{ before: string; edited: string }>('EDITOR_DRAFT');

const keyOf = (name: string): string => `${AppStatusManager.getId()} ${name}`;

/** Forgets what was entered in the form of this name. Call it once that is saved, or given up. */
export const forgetEdit = (name: string): void => drafts.forget(keyOf(name));

export interface KeptEdit<Content> {
  /** Tells the form from all others. */
  name: string;
  /** What the form holds. It must survive a way through JSON. */
  content: Content;
  /** False while there is nothing worth keeping. */
  hasBegun?: boolean;
  /** Takes what the form held when the phone closed the app. */
  restore: (content: Content) => void;
}

/**
 * Keeps what is entered in a form until `forgetEdit`, even if the phone closes the app. It comes back only to a form that
 * starts as this one did, so it never replaces anything newer. Returns whether the form has changed.
 */
export const useKeptEdit = <Content>({
  name,
  content,
  hasBegun = true,
  restore,
}: KeptEdit<Content>): boolean => {
  const edited = JSON.stringify(content);
  const [before] = useState(edited);
  const [key] = useState(() => keyOf(name));
  const isChanged = edited !== before;

  const restoreDraft = useEffectEvent(() => {
    const draft = drafts.get(key);
    if (!draft || draft.before !== before || isChanged) return;
    restore(JSON.parse(draft.edited));
    showToast(t('Kit.restored'));
  });
  useEffect(() => {
    let isOpen = true;
    drafts.loaded.then(() => isOpen && restoreDraft());
    return () => {
      isOpen = false;
    };
  }, []);
  useEffect(() => {
    if (isChanged && hasBegun) drafts.keep(key, { before, edited });
  }, [key, before, edited, isChanged, hasBegun]);
  return isChanged;
};
