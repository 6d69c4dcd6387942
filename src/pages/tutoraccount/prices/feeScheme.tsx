/*
 * Explains the charges to tutors on two pages, a list of sections and a detail page for the fixed
 * charges. The list leads to the detail page through its tappable section. Both compare the `name`
 * parameter with their own page name to decide where the close button goes, so the way a page was
 * opened shapes the way out.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Page } from '@/components/page/Page';
import { PageScroll } from '@/components/page/PageScroll';
import { usePage } from '@/components/page/usePage';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Paragraph } from '@/components/text/Paragraph';
import { Colors } from '@/config/Colors';
import { t, textsOf } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { goBack, goBackToFirst, navigate } from '@/managers/navigation';
import { useParams } from '@/managers/useParams';
import { TutorFixedPriceDetailView } from '@/marketplace/money/TutorFixedPriceDetailView';
import { ProfileSection } from '@/marketplace/tutor/ProfileSection';

/**
 * Pairs of text keys, a heading followed by its words, in the order shown. The headings also serve
 * as React keys, so they must stay unique. `as const` keeps the pairs as exact tuples, which lets
 * them be taken apart with known types.
 */
const SECTIONS = [
  ['r1', 'r2'],
  ['r3', 'r4'],
  ['r5', 'r6'],
] as const;

const text = textsOf('NewPriceModal');

const Title = ({ words }: { words: string }) => (
  <ButtonsRow
    bold
    role="heading"
    size={Sizes.textExtraLarge}
    color={Colors.DarkGray}
    viewStyles={styles.title}
  >
    {words}
  </ButtonsRow>
);

/**
 * The line above a section is its own top border, so sections can be added or moved without
 * separate dividers.
 */
const Section = ({ heading, words, aside }: { heading: string; words: string; aside?: ReactNode }) => (
  <View style={styles.section}>
    <ProfileSection title={heading} aside={aside}>
      <Paragraph>{words}</Paragraph>
    </ProfileSection>
  </View>
);

/**
 * The tap is logged before the move to the detail page.
 */
const openFixedCharges = () => {
  AnalyticsManager.logEvent('C_Tutor_Account_FAQ_Fix_Price_Detail');
  navigate('TutorAccountFixPriceDetailModal');
};

/** Explains how the platform charges tutors. */
export const TutorAccountNewPriceModal = () => {
  const page = usePage('S_Tutor_Account_New_Price_Modal');
  // If `name` is this page's own name, closing goes back one page; with another name or none, it
  // goes to the first page.
  const { name } = useParams<'TutorAccountNewPriceModal'>();
  return (
    <Page
      page={page}
      header={{ isShowCrossButton: true, border: false }}
      onBack={name === 'TutorAccountNewPriceModal' ? goBack : goBackToFirst}
    >
      <PageScroll>
        <Title words={text('detail')} />
        {SECTIONS.map(([heading, words]) => (
          <Section key={heading} heading={text(heading)} words={text(words)} />
        ))}
        <Buttons onPress={openFixedCharges}>
          <Section
            heading={text('fix')}
            words={text('r7')}
            aside={<Icon name="icon_arrow_go_gray" size={16} />}
          />
        </Buttons>
        <Section heading={text('7day')} words={`${text('acc')}\n${text('r8')}`} />
      </PageScroll>
    </Page>
  );
};

/**
 * Differs from the list page in having two ways out: the close button follows `close`, while the
 * back key goes back one page in either case.
 */
export const TutorAccountFixPriceDetailModal = () => {
  const page = usePage('S_Tutor_Account_Fix_Price_Detail_Modal');
  const { name } = useParams<'TutorAccountFixPriceDetailModal'>();
  // Opened under its own name, the page simply goes back. Otherwise closing leads to the list of
  // charges, so a tutor who came straight here still gets to see it. That call passes no `name`,
  // so closing the list then leads to the first page.
  const close =
    name === 'TutorAccountFixPriceDetailModal' ? goBack : () => navigate('TutorAccountNewPriceModal');
  return (
    <Page page={page} header={{ isShowCrossButton: true, border: false }} onBack={close} onBackKey={goBack}>
      <PageScroll>
        <Title words={t('ModalChatFee.fix')} />
        <TutorFixedPriceDetailView />
      </PageScroll>
    </Page>
  );
};

const styles = StyleSheet.create({
  title: { marginBottom: 16 },
  section: { paddingVertical: 16, borderTopWidth: 1, borderTopColor: Colors.horizontalDivider },
});
