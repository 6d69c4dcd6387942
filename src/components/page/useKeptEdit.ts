import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { t } from '@/i18n/Translations';
import type { Result } from '@/net/results';
import { AppStatusManager } from '@/session/AppStatusManager';
import { createDrafts } from '@/session/drafts';
import { showToast } from '../dialogs/showToast';

interface Draft {
  /** What the form started with, or what has been saved of it since. */
  before: string;
  edited: string;
  /** True once the user has read that it could not be saved. It then waits for its form to be opened. */
  isGivenUp?: boolean;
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
const withDraftFields = <Content>(form: string, { before, edited }: Draft): Content | undefined => {
  const [now, old, wanted] = [form, before, edited].map((json) => JSON.parse(json));
  const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other);
  const fields = Object.keys(wanted).filter(
    (name) => !isSame(wanted[name], old[name]) && isSame(now[name], old[name]),
  );
  return fields.length > 0
    ? { ...now, ...Object.fromEntries(fields.map((name) => [name, wanted[name]])) }
    : undefined;
};

/** What a form that starts with `form` takes from the draft, if anything. */
const restoredFrom = <Content>(form: string, draft: Draft, isRecord = false): Content | undefined => {
  if (isRecord) return withDraftFields(form, draft);
  return draft.before === form ? JSON.parse(draft.edited) : undefined;
};

/** A form that saves by itself when it is left. */
export interface SelfSavingForm<Content> {
  name: string;
  isRecord?: boolean;
  load: () => Promise<Result<Content>>;
  /** Saves what differs from `loaded`. `onEnd` takes the outcome. */
  save: (content: Content, loaded: Content, onEnd: (isSaved: boolean) => void) => void;
}

/** What an earlier start left under this key. A form that has been open since this start sees to its own edits. */
const leftDraft = (key: string): Draft | undefined => {
  const draft = drafts.get(key);
  return draft?.isGivenUp || saved.has(key) ? undefined : draft;
};

/** True if the user has left edits on this phone. */
export const hasLeftEdits = async (): Promise<boolean> => {
  await drafts.loaded;
  return drafts.keys().some((key) => key.startsWith(keyOf('')) && leftDraft(key));
};

/**
 * Saves what an earlier start of the app could not: the phone may close the app before there is a line. What has been
 * changed elsewhere since stays. Without a line nothing happens, and it can be called again.
 */
export const saveLeftEdit = async <Content>(form: SelfSavingForm<Content>): Promise<void> => {
  const key = keyOf(form.name);
  await drafts.loaded;
  if (!leftDraft(key)) return;
  const loaded = await form.load();
  const draft = leftDraft(key);
  if (loaded.kind !== 'done' || !draft || key !== keyOf(form.name)) return;
  const content = restoredFrom<Content>(JSON.stringify(loaded.value), draft, form.isRecord);
  if (!content) return drafts.forget(key);
  form.save(content, loaded.value, (isSaved) => {
    if (drafts.get(key) !== draft) return;
    if (isSaved) drafts.forget(key);
    else drafts.keep(key, { ...draft, isGivenUp: true });
  });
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
    const wanted = restoredFrom<Content>(before, draft, isRecord);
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
