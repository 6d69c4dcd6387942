/*
 * Asks for the latest buyer from the course's tutor and shows the answer as a toast that fades in
 * and out. One effect asks whenever it gets a new course object, and an interval asks again while
 * the page has focus. Both go through the same poll, which ends quietly when there is nothing to
 * show. The view stays mounted at opacity 0 between toasts, so the animation alone decides when
 * the text is seen.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { NATIVE_DRIVER } from '@/components/layers/useFade';
import { useAsk } from '@/components/page/useAsk';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { advertisedPurchaseAge } from '@/marketplace/course/advertisedFigures';
import { isOpenForRegistration } from '@/marketplace/course/registration';
import type { CourseRecord, RecentCourseBuyer } from '@/net/records';
import { requests } from '@/net/requests';
import { WebSocketManager } from '@/net/WebSocketManager';
import { serverTime } from '@/platform/clock';
import { HOUR, MINUTE } from '@/tools/durations';
import { hideString } from '@/tools/texts';
import { Line } from '../common/Line';
import { layout } from '../common/layout';
import { firstOf } from '../common/loading';
import { words } from '../common/words';

const POLL = 12_000;

/**
 * Rounds down to whole hours, or to whole minutes below one hour: 90 minutes reads as 1 hour, 59
 * minutes as 59 minutes.
 */
const boughtText = ({ Nickname = '', CreateTime }: RecentCourseBuyer): string => {
  const age = advertisedPurchaseAge(serverTime() - CreateTime);
  const ago =
    age >= HOUR
      ? t('Course.hours', { count: Math.floor(age / HOUR) })
      : t('Course.minutes', { count: Math.floor(age / MINUTE) });
  // The default in the parameter covers undefined only; the ?? covers a null Nickname.
  return words('detail.bought', { name: hideString(Nickname ?? '', 2), ago });
};

/** Names the latest buyer of the tutor's courses now and then, while the reader can still register. */
export const BuyerToast = ({ course }: { course: CourseRecord }) => {
  const ask = useAsk();
  const [opacity] = useState(() => new Animated.Value(0));
  const [text, setText] = useState<string>();

  // As an effect event, poll stays out of the dependency lists, so a new render doesn't restart
  // the interval.
  const poll = useEffectEvent(async (course: CourseRecord) => {
    // A toast isn't worth a new line.
    if (WebSocketManager.getState() !== 'STATE_CONNECTED') return;
    if (!course.TID || course.isRegistered || !isOpenForRegistration(course, serverTime())) return;
    const buyer = firstOf(await ask(requests.getRecentCourseBuyer({ TID: course.TID })));
    // A failed or empty reply keeps the old text and starts no animation.
    if (buyer.kind !== 'done' || !buyer.value) return;
    setText(boughtText(buyer.value));
    const fade = (toValue: number, duration: number, delay = 0) =>
      Animated.timing(opacity, { toValue, duration, delay, useNativeDriver: NATIVE_DRIVER });
    // Runs for 500 + 2000 + 2500 = 5000 ms, so a toast is over before the interval asks again
    // after 12,000 ms.
    Animated.sequence([fade(1, 500), fade(0, 2500, 2000)]).start();
  });
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!isFocused) return;
    const timer = setInterval(() => poll(course), POLL);
    return () => clearInterval(timer);
  }, [isFocused, course]);
  // Not when the page comes to the front: the course is loading again, and the reader may have bought it by now.
  useEffect(() => void poll(course), [course]);

  return (
    <Animated.View style={[layout.row, styles.toast, { opacity }]}>
      <Icon name="icon_course_hot" size={14} color={Colors.white} />
      <Line look="note" color={Colors.white} style={styles.text}>
        {text}
      </Line>
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  toast: {
    position: 'absolute',
    top: 8,
    right: 8,
    padding: 8,
    borderRadius: 16,
    pointerEvents: 'none',
    backgroundColor: '#4A4A4AEB',
  },
  text: { maxWidth: 200, fontWeight: 'bold' },
});
