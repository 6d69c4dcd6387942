import type { ReactNode, Ref } from 'react';
import { type ScrollViewInstance, StyleSheet } from 'react-native';
import { ButtonCSSupport } from '@/components/buttons/ButtonCSSupport';
import { PageScroll } from '@/components/page/PageScroll';
import { SafeScreen } from '@/components/page/SafeScreen';
import { TopHeaderView } from '@/components/page/TopHeaderView';
import { Waiting } from '@/components/page/Waiting';
import { BRAND } from '@/config/Colors';
import { Logo } from '@/img/Logo';

interface AuthPageProps {
  /** Without a title, the header shows the app's logo. */
  title?: string;
  goBack?: () => void;
  /** Name of the event that the header's support button logs; without one there is no such button. */
  supportEvent?: string;
  /** True while the user has to wait. */
  isBusy?: boolean;
  form?: Ref<ScrollViewInstance>;
  children: ReactNode;
}

/** The frame of the sign-up and login pages: a header over a form that keeps its focused field in sight. */
export const AuthPage = ({ title, goBack, supportEvent, isBusy = false, form, children }: AuthPageProps) => (
  <SafeScreen>
    <TopHeaderView
      isShowBackButton={Boolean(goBack)}
      backButtonTintColor={BRAND}
      backButtonOnPress={goBack}
      headerText={title}
      headerTextColor={BRAND}
      header={title ? undefined : <Logo height={28} color={BRAND} />}
      headerRight={supportEvent && <ButtonCSSupport evenName={supportEvent} />}
    />
    <Waiting isBusy={isBusy}>
      <PageScroll ref={form} hasMargins={false} bounces={false} contentContainerStyle={styles.content}>
        {children}
      </PageScroll>
    </Waiting>
  </SafeScreen>
);

const styles = StyleSheet.create({
  content: { paddingHorizontal: 30, paddingTop: 8, paddingBottom: 24 },
});
