/*
 * Lays out the feedback form: the text, the photos and a way to reach the sender. The values and
 * the actions come from useFeedback, and this component holds no state of its own. Each input
 * reports its new value through form.change, and the word in the header starts the sending.
 */
import { StyleSheet } from 'react-native';
import { BoxField } from '@/components/fields/BoxField';
import { Labelled } from '@/components/fields/Labelled';
import { HeaderWord } from '@/components/page/HeaderButtons';
import { Page } from '@/components/page/Page';
import { PageScroll } from '@/components/page/PageScroll';
import { usePage } from '@/components/page/usePage';
import { t } from '@/i18n/Translations';
import { FeedbackPhotos } from './FeedbackPhotos';
import { useFeedback } from './useFeedback';

export const FeedBackPage = () => {
  const page = usePage();
  // The form needs the page handle because its reminders and its sending go through the page. Each
  // input passes only its own field to change, so the other two keep their content.
  const form = useFeedback(page);
  const title = t('Tab4_Tutor.TutorAccountSummaryPage.feedBack');
  const headerRight = <HeaderWord tx="General.submit" onPress={form.submit} />;
  return (
    <Page isForm={form.isTouched} page={page} title={title} header={{ headerRight }} onBack={form.back}>
      <PageScroll contentContainerStyle={styles.form}>
        <BoxField
          multiline
          label={title}
          style={styles.feedBack}
          placeholder={t('Tab4_Tutor.Feedback.limit')}
          value={form.feedBack}
          onChangeText={(feedBack) => form.change({ feedBack })}
        />
        <Labelled label={t('Tab4_Tutor.Feedback.uploadImg')}>
          <FeedbackPhotos
            key={form.sentCount}
            photos={form.images}
            onChange={(images) => form.change({ images })}
          />
        </Labelled>
        <BoxField
          multiline
          label={t('Tab4_Tutor.Feedback.contactMethod')}
          style={styles.contact}
          placeholder={t('Tab4_Tutor.Feedback.leaveWhatsapp')}
          value={form.contact}
          onChangeText={(contact) => form.change({ contact })}
        />
      </PageScroll>
    </Page>
  );
};

const styles = StyleSheet.create({
  form: { paddingVertical: 18, gap: 18 },
  feedBack: { height: 150 },
  contact: { height: 56 },
});
