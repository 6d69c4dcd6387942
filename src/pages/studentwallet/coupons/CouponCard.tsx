/*
 * Draws a 70-high row for a coupon or another offer: a coloured badge, a title with small lines
 * under it, and a plus icon. `CouponCard` turns a coupon record into the props of `OfferCard`,
 * which holds the layout, and `Badge` picks value text, a partner logo or a gift icon. No state is
 * kept here; a press goes straight to the caller's `onPress`.
 */
import { Image } from 'expo-image';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { setting } from '@/config/settings';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { getCouponCaseTypeLabel } from '@/marketplace/money/coupons';
import type { CouponListItem } from '@/net/records';
import { CouponKind, hasGiftBadge } from './couponKinds';
import { couponValueText } from './couponTexts';

interface OfferCardProps {
  badge: ReactNode;
  color?: string;
  title: string;
  /**
   * Empty strings are dropped before drawing. Each remaining text is also its React key, so the
   * lines of one card must differ from each other.
   */
  lines?: readonly string[];
  onPress: () => void;
}

/** A coupon, or the scholarship, in a list. */
export const OfferCard = ({ badge, color = Colors.Logo, title, lines = [], onPress }: OfferCardProps) => (
  <Buttons style={styles.card} onPress={onPress}>
    <View style={[styles.badge, { backgroundColor: color }]}>{badge}</View>
    <View style={styles.words}>
      <ButtonsRow bold size={Sizes.T5} color={Colors.DarkGray} numberLines={1}>
        {title}
      </ButtonsRow>
      {lines.filter(Boolean).map((line) => (
        <ButtonsRow key={line} size={Sizes.T8} color={Colors.RegularGray} numberLines={1}>
          {line}
        </ButtonsRow>
      ))}
    </View>
    <View style={styles.plus}>
      <Icon name="icon_plus_blue_green" size={18} />
    </View>
  </Buttons>
);

const Badge = ({ coupon }: { coupon: CouponListItem }) => {
  // Types outside the gift list, a missing one included, show their value: a `Price` of 50 reads
  // "$50". With neither a price nor a discount the text is empty.
  if (!hasGiftBadge(coupon.Type))
    return (
      <ButtonsRow bold size={Sizes.T1} color={Colors.white}>
        {couponValueText(coupon)}
      </ButtonsRow>
    );
  // Only gift kinds get this far. A notes coupon keeps the gift icon even if its code equals the
  // setting.
  const isPartners = coupon.Type !== CouponKind.notes && coupon.Code === setting('PARTNER_COUPON_CODE');
  return isPartners ? (
    <Image source={setting('PARTNER_COUPON_LOGO')} alt="" contentFit="contain" style={styles.logo} />
  ) : (
    <Icon name="icon_coupon_gift" size={34} color={Colors.white} />
  );
};

export const CouponCard = ({ coupon, onPress }: { coupon: CouponListItem; onPress: () => void }) => {
  const kind = getCouponCaseTypeLabel(coupon.CaseType);
  // Each part can be empty. If both are, the result is '' and `OfferCard` leaves the line out, so
  // the card keeps only the offer line.
  const restrictions =
    (kind ? t('Coupon.onlyFor', { kind }) : '') + (coupon.StudentLevel ? t('Coupon.onlyLevels') : '');
  return (
    <OfferCard
      badge={<Badge coupon={coupon} />}
      title={coupon.Name}
      lines={[t('Tab4_Tutor.TutorAccountSummaryPage.offerDetail'), restrictions]}
      onPress={onPress}
    />
  );
};

const styles = StyleSheet.create({
  card: {
    height: 70,
    flexDirection: 'row',
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: Colors.horizontalDivider,
    borderRadius: Sizes.selectorRadius,
  },
  badge: { width: '22%', alignItems: 'center', justifyContent: 'center' },
  words: { flex: 1, gap: 1, paddingLeft: 12, justifyContent: 'center' },
  plus: { width: '11%', alignItems: 'center', justifyContent: 'center' },
  logo: { width: 50, height: 50 },
});
