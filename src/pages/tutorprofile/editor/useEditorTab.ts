import { useNavigation } from '@react-navigation/native';
import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useState } from 'react';
import type { PageHandle } from '@/components/page/usePage';
import type { TutorRecord } from '@/net/records';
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

interface TabRules {
  findMissing: (record: TutorRecord) => Missing;
  /** Called when the tutor leaves the tab, even if something is missing. */
  save: (record: TutorRecord) => void;
}

/** The tab's copy of the record, and `edit`, which changes some of its fields. */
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
    // Save before the page slides out: the page below loads the profile as soon as it is in front.
    const unsubscribe = navigation.addListener('beforeRemove', saveOnce);
    return () => {
      unsubscribe();
      saveOnce();
    };
  }, [navigation]);

  return [record, edit] as const;
};

/** The props of a part of a tab's form. */
export interface Editing {
  tutor: TutorRecord;
  edit: Edit;
}
