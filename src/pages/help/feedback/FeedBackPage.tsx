import { StyleSheet, type TextInputProps } from 'react-native';
import { TextField } from '@/components/fields/TextField';
import { HeaderWord } from '@/components/page/HeaderButtons';
import { Page } from '@/components/page/Page';
import { PageScroll } from '@/components/page/PageScroll';
import { usePage } from '@/components/page/usePage';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { FeedbackPhotos } from './FeedbackPhotos';
import { useFeedback } from './useFeedback';

export const FeedBackPage = () => {
  const page = usePage();
  const form = useFeedback(page);
  const title = t('Tab4_Tutor.TutorAccountSummaryPage.feedBack');
  const headerRight = <HeaderWord tx="General.submit" onPress={form.submit} />;
  return (
    <Page isForm={form.isTouched} page={page} title={title} header={{ headerRight }} onBack={form.back}>
      <PageScroll>
        <TextBox
          label={title}
          height={150}
          placeholder={t('Tab4_Tutor.Feedback.limit')}
          value={form.feedBack}
          onChangeText={(feedBack) => form.change({ feedBack })}
        />
        <Label text={t('Tab4_Tutor.Feedback.uploadImg')} />
        <FeedbackPhotos
          key={form.sentCount}
          photos={form.images}
          onChange={(images) => form.change({ images })}
        />
        <TextBox
          label={t('Tab4_Tutor.Feedback.contactMethod')}
          height={56}
          placeholder={t('Tab4_Tutor.Feedback.leaveWhatsapp')}
          value={form.contact}
          onChangeText={(contact) => form.change({ contact })}
        />
      </PageScroll>
    </Page>
  );
};

const Label = ({ text }: { text: string }) => (
  <ButtonsRow bold size={Sizes.T5} color={Colors.DarkGray} viewStyles={styles.label}>
    {text}
  </ButtonsRow>
);

const TextBox = ({ label, height, ...input }: TextInputProps & { label: string; height: number }) => (
  <>
    <Label text={label} />
    <TextField
      multiline
      aria-label={label}
      placeholderTextColor={Colors.LightGray}
      style={[styles.box, { height }]}
      {...input}
    />
  </>
);

const styles = StyleSheet.create({
  label: { marginTop: 18, marginBottom: 12 },
  box: {
    padding: 12,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: Colors.horizontalDivider,
    fontSize: Sizes.T5,
    color: Colors.DarkGray,
    textAlignVertical: 'top',
  },
});
