/*
 * Builds the home of the courses from two separate loads, both repeated on focus: the storefront
 * and the class on air. The storefront first asks which codes to show and then fetches their
 * courses, leaving out those already registered. Taps on offers lead to the detail page, while
 * trials and the live class first require a login. A live class that isn't registered yet is
 * registered on the spot before its page opens.
 */
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Loaded } from '@/components/loading/Loaded';
import { useLoad } from '@/components/loading/useLoad';
import { PageScroll } from '@/components/page/PageScroll';
import type { PageHandle } from '@/components/page/usePage';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { navigate } from '@/managers/navigation';
import { loginLetter } from '@/marketplace/account/loginLetter';
import { RowItemNewLiveCourse } from '@/marketplace/course/RowItemNewLiveCourse';
import { ask } from '@/net/ask';
import { askChecked } from '@/net/askChecked';
import type { CourseRecord } from '@/net/records';
import { requests } from '@/net/requests';
import { done, type Result, rowsOf } from '@/net/results';
import { FIELDS } from '../common/fields';
import { Line } from '../common/Line';
import { layout } from '../common/layout';
import { firstOf, inOrderOf, loadCourses } from '../common/loading';
import { joinClass, useMeetingService } from '../common/meeting';
import { logFirstStep, requireStudent } from '../common/ways';
import { words } from '../common/words';
import { registrationFailure } from '../order/useOrder';
import { BroadcastCard, HotCard, HotHeading, TrialCard } from './HomeCards';

/**
 * What the shelves need, already filtered and ordered, so the view just checks whether each part
 * is empty.
 */
interface Storefront {
  latest?: CourseRecord;
  trials: CourseRecord[];
  hot: CourseRecord[];
}

const isNotTaken = ({ isRegistered }: CourseRecord) => !isRegistered;

/** Leaves out trials that the server refuses. If it refuses the courses, the whole storefront fails. */
const loadStorefront = async (): Promise<Result<Storefront>> => {
  const config = firstOf(await ask(requests.getCoursePreviewDetail({})));
  if (config.kind !== 'done') return config;
  // A reply without a record gives three empty lists, so an unconfigured storefront is an empty
  // page and not an error.
  const { New = [], Hot = [], Free = [] } = config.value?.Value ?? {};
  // Both groups travel in one request and are separated again below.
  const Code = [...New, ...Hot];
  // The two requests run side by side. An empty list of codes sends none and leaves false in its
  // place, which the checks below have to allow for.
  const replies = await Promise.all([
    Free.length > 0 &&
      ask(requests.getCourseTrialDetail({ Code: Free, dataField: FIELDS.homeTrials() })).then(rowsOf),
    Code.length > 0 &&
      loadCourses({ Code, dataField: FIELDS.home(), isApplied: false, isMasterCourse: true }),
  ]);
  // A lost connection on either request fails the whole load, so half a storefront is never taken
  // for a full one.
  for (const reply of replies) if (reply && reply.kind === 'noConnection') return reply;
  if (replies[1] && replies[1].kind === 'refused') return replies[1];
  // An unsent request or refused trials become an empty list here; the registered courses drop
  // out.
  const [trials, courses] = replies.map((reply) =>
    reply && reply.kind === 'done' ? reply.value.filter(isNotTaken) : [],
  );
  // Takes the first match in the order of the reply, not in the order of New. The other two lists
  // are arranged by the configured codes.
  const latest = courses?.find((course) => New.includes(course.Code));
  return done({ latest, trials: inOrderOf(Free, trials), hot: inOrderOf(Hot, courses) });
};

/**
 * Gives askChecked the application together with a way to check it: a second request that reads
 * isRegistered, and a test of its answer. A reply without a course counts as not registered.
 */
const register = (Code: string) =>
  askChecked(
    requests.applyTutorCourse({ Code, RequiredField: '', AdditionItem: [], NotesLang: '' }),
    requests.getTutorCourseDetail({ Code, dataField: ['isRegistered'] }),
    ([course]) => Boolean(course?.isRegistered),
  );

const GUEST_EVENT = 'C_StudentLiveHome';

/**
 * Logs the tap for its block and the first funnel step before it leaves the page. The second step
 * follows from the register button of the detail page.
 */
const openOffer = (course: CourseRecord, block: 'LatestCourse' | 'HotCourse') => {
  AnalyticsManager.logEvent(`CS${loginLetter()}_LiveHome_${block}`, { Code: course.Code });
  logFirstStep(course);
  navigate('StudentLiveTutorialDetailPageV2', { CourseCode: course.Code });
};

const openTrial = ({ Code }: CourseRecord) => {
  // Logged before the login check, so the taps of guests count as well.
  AnalyticsManager.logEvent('CSA_LiveHome_TrialCourse', { Code });
  if (requireStudent(GUEST_EVENT)) navigate('StudentLiveTrialDetailPage', { CourseCode: Code });
};

/** The storefront: the live class, the latest course, trials to watch and the best sellers. */
export const StudentLiveCourseHomeView = ({ page }: { page: PageHandle }) => {
  const storefront = useLoad(loadStorefront, { on: 'focus' });
  // Kept apart from the storefront, so that a slow or failed storefront doesn't hold back a class
  // that is running now.
  const { value: onAir, reload: reloadOnAir } = useLoad(
    async () => firstOf(await ask(requests.getLivingTrialCourse({}))),
    {
      on: 'focus',
    },
  );
  useMeetingService();

  // Guests stop at the login. A registered student joins the class directly; others register first
  // and continue on the page of the applied course.
  const attend = async ({ Code, isRegistered, Classroom }: CourseRecord) => {
    if (!requireStudent(GUEST_EVENT)) return;
    if (isRegistered) return void joinClass(Classroom, 'C_Student_LivingCourse_Enter');
    // After a failure, load the class again: if the registration has arrived, the next tap enters the class.
    if (!(await page.submit(() => register(Code), { onFailure: registrationFailure }))) return reloadOnAir();
    // Reached only after a successful registration, so failed attempts are not logged as one.
    AnalyticsManager.logEvent('C_Student_LivingCourse_Register');
    navigate('StudentLiveAppliedDetailPage', { CourseCode: Code, isEnterZoom: true });
  };

  const broadcast = onAir && <BroadcastCard course={onAir} onPress={() => attend(onAir)} />;
  const shelves = (
    <Loaded load={storefront}>
      {({ latest, trials, hot }) => (
        <PageScroll hasMargins={false} contentContainerStyle={layout.page}>
          {broadcast}
          {latest && (
            <Buttons onPress={() => openOffer(latest, 'LatestCourse')}>
              <RowItemNewLiveCourse courseInfo={latest} titleType={1} />
            </Buttons>
          )}
          {trials.length > 0 && (
            <View>
              <Line look="heading">{words('home.trials')}</Line>
              <Line look="note">{words('home.trialsLine')}</Line>
            </View>
          )}
          {trials.map((trial) => (
            <TrialCard key={trial.Code} course={trial} onPress={() => openTrial(trial)} />
          ))}
          {hot.length > 0 && <HotHeading />}
          {hot.map((course) => (
            <HotCard key={course.Code} course={course} onPress={() => openOffer(course, 'HotCourse')} />
          ))}
        </PageScroll>
      )}
    </Loaded>
  );
  // Until the storefront has a value, the card stands above the loader, which keeps the live class
  // within reach during loading or after a failure. After that it scrolls with the shelves, so it
  // isn't shown twice.
  if (storefront.value || !broadcast) return shelves;
  return (
    <>
      <View style={styles.broadcast}>{broadcast}</View>
      {shelves}
    </>
  );
};

/**
 * Outside the scroll view the card lacks the page's own content style, so it brings its own
 * padding.
 */
const styles = StyleSheet.create({ broadcast: { padding: 20 } });
