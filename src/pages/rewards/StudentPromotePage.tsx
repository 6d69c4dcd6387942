/*
 * Shows a campaign as one large picture with press areas laid over it, and a pulsing button in the
 * footer. On opening, the page requests the share code and then compares the server's time with
 * the end of the campaign: it either requests the balance or opens a dialog that leads away. The
 * press areas are placed in proportion to the picture, so picture and styles must change together.
 */
import { useEffect, useEffectEvent } from 'react';
import { Animated, Image, ScrollView, StyleSheet, View } from 'react-native';
import Svg, { LinearGradient, Rect, Stop } from 'react-native-svg';
import { Buttons } from '@/components/buttons/Buttons';
import { usePulse } from '@/components/buttons/usePulse';
import { errorDialog } from '@/components/dialogs/errorDialog';
import { Page } from '@/components/page/Page';
import { usePage } from '@/components/page/usePage';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { goBack, navigate, showTabStart } from '@/managers/navigation';
import { showStudentHome } from '@/managers/targets';
import { useParams } from '@/managers/useParams';
import { ask } from '@/net/ask';
import { requests } from '@/net/requests';
import { serverTime } from '@/platform/clock';
import { ScreenDimensions } from '@/platform/screen';
import { AppStatusManager } from '@/session/AppStatusManager';
import { campaignPicture, wayBack } from './campaign';

/**
 * Goes to the server as the start time of the balance request.
 */
const COUNT_START = 1_626_278_400_000;
/**
 * Compared with serverTime(), so it has to be in the same unit. The campaign still runs at exactly
 * this time.
 */
const CAMPAIGN_END = 1_633_536_000_000;

/**
 * The event is logged on each press, even if live courses are switched off and the press leads
 * nowhere.
 */
const claim = () => {
  AnalyticsManager.logEvent('C_Student_Promote_LiveCourse');
  if (AppStatusManager.isEnableLiveCourseDisplay())
    navigate('AfterLoginStudentMain', { screen: 'StudentLiveHome' });
};

/** A campaign: its picture, into which two buttons are drawn, and the button to claim the prize. */
export const StudentPromotePage = () => {
  const page = usePage('S_Student_PrmotePrize');
  // Used by both the page's own way back and the arrow on the picture, so they lead to the same
  // place: the student's home after a notification, else the previous page.
  const back = wayBack(useParams<'StudentPromotePage'>().from, showStudentHome);
  // As an effect event this can use the current `page` without making it a dependency of the
  // effect. The replies aren't read here. The time is checked only on opening, so a campaign that
  // ends while the page is open brings up no dialog. The fields after the spread replace those of
  // errorDialog, which leaves the dialog's button as the way out.
  const open = useEffectEvent(() => {
    ask(requests.getAccountInfo(['ShareCode']));
    if (serverTime() <= CAMPAIGN_END) ask(requests.getAccountBalance({ CMStartTime: COUNT_START }));
    else
      page.openDialog({ ...errorDialog(t('Offers.campaignOver')), cancelable: false, middleOnPress: goBack });
  });
  useEffect(() => open(), []);
  return (
    <Page page={page} header={false} onBack={back} footer={<ClaimButton />}>
      <ScrollView bounces={false} style={styles.scroll}>
        <View>
          <Image
            aria-label={t('Offers.campaign')}
            source={campaignPicture('campaign')}
            style={styles.picture}
          />
          <Buttons
            aria-label={t('General.back')}
            viewStyles={styles.backPlace}
            style={styles.area}
            onPress={back}
          >
            <Icon name="icon_arrow_left_light_green" size={22} color={Colors.white} />
          </Buttons>
          <Buttons
            aria-label={t('General.account')}
            viewStyles={styles.accountPlace}
            style={styles.area}
            onPress={() => showTabStart('AfterLoginStudentMain', 'StudentAccountSummary')}
          />
          <Buttons
            aria-label={t('Offers.findTutor')}
            viewStyles={styles.searchPlace}
            style={styles.area}
            onPress={() => navigate('SearchCase')}
          />
        </View>
      </ScrollView>
    </Page>
  );
};

/**
 * The hook sits inside the JSX but still runs on every render, as hooks must. The gradient fills
 * the button behind the words, and its id has to match the one in `fill`. The radius of 22 is
 * about half the height of 44.71, which makes the ends round.
 */
const ClaimButton = () => (
  <Buttons onPress={claim}>
    <Animated.View style={[styles.claim, { transform: [{ scale: usePulse() }] }]}>
      <Svg style={StyleSheet.absoluteFill} width="100%" height="100%">
        <LinearGradient id="claim" x1="0" y1="0" x2="1" y2="0">
          <Stop offset="0" stopColor={Colors.SecondaryOrange} />
          <Stop offset="1" stopColor="#F84960" />
        </LinearGradient>
        <Rect width="100%" height="100%" rx={22} fill="url(#claim)" />
      </Svg>
      <ButtonsRow bold color={Colors.white} tx="Offers.claim" />
    </Animated.View>
  </Buttons>
);

const { width } = ScreenDimensions;
const INSET = 20;
/**
 * With a width of 390 this is 350. The account area is then 0.23 * 350 = 80.5 wide and 20 + 7 = 27
 * from the right edge.
 */
const inner = width - 2 * INSET;

/**
 * The picture keeps its ratio of 781 to 1160, so at a width of 390 it is about 579 high. The areas
 * are absolute and add no height to the view around it, so `top: '66%'` means about 382 down the
 * picture.
 */
const styles = StyleSheet.create({
  scroll: { marginTop: 40 },
  picture: { width, height: (width * 1160) / 781 },
  area: { height: 50, justifyContent: 'center' },
  backPlace: { position: 'absolute', left: INSET, width: 50 },
  accountPlace: { position: 'absolute', top: '66%', right: INSET + 0.02 * inner, width: 0.23 * inner },
  searchPlace: { position: 'absolute', top: '80%', right: INSET + 0.05 * inner, width: 0.28 * inner },
  claim: { width: 285, height: 44.71, alignItems: 'center', justifyContent: 'center' },
});
