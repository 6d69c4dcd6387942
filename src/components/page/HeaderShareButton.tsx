/*
 * Draws a share icon and, on a press, hands a link and a message about the page's tutor or case to
 * the system's share sheet. The user's own code is loaded apart from the press, and only for a
 * logged-in user. A press waits for that load to settle, builds the link from the page's IDs, and
 * then picks the invitation by the user's role and the data given. Without a link or matching
 * data, nothing opens.
 */
import { NavigationContext } from '@react-navigation/native';
import { use } from 'react';
import { StyleSheet } from 'react-native';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { ask } from '@/net/ask';
import { requests } from '@/net/requests';
import { mapResult } from '@/net/results';
import { openShareSheet } from '@/platform/shareSheet';
import { AppStatusManager } from '@/session/AppStatusManager';
import { isStudent } from '@/session/role';
import { Buttons } from '../buttons/Buttons';
import { Spinner } from '../loading/LoadViews';
import { useLoad } from '../loading/useLoad';
import { ButtonsRow } from '../text/ButtonsRow';
import {
  caseInvitation,
  type Invitation,
  type SharedCase,
  type SharedPage,
  type SharedTutor,
  shareLink,
  tutorInvitation,
} from './invitation';
import { useBusy } from './useBusy';

export interface HeaderShareButtonProps extends SharedPage {
  shareButtonTintColor?: string;
  tutorInfo?: SharedTutor | null;
  tutorName?: string;
  studentInfo?: SharedCase | null;
  /** Adds the user's referral code to an invitation to a tutor's profile. */
  canEarnFee?: boolean;
  /** Shows below the icon that sharing earns a discount. */
  canEarnDiscount?: boolean;
}

/**
 * An empty list or an account without a code gives '', which `shareLink` leaves out of the link
 * like undefined.
 */
const loadShareCode = async () =>
  mapResult(await ask(requests.getAccountInfo(['ShareCode'])), ([account]) => account?.ShareCode ?? '');

/** Shares the tutor or case on the page by the system's share sheet. */
export const HeaderShareButton = (props: HeaderShareButtonProps) => {
  const { shareButtonTintColor = Colors.Logo, tutorInfo, studentInfo, canEarnDiscount } = props;
  const ownCode = useLoad(loadShareCode, { enabled: AppStatusManager.isUserLogin() });
  const [isWaiting, whileWaiting] = useBusy();
  // Read from the context directly, since `useNavigation` throws outside a navigator. Here `page`
  // is then undefined and sharing still works.
  const page = use(NavigationContext);

  // The event is logged before the sheet opens, so it also counts users who then close the sheet.
  const invite = (event: string, { title, message }: Invitation) => {
    AnalyticsManager.logEvent(event);
    openShareSheet(title, message);
  };
  /** Waits for the user's referral code if it is still loading, since sharing earns nothing without it. */
  const share = async () => {
    const { value: shareCode } = await ownCode.settled();
    const link = shareLink(props, shareCode);
    // The wait may outlast the page: if the user has moved on, the sheet must not open over
    // another one.
    if (!link || page?.isFocused() === false) return;
    // Tutor data counts only for a student. For other users the choice falls through to
    // `studentInfo`.
    if (tutorInfo && isStudent()) {
      const code = props.canEarnFee ? shareCode : undefined;
      invite('C_Student_TutorInfo_Share', tutorInvitation(tutorInfo, props.tutorName, code, link));
    } else if (studentInfo) {
      invite('C_Tutor_Case_Info_Share', caseInvitation(studentInfo, shareCode, link));
    }
  };

  return (
    <Buttons
      aria-label={t('TopHeaderView.share')}
      style={[styles.button, canEarnDiscount && styles.wide]}
      hitSlop={7}
      onPress={() => whileWaiting(share)}
    >
      {isWaiting ? <Spinner /> : <Icon name="share" size={26} color={shareButtonTintColor} />}
      {canEarnDiscount && (
        <ButtonsRow
          size={10}
          color={Colors.Logo}
          numberLines={1}
          tx="TopHeaderView.studentShareEarnDiscount"
        />
      )}
    </Buttons>
  );
};

/**
 * `wide` follows `button` in the style list, so its 60 replaces the 30 and makes room for the
 * discount line.
 */
const styles = StyleSheet.create({
  button: { width: 30, minHeight: 30, alignItems: 'center', justifyContent: 'center' },
  wide: { width: 60 },
});
