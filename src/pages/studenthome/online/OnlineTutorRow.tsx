/*
 * Shows a small carousel of online tutors on the home page, with a way to the full list. A load
 * asks for up to ten records, mixes them and hands them to the cards, which look up nicknames by
 * ID on their own. While a load is pending, a placeholder of the same height stands in for the
 * cards. The section's reload and the retry after a failure run the same load.
 */
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Carousel } from '@/components/lists/Carousel';
import { FailedStrip } from '@/components/loading/LoadViews';
import { useLoad } from '@/components/loading/useLoad';
import { useAsk } from '@/components/page/useAsk';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { navigate } from '@/managers/navigation';
import { useNicknames } from '@/marketplace/account/useNicknames';
import { RowItemTutorInfoLoading } from '@/marketplace/tutor/RowItemTutorInfoLoading';
import type { ListedTutor } from '@/net/records';
import { mapResult } from '@/net/results';
import { deviceOS } from '@/platform/device';
import { HomeSection } from '../home/HomeSection';
import { openTutorFromHome, showLoginRegisterDialog } from '../openers';
import { shuffled } from '../shuffled';
import { HOME_TUTOR_FIELDS } from '../tutorFields';
import { onlineTutorsRequest } from './onlineTutors';
import { RowItemOnlineTutorInfo } from './RowItemOnlineTutorInfo';

/**
 * A guest stops at the login dialog, so neither the event nor the navigation happens for them.
 */
const openList = () => {
  if (!showLoginRegisterDialog()) return;
  AnalyticsManager.logEvent('C_Student_Home_SpeedDating');
  navigate('StudentSpeedDatingHomePage');
};

/**
 * Unlike the full list, a single tutor opens without a login check here. The event is logged on
 * Android only, but the profile opens on every system.
 */
const openTutor = (ID: number) => {
  if (deviceOS() === 'android') AnalyticsManager.logEvent('C_Student_Home_SpeedDating_Item');
  openTutorFromHome(ID, 'OnlineTutor');
};

/** Ten online tutors, in a new order at each load. If a load finds nobody, the earlier tutors stay. */
export const OnlineTutorRow = () => {
  const ask = useAsk();
  // The empty default matters at a first load that finds nobody: the value becomes an empty list,
  // for which the cards show a message, and not undefined, which would show nothing.
  const getSpeedDatingTutor = async (earlier: ListedTutor[] = []) => {
    const FieldID = ['ID', ...HOME_TUTOR_FIELDS, 'Expected_Teach_Subject'] as const;
    const online = await ask(onlineTutorsRequest({ recordSize: 10, FieldID }));
    return mapResult(online, (tutors) => (tutors.length > 0 ? shuffled(tutors) : earlier));
  };
  // A failure with no value drops the fixed height, so the strip stands alone without a gap. In
  // the other states the height is kept, and the sections below do not move as the content
  // changes. If a value is still there after a failure, its cards appear under the strip.
  const { value, pending, failed, reload } = useLoad(getSpeedDatingTutor);

  return (
    <HomeSection
      title={t('Tab1_Student.StudentSubjectHomePage.onlineTutor')}
      onReload={reload}
      onMore={openList}
    >
      {failed && <FailedStrip text={t('Kit.loadFailed')} onRetry={reload} />}
      <View style={(value || !failed) && styles.place}>
        {pending ? <Placeholder /> : value && <Cards tutors={value} />}
      </View>
    </HomeSection>
  );
};

const Placeholder = () => (
  <View style={styles.box}>
    <View style={styles.placeholder}>
      <RowItemTutorInfoLoading isDisplayOnly />
    </View>
  </View>
);

/**
 * The nicknames are asked for before the early return, because hooks must run in the same order at
 * every render, also for an empty list.
 */
const Cards = ({ tutors }: { tutors: ListedTutor[] }) => {
  const nicknameOf = useNicknames(tutors.map(({ ID }) => ID));
  if (tutors.length === 0)
    return (
      <ButtonsRow
        size={Sizes.T6}
        color={Colors.ContentGray}
        viewStyles={styles.box}
        tx="Tab1_Student.StudentSubjectHomePage.nobodyOnline"
      />
    );
  return (
    <Carousel dotStyle={styles.bar} style={styles.cards}>
      {tutors.map((tutor) => (
        <Buttons key={tutor.ID} style={[styles.box, styles.inCarousel]} onPress={() => openTutor(tutor.ID)}>
          <RowItemOnlineTutorInfo
            item={tutor}
            name={nicknameOf(tutor.ID)?.Nickname}
            LastLogin={nicknameOf(tutor.ID)?.LastLogin}
          />
        </Buttons>
      ))}
    </Carousel>
  );
};

/**
 * The area reserved for the section is 188 + 22 = 210 high, which leaves 22 beyond a box. Inside
 * the carousel, a card's margin of 4 adds to the carousel's own 8. That equals the 12 of a box
 * standing alone, so the cards line up with the placeholder.
 */
const BOX_HEIGHT = 188;

const styles = StyleSheet.create({
  place: { height: BOX_HEIGHT + 22 },
  cards: { marginHorizontal: 8 },
  box: {
    height: BOX_HEIGHT,
    marginHorizontal: 12,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.Background1,
  },
  inCarousel: { marginHorizontal: 4 },
  placeholder: { width: '90%', borderRadius: 14, overflow: 'hidden', backgroundColor: Colors.white },
  bar: { width: 30, height: 2, flexShrink: 1 },
});
