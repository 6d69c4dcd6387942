/*
 * Three plain pages of explanation share one frame with a cross button, a heading and a scrolling
 * column. Each page supplies its screen name, its heading and its paragraphs; the frame registers
 * the page and lays them out. The texts come from the translations, apart from the gain by card,
 * which is the same constant that the deposit bar shows.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Page } from '@/components/page/Page';
import { PageScroll } from '@/components/page/PageScroll';
import { usePage } from '@/components/page/usePage';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Highlighted, Paragraph } from '@/components/text/Paragraph';
import { Colors } from '@/config/Colors';
import { t, textsOf } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { CARD_GAIN } from '@/pages/apply/deposit/InfoBar';
import { getRelativelyWidth } from '@/tools/layout';

interface InfoPageProps {
  screenName: string;
  heading: string;
  /**
   * Puts a green shield before the heading; left out, the heading stands alone.
   */
  hasShield?: boolean;
  children: ReactNode;
}

/**
 * usePage is called inside the JSX but still runs once per render without any condition, as hooks
 * require.
 */
const InfoPage = ({ screenName, heading, hasShield, children }: InfoPageProps) => (
  <Page page={usePage(screenName)} header={{ isShowCrossButton: true, border: false }}>
    <PageScroll hasMargins={false} showsVerticalScrollIndicator={false} contentContainerStyle={styles.column}>
      <View style={styles.heading}>
        {hasShield && <Icon name="btn_shield_green" size={34} />}
        <ButtonsRow role="heading" bold size={Sizes.T0} color={Colors.DarkGray}>
          {heading}
        </ButtonsRow>
      </View>
      {children}
    </PageScroll>
  </Page>
);

const text = textsOf('Tab2_Tutor.BindCardAdvantage');

/**
 * Each point is a triple of text before, highlight and text after. The first has no third part,
 * and React renders the undefined as nothing. Numbers come from the position, so the entry at
 * place 0 shows "1.", and reordering the list renumbers it. The leading text serves as the key and
 * must therefore differ between points.
 */
export const BindCardAdvantage = () => (
  <InfoPage screenName="S_Tutor_BindCardAdvantage" heading={text('phrase0')}>
    {[
      [text('phrase1'), CARD_GAIN],
      [text('phrase2'), text('phrase3'), text('phrase4')],
      [text('phrase5'), text('phrase6'), text('phrase7')],
    ].map(([before, highlight, after], place) => (
      <View key={before} style={styles.point}>
        <Paragraph style={styles.text}>{`${place + 1}.`}</Paragraph>
        <Paragraph style={[styles.text, styles.fill]}>
          {before}
          <Highlighted>{highlight}</Highlighted>
          {after}
        </Paragraph>
      </View>
    ))}
  </InfoPage>
);

export const GuaranteeRefundDeposit = () => (
  <InfoPage
    hasShield
    screenName="S_Tutor_GuaranteeRefundDeposit"
    heading={t('Tab3_Tutor.GuaranteeRefundDeposit.refund')}
  >
    <Paragraph style={styles.text}>{t('Tab3_Tutor.GuaranteeRefundDeposit.phrase')}</Paragraph>
  </InfoPage>
);

export const GuaranteeSafePayment = () => (
  <InfoPage
    hasShield
    screenName="S_Tutor_GuaranteeSafePayment"
    heading={t('Tab4_Tutor.CreditCardPage.guarantee.chargeSecurity')}
  >
    <Paragraph style={styles.text}>{t('Tab4_Tutor.CreditCardPage.guarantee.encry')}</Paragraph>
  </InfoPage>
);

/**
 * The `fill` style gives a point's text the width left by its number, so long lines wrap beside
 * the number instead of under it.
 */
const styles = StyleSheet.create({
  column: { paddingHorizontal: getRelativelyWidth(40), paddingVertical: 20, gap: 20 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  point: { flexDirection: 'row', gap: 6 },
  fill: { flex: 1 },
  text: { fontSize: Sizes.T4, lineHeight: 26 },
});
