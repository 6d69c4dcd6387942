/*
 * Loads study items grouped by subject and shows them as a bar of chips above a list whose rows
 * the caller draws. The answer of loadNoteList is held by useLoad, and the chips, the current
 * subject and its items are all worked out from it on each render. A press on a chip changes only
 * local state and sends no request.
 */
import { type ReactElement, useEffect, useState } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { ProgressDialog } from '@/components/dialogs/ProgressDialog';
import { SubjectChipBar } from '@/components/fields/SubjectChipBar';
import { Loaded } from '@/components/loading/Loaded';
import { EmptyView } from '@/components/loading/LoadViews';
import { useLoad } from '@/components/loading/useLoad';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { Net } from '@/net/Net';
import type { StudyItem, StudyItemsBySubject } from '@/net/records';
import { done, type Result } from '@/net/results';
import { AppStatusManager } from '@/session/AppStatusManager';

interface StudyListProps {
  path: 'NotesSubject/Free' | 'VideoSubject/Free';
  /** The subject selected after each load; by default, the first one. */
  subject?: string;
  dottedSubject?: string;
  children: (item: StudyItem) => ReactElement;
}

/**
 * An answer without a subject_list counts as a failure too, because no chips could be built from
 * it. Each failure leaves here as noConnection, whatever its first kind was.
 */
const loadNoteList = async (path: string): Promise<Result<StudyItemsBySubject>> => {
  const answer = await Net<StudyItemsBySubject | null>(path, {});
  return answer.kind === 'done' && answer.value?.subject_list ? done(answer.value) : { kind: 'noConnection' };
};

/**
 * The data holds subject_list, a list of strings, beside the lists of items, so the filter drops
 * strings to keep the result to items. Object.hasOwn stops a name such as "constructor" from
 * finding an inherited member. An unknown subject gives an empty list.
 */
const itemsOf = (data: StudyItemsBySubject, subject = ''): StudyItem[] => {
  const items: readonly (StudyItem | string)[] = (Object.hasOwn(data, subject) && data[subject]) || [];
  return items.filter((item) => typeof item !== 'string');
};

/**
 * A missing author and the literal "N/A" both give way to the second argument.
 */
export const authorOf = ({ author }: StudyItem, otherwise: string): string =>
  author && author !== 'N/A' ? author : otherwise;

/** The platform's free notes or videos, below a bar of subjects. Loaded whenever the page comes to the front. */
export const StudyList = ({ path, subject, dottedSubject, children }: StudyListProps) => {
  // The subject isn't sent with the request, which depends on the path alone. It only serves as
  // the key of the load.
  const list = useLoad(() => loadNoteList(path), { on: 'focus', key: subject });
  // The choice remembers the data object it was made on, so it lapses by itself when a reload
  // brings a new one.
  const [choice, setChoice] = useState<{ of: StudyItemsBySubject; tag: string }>();
  useEffect(() => {
    AnalyticsManager.setCurrentScreen(
      AppStatusManager.isUserLogin() ? 'S_Student_Note' : 'S_Student_Note_Before',
    );
  }, []);
  // If a reload fails, the old list will do. So only the first load shows its failure.
  const failed = list.value ? undefined : list.failed;
  return (
    <Loaded load={{ ...list, failed }}>
      {(data) => {
        const { subject_list = [] } = data;
        // With subject "b" and the list ["a", "b"], "b" is selected at first. A press on "a" then
        // holds for as long as the same data object is shown.
        const currentTag = choice?.of === data ? choice.tag : subject || subject_list[0];
        const chips = subject_list.map((id) => ({
          id,
          name: PreLoadDataManager.getHKDSESubject(id, 'shortName'),
          hasDot: id === dottedSubject,
        }));
        // The FlatList has the tag as its key, so a change of subject mounts a new list that
        // starts at the top instead of keeping the old scroll position.
        return (
          <>
            <SubjectChipBar
              chips={chips}
              selected={currentTag}
              onSelect={(tag) => setChoice({ of: data, tag })}
            />
            <FlatList
              key={currentTag}
              bounces={false}
              contentContainerStyle={styles.items}
              data={itemsOf(data, currentTag)}
              renderItem={({ item }) => children(item)}
              ListEmptyComponent={
                <EmptyView icon="icon_lesson_empty" text={t('Tab4_Student.StudentNote.cannotfind')} />
              }
            />
            <ProgressDialog visible={list.pending !== undefined} />
          </>
        );
      }}
    </Loaded>
  );
};

/**
 * Lets the content grow to the height of the list, so that the empty view has the whole space and
 * not just its own height.
 */
const styles = StyleSheet.create({ items: { flexGrow: 1 } });
