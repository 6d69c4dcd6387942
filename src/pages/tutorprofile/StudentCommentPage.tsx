import { Loaded } from '@/components/loading/Loaded';
import { useLoad } from '@/components/loading/useLoad';
import { Page } from '@/components/page/Page';
import { PageScroll } from '@/components/page/PageScroll';
import { usePage } from '@/components/page/usePage';
import { t } from '@/i18n/Translations';
import { useParams } from '@/managers/useParams';
import { CommentRow } from '@/marketplace/tutor/CommentRow';
import { loadComments } from '@/marketplace/tutor/loadComments';
import type { StudentCommentRecord } from '@/net/records';
import { Note } from './editor/Form';

/** Students' comments on a tutor. They come with the route's parameters, or are loaded. */
export const StudentCommentPage = () => {
  const page = usePage();
  const { item = [], ID = -1 } = useParams<'StudentCommentPage'>();
  const fetched = useLoad(() => loadComments(ID), { key: ID, enabled: item.length === 0 });
  return (
    <Page page={page} title={t('StudentCommentPage.studentComment')}>
      <PageScroll>
        {item.length > 0 ? (
          rowsOf(item)
        ) : (
          <Loaded load={fetched} empty={<SampleComment />}>
            {rowsOf}
          </Loaded>
        )}
      </PageScroll>
    </Page>
  );
};

const rowsOf = (comments: readonly Partial<StudentCommentRecord>[]) =>
  comments.map((comment, place) => (
    <CommentRow
      // biome-ignore lint/suspicious/noArrayIndexKey: a course's comments name no case, student or time
      key={place}
      comment={comment}
      isLast={place === comments.length - 1}
    />
  ));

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
