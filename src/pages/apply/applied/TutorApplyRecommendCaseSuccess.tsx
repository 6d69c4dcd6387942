/*
 * Confirms an application to a recommended case with a single button back. The sentence under the
 * drawing depends on whether push notifications are permitted.
 */
import { PillButton } from '@/components/buttons/PillButton';
import { SuccessPage } from '@/components/page/SuccessPage';
import { t } from '@/i18n/Translations';
import { SentScene } from '@/img/scenes/ApplicationScenes';
import { goBackPast } from '@/managers/navigation';
import { useParams } from '@/managers/useParams';
import { useIsPushPermitted } from '@/marketplace/notices/useIsPushPermitted';
import { Sentence } from './Sentence';

/** Shown after a one-tap application to a similar case. */
export const TutorApplyRecommendCaseSuccess = () => {
  // Comes from whoever opened this screen and is handed unchanged to `goBackPast` when the button
  // is pressed, so the opener decides how far back the tutor goes.
  const { go_back_key } = useParams<'TutorApplyRecommendCaseSuccess'>();
  const isPushPermitted = useIsPushPermitted();
  return (
    <SuccessPage title={t('Tab1_Tutor.TutorApplyCaseSuccessRemind.applysuccess')}>
      <SentScene size={257} />
      <Sentence>{t(`Tab1_Tutor.TutorApplyCaseSuccess.${isPushPermitted ? 'phrase1' : 'phrase0'}`)}</Sentence>
      <PillButton
        text={t('Tab1_Tutor.TutorApplyCaseSuccess.backToRecomendation')}
        onPress={() => goBackPast(go_back_key)}
      />
    </SuccessPage>
  );
};
