/*
 * Provides the rows of the profile editor. Most of them take the same Editor pair: they show a
 * part of the form and report an edit through change, so they keep no copy of the profile. Row
 * gives them a common look and ChoiceRow adds a bottom sheet, while the nickname, email and area
 * rows open sheets of their own through refs. A new email address skips the form and goes straight
 * to verify.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { ModalPopupTutorNameErrorReminder } from '@/components/dialogs/ModalPopupTutorNameErrorReminder';
import { ButtonsSelectRow } from '@/components/fields/ButtonsSelectRow';
import { LabelValueRow } from '@/components/lists/LabelValueRow';
import { ModalLocationList, type ModalLocationListHandle } from '@/components/pickers/ModalLocationList';
import { Sizes } from '@/components/Sizes';
import {
  type BottomSelectorOptions,
  ModalBottomSelector,
  type ModalBottomSelectorHandle,
} from '@/components/sheets/ModalBottomSelector';
import { ModalTextInputs, type ModalTextInputsHandle } from '@/components/sheets/ModalTextInputs';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { t, textsOf } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { AppStatusManager } from '@/session/AppStatusManager';
import { checkingTutorName } from '@/tools/nickname';
import { UnverifiedMark } from '../UnverifiedMark';
import type { ExamType, ProfileForm } from './profileForm';

const text = textsOf('Tab4_Student.StudentProfileView');

interface Editor {
  form: ProfileForm;
  /**
   * The part names just the fields that were edited. ExamTypeRow sends two at once, because its
   * second field depends on the first.
   */
  change: (part: Partial<ProfileForm>) => void;
}

const FilledMark = () => <Icon name="icon_green_tick" size={16} />;

/**
 * Derived from the component itself, so these rows follow when the props of LabelValueRow change.
 */
type RowProps = Parameters<typeof LabelValueRow>[0] & { isFilled?: boolean };

/**
 * The caller's props are spread last, so a hint or style given there replaces the default.
 * isFilled is taken out first and isn't passed on.
 */
const Row = ({ isFilled, ...row }: RowProps) => (
  <LabelValueRow hasDivider hint={isFilled && <FilledMark />} style={styles.row} {...row} />
);

const Missing = () => (
  <ButtonsRow bold size={Sizes.T5} color={Colors.NotificationRed} tx="General.pleaseWrite" />
);

/**
 * The comma after Value keeps a .tsx file from reading the type parameter as a JSX tag. The
 * choices are handed to the sheet at the press, so it opens with the value of the latest render.
 * onPress comes after the spread and therefore replaces one given by the caller.
 */
const ChoiceRow = <Value,>({ choices, ...row }: RowProps & { choices: BottomSelectorOptions<Value> }) => {
  const sheet = useRef<ModalBottomSelectorHandle>(null);
  return (
    <>
      <Row {...row} onPress={() => sheet.current?.openModal(choices)} />
      <ModalBottomSelector ref={sheet} />
    </>
  );
};

export const NicknameRow = ({ form: { nickName }, change }: Editor) => {
  const sheet = useRef<ModalTextInputsHandle>(null);
  const [isRefused, setIsRefused] = useState(false);
  // A name made only of spaces counts as empty, so the row shows the red reminder instead of a
  // blank value.
  const isFilled = Boolean(nickName?.trim());
  // The typed name must pass the check before it reaches the form. A refused name opens the
  // reminder and leaves the old nickname in place. Inside this function `text` is the typed name
  // and hides the translation function of the same name.
  const take = (text: string) => {
    if (!checkingTutorName(text)) return setIsRefused(true);
    AnalyticsManager.logEvent('C_Student_Account_Nickname');
    change({ nickName: text });
  };
  return (
    <>
      <Row
        label={text('nickname')}
        isFilled={isFilled}
        value={isFilled ? nickName : <Missing />}
        onPress={() => sheet.current?.openModal()}
      />
      <ModalTextInputs
        ref={sheet}
        title={text('nickname')}
        placeholder={text('clicktoinputnickname')}
        autoCapitalize="none"
        setValue={take}
      />
      <ModalPopupTutorNameErrorReminder modalVisible={isRefused} hideModal={() => setIsRefused(false)} />
    </>
  );
};

/**
 * The form holds the id of the role, and the list supplies the name to show, so a role that isn't
 * in the list has no name here.
 */
export const RoleRow = ({ form, change }: Editor) => {
  const data = PreLoadDataManager.getStudentRole();
  return (
    <ChoiceRow<string>
      label={text('id')}
      isFilled={Boolean(form.role)}
      value={data.find(({ id }) => id === form.role)?.name}
      choices={{ title: text('selectId'), data, value: form.role, setValue: (role) => change({ role }) }}
    />
  );
};

/**
 * A press also empties the levels, because GradeRow offers a different list for each type. With
 * levels ["x"] under "normal", choosing "international" leaves [], and GradeRow asks for a grade
 * again.
 */
export const ExamTypeRow = ({ form, change }: Editor) => (
  <Row
    label={text('examType')}
    value={
      <ButtonsSelectRow<ExamType>
        data={[
          { id: 'normal', name: text('examTypeNormal') },
          { id: 'international', name: text('examTypeInternational') },
        ]}
        value={form.examType}
        containerStyle={styles.pair}
        onPress={(examType) => change({ examType, levels: [] })}
      />
    }
  />
);

/**
 * Shows only the first of the levels. An empty list makes it undefined, which removes the tick and
 * puts the gray reminder in place of the grade.
 */
export const GradeRow = ({
  form: {
    levels: [level],
    examType,
  },
  change,
}: Editor) => (
  <ChoiceRow<string>
    label={t('General.grade')}
    isFilled={Boolean(level)}
    value={level ? PreLoadDataManager.getStudentLevel(level) : t('General.pleaseWrite')}
    valueColor={level ? undefined : Colors.LightGray}
    choices={{
      title: text('selectGrade'),
      value: level,
      data:
        examType === 'normal'
          ? PreLoadDataManager.getStudentLevelArray()
          : PreLoadDataManager.getInternationalStudentLevelArray(),
      // Replaces the whole list rather than its first entry: ["a", "b"] becomes ["c"] when "c" is
      // chosen.
      setValue: (chosen) => change({ levels: [chosen] }),
    }}
  />
);

/**
 * The choice is made in the row itself, without a sheet. It also decides which avatar OwnIcon asks
 * for.
 */
export const SexRow = ({ form, change }: Editor) => (
  <Row
    label={t('General.sex')}
    isFilled={Boolean(form.sex)}
    value={
      <ButtonsSelectRow<string>
        data={PreLoadDataManager.getSexTutorList()}
        value={form.sex}
        containerStyle={styles.pair}
        onPress={(sex) => change({ sex })}
      />
    }
  />
);

interface EmailRowProps {
  address?: string;
  isVerified: boolean;
  /**
   * Gets the address on show when the mail is to be sent again, or the newly typed one from the
   * sheet.
   */
  verify: (address?: string) => void;
}

export const EmailRow = ({ address, isVerified, verify }: EmailRowProps) => {
  const sheet = useRef<ModalTextInputsHandle>(null);
  // An unverified address comes with a button to send the mail again. The address may still be
  // undefined at that press, so verify has to accept that.
  const state = isVerified ? (
    <>
      <FilledMark />
      <ButtonsRow size={Sizes.T8} color={Colors.Logo}>
        {text('emailApproved')}
      </ButtonsRow>
    </>
  ) : (
    <>
      <UnverifiedMark />
      <Buttons style={styles.resend} hitSlop={8} onPress={() => verify(address)}>
        <ButtonsRow size={Sizes.T8} color={Colors.SecondaryOrange}>
          {text('resendEmail')}
        </ButtonsRow>
      </Buttons>
    </>
  );
  // For such a login the address can't be edited here: the button is disabled and its arrow is
  // left out. Sending the mail again is still possible.
  const isFixed = AppStatusManager.isFGLogin();
  return (
    <View style={styles.email}>
      <LabelValueRow label={t('General.email')} hint={state} />
      <Buttons
        disabled={isFixed}
        style={styles.address}
        hitSlop={{ bottom: 10 }}
        onPress={() => sheet.current?.openModal()}
      >
        {address ? (
          <ButtonsRow size={Sizes.T5} color={Colors.DarkGray} textAlign="right" viewStyles={styles.shrinks}>
            {address}
          </ButtonsRow>
        ) : (
          <Missing />
        )}
        {!isFixed && <Icon name="icon_arrow_go_gray" size={16} />}
      </Buttons>
      <ModalTextInputs
        ref={sheet}
        title={t('General.email')}
        placeholder={text('inputemail')}
        autoCapitalize="none"
        keyboardType="email-address"
        setValue={verify}
      />
    </View>
  );
};

/**
 * The picker works with lists but the form with a single area, so the value is wrapped on the way
 * in and unwrapped on the way out. The limit of 1 matches that.
 */
export const AreaRow = ({ form: { location }, change }: Editor) => {
  const picker = useRef<ModalLocationListHandle>(null);
  const open = () =>
    picker.current?.openModal({
      title: t('TutorExamPage.selectarea'),
      value: location ? [location] : [],
      // Takes the first area of the answer: ["A"] gives "A", and an empty list gives undefined,
      // which clears the location.
      setValue: ([area]) => change({ location: area }),
    });
  return (
    <>
      <Row
        label={text('location')}
        value={location && PreLoadDataManager.getAddressName(location)}
        onPress={open}
      />
      <ModalLocationList ref={picker} limit={1} />
    </>
  );
};

export const ModeRow = ({ form, change }: Editor) => {
  const data = PreLoadDataManager.getTutorialModelOne();
  // The checks below test the entry found and not its number, so a mode with the id 0 would still
  // show its name.
  const mode = data.find(({ id }) => id === form.mode1);
  return (
    <ChoiceRow<number>
      label={text('tutorialMethod')}
      value={mode?.name ?? t('General.pleaseSelect')}
      valueColor={mode ? undefined : Colors.LightGray}
      choices={{
        title: text('selectTutorialMethod'),
        data,
        value: form.mode1,
        setValue: (mode1) => change({ mode1 }),
      }}
    />
  );
};

/**
 * `pair` gives the exam type and sex buttons the same width. `shrinks` lets a long email address
 * give way, so the arrow beside it keeps its place.
 */
const styles = StyleSheet.create({
  row: { minHeight: 52 },
  pair: { width: 140 },
  email: {
    paddingTop: 6,
    paddingBottom: 12,
    borderBottomWidth: 1,
    borderBottomColor: Colors.horizontalDivider,
  },
  address: { minHeight: 26, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 8 },
  shrinks: { flexShrink: 1 },
  resend: {
    paddingHorizontal: 10,
    paddingVertical: 2,
    borderWidth: 1,
    borderColor: Colors.SecondaryOrange,
    borderRadius: 12,
  },
});
