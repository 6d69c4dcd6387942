/*
 * Builds the dialog for banned users, with separate texts for a lasting and a temporary ban and
 * for tutors and students. `banDialog` takes the end of the ban from a refused request if it has
 * one, and `Ban` loads the user's own record to choose the text. What neither of them tells comes
 * from `AppStatusManager`.
 */
import { StyleSheet, View } from 'react-native';
import type { AlertsModalOptions } from '@/components/dialogs/dialog';
import { LoadingView } from '@/components/loading/LoadViews';
import { useLoad } from '@/components/loading/useLoad';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Paragraph } from '@/components/text/Paragraph';
import { Colors } from '@/config/Colors';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { type TranslationKey, t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { ask } from '@/net/ask';
import type { Failure } from '@/net/failureText';
import { requests } from '@/net/requests';
import { serverTime } from '@/platform/clock';
import { AppStatusManager, LASTING_BAN } from '@/session/AppStatusManager';
import { isTutor } from '@/session/role';

const Title = ({ tx }: { tx: TranslationKey }) => (
  <ButtonsRow bold role="heading" size={Sizes.T2} color={Colors.Logo} textAlign="center" tx={tx} />
);

const PermanentBan = () => (
  <View style={styles.note}>
    <Title tx="Tab2_Tutor.TutorApplyCase.bannedPermanentTitle" />
    <Paragraph>
      {t(`Tab2_Tutor.TutorApplyCase.${isTutor() ? 'bannedPermanentContent' : 'bannedPermanentStudent'}`)}
    </Paragraph>
  </View>
);

/**
 * The end is shown only while it lies ahead of `serverTime`, so `releaseTime` must be in the same
 * unit. Once it has passed, that paragraph is left out and the rest stays.
 */
const TemporaryBan = ({ releaseTime }: { releaseTime: number }) => (
  <View style={styles.note}>
    <Title tx="Tab2_Tutor.TutorApplyCase.bannedApplyTitle" />
    <Paragraph>
      {t(`Tab2_Tutor.TutorApplyCase.${isTutor() ? 'bannedApplyContent' : 'bannedApplyStudent'}`)}
    </Paragraph>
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

/** Reads the ban again, since it may be newer than the last login. `until` is its end as a refused request told it. */
const Ban = ({ until }: { until?: number }) => {
  // The request takes a list of ids, here just the user's own, so the answer is read at index 0.
  const own = useLoad(() => ask(requests.getNickname({ ID: [AppStatusManager.getId() ?? 0] })));
  if (own.pending) return <LoadingView />;
  // Undefined if the load gave no record or the record has no ban; the stored values are then
  // used.
  const ban = own.value?.[0]?.BanInfo;
  // A count equal to `LASTING_BAN` already means a lasting ban. `??` lets a fresh count of 0 win
  // over the stored one, which `||` would not.
  const isForEver = (ban?.BannedCount ?? AppStatusManager.getBannedCount()) >= LASTING_BAN;
  return isForEver ? (
    <PermanentBan />
  ) : (
    <TemporaryBan releaseTime={until ?? ban?.releaseTime ?? AppStatusManager.getReleaseTime()} />
  );
};

/** Tells banned users how long the ban lasts. */
export const banDialog = (refusal?: Failure): AlertsModalOptions => {
  // `resMsg` isn't always a number, so the next line passes on only a number. Without a refusal
  // `until` stays undefined, and `Ban` looks for the end itself.
  const until = refusal?.kind === 'refused' ? refusal.reply.message?.resMsg : undefined;
  return { content: <Ban until={typeof until === 'number' ? until : undefined} />, padding: false };
};

const styles = StyleSheet.create({
  note: { gap: 10, paddingVertical: 8 },
  bold: { fontWeight: 'bold' },
  warning: { flexDirection: 'row', alignItems: 'center', gap: 5, marginTop: 6 },
});
