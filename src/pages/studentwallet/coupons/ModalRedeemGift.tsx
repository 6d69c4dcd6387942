/*
 * Shows a gift's facts in a sheet with a thumb that must be dragged along a rail to redeem it.
 * `ModalRedeemGift` is controlled by its parent: the coupon passed in opens it, and removing the
 * coupon unmounts it. `SwipeToConfirm` tracks the drag in an animated value and reports one
 * confirmation, by drag or by a screen reader's action. The parent then does the request and feeds
 * its progress back through `isWaiting`.
 */
import { Image } from 'expo-image';
import { useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { Modals } from '@/components/layers/Modals';
import { Spinner } from '@/components/loading/LoadViews';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { useDrag } from '@/components/useDrag';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { hostedPicture } from '@/net/hostedPicture';
import type { CouponListItem } from '@/net/records';
import { CouponFacts } from './CouponFacts';

interface ModalRedeemGiftProps {
  /** The gift to redeem. Without one, the sheet is closed. */
  couponDetail?: CouponListItem;
  /**
   * While true, the thumb shows a spinner and neither a drag nor an accessibility action can
   * confirm.
   */
  isWaiting: boolean;
  /**
   * Gets the coupon on display. It is called at most once for each opening of the sheet.
   */
  onSwiped: (coupon: CouponListItem) => void;
  onRequestClosed: () => void;
}

/** The user swipes to redeem a gift, so that no accidental tap spends it. */
export const ModalRedeemGift = ({
  couponDetail,
  isWaiting,
  onSwiped,
  onRequestClosed,
}: ModalRedeemGiftProps) => {
  const title = t('Tab4_Tutor.TutorAccountSummaryPage.copuonDetail');
  return (
    couponDetail && (
      <Modals label={title} cancel={onRequestClosed} justifyContent="center">
        <View style={styles.card}>
          <ButtonsRow bold role="heading" size={Sizes.T2} color={Colors.DarkGray}>
            {title}
          </ButtonsRow>
          <CouponFacts coupon={couponDetail} />
          <SwipeToConfirm isWaiting={isWaiting} onSwiped={() => onSwiped(couponDetail)} />
        </View>
      </Modals>
    )
  );
};

const RAIL = 258;
const THUMB = 70;
const HEIGHT = 50;
const HINT_RATIO = 3.795761078998073;
/**
 * The thumb can move 258 - 70 = 188 before its right edge meets the end of the rail.
 */
const TRAVEL = RAIL - THUMB;
/**
 * The drag counts once the thumb's right edge has reached 90% of the rail: 0.9 * 258 - 70 = 162.2.
 * A drag of 163 confirms, one of 160 springs back.
 */
const FAR_ENOUGH = 0.9 * RAIL - THUMB;

const SwipeToConfirm = ({ isWaiting, onSwiped }: { isWaiting: boolean; onSwiped: () => void }) => {
  // The initializer makes one animated value that survives re-renders. The filled bar is `passed`
  // + 70 wide, so it runs from 70 at rest to the full 258, with the thumb at its right end.
  const [passed] = useState(() => new Animated.Value(0));
  // Nothing sets this back to false, so after a confirmation a new try needs the sheet to be
  // closed and opened again, which mounts a fresh component.
  const [isDone, setIsDone] = useState(false);
  const confirm = () => {
    // The accessibility handlers call this directly, without passing `isMine`, so the check has to
    // be repeated here to keep a second activation from redeeming again.
    if (isDone || isWaiting) return;
    setIsDone(true);
    passed.setValue(TRAVEL);
    onSwiped();
  };
  const drag = useDrag({
    isMine: () => !isDone && !isWaiting,
    // Keeps the thumb on the rail: a `dx` of -20 gives 0, and one of 200 gives 188.
    onMove: (_, { dx }) => passed.setValue(Math.min(Math.max(dx, 0), TRAVEL)),
    // Judges the raw `dx`, not the clamped position. The spring runs without the native driver
    // because it changes a width, which that driver can't animate.
    onEnd: (_, { dx }) => {
      if (dx >= FAR_ENOUGH) confirm();
      else Animated.spring(passed, { toValue: 0, overshootClamping: true, useNativeDriver: false }).start();
    },
  });
  return (
    <View style={styles.rail}>
      <Image
        source={hostedPicture('icon_coupon_swipe.png')}
        alt=""
        contentFit="contain"
        style={styles.hint}
      />
      <Animated.View style={[styles.passed, { width: Animated.add(passed, THUMB) }]}>
        <View
          accessible
          role="button"
          aria-label={t('Coupon.swipe')}
          // Double taps of screen readers: Android's, and an iPhone's.
          accessibilityActions={[{ name: 'activate' }]}
          onAccessibilityAction={confirm}
          onAccessibilityTap={confirm}
          style={styles.thumb}
          {...drag}
        >
          {isWaiting ? (
            <Spinner />
          ) : (
            <>
              <Icon name="btn_arrow_right_grey" size={16} color={Colors.Logo} />
              <Icon name="btn_arrow_right_grey" size={16} color={Colors.Logo} />
            </>
          )}
        </View>
      </Animated.View>
    </View>
  );
};

const styles = StyleSheet.create({
  card: {
    width: '80%',
    minWidth: RAIL + 40,
    gap: 18,
    padding: 20,
    alignItems: 'center',
    borderRadius: 14,
    backgroundColor: Colors.white,
  },
  rail: { width: RAIL, height: HEIGHT },
  hint: { position: 'absolute', right: 20, width: HEIGHT * HINT_RATIO, height: HEIGHT },
  passed: { alignItems: 'flex-end', borderRadius: HEIGHT / 2, backgroundColor: Colors.Logo },
  thumb: {
    width: THUMB,
    height: HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: Colors.Logo,
    borderRadius: HEIGHT / 2,
    backgroundColor: Colors.white,
  },
});
