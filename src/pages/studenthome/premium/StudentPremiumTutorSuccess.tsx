/*
 * Confirms a premium booking and lists its lesson times. The lessons and the trial flag come in as
 * route params, and generateLessonDateTime turns them into the lines shown. The page loads nothing
 * and changes nothing; its one action logs an event and moves the surrounding navigator on to the
 * chat history.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { PillButton } from '@/components/buttons/PillButton';
import { Page } from '@/components/page/Page';
import { PageScroll } from '@/components/page/PageScroll';
import { usePage } from '@/components/page/usePage';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Text } from '@/components/text/Text';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { useParams } from '@/managers/useParams';
import { generateLessonDateTime } from '@/marketplace/schedule/timeLines';
import { ScreenDimensions } from '@/platform/screen';
import { getRelativelyHeight } from '@/tools/layout';

export const StudentPremiumTutorSuccess = () => {
  const page = usePage();
  // The navigator around this one. It is undefined if there is none, and the button then only logs
  // its event.
  const tabs = useNavigation().getParent();
  // With no lessons in the params the list is empty and the rest of the page still shows.
  const { LessonDateTime = [], isTrialLesson = false } = useParams<'StudentPremiumTutorSuccess'>();
  const openMyLessons = () => {
    AnalyticsManager.logEvent('C_Student_PremiumCaseSuccess_Confirm');
    // A reset replaces the state of the outer navigator instead of adding a step to it, so going
    // back from the chat history doesn't lead to this confirmation again.
    tabs?.reset({ index: 0, routes: [{ name: 'ChatRoomHistory' }] });
  };
  // Each line serves as its own key, so the lines have to differ from one another. The note is
  // split into three texts to colour the middle one; JSX drops the line breaks between them, so
  // any space around the middle part must be in the translations.
  return (
    <Page page={page} header={false}>
      <PageScroll contentContainerStyle={styles.content}>
        <Icon name="icon_create_case_success" size={getRelativelyHeight(113)} />
        <ButtonsRow
          role="heading"
          bold
          size={Sizes.textExtraLarge}
          color={Colors.Trousers}
          tx="Tab1_Student.PremiumBooking.success"
        />
        <View style={styles.lessons}>
          {generateLessonDateTime(LessonDateTime, isTrialLesson).map((line) => (
            <ButtonsRow key={line} size={Sizes.T5} color={Colors.gray} textAlign="right">
              {line}
            </ButtonsRow>
          ))}
        </View>
        <Text style={styles.note}>
          {t('Tab1_Student.PremiumBooking.wait_pre')}
          <Text style={styles.promise}>{t('Tab1_Student.PremiumBooking.wait_hl')}</Text>
          {t('Tab1_Student.PremiumBooking.wait_post')}
        </Text>
        <PillButton
          text={t('Tab1_Student.PremiumBooking.myLessons')}
          style={styles.button}
          onPress={openMyLessons}
        />
      </PageScroll>
    </Page>
  );
};

/**
 * The button's width is worked out once, when the module loads: 320 on a screen 400 wide.
 */
const styles = StyleSheet.create({
  content: { alignItems: 'center', justifyContent: 'center', gap: 24 },
  lessons: { gap: 8 },
  note: { fontSize: Sizes.T4, lineHeight: 24, color: Colors.gray, textAlign: 'center' },
  promise: { color: Colors.Logo, fontWeight: 'bold' },
  button: { width: 0.8 * ScreenDimensions.width, height: 40 },
});
