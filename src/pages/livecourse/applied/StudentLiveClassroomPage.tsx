/*
 * Shows how to join a course's meeting, with lines whose values can be copied one by one. The page
 * loads just the classroom and the title by the route's course code, and draws the card only for a
 * classroom of type ZOOM. Every line of the card hands its value to one shared copy function.
 * Apart from that, the header offers a link to support that tries WhatsApp first and falls back to
 * e-mail.
 */
import { View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { copyWithToast } from '@/components/dialogs/copyWithToast';
import { Loaded } from '@/components/loading/Loaded';
import { EmptyView } from '@/components/loading/LoadViews';
import { useLoad } from '@/components/loading/useLoad';
import { Page } from '@/components/page/Page';
import { PageScroll } from '@/components/page/PageScroll';
import { usePage } from '@/components/page/usePage';
import { setting } from '@/config/settings';
import { AppConstants } from '@/data/AppConstants';
import { Icon } from '@/img/Icon';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { useParams } from '@/managers/useParams';
import { redirectTo } from '@/platform/links';
import { Line } from '../common/Line';
import { layout } from '../common/layout';
import { loadAppliedCourse } from '../common/loading';
import { words } from '../common/words';
import { CopyLine } from './CopyLine';

/**
 * Shared by the link, the number and the password, so the logged event does not tell which of them
 * was copied.
 */
const copy = (value: string) => {
  AnalyticsManager.logEvent('C_Student_LiveClassroom_Copy');
  copyWithToast(value);
};

const askSupport = async () => {
  AnalyticsManager.logEvent('C_Student_LiveClassroom_CSSupport');
  // The question is encoded because a space or an ampersand in it would otherwise break the query:
  // "a & b" becomes "a%20%26%20b". The phone setting must hold the number without the leading 852,
  // which is added here.
  const query = `phone=852${setting('COURSE_ENQUIRY_PHONE')}&text=${encodeURIComponent(words('classroom.question'))}`;
  // The await matters: an unawaited promise is truthy, so the e-mail fallback would never run. It
  // is tried only when the WhatsApp link reports no success.
  if (!(await redirectTo(`whatsapp://send?${query}`))) redirectTo(AppConstants.CS_SUPPORT_EMAIL);
};

const SupportLink = () => (
  <Buttons style={{ alignItems: 'center' }} hitSlop={6} onPress={askSupport}>
    <Icon name="icn_whatsapp_grey" size={20} />
    <Line look="note">{words('support')}</Line>
  </Buttons>
);

/** The meeting's link, number and password, to copy them to another device. */
export const StudentLiveClassroomPage = () => {
  const page = usePage('S_Student_LiveClassroom');
  const { CourseCode = '' } = useParams<'StudentLiveClassroomPage'>();
  const load = useLoad(() => loadAppliedCourse(CourseCode, ['Classroom', 'CourseDetail.Title']), {
    key: CourseCode,
  });
  // The empty view depends on a missing classroom and the card on its type. These conditions are
  // not opposites: a classroom of another type shows the title alone.
  return (
    <Page page={page} title={words('classroom.title')} header={{ headerRight: <SupportLink /> }}>
      <Loaded load={load}>
        {(course) => (
          <PageScroll hasMargins={false} contentContainerStyle={layout.page}>
            <Line look="title">{course?.CourseDetail?.Title}</Line>
            {!course?.Classroom && <EmptyView text={words('classroom.none')} />}
            {course?.Classroom?.Type === 'ZOOM' && (
              <View style={layout.card}>
                <Line look="strong">{words('classroom.join')}</Line>
                <CopyLine value={course.Classroom.ZOOM_ROOM_URL} onCopy={copy} />
                <CopyLine
                  label={words('classroom.meetingId')}
                  value={course.Classroom.ZOOM_ROOM_ID}
                  onCopy={copy}
                />
                <CopyLine
                  label={words('classroom.passcode')}
                  value={course.Classroom.ZOOM_ROOM_PWD}
                  onCopy={copy}
                />
              </View>
            )}
          </PageScroll>
        )}
      </Loaded>
    </Page>
  );
};
