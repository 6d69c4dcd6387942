/*
 * Holds the input fields of the tutor's personal details. Fields of the tutor record take `tutor`
 * and `edit` and send back only the part that changed, while the nickname and the e-mail address
 * take a plain value and `onChange`. No field keeps a copy of what was typed: the form above owns
 * the values. Choices such as sex and area open a sheet through a ref, and the sheet's `setValue`
 * leads to `edit`.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { ModalPopupTutorNameErrorReminder } from '@/components/dialogs/ModalPopupTutorNameErrorReminder';
import { BoxField } from '@/components/fields/BoxField';
import { Labelled } from '@/components/fields/Labelled';
import type { ModalSelectorHandle } from '@/components/media/ModalSelector';
import type { PageHandle } from '@/components/page/usePage';
import { ModalLocationList, type ModalLocationListHandle } from '@/components/pickers/ModalLocationList';
import { ModalSexSelector, type ModalSexSelectorHandle } from '@/components/sheets/ModalSexSelector';
import { Colors } from '@/config/Colors';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { t, textsOf } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { Avatar } from '@/marketplace/account/Avatar';
import { sendActivationMail } from '@/marketplace/account/activationMail';
import { emailSentDialog } from '@/marketplace/account/emailSentDialog';
import { PictureUpload } from '@/marketplace/account/PictureUpload';
import { isNameVerified } from '@/marketplace/tutor/tutorFacts';
import { VerificationBadge } from '@/marketplace/tutor/VerificationBadge';
import { AppStatusManager } from '@/session/AppStatusManager';
import { validateEmail } from '@/tools/emailPattern';
import { Action, ChoiceField, Line, Share } from '../editor/Form';
import { SelectField } from '../editor/SelectField';
import type { Editing } from '../editor/useEditorTab';
import { areaName, mayBeNickname } from './personalRules';

const text = textsOf('Tab4_Tutor.PersonalFileView');

/**
 * Stands apart from the form's edits: the picker belongs to `PictureUpload`, and nothing about the
 * picture goes through `edit`. `sex` is only handed on to the avatar.
 */
export const OwnPicture = ({ sex }: { sex?: string }) => {
  const upload = useRef<ModalSelectorHandle>(null);
  const choose = () => {
    AnalyticsManager.logEvent('C_Tutor_Account_Icon_Upload');
    upload.current?.openModal();
  };
  return (
    <View style={styles.picture}>
      <Buttons aria-label={text('picture')} onPress={choose}>
        <Avatar id={AppStatusManager.getId()} sex={sex} size={92} />
        <View style={styles.camera}>
          <Icon name="icon_camera" size={16} color={Colors.White} />
        </View>
      </Buttons>
      <PictureUpload ref={upload} />
    </View>
  );
};

export const SexField = ({ tutor: { Sex }, edit }: Editing) => {
  const selector = useRef<ModalSexSelectorHandle>(null);
  // The current value is read when the sheet opens. Anything but F or M is passed as an empty
  // choice, so an unexpected stored value preselects neither.
  const open = () => {
    AnalyticsManager.logEvent('C_Tutor_Personal_Sex');
    selector.current?.openModal({
      title: `${t('General.pleaseSelect')}${t('General.sex')}`,
      value: Sex === 'F' || Sex === 'M' ? Sex : '',
      setValue: (chosen) => edit({ Sex: chosen }),
    });
  };
  return (
    <>
      <ChoiceField
        label={t('General.sex')}
        value={Sex && PreLoadDataManager.getSexTutorList(Sex)}
        onPress={open}
      />
      <ModalSexSelector ref={selector} />
    </>
  );
};

export const EnglishNameField = ({ tutor, edit }: Editing) => {
  // Applies to the name as a whole, and drives both the badge and the lock of the two inputs.
  const isVerified = isNameVerified(tutor.CertDetail);
  /** A missing part of the name can be added even if the name is verified: the first profile needs it. */
  const [loaded] = useState(tutor);
  // The lock looks at the part as it was when the field mounted, not at the current text. If it
  // looked at `tutor[name]`, an empty part would become read-only after its first letter. With a
  // verified name, a loaded surname and no first name, the surname is locked and the first name
  // stays open however much is typed.
  const input = (name: 'English_last' | 'English_first', label: string) => (
    <BoxField
      autoCapitalize="words"
      placeholder={label}
      readOnly={isVerified && Boolean(loaded[name])}
      value={tutor[name] ?? ''}
      onChangeText={(typed) => edit({ [name]: typed })}
    />
  );
  return (
    <Labelled
      label={`${t('Tab4_Tutor.TutorAccountSummaryPage.engname')}(${t('General.notpublic')})`}
      badge={tutor.CertDetail && <VerificationBadge status={isVerified} />}
    >
      <Line>
        <Share>{input('English_last', t('General.surname'))}</Share>
        <Share flex={2}>{input('English_first', t('General.name'))}</Share>
      </Line>
    </Labelled>
  );
};

interface TextFieldProps {
  value?: string;
  /**
   * Receives the text after the field's own check or clean-up, not always exactly what was typed.
   */
  onChange: (text: string) => void;
}

/**
 * Checks each change before it reaches the form. A refused text is not passed on, so `value` stays
 * as it was and the reminder opens. The held name counts too: going from "my ds" to "my dse" is
 * refused, while a name that already contains "dse" isn't refused for that.
 */
export const NicknameField = ({ value, onChange }: TextFieldProps) => {
  const [isRefused, setIsRefused] = useState(false);
  return (
    <>
      <BoxField
        label={text('nickname')}
        placeholder={text('pleaseinputnickname')}
        maxLength={25}
        value={value}
        onChangeText={(name) => (mayBeNickname(name, value) ? onChange(name) : setIsRefused(true))}
      />
      <ModalPopupTutorNameErrorReminder modalVisible={isRefused} hideModal={() => setIsRefused(false)} />
    </>
  );
};

/**
 * A verified address is read-only and has no resend button. Typed text loses its white space and
 * capitals before `onChange`, so "A b" arrives as "ab" and later comparisons with the stored
 * address don't depend on case typed here.
 */
export const EmailField = ({
  page,
  value = '',
  isVerified,
  onChange,
}: TextFieldProps & { page: PageHandle; isVerified: boolean }) => {
  // Uses the address now in the field, which may not be saved yet. An invalid one ends in an error
  // message before any request.
  const resendActivateEmail = async () => {
    if (!validateEmail(value)) return page.showError(t('General.pleaseInputvalidemail'));
    // The confirmation opens only if `submit` reports success; its button text replaces the one
    // from `emailSentDialog`.
    if (await page.submit(() => sendActivationMail('TUTOR', value)))
      page.openDialog({ ...emailSentDialog(value), middleWord: t('General.confirm2') });
  };
  return (
    <Labelled label={t('General.email')} badge={<VerificationBadge status={isVerified} />}>
      <Line>
        <Share>
          <BoxField
            aria-label={t('General.email')}
            placeholder={text('pleaseinputEmail')}
            keyboardType="email-address"
            readOnly={isVerified}
            value={value}
            onChangeText={(typed) => onChange(typed.replace(/\s/g, '').toLowerCase())}
          />
        </Share>
        {!isVerified && <Action text={t('General.resendEmail')} onPress={resendActivateEmail} />}
      </Line>
    </Labelled>
  );
};

export const AreaField = ({ tutor, edit }: Editing) => {
  const picker = useRef<ModalLocationListHandle>(null);
  const open = () => {
    AnalyticsManager.logEvent('C_Tutor_Personal_Address');
    picker.current?.openModal({
      title: t('General.selectArea'),
      // The picker hands over a list, of which the first entry counts. An empty list leaves the
      // area as it was.
      setValue: ([area]) => area && edit({ area }),
    });
  };
  return (
    <>
      <ChoiceField label={text('livingArea')} value={areaName(tutor)} onPress={open} />
      <ModalLocationList ref={picker} createCase />
    </>
  );
};

/**
 * Needs no ref or handler for a sheet, because `SelectField` takes the choices, the event name and
 * the current value directly.
 */
export const CareerField = ({ tutor, edit }: Editing) => (
  <SelectField
    label={t('General.job')}
    event="C_Tutor_Personal_Career"
    data={PreLoadDataManager.getWorkStatusData()}
    value={tutor.Career}
    onChange={(Career) => edit({ Career })}
  />
);

const styles = StyleSheet.create({
  picture: { alignItems: 'center' },
  camera: {
    position: 'absolute',
    right: -2,
    bottom: -2,
    padding: 6,
    borderWidth: 2,
    borderRadius: 16,
    borderColor: Colors.White,
    backgroundColor: Colors.Logo,
  },
});
