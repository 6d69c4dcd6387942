/*
 * Lists the coupons that can be used for a case and hands the chosen one to the caller. The parent
 * opens the list through the ref. A tap on a card opens a second dialog with the coupon's facts,
 * and only its right button closes the list and passes the coupon on. Going back from there leaves
 * the list open for another choice.
 */
import { type Ref, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { AlertsModal, type AlertsModalHandle } from '@/components/dialogs/AlertsModal';
import { DialogTitle } from '@/components/dialogs/DialogParts';
import { Modals } from '@/components/layers/Modals';
import { type ModalHandle, useModalHandle } from '@/components/layers/useModalHandle';
import { Loaded } from '@/components/loading/Loaded';
import { useLoad } from '@/components/loading/useLoad';
import { Sizes } from '@/components/Sizes';
import { AlertBoxStyles } from '@/components/sharedStyles';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Highlighted, Paragraph } from '@/components/text/Paragraph';
import { Colors } from '@/config/Colors';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { loadCoupons } from '@/marketplace/money/loading';
import type { CouponDetail } from '@/net/records';
import { mapResult } from '@/net/results';
import { ScreenDimensions } from '@/platform/screen';
import { getFormattedDateString } from '@/tools/dates';
import { type CashCoupon, type CouponCase, fitsCase, takesMoneyOff } from './couponRules';

/**
 * The inherited `CaseType` and `Level` describe the case, not a coupon. They are what remains in
 * `theCase` once the callback and the ref are taken out.
 */
interface ModalCouponProps extends CouponCase {
  setValue: (coupon: CouponDetail) => void;
  ref?: Ref<ModalHandle>;
}

/** Lets the tutor choose one of the coupons that fit a case. They load together with the letter. */
export const ModalCoupon = ({ setValue, ref, ...theCase }: ModalCouponProps) => {
  const [isOpen, closeModal] = useModalHandle(ref);
  const dialog = useRef<AlertsModalHandle>(null);
  // Two filters apply. `fitsCase` checks that the coupon is usable and matches the kind of case
  // and the level, then `takesMoneyOff` drops coupons without an amount above 0. A coupon for
  // level P1 is refused for a P3 case by the first, and a usable one without a price by the
  // second. The second also narrows the type to `CashCoupon`, on which the cards and facts rely.
  const coupons = useLoad(async () =>
    mapResult(await loadCoupons((coupon) => fitsCase(coupon, theCase)), (list) => list.filter(takesMoneyOff)),
  );

  // Opens the facts without choosing anything yet.
  const selectCoupon = (coupon: CashCoupon) => {
    dialog.current?.openModal({
      title: t('ModalCoupon.couponInfo'),
      content: <CouponFacts coupon={coupon} />,
      leftWord: t('General.back'),
      rightWord: t('ModalCoupon.use'),
      // The list is closed before the coupon is handed over. The letter's parent then stores its
      // price, which is above 0 thanks to the filter, so the coupon link disappears from the
      // letter.
      rightOnPress: () => {
        closeModal();
        setValue(coupon);
      },
    });
    // Logged when the facts are opened, so it counts looks at a coupon and not coupons used.
    AnalyticsManager.logEvent('C_Tutor_Chat_Coupon_Check');
  };
  const title = t('ModalCoupon.plscoupon');
  // The cards take their place in the list as key, so two coupons with the same name and amount
  // don't clash. Because `cancelable` is false, the list has its own cross in the corner. The
  // facts dialog is rendered within the same modal as the list it belongs to.
  return (
    <Modals isVisible={isOpen} label={title} cancel={closeModal} cancelable={false} justifyContent="center">
      <View style={AlertBoxStyles.alertBox}>
        <DialogTitle title={title} />
        <ScrollView style={styles.list} contentContainerStyle={styles.cards}>
          <Loaded load={coupons} empty={<Paragraph>{t('ModalCoupon.nodiscount')}</Paragraph>}>
            {(list) =>
              [...list.entries()].map(([place, coupon]) => (
                <CouponCard key={place} coupon={coupon} onPress={() => selectCoupon(coupon)} />
              ))
            }
          </Loaded>
        </ScrollView>
        <Buttons
          aria-label={t('General.close')}
          viewStyles={styles.corner}
          style={styles.cross}
          onPress={closeModal}
        >
          <Icon name="icon_cross_gray" size={20} />
        </Buttons>
      </View>
      <AlertsModal ref={dialog} />
    </Modals>
  );
};

/**
 * The amount keeps a minimum width of 80 and the text takes the rest of the card, with the name
 * limited to two lines.
 */
const CouponCard = ({ coupon, onPress }: { coupon: CashCoupon; onPress: () => void }) => (
  <Buttons style={styles.card} onPress={onPress}>
    <ButtonsRow bold size={Sizes.textExtraLarge} color={Colors.white} viewStyles={styles.amount}>
      {`$${coupon.Price}`}
    </ButtonsRow>
    <View style={styles.about}>
      <ButtonsRow bold size={Sizes.T6} color={Colors.DarkGray} numberLines={2}>
        {coupon.Name}
      </ButtonsRow>
      <ButtonsRow size={Sizes.T8} color={Colors.SecondaryOrange} tx="ModalCoupon.discountIntro" />
    </View>
  </Buttons>
);

const dayText = (time?: number) => getFormattedDateString(time, 'DD/MM/YYYY');

/**
 * The level line is left out for a coupon without a level limit. An empty list of levels can't
 * reach this point, since `fitsCase` finds no matching level in it.
 */
const CouponFacts = ({ coupon }: { coupon: CashCoupon }) => (
  <View style={styles.facts}>
    <Paragraph>
      {t('ModalCoupon.name')}
      {coupon.Name}
    </Paragraph>
    <Paragraph>
      {t('ModalCoupon.des')}
      {coupon.Description}
    </Paragraph>
    {coupon.StudentLevel && (
      <Paragraph>
        {t('Tab4_Tutor.TutorAccountSummaryPage.specific_student_level')}
        <Highlighted>{PreLoadDataManager.getStudentLevels(coupon.StudentLevel)}</Highlighted>
      </Paragraph>
    )}
    <Paragraph>
      {t('ModalCoupon.exchange')}
      {dayText(coupon.CreateTime)}
    </Paragraph>
    <Paragraph>
      {t('ModalCoupon.expired')}
      {dayText(coupon.ExpiredTime)}
    </Paragraph>
  </View>
);

/**
 * The list grows with its cards up to 60% of the screen's height and scrolls beyond that. Both
 * screen sizes are read once, when the styles are created, and don't follow a later change.
 */
const styles = StyleSheet.create({
  list: { flexGrow: 0, alignSelf: 'stretch', maxHeight: 0.6 * ScreenDimensions.height },
  cards: { minHeight: 110, paddingVertical: 12, alignItems: 'center', justifyContent: 'center', gap: 12 },
  corner: { position: 'absolute', top: 0, right: 0 },
  cross: { padding: 12 },
  card: {
    width: 0.6 * ScreenDimensions.width,
    minHeight: 72,
    flexDirection: 'row',
    overflow: 'hidden',
    borderRadius: Sizes.selectorRadius,
    backgroundColor: Colors.OrangeExtraLight,
  },
  amount: {
    minWidth: 80,
    paddingHorizontal: 8,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.SecondaryOrange,
  },
  about: { flex: 1, gap: 4, padding: 10, justifyContent: 'center' },
  facts: { gap: 6 },
});
