/*
 * Offers the student ways to lower a payment, as cards in a carousel. A tap on a scholarship or
 * coupon only opens a question; the discount reaches the caller through onChoose once that
 * question's callback runs. The entry card leads to another page for typing a code, and a coupon
 * created since these cards were mounted is scrolled into sight when it is laid out. Coupons are
 * loaded by the caller, so the list grows only when the caller loads it again.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Carousel, type CarouselHandle } from '@/components/lists/Carousel';
import { FailedStrip } from '@/components/loading/LoadViews';
import type { Load } from '@/components/loading/useLoad';
import type { PageHandle } from '@/components/page/usePage';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { navigate } from '@/managers/navigation';
import type { CouponListItem } from '@/net/records';
import { serverTime } from '@/platform/clock';
import { getFormattedDateString } from '@/tools/dates';
import { discountQuestion } from '../../coupons/discountQuestion';
import { type Discount, NO_DISCOUNT } from '../amounts';
import { SectionTitle } from '../Notes';
import { words } from '../words';
import type { CouponOffer } from './couponOffers';

interface DiscountCardsProps {
  /**
   * Its dialogs ask about a discount and confirm an added code.
   */
  page: PageHandle;
  /** The scholarship that the student has for this payment, in whole dollars. */
  scholarship: number;
  /**
   * Until a value is there, the other cards can be used alone. A failed load adds a strip that
   * offers to try again.
   */
  coupons: Load<CouponListItem[]>;
  /** The discount that a coupon gives here. A coupon without one isn't shown. */
  offerOf: (coupon: CouponListItem) => CouponOffer | undefined;
  /**
   * Date format for the expiry note on coupon cards. A coupon whose date can't be formatted shows
   * a dash.
   */
  expiryPattern: string;
  /**
   * Whether to confirm a code in a dialog after the student returns from entering it.
   */
  tellsAddedCode?: boolean;
  /**
   * Gets a complete discount, not a change to the present one. The scholarship card starts from
   * NO_DISCOUNT, so choosing it can't leave an earlier coupon in place.
   */
  onChoose: (discount: Discount) => void;
}

/** Cards to swipe through: enter a code, use the whole scholarship, or use a coupon. */
export const DiscountCards = (props: DiscountCardsProps) => {
  const { page, scholarship, coupons, offerOf, expiryPattern, tellsAddedCode, onChoose } = props;
  // The function itself is passed, so React calls it once, on mounting. Reading the time on each
  // render would move the mark past new coupons, and none would be scrolled to.
  const [openedAt] = useState(serverTime);
  const carousel = useRef<CarouselHandle>(null);
  // Counts the entry card and, if there is any scholarship, its card. It must match the cards
  // placed before the coupons in the carousel, or turnTo stops at the wrong one.
  const cardsBefore = scholarship > 0 ? 2 : 1;

  // Handed to the StudentCouponScan page as a parameter and called with the code. It only shows
  // the dialog and doesn't reload the coupons.
  const onNavigateBack = (code: string) => {
    if (!tellsAddedCode) return;
    const title = t('Tab3_Student.StudentDiscountTopUpPage.addCoupon') + code;
    page.openDialog({ title, middleWord: t('General.confirm2') });
  };
  const offer = (what: 'Scholarship' | 'Coupon', discount: Discount) =>
    page.openDialog(discountQuestion(what, () => onChoose(discount)));
  // The place is counted after coupons without an offer are filtered out, so hidden ones don't
  // shift it. With scholarship held, the first coupon has place 0 and is turned to as 2, after
  // cards 0 and 1.
  const couponCard = (coupon: CouponListItem, place: number) => {
    // A coupon without a CreateTime counts as old, so it never moves the carousel.
    const { Code, CreateTime = 0, ExpiredTime } = coupon;
    // Asked a second time after the filter, to get the offer itself, so offerOf must give the same
    // answer for the same coupon.
    const offered = offerOf(coupon);
    return (
      offered && (
        <ValueCard
          key={`${Code} ${CreateTime}`}
          value={offered.valueText}
          note={`${words('expiryDate')}: ${getFormattedDateString(ExpiredTime, expiryPattern) ?? '-'}`}
          color={Colors.SecondaryOrange}
          onPress={() => offer('Coupon', offered.discount)}
          // Brings a coupon in sight that was entered since the page opened.
          onLayout={() => CreateTime > openedAt && carousel.current?.turnTo(cardsBefore + place)}
        />
      )
    );
  };

  return (
    <View>
      <SectionTitle text={words('couponOrScholarship')} />
      <Carousel ref={carousel}>
        <Buttons
          style={[styles.card, styles.entry]}
          onPress={() => navigate('StudentCouponScan', { onNavigateBack })}
        >
          <Icon name="icon_plus_blue_green" size={22} />
          <ButtonsRow size={Sizes.T6} color={Colors.Trousers}>
            {words('inputCouponCode')}
          </ButtonsRow>
        </Buttons>
        {scholarship > 0 && (
          <ValueCard
            value={`$${scholarship}`}
            note={t('Tab3_Student.StudentScholarShipTopUpPage.scholarship')}
            color={Colors.Logo}
            onPress={() => offer('Scholarship', { ...NO_DISCOUNT, scholarship })}
          />
        )}
        {coupons.value?.filter(offerOf).map(couponCard)}
      </Carousel>
      {coupons.failed && <FailedStrip text={t('Payment.couponsFailed')} onRetry={coupons.reload} />}
    </View>
  );
};

interface ValueCardProps {
  /**
   * An empty string leaves out the large text, and the card shows only its note.
   */
  value: string;
  note: string;
  color: string;
  onPress: () => void;
  /**
   * Used by coupon cards alone, since a card can be scrolled to only after it has been laid out.
   */
  onLayout?: () => void;
}

/**
 * The rest parameter passes onPress and onLayout on to Buttons, so a handler added to the props
 * reaches it without a change here.
 */
const ValueCard = ({ value, note, color, ...touch }: ValueCardProps) => (
  <Buttons style={styles.card} {...touch}>
    <View style={[styles.strip, { backgroundColor: color }]} />
    {value !== '' && (
      <ButtonsRow bold size={Sizes.textExtraLarge} color={color}>
        {value}
      </ButtonsRow>
    )}
    <ButtonsRow size={Sizes.T7} color={Colors.ContentGray}>
      {note}
    </ButtonsRow>
  </Buttons>
);

const styles = StyleSheet.create({
  card: {
    height: 72,
    gap: 2,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: Colors.horizontalDivider,
    borderRadius: Sizes.selectorRadius,
  },
  entry: { borderStyle: 'dashed', borderColor: Colors.Logo },
  strip: { position: 'absolute', left: 0, top: 0, bottom: 0, width: 8 },
});
