/*
 * Puts the poster sections into one scrolling page under a coloured band, with a search button
 * floating above them. The page's only input is the name of its opener, which decides where the
 * back arrow leads. The search button leaves for SearchCase with the tutor type and title already
 * set.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { PillButton } from '@/components/buttons/PillButton';
import { SafeScreen } from '@/components/page/SafeScreen';
import { TopHeaderView } from '@/components/page/TopHeaderView';
import { useHardwareBack } from '@/components/page/useHardwareBack';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { goBack, navigate } from '@/managers/navigation';
import { useParams } from '@/managers/useParams';
import { logSubjectSearch } from '../openers';
import { Comparison, PosterPicture, Reviews, Taglines } from './PosterSections';

/**
 * Values of the from param for which the back arrow opens the student's home instead of going one
 * step back.
 */
const OPENERS_OUTSIDE_HOME = [
  'CloudMessagingManager',
  'StudentFirstInitView',
  'StudentPromotePage',
  'LoadingPage',
];
const PREMIUM_TUTORS = 1;
/**
 * Used twice, and both uses must agree: the band's lower corners are rounded by it, and the
 * scrolling part moves up by it to fill the space behind those corners.
 */
const CURVE = 18;

/**
 * Needs nothing from the component, so it stands outside it. The title is translated at the tap
 * and so follows the language of that moment.
 */
const search = () => {
  logSubjectSearch('');
  navigate('SearchCase', {
    tutorType: PREMIUM_TUTORS,
    title: t('Tab1_Student.StudentSubjectHomePage.premiumsearch'),
  });
};

/** The advantages of premium tutors, and the button that searches for them. */
export const StudentPremiumTutorialPoster = () => {
  // Without an opener this is an empty string, which is not in the list, so the arrow goes one
  // step back.
  const { from = '' } = useParams<'StudentPremiumTutorialPoster'>();
  const backButtonOnPress = () =>
    OPENERS_OUTSIDE_HOME.includes(from) ? navigate('StudentSubjectHome') : goBack();
  useHardwareBack(goBack);
  return (
    <SafeScreen topColor={Colors.Logo}>
      <View style={styles.band}>
        <TopHeaderView
          isShowBackButton
          backButtonTintColor={Colors.white}
          backButtonOnPress={backButtonOnPress}
        />
      </View>
      <ScrollView bounces={false} style={styles.underBand} contentContainerStyle={styles.content}>
        <PosterPicture
          name="premiumtutorial"
          alt={t('Tab1_Student.PremiumPoster.title')}
          style={styles.hero}
        />
        <PosterPicture name="premiumtutorial_2" style={styles.tutors} />
        <Taglines />
        <Comparison />
        <Reviews />
      </ScrollView>
      <View style={styles.floating}>
        <PillButton text={t('Tab1_Student.PremiumPoster.search')} style={styles.button} onPress={search} />
      </View>
    </SafeScreen>
  );
};

/**
 * The scrolling part comes after the band and would be drawn over it and its shadow; zIndex keeps
 * the band on top. The floating button reaches 18 + 40 = 58 from the bottom, so the padding of 100
 * lets the last review scroll clear of it.
 */
const styles = StyleSheet.create({
  band: {
    zIndex: 1,
    borderBottomLeftRadius: CURVE,
    borderBottomRightRadius: CURVE,
    backgroundColor: Colors.Logo,
    boxShadow: '0 3px 8px #00000026',
  },
  underBand: { marginTop: -CURVE },
  content: { paddingBottom: 100 },
  hero: { width: '100%', height: 250 },
  tutors: { width: '100%', aspectRatio: 2.082666666666667 },
  floating: { position: 'absolute', bottom: 18, alignSelf: 'center' },
  button: { height: 40, boxShadow: '0 4px 10px #FF895666' },
});
