/*
 * Renders the gender, nickname and WhatsApp inputs of a tutor's sign-up form. It holds no state of
 * its own: values come in through `details`, and an edit goes out through `change`, so the parent
 * has to store the edit and render again before it shows. Each block gets the message of its own
 * field from `messages`.
 */
import { BoxField } from '@/components/fields/BoxField';
import { SexChoice } from '@/components/fields/SexChoice';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { FormBlock } from './FormBlock';
import type { RegistrationDetails, RegistrationMessages } from './registrationRules';

export interface DetailFieldsProps {
  details: RegistrationDetails;
  /**
   * A field without an error has no key here, so its block then gets a list that holds just
   * undefined.
   */
  messages: RegistrationMessages;
  /**
   * Receives only the edited field, so the receiver must merge it into the other details. The
   * WhatsApp input drops everything but digits first: '+852 9123 4567' arrives as '85291234567'.
   */
  change: (part: Partial<RegistrationDetails>) => void;
  /** True once the account exists: the fields with which it was made are then read-only. */
  hasAccount: boolean;
}

/** What a new tutor says about himself or herself. */
export const TutorFields = ({ details, messages, change, hasAccount }: DetailFieldsProps) => (
  <>
    <FormBlock label="TutorSexPage.gender" errors={[messages.sex]}>
      <SexChoice sex={details.sex} choose={(sex) => change({ sex })} />
    </FormBlock>
    <FormBlock label="TutorSexPage.urnickname" hint="TutorSexPage.nicknamecontent" errors={[messages.name]}>
      <BoxField
        aria-label={t('TutorSexPage.urnickname')}
        placeholder={t('TutorSexPage.fillnickname')}
        value={details.name}
        onChangeText={(name) => change({ name })}
        onFocus={() => AnalyticsManager.logEvent('F_Student_First_Step_2_Nickname_Input')}
      />
    </FormBlock>
    <FormBlock label="TutorSexPage.whatsappNumberTitle" errors={[messages.whatsappPhoneno]}>
      <BoxField
        readOnly={hasAccount}
        aria-label={t('TutorSexPage.whatsappNumberTitle')}
        placeholder={t('TutorSexPage.whatsappNumber')}
        value={details.whatsappPhoneno}
        onChangeText={(text) => change({ whatsappPhoneno: text.replace(/[^0-9]/g, '') })}
        keyboardType="number-pad"
        onFocus={() => AnalyticsManager.logEvent('F_Tutor_Whatsapp_Phoneno_Input')}
      />
    </FormBlock>
  </>
);
