/*
 * Leads a student from the description of a course to its order form. The course and its options
 * are loaded together, and header, sheet and bottom bar all work from that one offer. The banner
 * in the sheet and the button in the bar call the same handler, which first checks admission and
 * then either opens the form or, for a master course, lets the student pick an option. The picker
 * is opened through a ref and is therefore rendered beside the loaded content rather than inside
 * it.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { ButtonCSSupport } from '@/components/buttons/ButtonCSSupport';
import { Loaded } from '@/components/loading/Loaded';
import { useLoad } from '@/components/loading/useLoad';
import { Page } from '@/components/page/Page';
import { useDeadEnd } from '@/components/page/useDeadEnd';
import { usePage } from '@/components/page/usePage';
import { ModalBottomSelector, type ModalBottomSelectorHandle } from '@/components/sheets/ModalBottomSelector';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { goBack, push } from '@/managers/navigation';
import { isFromPush } from '@/managers/outsideParams';
import { usePageKey, useParams } from '@/managers/useParams';
import { advertisedRegistrations } from '@/marketplace/course/advertisedFigures';
import { optionLine } from '@/marketplace/course/courseTimes';
import {
  hasSeats,
  isOpenForRegistration,
  isPaidFor,
  registrationOf,
} from '@/marketplace/course/registration';
import type { CourseRecord } from '@/net/records';
import { serverTime } from '@/platform/clock';
import { Prices } from '../common/CourseCards';
import { FIELDS } from '../common/fields';
import { ShareButton, shareCourse } from '../common/HeaderButtons';
import { Line } from '../common/Line';
import { layout } from '../common/layout';
import { loadOffer } from '../common/loading';
import { pickOption } from '../common/pickOption';
import { RegisterBar } from '../common/RegisterBar';
import { showCourseTab } from '../common/ways';
import { words } from '../common/words';
import { admitsNewcomer } from '../order/paying';
import { CourseSheet } from './CourseSheet';

/** The older detail page, for courses that are described in text instead of pictures. */
export const StudentLiveTutorialDetailPage = () => {
  const page = usePage('S_Student_LiveCourseDetail');
  const pageKey = usePageKey();
  // The go_back_key is handed on to the order form. A key from the route wins, and without one
  // this page's own key is used.
  const {
    CourseCode,
    from,
    isHideBottomTab,
    go_back_key = pageKey,
  } = useParams<'StudentLiveTutorialDetailPage'>();
  const load = useLoad(() => loadOffer(CourseCode, FIELDS.classic(), FIELDS.classicOptions()), {
    key: CourseCode,
    on: 'focus',
  });
  const picker = useRef<ModalBottomSelectorHandle>(null);
  // Serves both the back button and the dead end. The back key keeps to goBack even when the page
  // was opened from a push.
  const back = isFromPush(from) ? showCourseTab : goBack;
  // Only null, an answer without a course, is a dead end. Before the load has finished, the value
  // is not null and no message is given.
  useDeadEnd(page, load.value === null && words('noSuchCourse'), back);
  const offer = load.value;

  // Takes the course as an argument because it may be a picked option. The form then gets that
  // option's Code and not the CourseCode of this page.
  const openOrderForm = (courseInfo: CourseRecord) => {
    AnalyticsManager.logEvent('C_Student_LiveTutorial_Register');
    push('StudentTutorialRegisterPage', { courseInfo, CourseCode: courseInfo.Code, go_back_key });
  };
  const onClickRegisterTutorial = () => {
    // A press before the offer has loaded does nothing. For a master course, admission is checked
    // on the master course itself, before any option is picked.
    if (!offer || !admitsNewcomer(page, offer.course)) return;
    if (!offer.course.isMasterCourse) return openOrderForm(offer.course);
    // Offers only options that have seats and start later than the server's time. At noon, an
    // option that starts at exactly 12:00 is left out and one at 12:01 stays. A missing start
    // counts as 0 and so drops out as well.
    pickOption(picker.current, {
      options: offer.options.filter(
        (option) => hasSeats(option) && (option.CourseStartTime ?? 0) > serverTime(),
      ),
      nameOf: (option) => ({ name: optionLine(option) }),
      onPick: openOrderForm,
    });
  };

  const header = {
    border: false,
    headerBackground: Colors.Logo,
    backButtonIcon: 'btn_arrow_left_white',
    headerRight: <ShareButton color={Colors.white} onPress={() => offer && shareCourse(offer.course)} />,
  } as const;
  // The bar appears once there is an offer to describe. When the route hides it, the banner in the
  // sheet remains as the way to register.
  const footer = offer && !isHideBottomTab && (
    <BottomBar course={offer.course} onRegister={onClickRegisterTutorial} />
  );
  return (
    <Page page={page} header={header} onBack={back} onBackKey={goBack} footer={footer}>
      <Loaded load={load}>
        {(shown) => shown && <CourseSheet {...shown} onRegister={onClickRegisterTutorial} />}
      </Loaded>
      <ModalBottomSelector ref={picker} />
    </Page>
  );
};

/** Only students find the button of a full course disabled. Guests, who have no `StudentInfo`, are asked to log in. */
const classicButton = (course: CourseRecord) => {
  // Checked before the seats and dates, so that a registered student sees the state of the
  // registration and not "full". The button stays enabled and runs the same handler as for a
  // newcomer.
  if (registrationOf(course)) {
    const text = t(isPaidFor(course) ? 'Course.button.registered' : 'Course.button.unpaid');
    return { text, color: Colors.SecondaryOrange, disabled: false };
  }
  return isOpenForRegistration(course, serverTime())
    ? { text: words('classic.register'), color: Colors.Logo, disabled: false }
    : { text: t('Course.button.full'), color: Colors.LightGray, disabled: Boolean(course.StudentInfo) };
};

/**
 * The label for old students takes precedence. The one for new students needs a PreviousPrice, and
 * without either the line above the price has no label.
 */
const BottomBar = ({ course, onRegister }: { course: CourseRecord; onRegister: () => void }) => (
  <View style={styles.bar}>
    <View style={styles.price}>
      <Line look="note" color={Colors.SecondaryOrange}>
        {course.isOldStudent
          ? words('classic.oldStudentPrice')
          : course.PreviousPrice && words('classic.newStudentPrice')}
      </Line>
      <View style={layout.row}>
        <Prices course={course} withLessons={false} color={Colors.Logo} />
      </View>
      <Line look="note">{t('Course.registrations', { count: advertisedRegistrations(course) ?? '-' })}</Line>
    </View>
    <ButtonCSSupport label={words('support')} />
    <View style={layout.fill}>
      <RegisterBar {...classicButton(course)} onPress={onRegister} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  bar: { alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center' },
  price: { paddingHorizontal: 20 },
});
