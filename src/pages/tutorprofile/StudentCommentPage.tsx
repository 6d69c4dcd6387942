/*
 * Shows one list of comments from one of two sources. Comments in the route's parameters are drawn
 * at once, with the load disabled; without them, loadComments fetches by ID and Loaded hands the
 * result to the same list. If the fetched list is empty, an example comment takes its place.
 */
import { FlatList, StyleSheet } from 'react-native';
import { Loaded } from '@/components/loading/Loaded';
import { useLoad } from '@/components/loading/useLoad';
import { Page } from '@/components/page/Page';
import { usePage } from '@/components/page/usePage';
import { Sizes } from '@/components/Sizes';
import { t } from '@/i18n/Translations';
import { useParams } from '@/managers/useParams';
import { CommentRow } from '@/marketplace/tutor/CommentRow';
import { loadComments } from '@/marketplace/tutor/loadComments';
import type { StudentCommentRecord } from '@/net/records';
import { getRelativelyWidth } from '@/tools/layout';
import { Note } from './editor/Form';

/** Students' comments on a tutor. They come with the route's parameters, or are loaded. */
export const StudentCommentPage = () => {
  const page = usePage();
  // The defaults stand in for missing parameters. An empty item counts like a missing one, as the
  // checks below look at its length.
  const { item = [], ID = -1 } = useParams<'StudentCommentPage'>();
  const fetched = useLoad(() => loadComments(ID), { key: ID, enabled: item.length === 0 });
  return (
    <Page page={page} title={t('StudentCommentPage.studentComment')}>
      {item.length > 0 ? (
        <Comments comments={item} />
      ) : (
        <Loaded load={fetched}>{(comments) => <Comments comments={comments} />}</Loaded>
      )}
    </Page>
  );
};

/** A list that draws only what is near the screen, since a busy tutor has hundreds of comments. */
const Comments = ({ comments }: { comments: readonly Partial<StudentCommentRecord>[] }) => (
  <FlatList
    data={comments}
    // A course's comments name no case, student or time.
    keyExtractor={(_comment, place) => String(place)}
    initialNumToRender={8}
    windowSize={5}
    contentContainerStyle={styles.content}
    ListEmptyComponent={<SampleComment />}
    renderItem={({ item, index }) => <CommentRow comment={item} isLast={index === comments.length - 1} />}
  />
);

/**
 * Drawn through ListEmptyComponent, not as a row of the list, so isLast is set by hand. The
 * lessons and the note are passed beside the comment as ready texts.
 */
const SampleComment = () => (
  <>
    <Note>{t('StudentCommentPage.sample')}</Note>
    <CommentRow
      isLast
      lessons={t('TutorInfo.PFourMath')}
      note={t('TutorInfo.onesevenzerodaysbefore')}
      comment={{
        Nickname: t('StudentCommentPage.sampleName'),
        Message: t('StudentCommentPage.intro'),
        Rating: { performance: 5, responsible: 5, patient: 5, punct: 5 },
      }}
    />
  </>
);

/**
 * Given to the list's content, not to the list itself, so the padding scrolls with the rows.
 */
const styles = StyleSheet.create({
  content: { paddingHorizontal: getRelativelyWidth(Sizes.paddingLeft), paddingVertical: 16 },
});
