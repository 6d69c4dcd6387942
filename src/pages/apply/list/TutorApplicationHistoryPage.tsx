/*
 * Lays out the tutor's tab: a header of its own, a banner that urges the tutor to bind a card, the
 * list of applications, and floating notices above it. One page handle is shared by the banner and
 * the list, which open their dialogs through it. Dragging the list moves the floating button aside
 * until the drag ends.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { useLoad } from '@/components/loading/useLoad';
import { Page } from '@/components/page/Page';
import { type PageHandle, usePage } from '@/components/page/usePage';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { HeaderPicture } from '@/img/HeaderPicture';
import { Icon } from '@/img/Icon';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { loadWallet } from '@/marketplace/money/loading';
import { ButtonJetso } from '@/marketplace/notices/ButtonJetso';
import { TutorFirstInitView } from '@/marketplace/notices/TutorFirstInitView';
import type { FloatingButtonHandle } from '@/marketplace/notices/useSlideAside';
import { AppStatusManager } from '@/session/AppStatusManager';
import { bindCardDialog } from '../deposit/depositDialogs';
import { MyApplication } from './MyApplication';

/**
 * Offers to bind a credit card. The wallet decides whether it appears, and the cross hides it.
 */
const BindCardBanner = ({ page }: { page: PageHandle }) => {
  // Kept in memory only, so a dismissed banner can return once this component is mounted anew.
  const [isDismissed, setIsDismissed] = useState(false);
  // Loaded on focus, so that a card bound on another page is noticed on return. Guests have no
  // wallet to ask for, and a dismissed banner needs none.
  const wallet = useLoad(loadWallet, {
    on: 'focus',
    enabled: AppStatusManager.isUserLogin() && !isDismissed,
  });
  // Only an explicit false shows the banner. While the wallet is loading, after a failure without
  // a value, or for a guest, the flag is undefined and nothing appears, so the banner doesn't
  // flash up for tutors who have a card.
  if (isDismissed || wallet.value?.isBindCreditCard !== false) return null;
  // Logs the press, then explains the matter in a dialog instead of leaving the page.
  const explain = () => {
    AnalyticsManager.logEvent('T_lesson_bindcard');
    page.openDialog(bindCardDialog());
  };
  return (
    <View style={styles.banner}>
      <Icon name="icn_deposit_orange" size={22} />
      <ButtonsRow
        size={Sizes.T8}
        color={Colors.Matterhorn}
        numberLines={2}
        viewStyles={styles.words}
        tx="Tab2_Tutor.TutorApplicationHistoryPage.phrase6"
      />
      <Buttons style={styles.pill} hitSlop={{ top: 8, bottom: 8 }} onPress={explain}>
        <ButtonsRow
          bold
          size={Sizes.T8}
          color={Colors.white}
          tx="Tab2_Tutor.TutorApplicationHistoryPage.bindcard"
        />
      </Buttons>
      <Buttons aria-label={t('General.close')} style={styles.cross} onPress={() => setIsDismissed(true)}>
        <Icon name="icon_cross" size={16} />
      </Buttons>
    </View>
  );
};

/** The tutor's second tab. */
export const TutorApplicationHistoryPage = () => {
  const page = usePage('S_Tutor_Application_History');
  // Null until the floating button is mounted, hence the optional calls in the drag handlers.
  const offers = useRef<FloatingButtonHandle>(null);
  // The page's standard header and its back action are switched off, as this is a tab with a
  // header drawn below.
  return (
    <Page page={page} header={false} onBack={null}>
      <View style={styles.header}>
        <HeaderPicture />
        <ButtonsRow
          role="heading"
          bold
          size={Sizes.T0}
          color={Colors.PrimaryGreen}
          tx="Tab2_Tutor.TutorApplicationHistoryPage.myapplication"
        />
      </View>
      <BindCardBanner page={page} />
      <MyApplication
        page={page}
        onScrollBeginDrag={() => offers.current?.moveRight()}
        onScrollEndDrag={() => offers.current?.moveLeft()}
      />
      <ButtonJetso ref={offers} />
      <TutorFirstInitView />
    </Page>
  );
};

/**
 * The cross has a padding of 12 around an icon of 16, which makes 40 and fills the banner's
 * height. That is why the banner itself has padding on the left alone. The pill is 26 high, and
 * its `hitSlop` of 8 above and below extends the touch area to 42.
 */
const styles = StyleSheet.create({
  header: {
    height: 60,
    alignItems: 'center',
    justifyContent: 'center',
  },
  banner: {
    height: 40,
    marginHorizontal: 12,
    marginTop: 10,
    marginBottom: 4,
    paddingLeft: 12,
    borderRadius: 20,
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: Colors.OrangeExtraLight,
  },
  words: { flex: 1, marginHorizontal: 8 },
  pill: {
    height: 26,
    paddingHorizontal: 10,
    borderRadius: 13,
    justifyContent: 'center',
    backgroundColor: Colors.SecondaryOrange,
  },
  cross: { padding: 12 },
});
