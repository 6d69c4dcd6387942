import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { requests } from '@/net/requests';
import { openShareSheet } from '@/platform/shareSheet';
import { AppStatusManager } from '@/session/AppStatusManager';
import { isStudent } from '@/session/role';
import { Buttons } from '../buttons/Buttons';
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
import { useAsk } from './useAsk';

export interface HeaderShareButtonProps extends SharedPage {
  shareButtonTintColor?: string;
  tutorInfo?: SharedTutor | null;
  tutorName?: string;
  studentInfo?: SharedCase | null;
  /** The invitation to a tutor's profile offers the sharer's code. */
  canEarnFee?: boolean;
  /** Says under the icon that sharing earns a discount. */
  canEarnDiscount?: boolean;
}

/** The sharer's own code, once the server has told it; a guest has none. */
const useShareCode = (): string | undefined => {
  const ask = useAsk();
  const [shareCode, setShareCode] = useState<string>();
  useEffect(() => {
    if (!AppStatusManager.isUserLogin()) return;
    ask(requests.getAccountInfo(['ShareCode'])).then((answer) => {
      if (answer.kind === 'done') setShareCode(answer.value[0]?.ShareCode);
    });
  }, [ask]);
  return shareCode;
};

/** Invites others to the tutor or the case on screen, through the system's share sheet. */
export const HeaderShareButton = (props: HeaderShareButtonProps) => {
  const { shareButtonTintColor = Colors.Logo, tutorInfo, studentInfo, canEarnDiscount } = props;
  const shareCode = useShareCode();

  const invite = (event: string, { title, message }: Invitation) => {
    AnalyticsManager.logEvent(event);
    openShareSheet(title, message);
  };
  const share = () => {
    const link = shareLink(props, shareCode);
    if (!link) return;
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
      onPress={share}
    >
      <Icon name="share" size={26} color={shareButtonTintColor} />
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

const styles = StyleSheet.create({
  button: { width: 30, minHeight: 30, alignItems: 'center', justifyContent: 'center' },
  wide: { width: 60 },
});
