/*
 * Lists coupons as cards and handles what a tap on one starts. With `onChoose` the tap is handed
 * to the caller; otherwise `open` branches on the coupon's type to a swipe sheet, a reservation
 * dialog or plain details. Both gift paths go through `redeem`, and continue only if it succeeds.
 * They end in `leave`, at once or after the user closes the last dialog or the web view.
 */
import { useEffect, useState } from 'react';
import { errorDialog } from '@/components/dialogs/errorDialog';
import { WebViewDialog } from '@/components/dialogs/WebViewDialog';
import { Spinner } from '@/components/loading/LoadViews';
import type { PageHandle } from '@/components/page/usePage';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { isValidCoupon } from '@/marketplace/money/coupons';
import type { CouponListItem } from '@/net/records';
import { serverTime } from '@/platform/clock';
import { redirectTo } from '@/platform/links';
import { CouponCard } from './CouponCard';
import { CouponFacts, RedeemedGift } from './CouponFacts';
import { redeemGift } from './couponChanges';
import { CouponKind } from './couponKinds';
import { ModalRedeemGift } from './ModalRedeemGift';

interface StudentCouponViewProps {
  /**
   * The owner's handle: its dialog shows the questions and errors, and its `waiting` state blocks
   * the swipe sheet during a request.
   */
  page: PageHandle;
  couponDetailArr: readonly CouponListItem[];
  /** With it, a tap chooses the coupon for a payment. Without it, a tap shows its details or redeems a gift. */
  onChoose?: (coupon: CouponListItem) => void;
  /** Closes the page after a gift is redeemed. */
  leave: () => void;
}

export const StudentCouponView = ({ page, couponDetailArr, onChoose, leave }: StudentCouponViewProps) => {
  // The gift in the swipe sheet; undefined closes the sheet.
  const [swipedGift, setSwipedGift] = useState<CouponListItem>();
  // Undefined keeps the web view closed. It is set only after a gift with a URL has been redeemed.
  const [reservationUrl, setReservationUrl] = useState<string>();
  useEffect(() => AnalyticsManager.setCurrentScreen('S_Student_Coupon'), []);

  const title = t('Tab4_Tutor.TutorAccountSummaryPage.copuonDetail');
  const confirm = t('General.confirm');
  // Both callers await the result and stop when it is falsy. The failure has been shown in a
  // dialog by then, so they add no message of their own.
  const redeem = (gift: CouponListItem) =>
    page.submit(() => redeemGift(gift), {
      onFailure: (failure) => {
        page.openDialog({ ...errorDialog(failure), middleWord: t('General.confirm2') });
        return true;
      },
    });

  const redeemBySwipe = async (gift: CouponListItem) => {
    // After a failure the sheet stays open behind the error dialog. After a success it is removed
    // before the result dialog opens.
    if (!(await redeem(gift))) return;
    setSwipedGift(undefined);
    // Read after the request has succeeded, so the time shown is that of the finished redemption
    // and comes from `serverTime`, not from the moment of the swipe.
    const content = <RedeemedGift name={gift.Name} time={serverTime()} />;
    page.openDialog({ content, cancelable: false, middleWord: confirm, middleOnPress: leave });
  };

  const reserve = async (gift: CouponListItem) => {
    // Puts a spinner into the open question, so that its text gives way while the request runs.
    page.dialog.current?.refresh({ content: <Spinner /> });
    if (!(await redeem(gift))) return;
    page.dialog.current?.closeModal();
    // With a URL, leaving waits until the web view is closed; leaving now could take the view away
    // with the page.
    if (gift.URL) setReservationUrl(gift.URL);
    else leave();
  };

  const offerReservation = (gift: CouponListItem) => {
    const details = { title, content: <CouponFacts coupon={gift} /> };
    // A gift that is no longer valid gets the details and a plain confirm button, with no way to
    // redeem it.
    if (!isValidCoupon(gift)) return page.openDialog({ ...details, middleWord: confirm });
    const question = {
      title: t('Coupon.redeemGift_title'),
      disabledCloseModal: true,
      leftWord: t('General.cancel'),
      leftOnPress: () => page.dialog.current?.closeModal(),
      rightWord: confirm,
      rightOnPress: () => reserve(gift),
    };
    // The first button only opens the question, so redeeming takes two presses. These dialogs set
    // `disabledCloseModal`, and the cancel button and `reserve` close the question themselves.
    const middleOnPress = () => page.openDialog(question);
    page.openDialog({
      ...details,
      disabledCloseModal: true,
      middleWord: t('Coupon.reserve_btn'),
      middleOnPress,
    });
  };

  const showDetails = (coupon: CouponListItem) => {
    const { Type, NotesURL } = coupon;
    const notesButtons = {
      leftWord: t('Tab4_Student.StudentCouponPage.conversion'),
      // Without a `NotesURL` the press opens nothing.
      leftOnPress: () => NotesURL && redirectTo(NotesURL),
      rightWord: confirm,
    };
    const buttons = Type === CouponKind.notes ? notesButtons : { middleWord: confirm };
    page.openDialog({ title, content: <CouponFacts coupon={coupon} withRestrictions />, ...buttons });
  };

  const open = (coupon: CouponListItem) => {
    AnalyticsManager.logEvent('C_Student_Account_Coupon_Check');
    // A swiped gift (5) opens the sheet and a reserved one (6) the dialog; the rest, such as notes
    // or money off, only show details.
    if (coupon.Type === CouponKind.swipedGift) setSwipedGift(coupon);
    else if (coupon.Type === CouponKind.reservedGift) offerReservation(coupon);
    else showDetails(coupon);
  };

  // The card's key joins code and creation time, because a user can hold the same code more than
  // once.
  return (
    <>
      {couponDetailArr.map((coupon) => (
        <CouponCard
          key={`${coupon.Code} ${coupon.CreateTime}`}
          coupon={coupon}
          onPress={() => (onChoose ?? open)(coupon)}
        />
      ))}
      <ModalRedeemGift
        couponDetail={swipedGift}
        isWaiting={page.waiting !== undefined}
        onSwiped={redeemBySwipe}
        onRequestClosed={() => setSwipedGift(undefined)}
      />
      <WebViewDialog
        url={reservationUrl ?? ''}
        isShow={reservationUrl !== undefined}
        onClose={() => {
          // Cleared before leaving, because `leave` may keep the page open and the web view would
          // then stay on top.
          setReservationUrl(undefined);
          leave();
        }}
      />
    </>
  );
};
