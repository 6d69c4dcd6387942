/*
 * Stacks what stands above the case list and hands each row the part of the profile it needs. The
 * page and the loaded profile come from the caller, and the rows beneath act on them, so the
 * header holds no state of its own. Promotions take up room, title included, only when there are
 * banners to show.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';
import type { Load } from '@/components/loading/useLoad';
import type { PageHandle } from '@/components/page/usePage';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import type { TranslationKey } from '@/i18n/Translations';
import { PromotionBanners, shownBanners } from '@/marketplace/notices/PromotionBanners';
import type { TutorRecord } from '@/net/records';
import { CompleteProfileBanner } from './CompleteProfileBanner';
import { GuideRow } from './GuideRow';
import { ProfileRow } from './ProfileRow';
import { ReminderRow } from './ReminderRow';
import { isIncomplete } from './reminders';

interface CaseListHeaderProps extends Pick<ViewProps, 'onLayout'> {
  page: PageHandle;
  /**
   * The value is undefined until loaded and null when the server has no record. Neither counts as
   * incomplete, so the profile banner waits for a real record that lacks CompletedProfile.
   */
  profile: Load<TutorRecord | null>;
  openInAppPoster: (key: string) => void;
}

/**
 * The heading role lets screen readers announce these titles as headings.
 */
const Title = ({ tx }: { tx: TranslationKey }) => (
  <ButtonsRow role="heading" bold color={Colors.DarkGray} viewStyles={styles.title} tx={tx} />
);

/** Everything above the cases. It scrolls away with them. */
export const CaseListHeader = ({ page, profile, openInAppPoster, onLayout }: CaseListHeaderProps) => (
  <View style={styles.header} onLayout={onLayout}>
    <ProfileRow sex={profile.value?.Sex} />
    <ReminderRow page={page} profile={profile} />
    <Title tx="Tab1_Tutor.CaseListPage.tutor_instruction" />
    <GuideRow />
    {shownBanners().length > 0 && (
      <>
        <Title tx="Tab1_Tutor.CaseListPage.promotionAndDiscount" />
        <PromotionBanners openInAppPoster={openInAppPoster} />
      </>
    )}
    {isIncomplete(profile.value) && <CompleteProfileBanner />}
  </View>
);

const styles = StyleSheet.create({
  header: { paddingTop: 4 },
  title: { marginHorizontal: 12, marginTop: 14, marginBottom: 8 },
});
