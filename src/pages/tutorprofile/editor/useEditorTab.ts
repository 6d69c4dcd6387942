import { useNavigation } from '@react-navigation/native';
import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useState } from 'react';
import type { PageHandle } from '@/components/page/usePage';
import type { TutorRecord } from '@/net/records';
import { AppStatusManager } from '@/session/AppStatusManager';
import type { Missing } from './missing';
import { missingDialog } from './missingDialog';

export interface EditorTabHandle {
  /** With the unsaved edits. */
  record: TutorRecord;
  /** Says what is missing before it answers false. */
  isAllFilled: () => boolean;
}

/** What the editor's frame gives each tab. */
export interface EditorTabProps {
  ref: Ref<EditorTabHandle>;
  page: PageHandle;
  /** Covers the tab during an upload. */
  setLoading: (isLoading: boolean) => void;
  /** The first profile: the rules must be read whatever this phone remembers. */
  isForceRead: boolean;
}

/** A tab's form exists only once its record has loaded, so that nothing is ever saved over an unread one. */
export interface EditorFormProps<Loaded = TutorRecord> extends EditorTabProps {
  loaded: Loaded;
}

export type Edit = (change: TutorRecord | ((record: TutorRecord) => TutorRecord)) => void;

interface TabRules {
  findMissing: (record: TutorRecord) => Missing;
  /** Runs when the tab goes away, complete or not. */
  save: (record: TutorRecord) => void;
}

/** A tab's working copy, and `edit`, which lays some fields over it. */
export const useEditorTab = ({ ref, page, loaded }: EditorFormProps, { findMissing, save }: TabRules) => {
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

  const navigation = useNavigation();
  const saveLatest = useEffectEvent(() => save(record));
  useEffect(() => {
    const owner = AppStatusManager.getId();
    let isSaved = false;
    const saveOnce = () => {
      if (!isSaved && AppStatusManager.getId() === owner) saveLatest();
      isSaved = true;
    };
    // The page below reads the profile as soon as it is in front, while this one is still sliding out.
    const unsubscribe = navigation.addListener('beforeRemove', saveOnce);
    return () => {
      unsubscribe();
      saveOnce();
    };
  }, [navigation]);

  return [record, edit] as const;
};

/** What a part of a form gets of its tab. */
export interface Editing {
  tutor: TutorRecord;
  edit: Edit;
}
