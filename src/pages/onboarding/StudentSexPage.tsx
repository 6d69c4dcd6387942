/*
 * Collects a new student's whole profile on one form and saves it together with the nickname. All
 * answers sit in a single form object that changes through change; studentProfile decides what is
 * missing and how the profile is sent. A press on next checks the name first, then the missing
 * fields, and only then saves. The pickers are mounted once at the end of the page and opened
 * through refs by the rows above them.
 */
import { useRef, useState } from 'react';
import { View } from 'react-native';
import { ModalPopupTutorNameErrorReminder } from '@/components/dialogs/ModalPopupTutorNameErrorReminder';
import { BoxField } from '@/components/fields/BoxField';
import { ButtonsSelectRow } from '@/components/fields/ButtonsSelectRow';
import { SexChoice } from '@/components/fields/SexChoice';
import { ModalLocationList, type ModalLocationListHandle } from '@/components/pickers/ModalLocationList';
import { Sizes } from '@/components/Sizes';
import { ModalBottomSelector, type ModalBottomSelectorHandle } from '@/components/sheets/ModalBottomSelector';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { item } from '@/data/lookup';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { SIGN_UP_FINISHED } from '@/managers/registrationProgress';
import { requests } from '@/net/requests';
import { AppStatusManager } from '@/session/AppStatusManager';
import { checkingTutorName } from '@/tools/nickname';
import { ChoiceField, FormField } from './FormField';
import { StepPage } from './StepPage';
import { emptyForm, missingFields, profileOf, type StudentForm } from './studentProfile';
import { useProfileStep } from './useProfileStep';

/**
 * The first id is compared literally in openLevels, and any other id gets the international
 * levels. A third type would need a branch of its own there.
 */
const EXAM_TYPES = [
  item('normal', 'StudentSexPage.examTypeNormal'),
  item('international', 'StudentSexPage.examTypeInternational'),
];

/**
 * The two level functions are called without their object, so they must not rely on this. The rest
 * is a copy made when the module loads: a member replaced on the manager later would not be seen
 * through tables.
 */
const { getStudentLevelArray, getInternationalStudentLevelArray, ...tables } = PreLoadDataManager;

/** The profile of a new student, on a single form. */
export const StudentSexPage = () => {
  // Carries the finished status because this form is followed by the last page and not by another
  // profile step.
  const step = useProfileStep({
    screen: 'S_Student_First_Step_2',
    status: SIGN_UP_FINISHED,
    next: 'StudentLastPage',
    event: 'C_Student_First_Step_2_Next',
  });
  const [form, setForm] = useState(emptyForm);
  // Turns true at the first press that gets past the name check. Until then no field shows an
  // error.
  const [isChecked, setIsChecked] = useState(false);
  const [isNameRefused, setIsNameRefused] = useState(false);
  // One sheet serves both the levels and the tutorial methods. Each opening brings its own title,
  // data, value and setter.
  const list = useRef<ModalBottomSelectorHandle>(null);
  const areas = useRef<ModalLocationListHandle>(null);

  // Merges a part into the latest form, so two changes before the next render are both kept. A key
  // that is present with undefined overwrites: changing the exam type passes years: undefined and
  // so clears the level.
  const change = (part: Partial<StudentForm>) => setForm((before) => ({ ...before, ...part }));
  const missing = missingFields(form);
  // The values in missing are translation keys. If sex is missing, the result is false before the
  // first check and the translated message after it; a field that is filled in never gives a
  // message.
  const errorOf = (field: keyof typeof missing) => {
    const error = missing[field];
    return isChecked && error && t(error);
  };

  const updateStudentInfo = () => {
    setIsChecked(true);
    // The toast names just one problem, the first in the order of the keys of missing. The fields
    // themselves show all of them.
    const [error] = Object.values(missing);
    if (error) return step.say(t(error));
    // Two requests, since the nickname belongs to the account and the other answers to the
    // student.
    const changes = [
      requests.updateStudentInfo(profileOf(form)),
      requests.updateAccountInfo({ Nickname: form.name }),
    ];
    // This page passes a callback because it has something to do before it moves on: the new
    // nickname is put into AppStatusManager first, so the next page can already read it.
    step.save(changes, () => {
      AppStatusManager.setNickName(form.name);
      step.nextPage();
    });
  };
  // The name check guards everything else. A refused name opens the reminder and stops there: no
  // request is made and isChecked stays as it was, so that press marks no missing fields.
  const checkingStudentName = () =>
    checkingTutorName(form.name) ? updateStudentInfo() : setIsNameRefused(true);

  // The exam type picks the list: normal gives getStudentLevelArray, otherwise the international
  // one is used. This is why changing the type clears years, whose id may not exist in the other
  // list.
  const openLevels = () =>
    list.current?.openModal({
      title: t('Case.selectgrade2'),
      data: form.examType === 'normal' ? getStudentLevelArray() : getInternationalStudentLevelArray(),
      value: form.years,
      setValue: (years) => change({ years }),
    });
  // The list works with an array even though its limit here is 1, so location is stored as an
  // array too.
  const openAreas = () =>
    areas.current?.openModal({
      title: t('TutorExamPage.selectarea'),
      value: form.location,
      setValue: (location) => change({ location }),
    });
  // Without an argument getTutorialModelOne gives the options for the sheet. The row below calls
  // it with the chosen id and reads the name of that one item.
  const openModes = () =>
    list.current?.openModal({
      title: t('Case.selectTutorialMethod'),
      data: tables.getTutorialModelOne(),
      value: form.mode1,
      setValue: (mode1) => change({ mode1 }),
    });

  // The first and only area, or undefined for an empty array, in which case the row shows its
  // placeholder.
  const [area] = form.location;
  return (
    <StepPage
      isNextInForm
      title={t('StudentSexPage.fillPersonal')}
      step={step}
      nextWord={t('StudentSexPage.nextstep')}
      onNext={checkingStudentName}
    >
      <FormField label={t('StudentSexPage.studentsex')} error={errorOf('sex')}>
        <SexChoice
          sex={form.sex}
          choose={(sex) => {
            AnalyticsManager.logEvent('C_Student_First_Step_2_Sex');
            change({ sex });
          }}
        />
      </FormField>
      <FormField error={errorOf('name')}>
        <BoxField
          autoFocus
          placeholder={t('StudentSexPage.nickname')}
          value={form.name}
          onChangeText={(name) => change({ name })}
          onFocus={() => AnalyticsManager.logEvent('F_Student_First_Step_2_Nickname_Input')}
        />
        <ButtonsRow size={Sizes.T7} color={Colors.TagGrey} tx="StudentSexPage.placeholder" />
      </FormField>
      <FormField label={t('StudentSexPage.yourid')} error={errorOf('role')}>
        <ButtonsSelectRow
          data={tables.getStudentRole()}
          value={form.role}
          onPress={(role) => {
            AnalyticsManager.logEvent('C_Student_First_Step_2_Role');
            change({ role });
          }}
        />
      </FormField>
      <FormField label={t('StudentSexPage.examType')}>
        <ButtonsSelectRow
          data={EXAM_TYPES}
          value={form.examType}
          onPress={(examType) => change({ examType, years: undefined })}
        />
      </FormField>
      <View>
        <ChoiceField
          label={t('Case.grade2')}
          value={form.years && tables.getStudentLevel(form.years)}
          placeholder={t('Case.pleaseselect')}
          error={errorOf('years')}
          onPress={openLevels}
        />
        <ChoiceField
          label={t('StudentSexPage.location')}
          value={area && tables.getAddressName(area)}
          placeholder={t('Case.pleaseselect')}
          error={errorOf('location')}
          onPress={openAreas}
        />
        <ChoiceField
          label={t('Case.tutorialMethod')}
          value={tables.getTutorialModelOne(form.mode1).name}
          placeholder={t('Case.pleaseselect')}
          error={errorOf('mode1')}
          onPress={openModes}
        />
      </View>
      <ModalBottomSelector ref={list} />
      <ModalLocationList ref={areas} limit={1} />
      <ModalPopupTutorNameErrorReminder
        modalVisible={isNameRefused}
        hideModal={() => setIsNameRefused(false)}
      />
    </StepPage>
  );
};
