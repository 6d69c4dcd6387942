/*
 * Puts the review's content and a confirm button into a page, and switches the page once the case
 * is posted. From then on the content takes no touches, so its pencils and selectors no longer
 * react, and back goes home instead of calling the caller's handler.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ButtonText } from '@/components/buttons/ButtonText';
import { Page } from '@/components/page/Page';
import { PageScroll } from '@/components/page/PageScroll';
import type { PageHandle } from '@/components/page/usePage';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { goHome } from '../leaving';

interface ReviewPageProps {
  page: PageHandle;
  /** Once true, back leads home: from the answers, the student could post the case again. */
  isPosted: boolean;
  /**
   * Used only until the case is posted.
   */
  onBack: () => void;
  /**
   * The button stands outside the view that stops taking touches, so this can be called after
   * posting too.
   */
  onConfirm: () => void;
  children: ReactNode;
}

/** The frame of `ConfirmCase` and `ConfirmCaseV2`. */
export const ReviewPage = ({ page, isPosted, onBack, onConfirm, children }: ReviewPageProps) => (
  <Page
    isForm={!isPosted}
    page={page}
    title={t('Tab2_Student.ConfirmCase.previewrequest')}
    header={{ headerBackground: Colors.LogoLight, border: false }}
    onBack={isPosted ? goHome : onBack}
  >
    <PageScroll hasMargins={false}>
      <View pointerEvents={isPosted ? 'none' : 'auto'}>{children}</View>
      <View style={styles.confirm}>
        <ButtonText text={t('General.confirm2')} onPress={onConfirm} />
      </View>
    </PageScroll>
  </Page>
);

const styles = StyleSheet.create({
  confirm: { marginTop: 'auto', paddingVertical: 20, alignItems: 'center' },
});
