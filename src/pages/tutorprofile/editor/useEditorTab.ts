import { useNavigation } from '@react-navigation/native';
import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useState } from 'react';
import { showToast } from '@/components/dialogs/showToast';
import { tellLater } from '@/components/dialogs/tellLateFailure';
import type { PageHandle } from '@/components/page/usePage';
import { type Tell, updateTutorInfo } from '@/marketplace/tutor/ownRecord';
import type { TutorProfile, TutorRecord } from '@/net/records';
import type { Missing } from './missing';
import { missingDialog } from './missingDialog';
import { useSaving } from './useSaving';

export interface EditorTabHandle {
  /** The record with its unsaved changes. */
  record: TutorRecord;
  /** If anything is missing, tells the tutor what, and returns false. */
  isAllFilled: () => boolean;
  /** Saves the tab while it stays open. Returns whether everything has arrived; a failure is told. */
  save: () => Promise<boolean>;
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
  /** The fields to save: those that differ from what was sent last, even if something is missing. */
  findChanges: (record: TutorRecord, sent: TutorRecord) => TutorProfile;
  /** Saves what the tab changes outside the record. Returns whether it is saved. */
  saveAccount?: (tell?: Tell) => Promise<boolean>;
}

/**
 * The tab's copy of the record, `edit`, which changes some of its fields, and `editAndSave`, for what the tutor has
 * saved on a page of its own. All else is saved when the tutor leaves the tab.
 */
export const useEditorTab = (
  { ref, page, loaded }: EditorFormProps,
  { findMissing, findChanges, saveAccount = async () => true }: TabRules,
) => {
  const [record, setRecord] = useState(loaded);
  const edit: Edit = (change) =>
    setRecord((last) => ({ ...last, ...(typeof change === 'function' ? change(last) : change) }));

  const saveRecord = useSaving(loaded, findChanges, updateTutorInfo);
  useImperativeHandle(ref, () => ({
    record,
    isAllFilled() {
      const missing = findMissing(record);
      const isFilled = missing.missingInput.length === 0 && !missing.missingReading?.length;
      if (!isFilled) page.openDialog(missingDialog(missing));
      return isFilled;
    },
    // One after the other: if both failed, the tutor would be told twice.
    save: async () => (await saveAccount(showToast)) && saveRecord(record, showToast),
  }));

  const saveLatest = useEffectEvent(() => {
    const isAccountSaved = saveAccount();
    saveRecord(record, async (text) => (await isAccountSaved) && tellLater(text));
  });
  const [savings, setSavings] = useState(0);
  const editAndSave: Edit = (change) => {
    edit(change);
    setSavings((count) => count + 1);
  };
  useEffect(() => {
    if (savings > 0) saveLatest();
  }, [savings]);

  const navigation = useNavigation();
  useEffect(() => {
    let isClosed = false;
    const close = () => {
      if (!isClosed) saveLatest();
      isClosed = true;
    };
    // Save before the page slides out: the page below loads the profile as soon as it is in front.
    const stopListening = navigation.addListener('beforeRemove', close);
    return () => {
      stopListening();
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
