/*
 * Lays out the student's home page as one scrolling column of sections. It loads nothing itself
 * and passes on just two things: the banner row gets the callback for posters, and the top tutors
 * get the flag that says they are due. The caller's scroll and touch handlers go straight to the
 * ScrollView.
 */
import { ScrollView, type ScrollViewProps, StyleSheet } from 'react-native';
import { AppStatusManager } from '@/session/AppStatusManager';
import { OnlineTutorRow } from '../online/OnlineTutorRow';
import { SubjectListRow } from '../subjects/SubjectListRow';
import { TopTutorRow } from '../toptutors/TopTutorRow';
import { HOME_GROUND } from './HomeSection';
import { LiveCourseRow } from './LiveCourseRow';
import { MiddleSectionRow } from './MiddleSectionRow';
import { PromotionBannerRow } from './PromotionBannerRow';

interface Props extends Pick<ScrollViewProps, 'onScrollBeginDrag' | 'onScrollEndDrag' | 'onTouchStart'> {
  /** True once the student's level is known, which the ranking of tutors needs. */
  isInitViewComplete: boolean;
  /**
   * Handed to the banner row, which calls it with a banner's key.
   */
  showSpecificPoster: (key: string) => void;
}

export const StudentSubjectHomeView = ({ isInitViewComplete, showSpecificPoster, ...scroll }: Props) => (
  <ScrollView {...scroll} bounces={false} style={styles.ground}>
    <MiddleSectionRow />
    <PromotionBannerRow openInAppBanner={showSpecificPoster} />
    <SubjectListRow />
    {AppStatusManager.isEnableLiveCourseDisplay() && <LiveCourseRow />}
    <OnlineTutorRow />
    <TopTutorRow isDue={isInitViewComplete} />
  </ScrollView>
);

const styles = StyleSheet.create({ ground: { backgroundColor: HOME_GROUND } });
