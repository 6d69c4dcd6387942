/*
 * Shows the tutor's referral code and lets the tutor copy it or share an invitation that contains
 * it. The code is loaded once for the page and goes two ways: to the box that displays and copies
 * it, and to useInvitation, which is given openInvitation as the way to open the share sheet. A
 * failed load adds a strip with a retry above the content, while the picture and buttons stay.
 */
import { Image } from 'expo-image';
import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { PillButton } from '@/components/buttons/PillButton';
import { usePulse } from '@/components/buttons/usePulse';
import { FailedStrip } from '@/components/loading/LoadViews';
import { useLoad } from '@/components/loading/useLoad';
import { Page } from '@/components/page/Page';
import { PageScroll } from '@/components/page/PageScroll';
import { usePage } from '@/components/page/usePage';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Paragraph } from '@/components/text/Paragraph';
import { Colors } from '@/config/Colors';
import { setting } from '@/config/settings';
import { t, textsOf } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { useInvitation } from '@/marketplace/account/useInvitation';
import { loadAccountFields } from '@/marketplace/tutor/ownRecord';
import { webPicture } from '@/net/hostedPicture';
import { mapResult } from '@/net/results';
import { copyText } from '@/platform/clipboard';
import { openShareSheet } from '@/platform/shareSheet';

const text = textsOf('Tab4_Tutor.TutorAccountSummaryPage');
const ownText = textsOf('Tab4_Tutor.TutorReferralPage');

/**
 * Milliseconds for which the notice of a copy stays visible.
 */
const NOTICE_TIME = 1000;

/**
 * A record without a code gives '', which counts as loaded. CodeBox relies on this: '' is shown as
 * a dash, while undefined, before there is a value, shows nothing after the label.
 */
const loadCode = async () =>
  mapResult(await loadAccountFields(['ShareCode']), ({ ShareCode }) => ShareCode ?? '');

/**
 * Without a code, the whole phrase about the discount is left out, not just the code, so the
 * message still reads well. The invitation link is added at the end in both cases.
 */
const openInvitation = (shareCode: string) => {
  const code = shareCode ? `${text('discountCode')}${shareCode}，` : '';
  openShareSheet(text('shareTitle'), text('share', { code }) + setting('TUTOR_INVITE_LINK'));
};

/** The rewards tab, with the tutor's own referral code to copy or share. */
export const TutorReferralPage = () => {
  const page = usePage('S_Tutor_ShareCode');
  const code = useLoad(loadCode);
  const invite = useInvitation(page, code, openInvitation);
  // Both events are logged at the press, before invite runs, so they count attempts and not
  // completed shares.
  const share = () => {
    AnalyticsManager.logEvent('C_Tutor_ShareCode_Share');
    AnalyticsManager.logEvent('T_getrewards_knowmore_share');
    invite();
  };
  const scale = usePulse();
  const showRules = () =>
    page.openDialog({
      title: ownText('details'),
      content: <Paragraph>{ownText('rules')}</Paragraph>,
      middleWord: t('General.understand'),
    });
  const headerRight = (
    <Buttons hitSlop={12} onPress={showRules}>
      <ButtonsRow size={Sizes.T7} color={Colors.RegularGray}>
        {ownText('details')}
      </ButtonsRow>
    </Buttons>
  );
  return (
    <Page page={page} header={{ headerRight }} onBack={null}>
      {code.failed && <FailedStrip text={t('Kit.loadFailed')} onRetry={code.reload} />}
      <PageScroll hasMargins={false} contentContainerStyle={styles.body}>
        <Image
          source={webPicture('promote/tutor_referral_step_100_shortV2.png')}
          alt={t('Notices.referral')}
          contentFit="contain"
          style={styles.picture}
        />
        <CodeBox code={code.value} />
        <Animated.View style={{ transform: [{ scale }] }}>
          <PillButton text={ownText('shareNow')} style={styles.share} onPress={share} />
        </Animated.View>
      </PageScroll>
    </Page>
  );
};

/**
 * Counts copies instead of keeping a flag, so that each successful copy changes the state and
 * restarts the notice's timer.
 */
const CodeBox = ({ code }: { code?: string }) => {
  const [copies, setCopies] = useState(0);
  // A copy at 0 ms and another at 600 ms take the count from 1 to 2: the cleanup drops the first
  // timer, and the notice ends at about 1600 ms. The cleanup also stops the timer when the box
  // unmounts.
  useEffect(() => {
    // The timer's own reset to 0 runs the effect again and must not start another timer.
    if (copies === 0) return;
    const timer = setTimeout(() => setCopies(0), NOTICE_TIME);
    return () => clearTimeout(timer);
  }, [copies]);
  const copy = async () => {
    AnalyticsManager.logEvent('C_Tutor_ShareCode_Copy');
    // The press is logged in any case, but the notice needs a code that is neither undefined nor
    // empty, and a copy that succeeded.
    if (code && (await copyText(code))) setCopies((count) => count + 1);
  };
  // The notice's row has a fixed height and holds a space when idle, so the layout below doesn't
  // jump when the word appears.
  return (
    <View>
      <Buttons style={styles.box} onPress={copy}>
        <ButtonsRow
          size={Sizes.T1}
          color={Colors.DarkGray}
        >{`${ownText('code')}${code === '' ? '-' : (code ?? '')}`}</ButtonsRow>
        <ButtonsRow bold size={Sizes.T7} color={Colors.TitleGreen}>
          {ownText('copy')}
        </ButtonsRow>
      </Buttons>
      <ButtonsRow size={Sizes.T8} color={Colors.RegularGray} textAlign="center" viewStyles={styles.notice}>
        {copies > 0 ? ownText('copied') : ' '}
      </ButtonsRow>
    </View>
  );
};

const styles = StyleSheet.create({
  body: { alignItems: 'center', paddingBottom: 44 },
  picture: { width: '100%', aspectRatio: 375 / 368 },
  box: {
    width: 260,
    marginTop: 26,
    paddingVertical: 14,
    alignItems: 'center',
    gap: 4,
    borderWidth: 1.5,
    borderStyle: 'dashed',
    borderColor: Colors.Logo,
    borderRadius: 12,
  },
  notice: { height: 36, justifyContent: 'center' },
  share: { width: 240 },
});
