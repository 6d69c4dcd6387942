/*
 * Loads the tuition part of a tutor's record and edits it in one form. The sections read the same
 * `tutor` draft and report a change as a partial record holding just the edited field, so they
 * don't need to know of each other. `useEditorTab` keeps that draft and takes its rules for
 * missing input and for changes from `tuitionRules`. The subject and area pickers sit beside their
 * chips and are opened through a ref, while an introduction is edited on a page of its own that
 * calls back with the texts.
 */
import { useRef } from 'react';
import { Loaded } from '@/components/loading/Loaded';
import { useLoad } from '@/components/loading/useLoad';
import { ModalLocationList, type ModalLocationListHandle } from '@/components/pickers/ModalLocationList';
import {
  type ExamSubjectListOptions,
  ModalSubjectList,
  type ModalSubjectListHandle,
} from '@/components/pickers/ModalSubjectList';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t, textsOf } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { NamedPicture } from '@/img/NamedPicture';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { navigate } from '@/managers/navigation';
import { readWeek } from '@/marketplace/schedule/availability';
import { TutorTimeTable } from '@/marketplace/schedule/TutorTimeTable';
import { loadTutorFields } from '@/marketplace/tutor/ownRecord';
import { AreaChips, SubjectChips } from '@/marketplace/tutor/ProfileChips';
import { ProfileSection } from '@/marketplace/tutor/ProfileSection';
import { Action, Form, Line, Note, Share } from '../editor/Form';
import {
  type Editing,
  type EditorFormProps,
  type EditorTabProps,
  useEditorTab,
} from '../editor/useEditorTab';
import { IntroMedia } from './IntroMedia';
import {
  type Introduction,
  introductionsOf,
  missingTuition,
  TUITION_FIELDS,
  tuitionChanges,
} from './tuitionRules';

const text = textsOf('Tab4_Tutor.TutorPositionFileView');
/**
 * The limit handed to the area picker. The subject picker gets no such limit.
 */
const MOST_AREAS = 10;

/**
 * The four names after `TUITION_FIELDS` are loaded for the form, but `tuitionChanges` does not
 * compare them. A new field that this tab should save has to go into `TUITION_FIELDS`, which also
 * loads it.
 */
const loadTuition = () =>
  loadTutorFields([
    ...TUITION_FIELDS,
    'Teach_student_level',
    'expected_salary',
    'VideoDetail',
    'AudioDetail',
  ]);

/** The tutor's introductions, and what, when and where the tutor teaches. */
export const ViewTutorEditProfilePosition = (props: EditorTabProps) => (
  <Loaded load={useLoad(loadTuition)}>{(loaded) => <TuitionForm {...props} loaded={loaded} />}</Loaded>
);

/**
 * Rendered from the callback of `Loaded`, so the form starts with a record and needs no loading
 * state of its own.
 */
const TuitionForm = (props: EditorFormProps) => {
  // Two ways to edit: the pickers, the timetable and the media use `edit`, while the introductions
  // use `editAndSave`, because their texts come from a page where the tutor has already pressed
  // save.
  const [tutor, edit, editAndSave] = useEditorTab(props, {
    // The labels from `missingTuition` are wrapped in an object, the same shape that the missing
    // dialog of the introduction page takes.
    findMissing: (record) => ({ missingInput: missingTuition(record) }),
    findChanges: tuitionChanges,
  });
  // The timetable gets the stored slots through `readWeek` and gives the new ones back under the
  // same field name, so the check for an empty week reads edited and loaded times alike.
  return (
    <Form>
      <IntroMedia tutor={tutor} edit={edit} setLoading={props.setLoading} />
      <Introductions tutor={tutor} edit={editAndSave} />
      <Subjects tutor={tutor} edit={edit} />
      <ProfileSection title={text('available_time')}>
        <Note>{text('updateOften')}</Note>
        <TutorTimeTable
          TimeSlotData={readWeek(tutor.AvailableTimeSlot)}
          passNewTime={(AvailableTimeSlot) => edit({ AvailableTimeSlot })}
        />
      </ProfileSection>
      <Areas tutor={tutor} edit={edit} />
    </Form>
  );
};

/**
 * The rows are derived from the draft on each render. Choosing other values in the draft can
 * therefore change a row's tick or enable it without any state here.
 */
const Introductions = ({ tutor, edit }: Editing) => {
  // The stored texts are spread into the route's parameters to fill the editor. An introduction
  // without texts passes undefined values, which the editor reads as empty.
  const open = ({ type, texts, write }: Introduction) =>
    navigate('TutorEditProfileIntroPage', {
      type,
      ...texts,
      // `write` turns the three plain values into the record fields of this kind of introduction.
      // It builds on the record from which the pressed row was made, so the other entries and
      // properties in those fields are carried over.
      updateSelfIntro: (yot, intro, experience) => edit(write({ yot, intro, experience })),
    });
  return (
    <ProfileSection title={text('tutor_intro')}>
      {introductionsOf(tutor).map((introduction) => {
        // A row that does not apply stays visible but grey, without a tick and with its edit
        // action disabled. A tutor with no instrument, for example, sees the music row but can't
        // open it.
        const { label, applies, isWritten } = introduction;
        return (
          <Line key={label}>
            <ButtonsRow size={Sizes.T5} color={applies ? Colors.ContentGray : Colors.LightGray}>
              {text(label)}
            </ButtonsRow>
            {applies && isWritten && (
              <NamedPicture aria-label={text('written')}>
                <Icon name="icon_green_tick" size={18} />
              </NamedPicture>
            )}
            <Share />
            <Action
              icon="btn_pencil_blue_green"
              text={text('edit')}
              of={text(label)}
              disabled={!applies}
              onPress={() => open(introduction)}
            />
          </Line>
        );
      })}
    </ProfileSection>
  );
};

const Subjects = ({ tutor, edit }: Editing) => {
  // The picker is mounted below the chips and opened by a call, so the ref is null until the first
  // render is done.
  const picker = useRef<ModalSubjectListHandle<ExamSubjectListOptions>>(null);
  const title = text('teach_subject');
  const choose = () => {
    AnalyticsManager.logEvent('C_Tutor_Positioning_TeachSubject');
    // The current draft is read at the press, so the picker opens with earlier unsaved choices
    // too. A record without subjects opens it with an empty list.
    picker.current?.openModal({
      title: `${t('General.pleaseSelect')}${t('General.subject')}`,
      selectedTag: ['local', 'IB', 'GCEAL', 'IGCSE'],
      value: tutor.Expected_Teach_Subject ?? [],
      // The parameter is named after the record field, so the object passed to `edit` replaces
      // that whole list and touches nothing else.
      setValue: (Expected_Teach_Subject) => edit({ Expected_Teach_Subject }),
    });
  };
  return (
    <ProfileSection
      title={title}
      aside={<Action icon="icon_plus_blue_green" text={t('General.select')} of={title} onPress={choose} />}
    >
      <SubjectChips subjects={tutor.Expected_Teach_Subject} />
      <ModalSubjectList ref={picker} isMultiSelect showTabBar showIELTS showPrimary isHideCancel />
    </ProfileSection>
  );
};

const Areas = ({ tutor, edit }: Editing) => {
  const picker = useRef<ModalLocationListHandle>(null);
  const title = t('Tab4_Tutor.TutorAccountSummaryPage.teachArea');
  // Follows the same path as the subjects: log the press, open the picker with the draft's value,
  // and write the result back as one field.
  const choose = () => {
    AnalyticsManager.logEvent('C_Tutor_Positioning_TeachArea');
    picker.current?.openModal({
      title: t('Tab4_Tutor.TutorAccountSummaryPage.selectTeachArea'),
      value: tutor.Expected_teach_area,
      setValue: (Expected_teach_area) => edit({ Expected_teach_area }),
    });
  };
  return (
    <ProfileSection
      title={title}
      mark={<Icon name="icn_location_gray" size={16} />}
      aside={<Action icon="icon_plus_blue_green" text={t('General.select')} of={title} onPress={choose} />}
    >
      <AreaChips areas={tutor.Expected_teach_area} />
      <ModalLocationList ref={picker} limit={MOST_AREAS} />
    </ProfileSection>
  );
};
