/*
 * Gets the tutor rated and then claims a coupon for the rating. The modal opens in two ways: when
 * the page gains focus while a rating is due, or when the banner is pressed inside the reward
 * window. The modal's success callback and a press on the banner after the rating is stored end in
 * the same claim, which calls onRated in either case and shows its reminder only if the coupon
 * arrived. Both windows are worked out from the course record and the server's time.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PageHandle } from '@/components/page/usePage';
import { Colors } from '@/config/Colors';
import { setting } from '@/config/settings';
import { Icon } from '@/img/Icon';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { registrationOf } from '@/marketplace/course/registration';
import { askChecked } from '@/net/askChecked';
import type { CourseRecord } from '@/net/records';
import { requests } from '@/net/requests';
import { serverTime } from '@/platform/clock';
import { Line } from '../common/Line';
import { layout } from '../common/layout';
import { Pill } from '../common/Pill';
import { remind } from '../common/ways';
import { words } from '../common/words';
import { isRatingDue, isRewardTime, offersReward } from './courseWindows';
import { ModalLiveCourseTutorRating } from './ModalLiveCourseTutorRating';

/**
 * The check looks at the first course of the detail answer. An empty answer, or a course without a
 * registration, counts as no coupon.
 */
const obtainCoupon = ({ Code }: CourseRecord) =>
  askChecked(
    requests.redeemSpecialCoupon({ code: setting('COURSE_REWARD_COUPON'), courseCode: Code }),
    requests.getTutorCourseDetail({ Code, dataField: ['StudentInfo'] }),
    ([course]) => Boolean(course && registrationOf(course)?.ObtainedCoupon),
  );

interface RatingRewardProps {
  page: PageHandle;
  course: CourseRecord;
  onRated: () => void;
}

/** Asks for a rating of the tutor, at once or by the banner of a free course, and fetches the reward. */
export const RatingReward = ({ page, course, onRated }: RatingRewardProps) => {
  const [isRating, setIsRating] = useState(false);
  // A boolean rather than the time itself, so the focus callback below stays the same between
  // renders until the answer flips. With a RegisterDeadline of T, the rating is due from T up to,
  // but not including, T + DAY, and only while the course is paid for and has no comment.
  const isDue = isRatingDue(course, serverTime());
  useFocusEffect(
    useCallback(() => {
      if (!isDue) return;
      setIsRating(true);
      AnalyticsManager.logEvent('C_Student_AppliedLiveCourse_TutorRating');
    }, [isDue]),
  );

  const onClickObtainFreeCoupon = async () => {
    const given = await page.submit(() => obtainCoupon(course));
    // Comes before the check of the result, because the rating is already saved and the parent's
    // course record is out of date even if the coupon failed.
    onRated();
    if (!given) return;
    remind(page, words('rating.rewarded'));
    AnalyticsManager.logEvent('Trial_S4');
  };
  /** If the rating was saved but its reward got lost, fetches only the reward. */
  const onClickTutorComment = () => {
    // The stored comment is tested first, so a lost reward can still be fetched after the window
    // has closed. Without a comment, the window is the day from the end of the first lesson: a
    // lesson from 10:00 to 11:00 allows rating from 11:00 until just before 11:00 the next day.
    if (registrationOf(course)?.isAddComment) onClickObtainFreeCoupon();
    else if (isRewardTime(course, serverTime())) setIsRating(true);
    else remind(page, words('rating.later'));
  };

  // The modal stays outside the banner's condition, since the focus effect can open it for a
  // course with a price, which never shows the banner.
  return (
    <>
      {offersReward(course) && (
        <View style={[layout.row, styles.banner]}>
          <Icon name="icon_coupon_gift" size={28} color={Colors.SecondaryOrange} />
          <Line style={layout.fill}>{words('rating.banner')}</Line>
          <Pill text={words('rating.take')} onPress={onClickTutorComment} />
        </View>
      )}
      <ModalLiveCourseTutorRating
        visible={isRating}
        courseInfo={course}
        onRequestClose={() => setIsRating(false)}
        success={onClickObtainFreeCoupon}
      />
    </>
  );
};

const styles = StyleSheet.create({
  banner: { padding: 12, borderRadius: 12, backgroundColor: Colors.OrangeExtraLight },
});
