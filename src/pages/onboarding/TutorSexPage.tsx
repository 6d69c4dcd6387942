import { useState } from 'react';
import { ModalPopupTutorNameErrorReminder } from '@/components/dialogs/ModalPopupTutorNameErrorReminder';
import { SexChoice } from '@/components/fields/SexChoice';
import { Sizes } from '@/components/Sizes';
import type { Sex } from '@/components/sheets/ModalSexSelector';
import { ModalTextInputs } from '@/components/sheets/ModalTextInputs';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { RegisterGreeting } from '@/components/text/RegisterGreeting';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { SIGN_UP_FINISHED } from '@/managers/registrationProgress';
import { requests } from '@/net/requests';
import { AppStatusManager } from '@/session/AppStatusManager';
import { checkingTutorName } from '@/tools/nickname';
import { FormField, ValueRow } from './FormField';
import { StepPage } from './StepPage';
import { useProfileStep } from './useProfileStep';

/** Asks a new tutor for sex and nickname, the last step of the sign-up. */
export const TutorSexPage = () => {
  const step = useProfileStep({
    screen: 'S_Tutor_First_Step_2',
    status: SIGN_UP_FINISHED,
    next: 'AfterLoginTutorMain',
    event: 'C_Tutor_First_Step_2_Next',
  });
  const [sex, setSex] = useState<Sex>('');
  const [name, setName] = useState('');
  const [isChecked, setIsChecked] = useState(false);
  const [isNameRefused, setIsNameRefused] = useState(false);
  const [isGreeting, setIsGreeting] = useState(false);
  const hasName = name.trim() !== '';
  const isComplete = sex !== '' && hasName;

  const updateTutorInfo = () => {
    setIsChecked(true);
    if (!isComplete) return;
    const changes = [requests.updateTutorInfo({ Sex: sex }), requests.updateAccountInfo({ Nickname: name })];
    step.save(changes, () => {
      AppStatusManager.setNickName(name);
      setIsGreeting(true);
    });
  };

  return (
    <StepPage
      title={t('TutorSexPage.fill')}
      step={step}
      nextWord={t('TutorSexPage.nextstep')}
      isComplete={isComplete}
      onNext={() => (checkingTutorName(name) ? updateTutorInfo() : setIsNameRefused(true))}
    >
      <FormField label={t('TutorSexPage.gender')} error={isChecked && !sex && t('TutorSexPage.selectgender')}>
        <SexChoice
          hasCaptions
          order={['F', 'M']}
          sex={sex}
          choose={(tapped) => setSex(tapped === sex ? '' : tapped)}
        />
      </FormField>
      <FormField error={isChecked && !hasName && t('TutorSexPage.inputnickname')}>
        <ModalTextInputs
          title={t('TutorSexPage.urnickname')}
          placeholder={t('TutorSexPage.fillnickname')}
          autoCapitalize="none"
          preValue={name}
          setValue={setName}
          button={
            <ValueRow
              label={t('TutorSexPage.urnickname')}
              value={name}
              placeholder={t('General.pleaseInput')}
            />
          }
        />
        <ButtonsRow size={Sizes.T7} color={Colors.TagGrey} tx="TutorSexPage.nicknamecontent" />
      </FormField>
      <RegisterGreeting
        visible={isGreeting}
        onRequestClose={() => setIsGreeting(false)}
        onEnd={step.nextPage}
      />
      <ModalPopupTutorNameErrorReminder
        modalVisible={isNameRefused}
        hideModal={() => setIsNameRefused(false)}
      />
    </StepPage>
  );
};
