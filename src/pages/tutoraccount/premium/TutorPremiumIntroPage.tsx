/*
 * Presents the premium programme to tutors as a scroll of titled passages, with registration in
 * the footer and support in the header. The texts come from one group of translations, and the two
 * lists of places build the keys for the repeated parts. The page keeps no state of its own: a
 * press either opens the registration page or leads to a support channel.
 */
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { PillButton } from '@/components/buttons/PillButton';
import { Page } from '@/components/page/Page';
import { PageScroll } from '@/components/page/PageScroll';
import { usePage } from '@/components/page/usePage';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { setting } from '@/config/settings';
import { AppConstants } from '@/data/AppConstants';
import { t, textsOf } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import type { IconName } from '@/img/icons';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { navigate } from '@/managers/navigation';
import { redirectTo } from '@/platform/links';

const text = textsOf('Tab1_Tutor.TutorPremiumIntroPage');

/**
 * The number is part of the translation keys: '1' gives section2_1_title and section2_1_desp. A
 * new entry needs both texts as well as an icon.
 */
const GAINS = [
  ['1', 'icon_running_gray'],
  ['2', 'icon_money_green'],
  ['3', 'calendar_check'],
  ['4', 'certificate'],
] as const;
/**
 * '1' stands for the pair section6_q1 and section6_ans1. The order here is the order on the page.
 */
const QUESTIONS = ['1', '2', '3', '4', '5'] as const;

/**
 * Tries the chat first and falls back to the support email if redirectTo reports no success. The
 * event is logged once, before either try, so it doesn't tell which channel opened.
 */
const askSupport = async () => {
  AnalyticsManager.logEvent('C_Tutor_PremiumIntro_CSSupport');
  // The greeting has to be encoded, or a character such as & would end the text parameter early:
  // "a & b" becomes "a%20%26%20b".
  const chat = `whatsapp://send?phone=${setting('PREMIUM_WHATSAPP_NUMBER')}&text=${encodeURIComponent(text('greeting'))}`;
  if (!(await redirectTo(chat))) await redirectTo(AppConstants.CS_SUPPORT_EMAIL);
};

const register = () => {
  AnalyticsManager.logEvent('C_Tutor_PremiumIntro_Register');
  navigate('TutorPremiumRegisterPage');
};

export const TutorPremiumIntroPage = () => {
  const page = usePage();
  // The label is white like the icon, which relies on the orange header background set below.
  const headerRight = (
    <Buttons style={styles.support} hitSlop={8} onPress={askSupport}>
      <Icon name="support" size={20} color={Colors.white} />
      <ButtonsRow size={Sizes.T9} color={Colors.white}>
        {text('support')}
      </ButtonsRow>
    </Buttons>
  );
  // The footer is passed to Page and not placed in the scroll, so the register button isn't part
  // of the scrolled content. Sections 2 and 6 have a Passage with just a title, as their content
  // follows in the mapped items.
  return (
    <Page
      page={page}
      title={t('Tab1_Tutor.TutorPremiumRegisterPage.title')}
      header={{
        headerRight,
        border: false,
        headerBackground: Colors.SecondaryOrange,
        headerTextColor: Colors.white,
        backButtonTintColor: Colors.white,
      }}
      footer={<PillButton text={text('register')} onPress={register} />}
    >
      <PageScroll contentContainerStyle={styles.body}>
        <Passage title={text('section_intro_title')} lines={[text('section_intro_desp')]} />
        <Passage title={text('section1_title')} lines={[text('section1_desp')]} />
        <Passage title={text('section2_title')} />
        {GAINS.map(([place, icon]) => (
          <Gain
            key={place}
            icon={icon}
            title={text(`section2_${place}_title`)}
            line={text(`section2_${place}_desp`)}
          />
        ))}
        <Passage
          title={text('section3_title')}
          lines={[text('section3_desp'), text('section3_option1'), text('section3_option2')]}
        />
        <Passage
          title={text('section4_title')}
          lines={[text('section4_option1'), text('section4_option2'), text('section4_option3')]}
        />
        <Passage title={text('section5_title')} lines={[text('section5_desp')]} />
        <Passage title={text('section6_title')} />
        {QUESTIONS.map((place) => (
          <Passage
            key={place}
            size={Sizes.T6}
            title={text(`section6_q${place}`)}
            lines={[text(`section6_ans${place}`)]}
          />
        ))}
      </PageScroll>
    </Page>
  );
};

/**
 * A centred heading with its lines below. Without lines, it is a heading alone.
 */
const Passage = ({
  title,
  lines = [],
  size = Sizes.T3,
}: {
  title: string;
  /**
   * Each line is also its React key, so the lines of one passage must differ from each other.
   */
  lines?: string[];
  /**
   * Applies to the title alone. The questions use T6, the size of the lines, so boldness and
   * colour set them apart from their answers.
   */
  size?: number;
}) => (
  <View style={styles.passage}>
    <ButtonsRow bold role="heading" size={size} color={Colors.DarkGray} textAlign="center">
      {title}
    </ButtonsRow>
    {lines.map((line) => (
      <ButtonsRow key={line} size={Sizes.T6} color={Colors.ContentGray} textAlign="center">
        {line}
      </ButtonsRow>
    ))}
  </View>
);

/**
 * A round badge with the icon, and beside it a title and a line of text. The text column takes the
 * width that is left, so long texts wrap instead of running past the edge.
 */
const Gain = ({ icon, title, line }: { icon: IconName; title: string; line: string }) => (
  <View style={styles.gain}>
    <View style={styles.badge}>
      <Icon name={icon} size={30} color={Colors.SecondaryOrange} />
    </View>
    <View style={styles.wide}>
      <ButtonsRow bold size={Sizes.T5} color={Colors.DarkGray}>
        {title}
      </ButtonsRow>
      <ButtonsRow size={Sizes.T7} color={Colors.ContentGray}>
        {line}
      </ButtonsRow>
    </View>
  </View>
);

/**
 * The badge's radius of 27 is half its side of 54, which makes it a circle; the two have to change
 * together.
 */
const styles = StyleSheet.create({
  support: { alignItems: 'center' },
  body: { gap: 14 },
  passage: { gap: 6, marginTop: 10 },
  gain: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  badge: {
    width: 54,
    height: 54,
    borderRadius: 27,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.OrangeExtraLight,
  },
  wide: { flex: 1, gap: 2 },
});
