/*
 * Draws the account part of the form without any state of its own: values and errors come in as
 * props, and each edit goes back through change as a part of the details. Once hasAccount is true
 * all the fields become read-only, since the account has already been made from them. The address
 * is trimmed while typing, but the passwords are passed on as typed, so spaces in them count.
 */
import { useRef } from 'react';
import { BoxField } from '@/components/fields/BoxField';
import type { TextFieldHandle } from '@/components/fields/TextField';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { roleName } from '@/session/role';
import { FormBlock } from './FormBlock';
import type { DetailFieldsProps } from './TutorFields';

/** What a new account needs: an e-mail address, a password typed twice, and a coupon for those who have one. */
export const AccountFields = ({ details, messages, change, hasAccount }: DetailFieldsProps) => {
  // Lets the keyboard's next key in the password field move on to the second one; submitBehavior
  // "submit" keeps the first from losing focus by itself, so the keyboard stays up.
  const confirmation = useRef<TextFieldHandle>(null);
  // Returns a handler instead of logging at once; otherwise the events would be sent while
  // drawing, not on focus.
  const log = (event: string) => () => AnalyticsManager.logEvent(event);
  return (
    <>
      <FormBlock
        label="LoginSystem.pleaseFillEmail"
        hint="LoginSystem.fillEmailReason"
        errors={[messages.email]}
      >
        <BoxField
          readOnly={hasAccount}
          aria-label={t('LoginSystem.pleaseFillEmail')}
          placeholder={t('RegistrationEmailPage.email')}
          value={details.email}
          onChangeText={(text) => change({ email: text.trim() })}
          keyboardType="email-address"
          autoComplete="email"
          onFocus={log('F_Student_Register_Detail_Email')}
        />
      </FormBlock>
      <FormBlock
        label="LoginSystem.setPw"
        hint="LoginSystem.pwLimitation"
        errors={[messages.password, messages.confirmPassword]}
      >
        <BoxField
          readOnly={hasAccount}
          aria-label={t('LoginSystem.setPw')}
          placeholder={t('RegistrationDetailPage.pw')}
          value={details.password}
          onChangeText={(password) => change({ password })}
          secureTextEntry
          autoComplete="new-password"
          returnKeyType="next"
          submitBehavior="submit"
          onSubmitEditing={() => confirmation.current?.focus()}
          onFocus={log('F_Student_Register_Detail_Password')}
        />
        <BoxField
          ref={confirmation}
          readOnly={hasAccount}
          placeholder={t('RegistrationDetailPage.confirmpw')}
          value={details.confirmPassword}
          onChangeText={(confirmPassword) => change({ confirmPassword })}
          secureTextEntry
          autoComplete="new-password"
          onFocus={log('F_Student_Register_Detail_Confirm_Pwd')}
        />
      </FormBlock>
      <FormBlock label="RegistrationDetailPage.couponcode_optional" errors={[]}>
        <BoxField
          readOnly={hasAccount}
          placeholder={t('RegistrationDetailPage.couponcode_ph')}
          value={details.couponCode}
          onChangeText={(couponCode) => change({ couponCode })}
          maxLength={LONGEST_COUPON}
          onFocus={log(`F_${roleName()}_Register_Detail_CouponCode`)}
        />
      </FormBlock>
    </>
  );
};

/**
 * The field takes no more than 20 typed characters. Standing below the component does no harm, as
 * the value is read only when the component is drawn.
 */
const LONGEST_COUPON = 20;
