/*
 * Shows the offers running now for one kind of reader, one full-height card per offer in a
 * carousel. The list comes from `offersAt` with the server's time, the look of each card from
 * `CARDS`, and the result of a tap from `take`, so the cards themselves decide nothing. Turning to
 * a card, or focusing the page, can also open the popup for offer E, at most once while the page
 * stays mounted. Dialogs open through the page handle that the caller passes in.
 */
import { useFocusEffect } from '@react-navigation/native';
import { type ReactNode, useRef, useState } from 'react';
import { Animated, Image, ScrollView, StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { usePulse } from '@/components/buttons/usePulse';
import type { AlertsModalOptions } from '@/components/dialogs/dialog';
import { Carousel } from '@/components/lists/Carousel';
import { Page } from '@/components/page/Page';
import type { PageHandle } from '@/components/page/usePage';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { setting } from '@/config/settings';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { navigate } from '@/managers/navigation';
import { showCaseList, showStudentHome } from '@/managers/targets';
import { useParams } from '@/managers/useParams';
import { serverTime } from '@/platform/clock';
import { redirectTo } from '@/platform/links';
import { ScreenDimensions } from '@/platform/screen';
import { campaignPicture, wayBack } from '../campaign';
import { isOfferEPopupDue, type OfferName, offersAt } from './offerDates';
import { offerATerms, offerDTerms, offerEPopup, partnerPage, referralTerms } from './offerDialogs';

interface Card {
  ground: string;
  /** The colour of arrow and link on `ground`. */
  ink: string;
  /**
   * Width divided by height of the card's picture. Cards without one use the default in
   * `OfferCard`.
   */
  aspectRatio?: number;
  /**
   * A function, so the dialog and its texts are built when the link is tapped and not when the
   * module loads. Without it the card has no terms link.
   */
  terms?: () => AlertsModalOptions;
  word: 'redeem' | 'share' | 'shopE';
}

/**
 * The Record type makes the compiler ask for an entry here whenever an offer name is added.
 */
const CARDS: Record<OfferName, Card> = {
  referral: { ground: Colors.white, ink: Colors.Trousers, terms: referralTerms, word: 'share' },
  A: { ground: '#3369BE', ink: Colors.white, terms: offerATerms, word: 'redeem' },
  B: { ground: '#FBBD5C', ink: Colors.DarkGray, word: 'redeem' },
  C: { ground: '#5CBDB4', ink: Colors.white, word: 'redeem' },
  D: {
    ground: '#F1CA9C',
    ink: Colors.DarkGray,
    aspectRatio: 0.555247084952804,
    terms: offerDTerms,
    word: 'redeem',
  },
  E: { ground: Colors.white, ink: Colors.Trousers, word: 'shopE' },
};

interface OffersPageProps {
  page: PageHandle;
  reader: 'Student' | 'Tutor';
  /**
   * Needed only where the list contains the referral card, which the tutors' list does not.
   * Without it a tap on that card does nothing.
   */
  onShare?: () => void;
  children?: ReactNode;
}

/** Today's offers as cards to swipe through. */
export const OffersPage = ({ page, reader, onShare, children }: OffersPageProps) => {
  const { from, tabIndex } = useParams<'StudentDiscountPage' | 'TutorDiscountPage'>();
  const isTutor = reader === 'Tutor';
  const back = wayBack(from, isTutor ? showCaseList : showStudentHome);
  // One animated value for all cards, so their buttons keep the same scale while swiping.
  const scale = usePulse(isTutor ? 0 : 1);
  // Kept in state so that a later change of the route parameter does not move the start. It is a
  // zero-based place in the list of offers running now, not the name of an offer: place 4 is offer
  // E only while all five are listed.
  const [startCard] = useState(tabIndex ?? 0);
  // Zero until the first layout. The cards need a height in numbers, which is measured from the
  // space the page leaves for them.
  const [height, setHeight] = useState(0);

  // A ref, because noting that the popup was shown must take effect at once and needs no new
  // render.
  const isShowOfferEMessage = useRef(false);
  // The flag is set before the dialog opens, so another call in the meantime returns early. Tutors
  // get the shop's address as plain text, students as a link.
  const onIndexChanged = (place: number) => {
    if (isShowOfferEMessage.current || !isOfferEPopupDue(place, serverTime())) return;
    isShowOfferEMessage.current = true;
    page.openDialog(offerEPopup({ isLinkTappable: !isTutor }));
  };
  // Covers the start card, which may be shown without any turn of the carousel. The callback is
  // new on each render and may run again while the page has focus; the ref keeps that from opening
  // the popup twice.
  useFocusEffect(() => onIndexChanged(startCard));

  // There are three kinds of outcome: the referral is shared, A and E open a partner's page, and
  // B, C and D lead to a coupon. Only the coupons are logged here.
  const take = (offer: OfferName) => {
    if (offer === 'referral') return onShare?.();
    if (offer === 'A' || offer === 'E') return redirectTo(partnerPage(offer === 'A' ? 'treatment' : 'shop'));
    // The setting's name is built from the offer, for example OFFER_B_CODE, so each coupon offer
    // needs a setting of that form.
    const Code = setting(`OFFER_${offer}_CODE`);
    AnalyticsManager.logEvent(`C_${reader}_Jetso_Item`, { Code });
    navigate('StudentCouponPage', { CouponCode: Code });
  };

  // Heights of zero are ignored, so the cards keep their last good size if the layout collapses
  // for a moment.
  return (
    <Page page={page} header={false} onBack={back} backKeyMode={isTutor ? 'whileOpen' : 'whileFocused'}>
      <View
        style={styles.fill}
        onLayout={({ nativeEvent: { layout } }) => layout.height > 0 && setHeight(layout.height)}
      >
        <Carousel startPage={startCard} dots="over" dotColor={Colors.SecondaryOrange} onTurn={onIndexChanged}>
          {offersAt(reader, serverTime()).map((offer) => (
            <OfferCard
              key={offer}
              offer={offer}
              height={height}
              scale={scale}
              onBack={back}
              onTerms={page.openDialog}
              onTake={() => take(offer)}
            />
          ))}
        </Carousel>
      </View>
      {children}
    </Page>
  );
};

interface OfferCardProps {
  offer: OfferName;
  height: number;
  scale: Animated.Value;
  onBack: () => void;
  onTerms: (dialog: AlertsModalOptions) => void;
  onTake: () => void;
}

/**
 * The picture and the back arrow scroll together, since the arrow is placed over the picture
 * inside the scroll view. The foot lies outside it and stays in reach on short screens.
 */
const OfferCard = ({ offer, height, scale, onBack, onTerms, onTake }: OfferCardProps) => {
  // The ratio reserves the picture's full height from the screen's width: at 390 wide the default
  // gives about 724, and offer D's own ratio about 702.
  const { ground, ink, aspectRatio = 0.538540949759119, terms, word } = CARDS[offer];
  const { width } = ScreenDimensions;
  return (
    <View role="group" aria-label={t(`Offers.names.${offer}`)} style={{ height, backgroundColor: ground }}>
      <ScrollView bounces={false}>
        <Image
          alt=""
          source={campaignPicture(`offer_${offer}`)}
          style={{ width, height: width / aspectRatio }}
        />
        <Buttons
          aria-label={t('General.back')}
          viewStyles={styles.backPlace}
          style={styles.back}
          hitSlop={10}
          onPress={onBack}
        >
          <Icon name="icon_arrow_left_light_green" size={22} color={ink} />
        </Buttons>
      </ScrollView>
      <View style={styles.foot}>
        {terms && (
          <Buttons hitSlop={8} onPress={() => onTerms(terms())}>
            <ButtonsRow size={Sizes.T6} color={ink} tx="Offers.terms" />
          </Buttons>
        )}
        <Buttons onPress={onTake}>
          <Animated.View style={[styles.main, { transform: [{ scale }] }]}>
            <ButtonsRow bold size={Sizes.T6} color={Colors.white} tx={`Offers.${word}`} />
          </Animated.View>
        </Buttons>
      </View>
    </View>
  );
};

/**
 * The main button is 285 wide at most: a screen 320 wide gives 256, while one 400 wide would give
 * 320 and is held to 285.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  backPlace: { position: 'absolute', top: 14, left: 10 },
  back: { width: 50, height: 30, paddingLeft: 10, justifyContent: 'center' },
  foot: { paddingTop: 10, paddingBottom: 34, alignItems: 'center', gap: 14 },
  main: {
    // Leaves room for the button's pulse.
    width: Math.min(285, 0.8 * ScreenDimensions.width),
    height: 44.71,
    borderRadius: Sizes.selectorRadius,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.SecondaryOrange,
  },
});
