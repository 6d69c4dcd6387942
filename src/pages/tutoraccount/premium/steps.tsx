/*
 * Draws the two halves of the premium application: subjects, levels and prices first, then hours,
 * introduction, video and meeting details. The views keep no answers of their own; they read
 * `form` and report edits through `change`, which the register page merges. Pickers, sheets and
 * the upload dialog are opened through refs, while hours and introduction are edited on other
 * pages that report back through callbacks. The marks come from the same checks that decide
 * whether the tutor may go on.
 */
import { type ReactNode, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { RemovableChips } from '@/components/fields/RemovableChips';
import type { ModalSelectorHandle } from '@/components/media/ModalSelector';
import {
  type ExamSubjectListOptions,
  ModalSubjectList,
  type ModalSubjectListHandle,
} from '@/components/pickers/ModalSubjectList';
import { Sizes } from '@/components/Sizes';
import { ModalTextInputs, type ModalTextInputsHandle } from '@/components/sheets/ModalTextInputs';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Highlighted } from '@/components/text/Paragraph';
import { Colors } from '@/config/Colors';
import { t, textsOf } from '@/i18n/Translations';
import { navigate } from '@/managers/navigation';
import { IntroFileUpload } from '@/marketplace/tutor/IntroFileUpload';
import { PriceTable } from '@/marketplace/tutor/PriceTable';
import { ProfileSection } from '@/marketplace/tutor/ProfileSection';
import { teachSubjectName, teachSubjects, UNDER_REVIEW } from '@/marketplace/tutor/tutorFacts';
import { VerificationBadge } from '@/marketplace/tutor/VerificationBadge';
import { without } from '@/tools/lists';
import { ChoiceSection, Filled, IconButton } from '../controls';
import { LevelChoice } from '../prices/LevelChoice';
import { type Application, hasItem, PREMIUM_LEVELS, premiumPriceGroups } from './application';

const text = textsOf('Tab1_Tutor.TutorPremiumRegisterPage');

interface StepProps {
  form: Application;
  /**
   * Takes only the changed fields; the rest of the form stays as it is.
   */
  change: (part: Partial<Application>) => void;
}

/**
 * The price groups are worked out from the chosen levels on each render, so picking or removing a
 * level changes the table at once without a separate update of the prices.
 */
export const StepOneView = ({ form, change }: StepProps) => (
  <>
    <ButtonsRow bold role="heading" size={Sizes.T2} color={Colors.TitleGreen}>
      {text('course')}
    </ButtonsRow>
    <SubjectChoice form={form} change={change} />
    <LevelChoice
      levels={form.Teach_student_level}
      offered={PREMIUM_LEVELS}
      onChange={(Teach_student_level) => change({ Teach_student_level })}
    />
    <ProfileSection title={text('yourPrice')}>
      <ButtonsRow size={Sizes.T8} color={Colors.RegularGray}>
        {text('noBargain')}
      </ButtonsRow>
      <PriceTable
        isUntitled
        fields={['individual']}
        heading={text('hourly')}
        groups={premiumPriceGroups(form)}
        prices={form.PriceSetting}
        onChange={(PriceSetting) => change({ PriceSetting })}
      />
    </ProfileSection>
  </>
);

/**
 * Having a choice and being filled are different here. With only an IB subject chosen, `hasChoice`
 * is true and the chip is shown, but `isFilled` is false because the check asks for a local
 * subject.
 */
const SubjectChoice = ({ form, change }: StepProps) => {
  const picker = useRef<ModalSubjectListHandle<ExamSubjectListOptions>>(null);
  const subjects = form.Expected_Teach_Subject;
  // The picker is given the current subjects on opening, so it starts from what the form holds.
  const choose = () =>
    picker.current?.openModal({
      title: t('General.pleaseSelect') + t('General.subject'),
      selectedTag: ['local', 'IB', 'GCEAL', 'IGCSE'],
      value: subjects,
      // The chosen subjects go through `teachSubjects`, as the stored ones do in `applicationOf`,
      // so the form holds the same kind of list from either source.
      setValue: (chosen) => change({ Expected_Teach_Subject: teachSubjects(chosen) }),
    });
  return (
    <ChoiceSection
      title={t('Tab4_Tutor.TutorAccountSummaryPage.teachSubject')}
      hasChoice={subjects.length > 0}
      isFilled={hasItem(form, 'subject')}
      onPress={choose}
    >
      <RemovableChips
        items={subjects}
        nameOf={teachSubjectName}
        onRemove={(subject) => change({ Expected_Teach_Subject: without(subjects, subject) })}
      />
      <ModalSubjectList
        ref={picker}
        isMultiSelect
        showPrimary
        isHideCancel
        showTabBar={false}
        showIELTS={false}
      />
    </ChoiceSection>
  );
};

/**
 * The video is the one item here without a check in `STEPS`, so its badge informs the tutor but
 * doesn't hold up the submission.
 */
export const StepTwoView = ({
  form,
  change,
  setLoading,
}: StepProps & { setLoading: (isLoading: boolean) => void }) => {
  // The upload component is mounted at the end of the view and opened from the video section
  // through this ref.
  const upload = useRef<ModalSelectorHandle>(null);
  // The other page gets the current hours and a callback as parameters. Its result lands in the
  // form through `change`, so nothing is sent to the server before the application is submitted.
  const editHours = () =>
    navigate('TutorPremiumAvailableTimePage', {
      availableTime: form.AvailableTimeSlot,
      updateAvailableTime: (AvailableTimeSlot) => change({ AvailableTimeSlot }),
    });
  const editIntro = () =>
    navigate('EditIntro', {
      selfIntro: { intro: form.selfIntros },
      type: '',
      // A result without an intro becomes an empty string, since the check calls `trim` on this
      // field and would throw on undefined.
      updateIntro: ({ intro = '' }) => change({ selfIntros: intro }),
    });
  // After an upload, `VideoDetail` is replaced by an object with just the status, so the badge
  // shows the review state without a reload. This touches the form only, as the submission leaves
  // the video out.
  return (
    <>
      <AddSection title={text('hours')} mark={<Filled when={hasItem(form, 'hours')} />} onPress={editHours} />
      <AddSection title={text('intro')} mark={<Filled when={hasItem(form, 'intro')} />} onPress={editIntro}>
        <ButtonsRow
          size={Sizes.T6}
          color={form.selfIntros ? Colors.ContentGray : Colors.RegularGray}
          viewStyles={styles.intro}
        >
          {form.selfIntros || text('noIntroYet')}
        </ButtonsRow>
      </AddSection>
      <AddSection
        title={text('video')}
        mark={<VerificationBadge tellsFailure status={form.VideoDetail.status} />}
        onPress={() => upload.current?.openModal()}
      >
        <ButtonsRow size={Sizes.T8} color={Colors.RegularGray}>
          {text('videoHint1')}
          <Highlighted color={Colors.Logo}>{text('videoHint2')}</Highlighted>
          {text('videoHint3')}
        </ButtonsRow>
      </AddSection>
      <MeetingRow form={form} change={change} field="ZoomID" />
      <MeetingRow form={form} change={change} field="ZoomPWD" />
      <IntroFileUpload
        ref={upload}
        fileType="VIDEO_PREMIUM"
        setLoading={setLoading}
        onUploaded={() => change({ VideoDetail: { status: UNDER_REVIEW } })}
      />
    </>
  );
};

interface AddSectionProps {
  title: string;
  /**
   * Shows the state of the section, such as a filled mark or the video's verification badge.
   */
  mark: ReactNode;
  onPress: () => void;
  children?: ReactNode;
}

/**
 * Takes `onPress` out and passes the remaining props on to the section. The plus button is
 * labelled with the section's title, so that a screen reader can tell the buttons apart.
 */
const AddSection = ({ onPress, ...section }: AddSectionProps) => (
  <ProfileSection
    {...section}
    aside={<IconButton label={section.title} icon="icon_plus_blue_green" onPress={onPress} />}
  />
);

/**
 * The `field` name does three jobs: it is the key in the form, the name of the check and the key
 * of the translated label. A further field would have to exist in all three places.
 */
const MeetingRow = ({ form, change, field }: StepProps & { field: 'ZoomID' | 'ZoomPWD' }) => {
  const sheet = useRef<ModalTextInputsHandle>(null);
  // The check trims first, so a value of spaces alone counts as empty and the row shows the red
  // prompt in its place.
  const isFilled = hasItem(form, field);
  const prompt = t('General.pleaseInput');
  // The row's value is itself the button that opens the input sheet, both for a first entry and
  // for a later change.
  const face = (
    <Buttons aria-label={text(field)} hitSlop={10} onPress={() => sheet.current?.openModal()}>
      <ButtonsRow size={Sizes.T5} color={isFilled ? Colors.DarkGray : Colors.NotificationRed}>
        {isFilled ? form[field] : prompt}
      </ButtonsRow>
    </Buttons>
  );
  // The computed key writes the typed text to whichever field this row stands for. Automatic
  // capitals are off because an ID or password must stay as the tutor typed it.
  return (
    <ProfileSection title={text(field)} mark={<Filled when={isFilled} />} aside={face}>
      <ModalTextInputs
        ref={sheet}
        title={prompt}
        placeholder={prompt}
        autoCapitalize="none"
        setValue={(typed) => change({ [field]: typed })}
      />
    </ProfileSection>
  );
};

/**
 * The minimum height keeps the box from collapsing around a short introduction or the placeholder
 * text.
 */
const styles = StyleSheet.create({
  intro: {
    minHeight: 88,
    padding: 12,
    justifyContent: 'flex-start',
    borderRadius: 10,
    backgroundColor: Colors.Background1,
  },
});
