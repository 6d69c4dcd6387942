import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { t } from '@/i18n/Translations';
import { AppStatusManager } from '@/session/AppStatusManager';
import { createDrafts } from '@/session/drafts';
import { showToast } from '../dialogs/showToast';

interface Draft {
  /** What the form started with, or what has been saved of it since. */
  before: string;
  edited: string;
}

const drafts = createDrafts<Draft>('EDITOR_DRAFT');
/** The same as `before`, for each form that was opened. */
const saved = new Map<string, string>();

const keyOf = (name: string): string => `${AppStatusManager.getId()} ${name}`;

const keep = (key: string, draft: Draft): void =>
  draft.edited === draft.before ? drafts.forget(key) : drafts.keep(key, draft);

/** Forgets what was entered in the form of this name. Call it once the form is done with, or given up. */
export const forgetEdit = (name: string): void => drafts.forget(keyOf(name));

/** Call it when this content of a form has been saved. What was entered since is kept. */
export const noteSavedEdit = (name: string, content: unknown): void => {
  const key = keyOf(name);
  const before = JSON.stringify(content);
  saved.set(key, before);
  const draft = drafts.get(key);
  if (draft) keep(key, { ...draft, before });
};

/** The form with those fields of the draft that nobody has changed since. Undefined if there are none. */
const withDraftFields = (form: string, { before, edited }: Draft): unknown => {
  const [now, old, wanted] = [form, before, edited].map((json) => JSON.parse(json));
  const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other);
  const fields = Object.keys(wanted).filter(
    (name) => !isSame(wanted[name], old[name]) && isSame(now[name], old[name]),
  );
  return fields.length > 0
    ? { ...now, ...Object.fromEntries(fields.map((name) => [name, wanted[name]])) }
    : undefined;
};

export interface KeptEdit<Content> {
  /** Tells the form from all others. */
  name: string;
  /** What the form holds. It must survive a way through JSON. */
  content: Content;
  /** True if each field makes sense without the others. They then come back one by one. */
  isRecord?: boolean;
  /** False while there is nothing worth keeping. */
  hasBegun?: boolean;
  /** Takes what the form held when the phone closed the app. */
  restore: (content: Content) => void;
}

/**
 * Keeps what is entered in a form until it is saved or given up, even if the phone closes the app. It comes back only to
 * a form, or field, that starts as this one did, so it never replaces anything newer. Returns whether the form has
 * changed.
 */
export const useKeptEdit = <Content>({
  name,
  content,
  isRecord = false,
  hasBegun = true,
  restore,
}: KeptEdit<Content>): boolean => {
  const edited = JSON.stringify(content);
  const [before] = useState(edited);
  const [key] = useState(() => keyOf(name));
  const isChanged = edited !== before;

  const restoreDraft = useEffectEvent(() => {
    const draft = drafts.get(key);
    if (!draft || isChanged) return;
    const wanted = isRecord
      ? withDraftFields(before, draft)
      : draft.before === before && JSON.parse(draft.edited);
    if (!wanted) return;
    restore(wanted);
    showToast(t('Kit.restored'));
  });
  useEffect(() => {
    let isOpen = true;
    saved.set(key, before);
    drafts.loaded.then(() => isOpen && restoreDraft());
    return () => {
      isOpen = false;
    };
  }, [key, before]);

  const hasChanged = useRef(false);
  useEffect(() => {
    hasChanged.current ||= isChanged;
    if (!hasChanged.current) return;
    if (hasBegun) keep(key, { before: saved.get(key) ?? before, edited });
    else drafts.forget(key);
  }, [key, before, edited, isChanged, hasBegun]);
  return isChanged;
};
