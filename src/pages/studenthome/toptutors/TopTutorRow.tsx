/*
 * Draws a section of tutors, with placeholders while they load and a strip for trying again after
 * a failure. Loading is held back until the parent says the section is due or the student taps
 * reload. Nicknames come from a separate hook and are joined to the tutors by ID as the rows are
 * drawn.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FailedStrip } from '@/components/loading/LoadViews';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { useNicknames } from '@/marketplace/account/useNicknames';
import { RowItemTutorInfo } from '@/marketplace/tutor/RowItemTutorInfo';
import { RowItemTutorInfoLoading } from '@/marketplace/tutor/RowItemTutorInfoLoading';
import { HomeSection } from '../home/HomeSection';
import { openTutorFromHome } from '../openers';
import { useTopTutors } from './useTopTutors';

/**
 * As many as a full pick of tutors, so the section keeps its number of rows when ten tutors
 * arrive.
 */
const PLACEHOLDERS = [...Array(10).keys()];

const switchToTutorInfo = (ID: number) => {
  AnalyticsManager.logEvent('C_Student_Home_Tutor');
  openTutorFromHome(ID, 'TopRank');
};

/** Ten of the best tutors for the student's district and level. */
export const TopTutorRow = ({ isDue }: { isDue: boolean }) => {
  // Never set back to false, so loading stays enabled after the first tap whatever `isDue` does.
  const [isAskedFor, setIsAskedFor] = useState(false);
  const { value, pending, failed, reload } = useTopTutors(isDue || isAskedFor);
  const tutors = value?.tutors ?? [];
  const nicknameOf = useNicknames(
    tutors.map(({ ID }) => ID),
    value,
  );

  // Before the section is due, the first tap only enables the load, which brings the first pick.
  // Later taps ask for a new one.
  const drawOthers = () => {
    AnalyticsManager.logEvent('C_Student_Home_Tutor_Reload');
    if (isDue || isAskedFor) reload();
    else setIsAskedFor(true);
  };

  return (
    <HomeSection title={t('Tab1_Student.StudentSubjectHomePage.allstartutor')} onReload={drawOthers}>
      <View style={styles.divider} />
      {failed && <FailedStrip text={t('Kit.loadFailed')} onRetry={reload} />}
      {pending
        ? PLACEHOLDERS.map((place) => <RowItemTutorInfoLoading key={place} isDisplayOnly />)
        : tutors.map((tutor) => (
            <RowItemTutorInfo
              key={tutor.ID}
              item={tutor}
              name={nicknameOf(tutor.ID)?.Nickname}
              LastLogin={nicknameOf(tutor.ID)?.LastLogin}
              isDisplayOnly
              onPress={switchToTutorInfo}
            />
          ))}
    </HomeSection>
  );
};

const styles = StyleSheet.create({ divider: { height: 1, backgroundColor: Colors.horizontalDivider } });
