/*
 * Shows a short text about the platform, rows to phone or mail customer service, and rows that
 * open the terms and the privacy rules. The row presses and the page's onBack go through logged,
 * which records the event before it acts. The two documents are modals that stay in the tree, and
 * the one state value decides which of them is visible.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '@/components/buttons/Touchable';
import { Page } from '@/components/page/Page';
import { PageScroll } from '@/components/page/PageScroll';
import { usePage } from '@/components/page/usePage';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Paragraph } from '@/components/text/Paragraph';
import { Colors } from '@/config/Colors';
import { setting } from '@/config/settings';
import { AppConstants } from '@/data/AppConstants';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import type { IconName } from '@/img/icons';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { goBack } from '@/managers/navigation';
import { Rules, StudentTerms, TutorTerms } from '@/pages/auth/terms';
import { deviceOS } from '@/platform/device';
import { redirectTo } from '@/platform/links';
import { isTutor, roleName } from '@/session/role';

/**
 * Returns a handler, so nothing is logged while the page is drawn. The role is read at the press,
 * and the event is logged first because the action can leave the page or open another app.
 */
const logged = (event: string, act: () => unknown) => () => {
  AnalyticsManager.logEvent(`C_${roleName()}_AboutUs_${event}`);
  act();
};

export const AboutUs = () => {
  const page = usePage(`S_${roleName()}_AboutUs`);
  // One value for both modals keeps them from being open together; undefined closes whichever is
  // shown.
  const [shown, setShown] = useState<'terms' | 'privacy'>();
  const hide = () => setShown(undefined);
  const Terms = isTutor() ? TutorTerms : StudentTerms;
  // Keeps the last eight digits, so a prefix in the setting falls away: '85212345678' becomes
  // '12345678', which is shown as '1234 5678' and dialled without the space.
  const phone = setting('CS_WHATSAPP_NUMBER').slice(-8);
  return (
    <Page
      page={page}
      title={t('Tab4_Tutor.AboutUs.aboutUs')}
      onBack={logged('Back', goBack)}
      backKeyMode="whileOpen"
    >
      <PageScroll hasMargins={false}>
        <View style={[styles.about, styles.divided]}>
          <Paragraph>{t('AboutUs.phrase')}</Paragraph>
        </View>
        <Row
          icon="icon_phone_grey"
          text={`${phone.slice(0, 4)} ${phone.slice(4)}`}
          onPress={logged('Phone', () => redirectTo(`tel:${phone}`))}
        />
        <Row
          icon="icon_mail_grey"
          text={setting('CS_EMAIL')}
          onPress={logged('Email', () => redirectTo(AppConstants.CS_SUPPORT_EMAIL))}
        />
        <Row text={t('Tab4_Tutor.AboutUs.terms')} onPress={logged('TnC', () => setShown('terms'))} />
        <Row
          text={t('Tab4_Tutor.AboutUs.privacy')}
          onPress={logged('PrivacyPolicy', () => setShown('privacy'))}
        />
      </PageScroll>
      <Terms modalVisible={shown === 'terms'} cancel={hide} />
      <Rules modalVisible={shown === 'privacy'} cancel={hide} />
    </Page>
  );
};

const Row = ({ icon, text, onPress }: { icon?: IconName; text: string; onPress: () => void }) => {
  // On iOS a row has a line below it and fades when pressed; elsewhere it has no line and its
  // background changes instead.
  const isIPhone = deviceOS() === 'ios';
  return (
    <Touchable
      role="button"
      style={({ pressed }) => [
        styles.row,
        isIPhone && styles.divided,
        pressed && (isIPhone ? styles.faded : styles.highlighted),
      ]}
      onPress={onPress}
    >
      {icon && <Icon name={icon} size={22} />}
      <ButtonsRow color={Colors.DarkGray} viewStyles={styles.text}>
        {text}
      </ButtonsRow>
      <Icon name="icon_arrow_go_gray" size={16} />
    </Touchable>
  );
};

const styles = StyleSheet.create({
  about: { padding: Sizes.paddingLeft },
  divided: { borderBottomWidth: 1, borderBottomColor: Colors.horizontalDivider },
  row: {
    minHeight: 56,
    paddingHorizontal: Sizes.paddingLeft,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
  },
  text: { flex: 1 },
  faded: { opacity: 0.2 },
  highlighted: { backgroundColor: Colors.horizontalDivider },
});
