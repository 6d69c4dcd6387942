/*
 * Loads the tutor's stored premium answers into one editable form and takes it through two steps,
 * numbered 0 and 1. Both step views edit that same loaded value through `change`, so answers
 * survive a move between steps. The footer button hands the current form to `goOn`, which stops at
 * a missing answer, moves from step 0 to step 1, or submits and then replaces this page with the
 * success page.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { ButtonText } from '@/components/buttons/ButtonText';
import { Loaded } from '@/components/loading/Loaded';
import { useLoad } from '@/components/loading/useLoad';
import { Page } from '@/components/page/Page';
import { PageScroll } from '@/components/page/PageScroll';
import { usePage } from '@/components/page/usePage';
import { t, textsOf } from '@/i18n/Translations';
import { goBack, replace } from '@/managers/navigation';
import { loadTutorFields } from '@/marketplace/tutor/ownRecord';
import { askRepeatable } from '@/net/askRepeatable';
import { requests } from '@/net/requests';
import { mapResult } from '@/net/results';
import { type Application, applicationOf, firstMissing, submissionOf } from './application';
import { StepOneView, StepTwoView } from './steps';

const text = textsOf('Tab1_Tutor.TutorPremiumRegisterPage');

const loadApplication = async () =>
  mapResult(
    await loadTutorFields(['Teach_student_level', 'Expected_Teach_Subject', 'PremiumTutor']),
    (tutor) => applicationOf(tutor.PremiumTutor),
  );

/** The application for the premium programme, in two steps. */
export const TutorPremiumRegisterPage = () => {
  const page = usePage();
  const application = useLoad(loadApplication);
  // The step also serves as the key of the footer button and the scroll view. A change of step
  // therefore mounts fresh ones, and the new step doesn't inherit the old scroll position.
  const [step, setStep] = useState(0);
  const [isUploading, setIsUploading] = useState(false);
  // Merges into the form held at the time of the update, so a caller passes only the fields it
  // changed.
  const change = (part: Partial<Application>) => application.update((form) => ({ ...form, ...part }));

  const goOn = async (form: Application) => {
    // Only the current step's answers are checked. With no local subject at step 0, this gives
    // 'subject' and the dialog shows the text `missing_subject`.
    const missing = firstMissing(form, step);
    if (missing) page.openDialog({ title: text(`missing_${missing}`), middleWord: t('General.confirm') });
    else if (step === 0) setStep(1);
    else if (await page.submit(() => askRepeatable(requests.updateTutorInfo(submissionOf(form)))))
      replace('TutorPremiumSuccessPage', { isShowEdit: false });
  };

  // There is no value before loading succeeds, and then no footer either, so `goOn` can't run
  // without a form.
  const { value } = application;
  return (
    <Page
      isForm
      page={isUploading ? { ...page, waiting: 'change' } : page}
      title={text('title')}
      onBack={step === 0 ? goBack : () => setStep(0)}
      onBackKey={goBack}
      footer={
        value && (
          <ButtonText
            key={step}
            text={t(step === 0 ? 'General.nextStep' : 'General.submit')}
            onPress={() => goOn(value)}
          />
        )
      }
    >
      <PageScroll key={step} contentContainerStyle={styles.body}>
        <Loaded load={application}>
          {(form) =>
            step === 0 ? (
              <StepOneView form={form} change={change} />
            ) : (
              <StepTwoView form={form} change={change} setLoading={setIsUploading} />
            )
          }
        </Loaded>
      </PageScroll>
    </Page>
  );
};

const styles = StyleSheet.create({ body: { gap: 24 } });
