/*
 * Shows a student's coins, the days checked in and the rewards that coins can be converted to.
 * useCoins checks a logged-in student in on opening and supplies the balance, the problem text and
 * the conversion, while the rewards load separately. A guest gets the same layout without rewards,
 * and no coin requests are sent on opening. Pressing a reward's button opens a question first, and
 * only its confirmation converts.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Loaded } from '@/components/loading/Loaded';
import { LoadingView } from '@/components/loading/LoadViews';
import { useLoad } from '@/components/loading/useLoad';
import { Page } from '@/components/page/Page';
import { usePage } from '@/components/page/usePage';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { textsOf } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { showStudentHome } from '@/managers/targets';
import { ask } from '@/net/ask';
import type { TevrinCoinReward } from '@/net/records';
import { requests } from '@/net/requests';
import { CHECKIN_HEADER, CheckinLayout, useIsLoggedIn } from '../CheckinParts';
import { DailyCheckinRules } from './DailyCheckinRules';
import { useCoins } from './useCoins';
import { WeekCard } from './WeekCard';

const text = textsOf('Tab1_Student.StudentDailyCheckinPage');

/**
 * The back key leads to the student's home, whichever page was open before.
 */
const backByKey = () => {
  AnalyticsManager.logEvent('C_Student_Daily_Checkin_Rule_back');
  showStudentHome();
};

export const StudentDailyCheckinPage = () => {
  const page = usePage();
  const isLoggedIn = useIsLoggedIn();
  // Needs `page` to open its dialogs and `isLoggedIn` to start the check-in. For a guest
  // `coinInfo` stays empty, so the count is a dash and no day is ticked. `retry` runs the whole
  // check-in again, not just the loading of the balance.
  const { coinInfo, askToConvert, problem, retry } = useCoins(page, isLoggedIn);
  // The id is the fixed key of this kind of request; useCoins uses 4, 5 and 7 for its own.
  const rewards = useLoad(() => ask(requests.getValidTevrinCoinReward({ uniqueID: 6 })), {
    enabled: isLoggedIn,
  });
  // Only a logged-in user waits for the rewards. A guest's load is not enabled, so without that
  // test the guest would be left with the loading view. An empty list is truthy and ends the wait
  // too, and a failure is left to Loaded, so the coins can still be seen.
  return (
    <Page page={page} header={CHECKIN_HEADER} onBackKey={backByKey} backKeyMode="whileOpen">
      {isLoggedIn && !rewards.value && !rewards.failed ? (
        <LoadingView />
      ) : (
        <CheckinLayout
          holding={text('myTevrinCoins')}
          count={coinInfo.Balance}
          problem={problem}
          onRetry={retry}
          link={<RulesLink />}
          card={<WeekCard daysDone={coinInfo.NumOfCheckinDay} />}
          heading={text('rewardTitle')}
        >
          {isLoggedIn && (
            <Loaded load={rewards}>
              {(list) =>
                list.map((reward) => (
                  <RewardRow key={reward.RewardID} reward={reward} onConvert={() => askToConvert(reward)} />
                ))
              }
            </Loaded>
          )}
        </CheckinLayout>
      )}
    </Page>
  );
};

/**
 * The visibility is kept here rather than in the page, so opening the rules doesn't render the
 * rewards again.
 */
const RulesLink = () => {
  const [modalVisible, setModalVisible] = useState(false);
  const showRules = () => {
    AnalyticsManager.logEvent('C_Student_Daily_Checkin_Rule');
    setModalVisible(true);
  };
  return (
    <View>
      <Buttons hitSlop={12} onPress={showRules}>
        <ButtonsRow size={Sizes.T6} color={Colors.Trousers}>
          {text('checkinRule')}
        </ButtonsRow>
      </Buttons>
      <DailyCheckinRules modalVisible={modalVisible} cancel={() => setModalVisible(false)} />
    </View>
  );
};

const RewardRow = ({
  reward: { Name, Description },
  onConvert,
}: {
  reward: TevrinCoinReward;
  /**
   * Opens the question about the conversion; the coins are not spent by this press alone.
   */
  onConvert: () => void;
}) => (
  <View role="group" aria-label={Name} style={styles.row}>
    <View style={styles.block}>
      <Icon name="icon_tevrin_coins_coupon" size={34} color={Colors.white} />
    </View>
    <View style={styles.words}>
      <ButtonsRow bold color={Colors.DarkGray}>
        {Name}
      </ButtonsRow>
      <ButtonsRow size={Sizes.T6} color={Colors.RegularGray}>
        {Description}
      </ButtonsRow>
    </View>
    <Buttons viewStyles={styles.side} style={styles.convert} hitSlop={10} onPress={onConvert}>
      <ButtonsRow bold size={Sizes.T10} color={Colors.white}>
        {text('convertTevrinCoin')}
      </ButtonsRow>
    </Buttons>
  </View>
);

/**
 * The three parts share the row's width as 2 : 6 : 3. A row of 340 gives the last part about 92,
 * enough for the button's 80 and the padding of 10. `overflow: 'hidden'` cuts the coloured block
 * to the row's round corners.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 70,
    marginBottom: 20,
    flexDirection: 'row',
    borderRadius: 10,
    overflow: 'hidden',
    backgroundColor: Colors.OrangeExtraLight,
  },
  block: { flex: 2, alignItems: 'center', justifyContent: 'center', backgroundColor: Colors.SecondaryOrange },
  words: { flex: 6, padding: 10, justifyContent: 'center', gap: 2 },
  side: { flex: 3, paddingRight: 10, alignItems: 'flex-end', justifyContent: 'center' },
  convert: {
    width: 80,
    height: 25,
    borderRadius: 13,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.SecondaryOrange,
  },
});
