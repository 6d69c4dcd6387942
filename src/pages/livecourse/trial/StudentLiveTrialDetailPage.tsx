/*
 * Shows one trial lesson with its video or recording, its tutor and the tutor's other courses. The
 * course is loaded first by the code in the page's parameters; its `TID` then leads to the tutor's
 * picture and the related courses. These come separately, so the lesson can appear before them. A
 * course that doesn't exist ends in a message and a way out.
 */
import { useEffect } from 'react';
import { View } from 'react-native';
import { Loaded } from '@/components/loading/Loaded';
import { useLoad } from '@/components/loading/useLoad';
import { Page } from '@/components/page/Page';
import { PageScroll } from '@/components/page/PageScroll';
import { useDeadEnd } from '@/components/page/useDeadEnd';
import { usePage } from '@/components/page/usePage';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { goBack, navigate } from '@/managers/navigation';
import { useParams } from '@/managers/useParams';
import { ask } from '@/net/ask';
import type { CourseRecord } from '@/net/records';
import { requests } from '@/net/requests';
import { done, type Result } from '@/net/results';
import { WebSocketManager } from '@/net/WebSocketManager';
import { now } from '@/platform/clock';
import { BookletButton } from '../common/BookletButton';
import { RelatedCourses } from '../common/CourseCards';
import { FIELDS } from '../common/fields';
import { Line } from '../common/Line';
import { layout } from '../common/layout';
import { firstOf, useCourseTutor, useOpenCourses } from '../common/loading';
import { PictureGroup } from '../common/Pictures';
import { Pill } from '../common/Pill';
import { TutorCard } from '../common/TutorCard';
import { ViewCount } from '../common/ViewCount';
import { showCourseTab } from '../common/ways';
import { words } from '../common/words';
import { CustomAudioPlayer } from './CustomAudioPlayer';
import { WrapperForVideoPlayer } from './WrapperForVideoPlayer';

/**
 * The request takes a list of codes, so the one code is wrapped and the first record is taken out
 * of the answer. Without a code, nothing is asked and the result is a successful null, which the
 * page treats like a course that wasn't found.
 */
const loadTrial = async (Code?: string): Promise<Result<CourseRecord | null>> =>
  Code
    ? firstOf(await ask(requests.getCourseTrialDetail({ Code: [Code], dataField: FIELDS.trial() })))
    : done(null);

/** A free trial lesson to watch or listen to, and other courses of its tutor. */
export const StudentLiveTrialDetailPage = () => {
  const page = usePage('S_Student_TrialCourseDetail');
  const { CourseCode, from } = useParams<'StudentLiveTrialDetailPage'>();
  const load = useLoad(() => loadTrial(CourseCode), { key: CourseCode });
  // `TID` is undefined until the course has loaded, so this hook and the next must cope with a
  // missing one.
  const { IntroImage } = useCourseTutor(load.value?.TID);
  const { value: others = [] } = useOpenCourses(load.value?.TID, FIELDS.related());
  // The strict comparison matters: null means that the load ended without a course, while
  // undefined means that there is no value yet. The way out is the course tab when `from` is set,
  // otherwise the page before.
  useDeadEnd(page, load.value === null && words('noSuchCourse'), from ? showCourseTab : goBack);
  // The view is reported from an effect, so a new render with the same code doesn't report it
  // again. The current time becomes part of the report's ID.
  useEffect(() => {
    if (CourseCode)
      WebSocketManager.addCourseViewCourse({ Code: CourseCode, UniqueID: `TrialCourse${now()}` });
  }, [CourseCode]);
  // While the course loads this is false, so the usual header stands. With a video the header
  // goes, and the back button over the video takes its place.
  const hasVideo = load.value?.VideoType === 'VIMEO';

  // The video is placed beside `PageScroll`, not in it, so it stays put while the rest scrolls.
  // Video and recording have separate conditions, so a course with both shows both. The related
  // courses leave out the one on this page.
  return (
    <Page page={page} header={hasVideo ? false : undefined}>
      <Loaded load={load}>
        {(course) =>
          course && (
            <>
              {hasVideo && <WrapperForVideoPlayer videoId={course.VideoID} hash={course.VideoHash} />}
              <PageScroll hasMargins={false} bounces={false} contentContainerStyle={layout.page}>
                {course.AudioURL ? (
                  <CustomAudioPlayer
                    url={course.AudioURL}
                    onPlay={() =>
                      AnalyticsManager.logEvent('C_StudentTrialCourse_AudioPlay', { Code: course.Code })
                    }
                  />
                ) : null}
                <TitleBlock course={course} />
                <TutorCard tutor={{ IntroImage }} TID={course.TID} />
                <PictureGroup pictures={course.CourseDetail?.SOneImage} />
                <PictureGroup pictures={course.CourseDetail?.STwoImage} />
                <RelatedCourses
                  courses={others.filter(({ Code }) => Code !== CourseCode)}
                  buttonText={t('Course.button.register')}
                  onOpen={({ Code }) =>
                    AnalyticsManager.logEvent('C_StudentTrialCourse_RelatedCourse', { Code })
                  }
                />
              </PageScroll>
            </>
          )
        }
      </Loaded>
    </Page>
  );
};

/**
 * Without `CourseDetail` the whole block is left out, including the way to the notes.
 */
const TitleBlock = ({ course }: { course: CourseRecord }) => {
  const { Code, CourseDetail, Material = [] } = course;
  // The material already loaded is passed along with the code.
  const openNotes = () => {
    AnalyticsManager.logEvent('CSA_TrialCourseDetail_EnterNotes', { Code });
    navigate('StudentLiveMaterialPage', { CourseCode: Code, Material });
  };
  if (!CourseDetail) return null;
  return (
    <View style={layout.stack}>
      <Line look="title">{CourseDetail.Title}</Line>
      <View style={layout.row}>
        <ViewCount course={course} />
        {CourseDetail.ClassBooklet ? <BookletButton isOutlined address={CourseDetail.ClassBooklet} /> : null}
        {Material.length > 0 && <Pill text={words('notes')} onPress={openNotes} />}
      </View>
    </View>
  );
};
