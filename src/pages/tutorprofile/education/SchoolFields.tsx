/*
 * Holds the fields for education level, university and secondary school. Their values come from
 * the tutor record and changes go back through edit, so the stored record decides what is
 * displayed. The level steers the rest: DSE hides the year of study, and both HS and DSE hide the
 * university fields. School names that a certificate proves are locked through isLocked. The only
 * state kept here is whether the school picker is open.
 */
import { useState } from 'react';
import { BoxField } from '@/components/fields/BoxField';
import type { PageHandle } from '@/components/page/usePage';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { t, textsOf } from '@/i18n/Translations';
import { holdsContactDetails } from '@/marketplace/tutor/introRules';
import { studyYearsOf } from '@/marketplace/tutor/tutorFacts';
import { ChoiceField, Line, Share } from '../editor/Form';
import { SelectField } from '../editor/SelectField';
import type { Editing } from '../editor/useEditorTab';
import { isAtUniversity, withEducationLevel } from './educationRules';
import { ModalSecondarySchoolList } from './ModalSecondarySchoolList';
import { CertBadge, type Lockable } from './parts';

const text = textsOf('Tab4_Tutor.EducationFileView');

/**
 * A new level goes through withEducationLevel, which may clear the year too: moving from HS to a
 * university level sets UniversityLevel to "", moving between two university levels keeps it.
 * Hiding the year for DSE does not clear it by itself.
 */
export const LevelFields = ({ tutor, edit }: Editing) => (
  <Line>
    <Share>
      <SelectField
        label={text('educationLevel')}
        asks={text('educationLevel_s')}
        data={PreLoadDataManager.getEducationLevelData()}
        value={tutor.Education_level}
        onChange={(level) => edit(withEducationLevel(tutor, level))}
      />
    </Share>
    {tutor.Education_level !== 'DSE' && (
      <Share>
        <SelectField
          label={text('currentGrade')}
          data={studyYearsOf(tutor.Education_level)}
          value={tutor.UniversityLevel}
          onChange={(UniversityLevel) => edit({ UniversityLevel })}
        />
      </Share>
    )}
  </Line>
);

/**
 * The university and its typed alternative are locked separately, so one that was empty when
 * certified can still be filled in. The major has no lock.
 */
export const UniversityFields = ({
  tutor,
  edit,
  isLocked,
  page,
}: Editing & Lockable & { page: PageHandle }) => {
  // Any hook added to this component must go above this return.
  if (!isAtUniversity(tutor)) return null;
  // Makes the change handler of a free text field. Text found to hold contact details opens a
  // dialog and never reaches edit, so the field keeps the last text that was accepted.
  const guarded = (field: 'University_Other' | 'Major') => (typed: string) =>
    holdsContactDetails(typed)
      ? page.openDialog({
          title: t('Modal.remin'),
          content: text('noContacts'),
          middleWord: t('General.confirm2'),
        })
      : edit({ [field]: typed });
  // The text field appears for "Other" only. Picking a listed university afterwards hides it
  // without clearing University_Other.
  return (
    <>
      <SelectField
        label={text('school')}
        badge={<CertBadge tutor={tutor} cert="University" />}
        isLocked={isLocked('University')}
        data={PreLoadDataManager.getUniversitySchoolData()}
        value={tutor.University}
        onChange={(University) => edit({ University })}
      />
      {tutor.University === 'Other' && (
        <BoxField
          placeholder={t('General.pleasenote')}
          readOnly={isLocked('University_Other')}
          value={tutor.University_Other ?? ''}
          onChangeText={guarded('University_Other')}
        />
      )}
      <BoxField
        label={text('mainSub')}
        placeholder={text('inputExp')}
        maxLength={25}
        value={tutor.Major ?? ''}
        onChangeText={guarded('Major')}
      />
    </>
  );
};

/**
 * The field and the picker read the same stored name, so the picker marks the school that the
 * field shows. Choosing one triggers two separate callbacks, first the edit and then the closing.
 */
export const SecondarySchoolField = ({ tutor, edit, isLocked }: Editing & Lockable) => {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <ChoiceField
        label={t('Tab4_Tutor.SecondarySchoolSearchView.currentSecondary')}
        placeholder={t('Tab4_Tutor.SecondarySchoolSearchView.inputcurrentSecondary')}
        badge={<CertBadge tutor={tutor} cert="High_School" />}
        isLocked={isLocked('Secondary_school')}
        value={tutor.Secondary_school}
        onPress={() => setIsOpen(true)}
      />
      <ModalSecondarySchoolList
        visible={isOpen}
        selectedItem={tutor.Secondary_school}
        onPress={(Secondary_school) => edit({ Secondary_school })}
        onRequestClose={() => setIsOpen(false)}
      />
    </>
  );
};
