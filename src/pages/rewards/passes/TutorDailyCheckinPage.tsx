/*
 * Shows the tutor's check-in streak, the number of passes and the missions. One load delivers all
 * three, but passes and missions may be missing from it, and then only their own place shows a
 * problem with a retry. Checking in and claiming go through `useTutorRewards`, while the lit days
 * are worked out from the loaded record and the server's time at each render.
 */
import { useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { PillButton } from '@/components/buttons/PillButton';
import { Loaded } from '@/components/loading/Loaded';
import { FailedStrip } from '@/components/loading/LoadViews';
import { Page } from '@/components/page/Page';
import { usePage } from '@/components/page/usePage';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t, textsOf } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { NamedPicture } from '@/img/NamedPicture';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { goBack } from '@/managers/navigation';
import { showCaseList } from '@/managers/targets';
import { useParams } from '@/managers/useParams';
import { onForeground } from '@/platform/appState';
import { serverTime } from '@/platform/clock';
import { AppStatusManager } from '@/session/AppStatusManager';
import { midnightOf } from '@/tools/dates';
import { CardNote, CHECKIN_HEADER, CheckinLayout } from '../CheckinParts';
import type { CoinInfo } from '../lastCheckin';
import { Missions } from './Missions';
import { streakSlots } from './streak';
import { useTutorRewards } from './useTutorRewards';

const text = textsOf('Tab1_Tutor.TutorDailyCheckinPage');

/**
 * The back key takes another path than the page's back button: it is logged and goes to the case
 * list, without calling `afterCheckin`.
 */
const backByKey = () => {
  AnalyticsManager.logEvent('C_Tutor_Daily_Checkin_Rule_back');
  showCaseList();
};

export const TutorDailyCheckinPage = () => {
  const page = usePage('S_Tutor_Daily_Checkin');
  const { afterCheckin } = useParams<'TutorDailyCheckinPage'>();
  const { load, checkin, getMissionReward } = useTutorRewards(page);
  // Draws the days anew if it is another day when the app comes back to the front.
  useSyncExternalStore(onForeground, () => midnightOf(serverTime()));
  // The caller's callback runs before the page is left, and is optional.
  const back = () => {
    afterCheckin?.();
    goBack();
  };
  // A missing count of passes is a problem only for a user who is logged in; otherwise no error is
  // shown. Every retry reloads the whole record, not just the part that is missing. `checkin` gets
  // the same record the card was drawn from.
  return (
    <Page page={page} header={CHECKIN_HEADER} onBack={back} onBackKey={backByKey} backKeyMode="whileOpen">
      <Loaded load={load}>
        {({ coinInfo, passes, missions }) => (
          <CheckinLayout
            holding={text('myTevrinPass')}
            count={passes}
            problem={passes === undefined && AppStatusManager.isUserLogin() ? t('Kit.loadFailed') : undefined}
            onRetry={load.reload}
            card={<StreakCard coinInfo={coinInfo} onCheckin={() => checkin(coinInfo)} />}
            heading={text('tutorMission')}
          >
            {missions ? (
              <Missions statuses={missions} onClaim={getMissionReward} />
            ) : (
              <FailedStrip text={t('Kit.loadFailed')} onRetry={load.reload} />
            )}
          </CheckinLayout>
        )}
      </Loaded>
    </Page>
  );
};

/**
 * With a count outside 0 to 3 there are no slots. The strip is then empty, but the texts and the
 * button remain.
 */
const StreakCard = ({ coinInfo, onCheckin }: { coinInfo: CoinInfo; onCheckin: () => void }) => (
  <>
    <ButtonsRow bold role="heading" color={Colors.Logo}>
      {text('getTevrinPassTitle')}
    </ButtonsRow>
    <View style={styles.strip}>
      {streakSlots(coinInfo, serverTime()).map(({ day, isLit }) => {
        // The slot's day is also the end of the text's key, so a renamed day in the streak code
        // needs its text renamed too.
        const name = t(`Tab1_Tutor.SignInInfo.${day}`);
        // On screen only the icon tells whether a day is checked in, so the label says it in words
        // for screen readers.
        const label = t(isLit ? 'Tab1_Tutor.SignInInfo.checkedIn' : 'Tab1_Tutor.SignInInfo.notCheckedIn', {
          day: name,
        });
        // Grouped as one accessible element, so that icon and caption are read as the single
        // label.
        return (
          <NamedPicture key={day} accessible aria-label={label} style={styles.slot}>
            <Icon name={isLit ? 'icon_reward' : 'icon_reward_dim'} size={56} />
            <ButtonsRow size={Sizes.T6} color={Colors.DoveGray}>
              {name}
            </ButtonsRow>
          </NamedPicture>
        );
      })}
    </View>
    <CardNote>{text('getTevrinPassDescription')}</CardNote>
    <PillButton text={text('checkin')} style={styles.button} onPress={onCheckin} />
  </>
);

const styles = StyleSheet.create({
  strip: { alignSelf: 'stretch', flexDirection: 'row', justifyContent: 'space-evenly' },
  slot: { alignItems: 'center', gap: 4 },
  button: { width: 150, height: 50, borderRadius: 25 },
});
