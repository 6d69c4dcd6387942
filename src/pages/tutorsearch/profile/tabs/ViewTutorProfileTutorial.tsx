/*
 * Draws the lessons side of a tutor's profile: the weekly timetable, chips for subjects, levels
 * and areas, the teaching experience, and a sideways row of similar tutors. The parameters that
 * opened the profile matter in two places. They go into the choice of the experience text, and
 * they are handed on to each similar tutor, so that a profile opened from the row keeps the
 * context of the search.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Paragraph } from '@/components/text/Paragraph';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { push } from '@/managers/navigation';
import type { TutorInfoParams } from '@/managers/routeParams/tutorsearch';
import { Avatar } from '@/marketplace/account/Avatar';
import { readWeek } from '@/marketplace/schedule/availability';
import { TutorTimeTable } from '@/marketplace/schedule/TutorTimeTable';
import { AreaChips, LevelChips, SubjectChips } from '@/marketplace/tutor/ProfileChips';
import { ProfileSection } from '@/marketplace/tutor/ProfileSection';
import { institutionName } from '@/marketplace/tutor/tutorFacts';
import type { RecommendedTutor } from '@/net/records';
import { serverTime } from '@/platform/clock';
import { AppStatusManager } from '@/session/AppStatusManager';
import { DAY } from '@/tools/durations';
import { profileText, type ShownTutor } from '../profileRules';

interface TutorialProps {
  data: ShownTutor;
  /**
   * What this profile was opened with, not what the tutor has stored.
   */
  params: TutorInfoParams;
  /**
   * Stays empty while the suggestions load or when none were asked for; the section is then left
   * out together with its title.
   */
  recommendTutors: readonly RecommendedTutor[];
}

/** When, where, whom and which subjects the tutor teaches. */
export const ViewTutorProfileTutorial = ({ data, params, recommendTutors }: TutorialProps) => (
  <>
    <TutorTimeTable TimeSlotData={readWeek(data.AvailableTimeSlot)} />
    <ProfileSection title={t('Tab4_Tutor.TutorAccountSummaryPage.teachSubject')}>
      <SubjectChips subjects={data.Expected_Teach_Subject} />
    </ProfileSection>
    <ProfileSection title={t('Tab4_Tutor.TutorAccountSummaryPage.teachLevel')}>
      <LevelChips levels={data.Teach_student_level} />
    </ProfileSection>
    <ProfileSection
      title={t('Tab4_Tutor.TutorAccountSummaryPage.teachArea')}
      mark={<Icon name="icn_location_gray" size={16} />}
    >
      <AreaChips areas={data.Expected_teach_area} />
    </ProfileSection>
    <ProfileSection title={t('Tab4_Tutor.PersonalFileView.livingArea')}>
      <AreaChips areas={data.area} />
    </ProfileSection>
    <ProfileSection title={t('TutorInfo.teachingExp')}>
      <Paragraph>{profileText('experience', data, params)}</Paragraph>
    </ProfileSection>
    {recommendTutors.length > 0 && (
      <ProfileSection title={t('TutorInfo.maybeinterestedTutor')}>
        <ScrollView
          horizontal
          bounces={false}
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={styles.row}
        >
          {recommendTutors.map((tutor) => (
            <SimilarTutor key={tutor.ID} tutor={tutor} params={params} />
          ))}
        </ScrollView>
      </ProfileSection>
    )}
  </>
);

/**
 * A card shows the institution and the major but not the nickname, which is only its accessibility
 * label.
 */
const SimilarTutor = ({ tutor, params }: { tutor: RecommendedTutor; params: TutorInfoParams }) => {
  const { ID, Nickname, Sex, Major, LastLogin } = tutor;
  // The server has picked the tutor for these lessons, so the price and a new case are for them too.
  const { subject, examType, otherValue, level, profileType, shopping, musicMode, languageMode } = params;
  // The nickname goes along as `tutorName`, so the next profile need not look it up.
  // `showRecommend: false` keeps that profile from asking for similar tutors of its own, which
  // ends the chain after one step.
  const open = () => {
    // Logged before the login check, so a guest's press is counted although it opens nothing.
    AnalyticsManager.logEvent('C_Student_TutorInfo_Recommendation');
    if (AppStatusManager.isUserLogin())
      push('TutorInfoRecommend', {
        ID,
        from: 'TutorRecommend',
        tutorName: Nickname,
        subject,
        examType,
        otherValue,
        level,
        profileType,
        shopping,
        musicMode,
        languageMode,
        showRecommend: false,
      });
  };
  // Any sex other than 'M' gets the 'F' avatar. A tutor without a known last login is treated as
  // seen one day ago, by the server's clock, so the avatar still gets a time.
  return (
    <Buttons aria-label={Nickname} style={styles.tutor} onPress={open}>
      <Avatar id={ID} sex={Sex === 'M' ? 'M' : 'F'} size={90} lastLogin={LastLogin ?? serverTime() - DAY} />
      <ButtonsRow size={Sizes.T8} color={Colors.DarkGray} textAlign="center" numberLines={1}>
        {institutionName(tutor)}
      </ButtonsRow>
      <ButtonsRow size={Sizes.T8} color={Colors.RegularGray} textAlign="center" numberLines={1}>
        {Major}
      </ButtonsRow>
    </Buttons>
  );
};

/**
 * The card is as wide as its 90-point avatar, so the one-line texts are cut at the avatar's edges.
 */
const styles = StyleSheet.create({
  row: { gap: 14 },
  tutor: { width: 90, minHeight: 150, gap: 4 },
});
