/*
 * Shows a tutor in three tabs: introduction, comments and open courses. The tutor and the courses
 * are loaded side by side from the same `TID`. The tutor's load decides whether the page has
 * content at all, while the courses' load matters just inside its own tab. Pressing a course logs
 * the step and opens that course's page.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Loaded } from '@/components/loading/Loaded';
import { useLoad } from '@/components/loading/useLoad';
import { Page } from '@/components/page/Page';
import { PageScroll } from '@/components/page/PageScroll';
import { useDeadEnd } from '@/components/page/useDeadEnd';
import { usePage } from '@/components/page/usePage';
import { TopTabs } from '@/components/tabs/TopTabs';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { goBack, navigate } from '@/managers/navigation';
import { useParams } from '@/managers/useParams';
import { loginLetter } from '@/marketplace/account/loginLetter';
import { courseDays } from '@/marketplace/course/courseTimes';
import { CommentRow } from '@/marketplace/tutor/CommentRow';
import { type CourseRecord, type CourseTutorProfile, CourseType } from '@/net/records';
import { FIELDS } from '../common/fields';
import { HeaderButtons, ShareButton, shareTutor } from '../common/HeaderButtons';
import { Line } from '../common/Line';
import { layout } from '../common/layout';
import { loadTutor, useOpenCourses } from '../common/loading';
import { PictureGroup, PictureStrip } from '../common/Pictures';
import { Pill } from '../common/Pill';
import { TutorCard } from '../common/TutorCard';
import { logFirstStep } from '../common/ways';
import { words } from '../common/words';

/**
 * This list sets the order of the tabs, the type of the `tab` state and the text keys, such as
 * `tutor.intro`. A new entry therefore needs a text and a branch in the page below.
 */
const TABS = ['intro', 'comments', 'courses'] as const;

/** A tutor who teaches courses: introduction, comments and the courses open for registration. */
export const StudentLiveTutorDetailPage = () => {
  const page = usePage();
  const { TID } = useParams<'StudentLiveTutorDetailPage'>();
  const load = useLoad(() => loadTutor(TID), { key: TID });
  // Asked for when the page opens, not when its tab is chosen, so the list may be there by the
  // time the student gets to it.
  const courses = useOpenCourses(TID, FIELDS.ofTutor());
  const [tab, setTab] = useState<(typeof TABS)[number]>('intro');
  // Null means that the load found no tutor; undefined, before there is a value, must not trigger
  // the message.
  useDeadEnd(page, load.value === null && words('noSuchTutor'), goBack);
  useEffect(() => {
    if (TID) AnalyticsManager.logEvent(`SS${loginLetter()}_LiveTutorDetail`, { ID: TID });
  }, [TID]);

  // The header is built outside `Loaded`, so sharing is possible before the tutor has arrived,
  // then without a nickname. Without a `TID`, a press does nothing.
  const headerRight = (
    <HeaderButtons pageName="LiveTutorDetail">
      <ShareButton onPress={() => TID && shareTutor(TID, load.value?.Nickname)} />
    </HeaderButtons>
  );
  // `key={tab}` makes a new scroll view for each tab, so a tab opens at its top instead of at the
  // position of the last one. The courses have a `Loaded` of their own, so waiting for them
  // doesn't hide the other tabs.
  return (
    <Page page={page} title={load.value?.Nickname} header={{ headerRight, border: false }}>
      <Loaded load={load}>
        {(tutor) =>
          tutor && (
            <>
              <TopTabs
                tabs={TABS.map((id) => ({ id, name: words(`tutor.${id}`) }))}
                shown={tab}
                onPress={setTab}
                color={Colors.Logo}
                lineHeight={5}
              />
              <PageScroll key={tab} hasMargins={false} bounces={false} contentContainerStyle={layout.page}>
                {tab === 'intro' && <TutorCard tutor={tutor} />}
                {tab === 'intro' && <PictureGroup pictures={tutor.SOneImage} />}
                {tab === 'comments' && <Comments {...tutor} />}
                {tab === 'courses' && <Loaded load={courses}>{(open) => <Courses courses={open} />}</Loaded>}
              </PageScroll>
            </>
          )
        }
      </Loaded>
    </Page>
  );
};

/**
 * The two lists are counted together: the "no comments" text needs both to be empty, and pictures
 * alone are enough to show the strip. Missing lists count as empty.
 */
const Comments = ({ Comment = [], ImageList = [] }: CourseTutorProfile) =>
  Comment.length + ImageList.length === 0 ? (
    <Line style={styles.none}>{words('tutor.noComments')}</Line>
  ) : (
    <View>
      {Comment.map((comment) => (
        <CommentRow
          key={`${comment.Nickname}${comment.Message}`}
          comment={comment}
          isLast={comment === Comment.at(-1)}
        />
      ))}
      <PictureStrip isUpright addresses={ImageList} />
    </View>
  );

/**
 * The heading stays when the list is empty, with a text below it. The last row is found by
 * comparing objects, which works because both come from the same array.
 */
const Courses = ({ courses }: { courses: CourseRecord[] }) => (
  <View style={[layout.card, styles.courses]}>
    <View style={layout.row}>
      <Icon name="tab_live_course" size={22} color={Colors.Logo} />
      <Line look="heading">{words('tutor.courses')}</Line>
    </View>
    {courses.length === 0 && <Line style={styles.none}>{words('tutor.noCourses')}</Line>}
    {courses.map((course) => (
      <CourseRow key={course.Code} course={course} isLast={course === courses.at(-1)} />
    ))}
  </View>
);

/**
 * One course as a button over its whole row; the pill has no press handler of its own here. Rows
 * other than the last get the `ruled` style.
 */
const CourseRow = ({ course, isLast }: { course: CourseRecord; isLast: boolean }) => {
  const { Code, Type, Lesson, Price, PreviousPrice } = course;
  // An on-demand course gets a fixed text in place of its days.
  const days = Type === CourseType.onDemand ? t('Course.onDemand') : courseDays(course);
  // With a price of 400 and 4 lessons, this gives "$400" followed by the text for 4 lessons. When
  // `Lesson` is 0 or missing, it stays at "$400".
  const priced = (price: number) => `$${price}${Lesson ? t('Course.perLessons', { lessons: Lesson }) : ''}`;
  // Both log calls come before `navigate`, so the press is recorded before the page changes.
  const open = () => {
    AnalyticsManager.logEvent(`CS${loginLetter()}_LiveTutorDetail_HotCourse`, { Code });
    logFirstStep(course);
    navigate('StudentRelatedLiveTutorialDetailPage', {
      CourseCode: Code,
      noRecommend: true,
      noTutorDetail: true,
    });
  };
  // A price of 0 is shown as free, and so is a missing one. A missing number of lessons appears as
  // "-".
  return (
    <Buttons style={[layout.stack, !isLast && layout.ruled]} onPress={open}>
      <Line look="strong" numberOfLines={2}>
        {course.CourseDetail?.Title}
      </Line>
      <Line look="note">{`${days}・${words('lessonsInAll', { count: Lesson || '-' })}`}</Line>
      <View style={layout.row}>
        <Line look="price" style={layout.fill}>
          {Price ? priced(Price) : t('Course.free')}{' '}
          <Line look="struck">{PreviousPrice && priced(PreviousPrice)}</Line>
        </Line>
        <Pill color={Colors.Trousers} text={words('tutor.details')} />
      </View>
    </Buttons>
  );
};

/**
 * The wide padding of `none` sets the text apart when a tab has nothing to list; comments and
 * courses share it.
 */
const styles = StyleSheet.create({
  none: { paddingVertical: 90, textAlign: 'center', color: Colors.RegularGray },
  courses: { gap: 14 },
});
