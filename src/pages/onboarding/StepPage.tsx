/*
 * Frames each form of the sign-up: header, scrolling content, next button, toast and progress
 * dialog. The page that uses it passes the step from useProfileStep, which supplies the screen
 * name, the saving flag and the toast, and an onNext that checks and saves. The fields inside
 * report their errors through the ErrorPlaces context, and after each press of the button the form
 * is asked to show the first of them.
 */
import { type ReactNode, useEffect } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';
import { ButtonText } from '@/components/buttons/ButtonText';
import { Alerts } from '@/components/dialogs/Alerts';
import { ProgressDialog } from '@/components/dialogs/ProgressDialog';
import { SafeScreen } from '@/components/page/SafeScreen';
import { TopHeaderView } from '@/components/page/TopHeaderView';
import { useHardwareBack } from '@/components/page/useHardwareBack';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { BRAND, Colors } from '@/config/Colors';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { getRelativelyWidth } from '@/tools/layout';
import { ErrorPlaces, useFirstError } from './firstError';
import type { ProfileStep } from './useProfileStep';

interface StepPageProps {
  title?: string;
  step: ProfileStep;
  nextWord: string;
  /** False greys the next button. It still works, and shows what is missing. */
  isComplete?: boolean;
  /** Scrolls the next button with the form, for forms whose text field needs the space. */
  isNextInForm?: boolean;
  /**
   * Called on every press, even when isComplete is false, so it has to check the form itself
   * before it saves.
   */
  onNext: () => void;
  children: ReactNode;
}

/** A step of the sign-up: a form that the user can leave only by the next button. */
export const StepPage = ({
  title,
  step,
  nextWord,
  isComplete = true,
  isNextInForm,
  onNext,
  children,
}: StepPageProps) => {
  useEffect(() => AnalyticsManager.setCurrentScreen(step.screen), [step.screen]);
  // The empty handler gives the hardware back button nothing to do, so a step cannot be left that
  // way.
  useHardwareBack(() => {});
  // These belong together: form is the scroll view, content the view inside it, and places
  // collects the fields with errors. The content view is marked as not collapsable because Android
  // may otherwise drop a view that serves layout only, and its ref would have nothing to point to.
  const { form, content, places, showFirstError } = useFirstError();

  // Built once and placed either inside the scrolling form or fixed below it. While saving, a
  // spinner replaces the text and carries nextWord as its label, so screen readers still have a
  // name for the button.
  const next = (
    <View style={styles.next}>
      <ButtonText
        text={step.isSaving ? <ActivityIndicator aria-label={nextWord} color={Colors.white} /> : nextWord}
        style={{ backgroundColor: isComplete ? BRAND : Colors.LightGray }}
        onPress={() => {
          // onNext comes first because forms turn their error messages on there. Looking for the
          // first error before that would miss the ones this press reveals.
          onNext();
          showFirstError();
        }}
      />
    </View>
  );
  return (
    <SafeScreen>
      <TopHeaderView headerText={title} headerTextColor={BRAND} />
      <ScrollView
        ref={form}
        keyboardShouldPersistTaps="handled"
        bounces={false}
        contentContainerStyle={styles.content}
      >
        <View ref={content} collapsable={false} style={styles.form}>
          <ErrorPlaces value={places}>{children}</ErrorPlaces>
          {isNextInForm && next}
        </View>
      </ScrollView>
      {!isNextInForm && next}
      <Alerts ref={step.toast} />
      <ProgressDialog visible={step.isSaving} isLockScreen />
    </SafeScreen>
  );
};

/** The greeting at the top of a step. */
export const StepTitle = ({ title, subtitle }: { title: string; subtitle: string }) => (
  <View style={styles.title}>
    <ButtonsRow role="heading" bold size={Sizes.textExtraLarge} color={Colors.Trousers}>
      {title}
    </ButtonsRow>
    <ButtonsRow color={Colors.ContentGray}>{subtitle}</ButtonsRow>
  </View>
);

/**
 * flexGrow lets a short form fill the screen, while a long one grows past it and scrolls.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  form: { flexGrow: 1, paddingHorizontal: getRelativelyWidth(30), paddingBottom: 24, gap: 24 },
  title: { gap: 6 },
  next: { alignItems: 'center', paddingVertical: 12 },
});
