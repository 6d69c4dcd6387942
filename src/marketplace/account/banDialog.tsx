import { StyleSheet, View } from 'react-native';
import type { AlertsModalOptions } from '@/components/dialogs/dialog';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Paragraph } from '@/components/text/Paragraph';
import { Colors } from '@/config/Colors';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { type TranslationKey, t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import type { Failure } from '@/net/failureText';
import { serverTime } from '@/platform/clock';
import { AppStatusManager, LASTING_BAN } from '@/session/AppStatusManager';

const Title = ({ tx }: { tx: TranslationKey }) => (
  <ButtonsRow bold role="heading" size={Sizes.T2} color={Colors.Logo} textAlign="center" tx={tx} />
);

const PermanentBan = () => (
  <View style={styles.note}>
    <Title tx="Tab2_Tutor.TutorApplyCase.bannedPermanentTitle" />
    <Paragraph>{t('Tab2_Tutor.TutorApplyCase.bannedPermanentContent')}</Paragraph>
  </View>
);

const TemporaryBan = ({ releaseTime }: { releaseTime: number }) => (
  <View style={styles.note}>
    <Title tx="Tab2_Tutor.TutorApplyCase.bannedApplyTitle" />
    <Paragraph>{t('Tab2_Tutor.TutorApplyCase.bannedApplyContent')}</Paragraph>
    {releaseTime > serverTime() && (
      <Paragraph style={styles.bold}>
        {t('Tab2_Tutor.TutorApplyCase.bannedApplyRelease', {
          value: PreLoadDataManager.getReleaseTime(releaseTime),
        })}
      </Paragraph>
    )}
    <View style={styles.warning}>
      <Icon name="icon_info_orange" size={15} />
      <ButtonsRow
        bold
        size={Sizes.T6}
        color={Colors.SecondaryOrange}
        tx="Tab2_Tutor.TutorApplyCase.bannedApplySecondTitle"
      />
    </View>
    <Paragraph>{t('Tab2_Tutor.TutorApplyCase.bannedApplySecondContent')}</Paragraph>
  </View>
);

/**
 * Tells banned users how long the ban lasts. If a request was refused for the ban, its reply has a newer end than the
 * last login.
 */
export const banDialog = (refusal?: Failure): AlertsModalOptions => {
  const until = refusal?.kind === 'refused' ? refusal.reply.message?.resMsg : undefined;
  const releaseTime = typeof until === 'number' ? until : AppStatusManager.getReleaseTime();
  const isForEver = AppStatusManager.getBannedCount() >= LASTING_BAN;
  return {
    content: isForEver ? <PermanentBan /> : <TemporaryBan releaseTime={releaseTime} />,
    padding: false,
  };
};

const styles = StyleSheet.create({
  note: { gap: 10, paddingVertical: 8 },
  bold: { fontWeight: 'bold' },
  warning: { flexDirection: 'row', alignItems: 'center', gap: 5, marginTop: 6 },
});
