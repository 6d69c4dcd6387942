import { useNavigation } from '@react-navigation/native';
import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { noteSavedEdit, type SelfSavingForm, useKeptEdit } from '@/components/page/useKeptEdit';
import type { PageHandle } from '@/components/page/usePage';
import type { TutorRecord } from '@/net/records';
import { onLeaving } from '@/platform/appState';
import { AppStatusManager } from '@/session/AppStatusManager';
import type { Missing } from './missing';
import { missingDialog } from './missingDialog';

export interface EditorTabHandle {
  /** The record with its unsaved changes. */
  record: TutorRecord;
  /** If anything is missing, tells the tutor what, and returns false. */
  isAllFilled: () => boolean;
}

/** The props of each tab. */
export interface EditorTabProps {
  ref: Ref<EditorTabHandle>;
  page: PageHandle;
  /** Covers the tab while an upload runs. */
  setLoading: (isLoading: boolean) => void;
  /** True for the first profile: the tutor must read the rules, even if this phone remembers them as read. */
  isForceRead: boolean;
}

/** A tab renders its form only once the record has loaded, so that no save can overwrite a record never read. */
export interface EditorFormProps<Loaded = TutorRecord> extends EditorTabProps {
  loaded: Loaded;
}

export type Edit = (change: TutorRecord | ((record: TutorRecord) => TutorRecord)) => void;

/**
 * A tab saves when the tutor leaves it or the app, even if something is missing: the phone may close an app that isn't
 * in front.
 */
export type SelfSavingTab = SelfSavingForm<TutorRecord>;

interface TabRules extends Pick<SelfSavingTab, 'name' | 'save'> {
  findMissing: (record: TutorRecord) => Missing;
}

/**
 * The tab's copy of the record, `edit`, which changes some of its fields, and `editAndSave`, for what the tutor has
 * saved on a page of its own.
 */
export const useEditorTab = (
  { ref, page, loaded }: EditorFormProps,
  { name, findMissing, save }: TabRules,
) => {
  const [record, setRecord] = useState(loaded);
  const edit: Edit = (change) =>
    setRecord((last) => ({ ...last, ...(typeof change === 'function' ? change(last) : change) }));

  useImperativeHandle(ref, () => ({
    record,
    isAllFilled() {
      const missing = findMissing(record);
      const isFilled = missing.missingInput.length === 0 && !missing.missingReading?.length;
      if (!isFilled) page.openDialog(missingDialog(missing));
      return isFilled;
    },
  }));

  const saved = useRef(loaded);
  const saveLatest = useEffectEvent(() => {
    const before = saved.current;
    saved.current = record;
    save(record, before, (isSaved) => {
      if (isSaved) noteSavedEdit(name, record);
      else if (saved.current === record) saved.current = before;
    });
  });
  const [savings, setSavings] = useState(0);
  const editAndSave: Edit = (change) => {
    edit(change);
    setSavings((count) => count + 1);
  };
  useEffect(() => {
    if (savings > 0) saveLatest();
  }, [savings]);
  // Without a line, the save may end with the app.
  useKeptEdit({ name, content: record, isRecord: true, restore: editAndSave });

  const navigation = useNavigation();
  useEffect(() => {
    const owner = AppStatusManager.getId();
    let isClosed = false;
    const saveOwn = () => {
      if (!isClosed && AppStatusManager.getId() === owner) saveLatest();
    };
    const close = () => {
      saveOwn();
      isClosed = true;
    };
    // Save before the page slides out: the page below loads the profile as soon as it is in front.
    const endings = [navigation.addListener('beforeRemove', close), onLeaving(saveOwn)];
    return () => {
      for (const end of endings) end();
      close();
    };
  }, [navigation]);

  return [record, edit, editAndSave] as const;
};

/** The props of a part of a tab's form. */
export interface Editing {
  tutor: TutorRecord;
  edit: Edit;
}
