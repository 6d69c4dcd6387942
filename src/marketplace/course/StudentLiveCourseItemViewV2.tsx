/*
 * Draws a course as a card with title, badges and prices above a coloured bar, and lays the
 * tutor's button over that bar. The student's registration changes the look: a course that is paid
 * for shows the word for entering instead of its prices, and a kept seat brings up the red dot. A
 * tap on the card goes to `onPress`, while the tutor's button logs the tap and navigates by
 * itself. Times are compared with `serverTime()` during rendering, so a badge or dot that depends
 * on time changes only when the card renders again.
 */
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Text } from '@/components/text/Text';
import { BRAND, Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { navigate } from '@/managers/navigation';
import { loginLetter } from '@/marketplace/account/loginLetter';
import type { CourseRecord } from '@/net/records';
import { serverTime } from '@/platform/clock';
import { ScreenDimensions } from '@/platform/screen';
import { AppStatusManager } from '@/session/AppStatusManager';
import { DAY } from '@/tools/durations';
import { advertisedRegistrations } from './advertisedFigures';
import { CourseTutorPhoto } from './CourseTutorPhoto';
import { courseBadges } from './courseBadges';
import { hasEnded } from './courseTimes';
import { isPaidFor, isSeatKept, registrationOf } from './registration';

export interface StudentLiveCourseItemViewV2Props {
  courseInfo: CourseRecord;
  /** The student can register for the course. */
  isNewCourse?: boolean;
  /**
   * Leaves out the badges and lowers the minimum height of the card from 180 to 120.
   */
  isHideTag?: boolean;
  /**
   * Hides the dot for both of its reasons, a kept seat and a comment that is due. The badge for
   * the kept seat stays.
   */
  isHideRedDot?: boolean;
  /** Asks the student for a comment when the course has ended. */
  isCommented?: boolean;
  /** Called at a tap anywhere but on the tutor. */
  onPress: () => void;
}

/** A course in the student's lists. */
export const StudentLiveCourseItemViewV2 = (props: StudentLiveCourseItemViewV2Props) => {
  const { courseInfo: course, isNewCourse, isHideTag, isHideRedDot, isCommented, onPress } = props;
  // Without a registration the time counts from 0, which is far more than a day ago, so the corner
  // icon stays away. A registration made 23 hours ago shows it; one made exactly 24 hours ago
  // doesn't.
  const isJustRegistered = serverTime() - (registrationOf(course)?.CreateTime ?? 0) < DAY;
  // `hasEnded` looks at the first lesson only, so for a course of several lessons the dot can
  // appear while later ones are still to come.
  const awaitsComment = isCommented && AppStatusManager.isUserLogin() && hasEnded(course, serverTime());
  // The shadow has its own outer view because the card clips its content with `overflow:
  // 'hidden'`. The tutor's button is a sibling that comes after the card, which puts it on top and
  // keeps its taps from reaching `onPress`.
  return (
    <View style={styles.shadow}>
      <Buttons style={[styles.card, { minHeight: isHideTag ? 120 : 180 }]} onPress={onPress}>
        <View style={styles.upper}>
          <View style={styles.about}>
            <ButtonsRow bold color={Colors.DarkGray} numberLines={2}>
              {course.CourseDetail?.Title}
            </ButtonsRow>
            {!isHideTag && <Badges course={course} />}
          </View>
          {isPaidFor(course) ? (
            <Text style={styles.enter}>{t('Course.enter')}</Text>
          ) : (
            <Prices course={course} />
          )}
        </View>
        <View style={styles.bar}>
          <Text numberOfLines={1} style={[styles.count, { textAlign: isNewCourse ? 'center' : 'right' }]}>
            {t('Course.registrations', { count: advertisedRegistrations(course) ?? '--' })}
          </Text>
          {isNewCourse && <Text style={styles.register}>{t('Course.register')}</Text>}
        </View>
        {isJustRegistered && (
          <View style={styles.corner}>
            <Icon name="icon_course_new" size={14} />
          </View>
        )}
        {!isHideRedDot && (isSeatKept(course) || awaitsComment) && <View style={styles.dot} />}
      </Buttons>
      <TutorBadge course={course} />
    </View>
  );
};

/**
 * The text serves as the key, so two badges of one course must never read the same. `wrap-reverse`
 * in the style stacks further lines upwards, which leaves the subject, the first badge, in the
 * bottom line.
 */
const Badges = ({ course }: { course: CourseRecord }) => (
  <View style={styles.badges}>
    {courseBadges(course, serverTime()).map(({ text, isHot }) => (
      <Text key={text} style={[styles.badge, isHot && styles.hot]}>
        {text}
      </Text>
    ))}
  </View>
);

/**
 * The old price is left out if it is missing or 0. The ternary matters here: with `&&`, a price of
 * 0 would be rendered as a bare number outside a `Text`, which React Native rejects.
 */
const Prices = ({ course: { PreviousPrice, Price = 0 } }: { course: CourseRecord }) => (
  <View style={styles.prices}>
    {PreviousPrice ? (
      <Text style={styles.priceWord}>
        {t('Course.previousPrice')} <Text style={styles.struck}>${PreviousPrice}</Text>
      </Text>
    ) : null}
    <Text style={[styles.priceWord, { color: Colors.Logo }]}>
      {t('Course.newStudentPrice')} <Text style={styles.price}>${Price}</Text>
    </Text>
  </View>
);

/** The tutor's button. It lies over the card, as a button can't be inside another. */
const TutorBadge = ({ course: { TID, TutorDetail } }: { course: CourseRecord }) => {
  // The tap is logged even if the course has no `TID`; in that case nothing opens.
  const openTutor = () => {
    AnalyticsManager.logEvent(`CS${loginLetter()}_CourseItem_TutorName`);
    if (TID !== undefined) navigate('StudentLiveTutorDetailPage', { TID });
  };
  return (
    <Buttons viewStyles={styles.tutorPlace} style={styles.tutor} hitSlop={6} onPress={openTutor}>
      <CourseTutorPhoto tutor={TutorDetail} size={26} />
      <Text numberOfLines={1} style={styles.nickname}>
        {TutorDetail?.Nickname}
      </Text>
      <View style={styles.arrow}>
        <Icon name="btn_arrow_right_grey" size={12} color={BRAND} />
      </View>
    </Buttons>
  );
};

/**
 * Shared by the shadow's view and the card, so that the shadow follows the card's corners.
 */
const RADIUS = 12;
/**
 * Narrow screens get a shorter nickname. The bar's left padding is derived from this width: the
 * button starts at 10 and is at most 60 wider than the nickname, counting borders, padding, gaps,
 * photo and arrow. With 80 it ends at 150, and the bar's text starts at 152.
 */
const NICKNAME_WIDTH = ScreenDimensions.width < 360 ? 50 : 80;
/**
 * The base of `enter` and `register`. `overflow` is needed for iOS to clip a text's background to
 * its rounded corners, and `as const` keeps values such as 'bold' from widening to `string`, which
 * the style types refuse.
 */
const pill = {
  overflow: 'hidden',
  fontWeight: 'bold',
  fontSize: Sizes.T7,
  lineHeight: 28,
  borderRadius: 14,
  paddingHorizontal: 12,
} as const;

/**
 * `tutorPlace` centres the button in the bar: (45 - 32) / 2 = 6.5. A new height for either needs a
 * new `bottom`.
 */
const styles = StyleSheet.create({
  shadow: { borderRadius: RADIUS, boxShadow: '0 2px 8px #0000001F' },
  card: { borderRadius: RADIUS, overflow: 'hidden', backgroundColor: Colors.white },
  upper: { flexGrow: 1, padding: 16, flexDirection: 'row', gap: 10 },
  about: { flex: 1, justifyContent: 'space-between', gap: 10 },
  badges: { flexDirection: 'row', flexWrap: 'wrap-reverse', gap: 5 },
  badge: {
    paddingHorizontal: 6,
    borderRadius: 4,
    overflow: 'hidden',
    fontSize: Sizes.T9,
    lineHeight: 20,
    color: '#27A599',
    backgroundColor: '#EEFBFA',
  },
  hot: { color: '#FF4000', backgroundColor: Colors.OrangeExtraLight },
  prices: { alignItems: 'flex-end', justifyContent: 'flex-end' },
  priceWord: { fontSize: Sizes.T9, color: Colors.RegularGray },
  struck: { textDecorationLine: 'line-through' },
  price: { fontSize: Sizes.T0, fontWeight: 'bold' },
  enter: { ...pill, alignSelf: 'flex-end', borderWidth: 1, borderColor: Colors.Logo, color: Colors.Logo },
  bar: {
    height: 45,
    paddingLeft: NICKNAME_WIDTH + 72,
    paddingRight: 10,
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: BRAND,
  },
  count: { flex: 1, fontSize: Sizes.T8, fontWeight: 'bold', color: Colors.white },
  register: { ...pill, color: BRAND, backgroundColor: Colors.white },
  corner: { position: 'absolute', top: 4, left: 4 },
  dot: {
    position: 'absolute',
    top: 8,
    right: 8,
    width: 8,
    height: 8,
    borderRadius: 4,
    backgroundColor: Colors.NotificationRed,
  },
  tutorPlace: { position: 'absolute', left: 10, bottom: 6.5 },
  tutor: {
    height: 32,
    paddingLeft: 2,
    paddingRight: 6,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    borderRadius: 16,
    borderWidth: 1,
    borderColor: Colors.white,
  },
  nickname: { maxWidth: NICKNAME_WIDTH, fontSize: Sizes.T8, fontWeight: 'bold', color: Colors.white },
  arrow: { padding: 2, borderRadius: 8, backgroundColor: Colors.white },
});
