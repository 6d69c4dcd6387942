import type { ReactNode, Ref } from 'react';
import { KeyboardAvoidingView, ScrollView, StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { ButtonCSSupport } from '@/components/buttons/ButtonCSSupport';
import { ProgressDialog } from '@/components/dialogs/ProgressDialog';
import { TopHeaderView } from '@/components/page/TopHeaderView';
import { BRAND, Colors } from '@/config/Colors';
import { Logo } from '@/img/Logo';
import { deviceOS } from '@/platform/device';

interface AuthPageProps {
  /** The app's logo stands in the header of a page without a title. */
  title?: string;
  goBack?: () => void;
  /** Name of the event that the header's support button logs; without one there is no such button. */
  supportEvent?: string;
  /** Something is under way that the user has to wait for. */
  isBusy?: boolean;
  /** False: the page stays as bright as it is while it is busy. */
  isDimmed?: boolean;
  /** The scrolling form. */
  form?: Ref<ScrollView>;
  children: ReactNode;
}

/** The frame of the sign-up and login pages: a header over a form that keeps its focused field in sight. */
export const AuthPage = ({
  title,
  goBack,
  supportEvent,
  isBusy = false,
  isDimmed = true,
  form,
  children,
}: AuthPageProps) => (
  <SafeAreaView style={styles.page}>
    <TopHeaderView
      isShowBackButton={Boolean(goBack)}
      backButtonTintColor={BRAND}
      backButtonOnPress={goBack}
      headerText={title}
      headerTextColor={BRAND}
      header={title ? undefined : <Logo height={28} color={BRAND} />}
      headerRight={supportEvent && <ButtonCSSupport evenName={supportEvent} />}
    />
    <KeyboardAvoidingView style={styles.form} behavior="padding" enabled={deviceOS() === 'android'}>
      <ScrollView
        ref={form}
        automaticallyAdjustKeyboardInsets
        keyboardShouldPersistTaps="handled"
        bounces={false}
        contentContainerStyle={styles.content}
      >
        {children}
      </ScrollView>
    </KeyboardAvoidingView>
    <ProgressDialog visible={isBusy} isShowBackground={isDimmed} isLockScreen />
  </SafeAreaView>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.white },
  form: { flex: 1 },
  content: { flexGrow: 1, paddingHorizontal: 30, paddingTop: 8, paddingBottom: 24 },
});
