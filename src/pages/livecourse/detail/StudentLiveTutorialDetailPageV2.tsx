/*
 * Loads a course with its options and lays out the page around it: facts, tutor, pictures,
 * comments and related courses. The tutor and the related courses hang on the TID of the loaded
 * course, so they follow the first load. The register button is built once here and handed to both
 * the footer and the top section, and its tap goes to the registration entry, whose layers must be
 * rendered on this page. The toast is keyed by the course code, so another course starts with a
 * fresh one.
 */
import { Loaded } from '@/components/loading/Loaded';
import { useLoad } from '@/components/loading/useLoad';
import { Page } from '@/components/page/Page';
import { PageScroll } from '@/components/page/PageScroll';
import { useDeadEnd } from '@/components/page/useDeadEnd';
import { usePage } from '@/components/page/usePage';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { goBack, navigate } from '@/managers/navigation';
import { useParams } from '@/managers/useParams';
import { getButtonColor, getButtonString, isButtonDisabled } from '@/marketplace/course/registration';
import type { CourseRecord } from '@/net/records';
import { serverTime } from '@/platform/clock';
import { CommentCarousel } from '../common/CommentCarousel';
import { RelatedCourses } from '../common/CourseCards';
import { FIELDS } from '../common/fields';
import { HeaderButtons, ShareButton, shareCourse } from '../common/HeaderButtons';
import { layout } from '../common/layout';
import { loadOffer, useCourseTutor, useOpenCourses } from '../common/loading';
import { PictureGroup, PictureStrip } from '../common/Pictures';
import { RegisterBar, type RegisterButton } from '../common/RegisterBar';
import { TutorCard } from '../common/TutorCard';
import { showCourseTab } from '../common/ways';
import { words } from '../common/words';
import { BuyerToast } from './BuyerToast';
import { TopSection } from './TopSection';
import { useRegistrationEntry } from './useRegistrationEntry';

/**
 * The list drops the course of this page before it is cut, so four courses including this one
 * still give three.
 */
const MOST_RELATED = 3;
/**
 * Limits the carousel alone; a tap on it passes the full list to the comment page.
 */
const MOST_COMMENTS = 3;

/** The detail page of a course that is described by pictures. */
export const StudentLiveTutorialDetailPageV2 = () => {
  const page = usePage();
  const { CourseCode, from, isHideBottomTab, noRecommend, noTutorDetail } =
    useParams<'StudentLiveTutorialDetailPageV2'>();
  // Loads again on focus, so a registration made on a later page shows here on return. Each load
  // gives a new course object, which also makes the toast ask again.
  const load = useLoad(() => loadOffer(CourseCode, FIELDS.detail(), FIELDS.detailOptions()), {
    key: CourseCode,
    on: 'focus',
  });
  const course = load.value?.course;
  const tutor = useCourseTutor(course?.TID);
  // With noRecommend the hook gets no TID, though the course may have one. The default keeps the
  // filter below working until there is a value.
  const { value: others = [] } = useOpenCourses(noRecommend ? undefined : course?.TID, FIELDS.related());
  const entry = useRegistrationEntry(page, load.value);
  const back = from ? showCourseTab : goBack;
  // Compares with null on purpose: undefined means that nothing has loaded yet, and that must not
  // count as a missing course.
  useDeadEnd(page, load.value === null && words('noSuchCourse'), back);

  // Undefined until the course has loaded, and when the opener hides the bottom bar. The footer is
  // then left out, and the top section shows no button either.
  const button =
    course && !isHideBottomTab ? registerButton(course, entry.onClickRegisterTutorial) : undefined;
  const comments = tutor.Comment ?? [];
  const headerRight = (
    <HeaderButtons pageName="LiveCourseDetail">
      <ShareButton onPress={() => course && shareCourse(course)} />
    </HeaderButtons>
  );
  return (
    <Page
      page={page}
      title={tutor.Nickname}
      header={{ headerRight }}
      onBack={back}
      onBackKey={goBack}
      footer={button && <RegisterBar {...button} />}
    >
      <Loaded load={load}>
        {(offer) =>
          offer && (
            <PageScroll hasMargins={false} bounces={false} contentContainerStyle={layout.page}>
              <TopSection {...offer} button={button} />
              <TutorCard tutor={tutor} TID={noTutorDetail ? undefined : offer.course.TID} />
              <PictureStrip addresses={tutor.ImageList} />
              <PictureGroup pictures={offer.course.CourseDetail?.SOneImage} />
              {comments.length > 0 && (
                <CommentCarousel
                  comments={comments.slice(0, MOST_COMMENTS)}
                  onPress={() => navigate('StudentCommentPage', { item: comments })}
                />
              )}
              <PictureGroup pictures={offer.course.CourseDetail?.STwoImage} />
              <RelatedCourses
                courses={others.filter(({ Code }) => Code !== CourseCode).slice(0, MOST_RELATED)}
                buttonText={words('detail.buy')}
                onOpen={() => AnalyticsManager.logEvent('C_StudentOnlineTutorial_RelatedCourse')}
              />
            </PageScroll>
          )
        }
      </Loaded>
      {course && <BuyerToast key={course.Code} course={course} />}
      {entry.layers}
    </Page>
  );
};

/**
 * Text, colour and disabled state are worked out from the server's time at each render, so they
 * change with the next render and not at the very moment of a deadline.
 */
const registerButton = (course: CourseRecord, onPress: () => void): RegisterButton => ({
  text: getButtonString(course, serverTime()),
  color: getButtonColor(course, serverTime()),
  disabled: isButtonDisabled(course, serverTime()),
  onPress,
});
