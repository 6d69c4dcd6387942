/*
 * Tells the tutor that the profile is finished and offers a button to the case list. The editor
 * replaces itself with this page after the last step, and merely showing it marks the record as
 * complete.
 */
import { useEffect } from 'react';
import { ButtonText } from '@/components/buttons/ButtonText';
import { SuccessPage } from '@/components/page/SuccessPage';
import { useHardwareBack } from '@/components/page/useHardwareBack';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { textsOf } from '@/i18n/Translations';
import { TutorScene } from '@/img/scenes/TutorScene';
import { navigate } from '@/managers/navigation';
import { updateTutorInfo } from '@/marketplace/tutor/ownRecord';
import { getRelativelyWidth } from '@/tools/layout';

const text = textsOf('Tab4_Tutor.TutorProfileCompleteEditPage');

/** Ends the steps of the first profile, and marks the profile as complete. */
export const TutorProfileCompleteEditPage = () => {
  useHardwareBack(() => {});
  // Runs on mount, without waiting for a press. `void` drops the promise, because React would take
  // a returned value for a cleanup function.
  useEffect(() => void updateTutorInfo({ CompletedProfile: true }), []);
  return (
    <SuccessPage title={text('completed')} titleSize={28}>
      <TutorScene height={getRelativelyWidth(200)} />
      <ButtonsRow color={Colors.ContentGray} textAlign="center">
        {text('findCaseImmediately')}
      </ButtonsRow>
      <ButtonText
        text={text('findCaseImmediatelyButton')}
        onPress={() => navigate('AfterLoginTutorMain', { screen: 'CaseList' })}
      />
    </SuccessPage>
  );
};
