/*
 * Builds the dialogs that explain the offers, as plain options that the offers page opens when it
 * needs them. The terms share one frame and one row layout, and differ in their texts, marks and
 * links. Links go to paths below a single configured partner address.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import type { AlertsModalOptions } from '@/components/dialogs/dialog';
import { Paragraph } from '@/components/text/Paragraph';
import { setting } from '@/config/settings';
import { t, textsOf } from '@/i18n/Translations';
import { redirectTo } from '@/platform/links';
import { ScreenDimensions } from '@/platform/screen';

const text = textsOf('Offers');

export const partnerPage = (name: string): string => `${setting('PARTNER_PAGES')}/${name}`;

/**
 * The default words are looked up on each render that passes none, not once at load.
 */
const Link = ({ address, words = text('tapHere') }: { address: string; words?: string }) => (
  <Buttons role="link" viewStyles={styles.shrinking} hitSlop={6} onPress={() => redirectTo(address)}>
    <Paragraph style={styles.link}>{words}</Paragraph>
  </Buttons>
);

/** One of the terms, with a link at its end. */
const Term = ({ mark = '•', link, children }: { mark?: string; link?: string; children: string }) => (
  <View style={styles.term}>
    <Paragraph style={styles.mark}>{mark}</Paragraph>
    <Paragraph style={styles.shrinking}>{children}</Paragraph>
    {link && <Link address={partnerPage(link)} />}
  </View>
);

/**
 * The dialog's own padding is off because the content brings its own 8. On a screen 400 wide the
 * dialog takes 360.
 */
const termsDialog = (title: string, terms: ReactNode): AlertsModalOptions => ({
  title,
  content: <View style={styles.content}>{terms}</View>,
  padding: false,
  width: 0.9 * ScreenDimensions.width,
  middleWord: t('General.confirm2'),
});

/**
 * The numbers are part of the text names, such as referralTerm1, so a further term needs both a
 * number here and a text.
 */
export const referralTerms = () =>
  termsDialog(
    text('referralTermsTitle'),
    ([1, 2, 3, 4, 5, 6] as const).map((term) => <Term key={term}>{text(`referralTerm${term}`)}</Term>),
  );

export const offerATerms = () =>
  termsDialog(
    text('terms'),
    ([1, 2, 3, 4, 5] as const).map((term) => (
      <Term key={term} mark="-">
        {text(`termA${term}`)}
      </Term>
    )),
  );

/**
 * Rows with an empty mark continue the term above them. The mark's column keeps its width of 10,
 * so their text lines up with that term.
 */
export const offerDTerms = () =>
  termsDialog(
    text('terms'),
    <>
      <Term>{text('termDOnce')}</Term>
      <Term>{text('termDBooking')}</Term>
      <Term mark="" link="studio/whatsapp">
        {text('termDBook')}
      </Term>
      <Term>{text('termDShow')}</Term>
      <Term>{text('termDEnquiries')}</Term>
      {(['whatsapp', 'signal', 'instagram'] as const).map((channel) => (
        <Term key={channel} mark="" link={`studio/${channel}`}>
          {text(channel)}
        </Term>
      ))}
      <Term>{text('termDFinal')}</Term>
    </>,
  );

/**
 * Both forms show the full address, and the flag only decides whether it can be tapped.
 */
export const offerEPopup = ({ isLinkTappable }: { isLinkTappable: boolean }): AlertsModalOptions => {
  const address = partnerPage('shop');
  return {
    title: text('popupETitle'),
    content: (
      <View style={styles.content}>
        <Paragraph>{text('popupE')}</Paragraph>
        {isLinkTappable ? <Link address={address} words={address} /> : <Paragraph>{address}</Paragraph>}
      </View>
    ),
    padding: false,
    middleWord: text('popupEButton'),
    // The button works whatever `isLinkTappable` says, and opens a deeper page than the address
    // shown in the text.
    middleOnPress: () => redirectTo(partnerPage('shop/formula')),
  };
};

/**
 * The mark never shrinks while the text does, so a long term wraps beside its mark instead of
 * pushing the link out of the row.
 */
const styles = StyleSheet.create({
  content: { padding: 8, gap: 8 },
  term: { flexDirection: 'row', alignItems: 'flex-start', gap: 4 },
  mark: { width: 10, flexShrink: 0 },
  shrinking: { flexShrink: 1, minWidth: 30 },
  link: { color: '#0000EE' },
});
