/*
 * Lists the application's three texts as rows that open an editor. For a case with a skill,
 * introduction and experience go to `UpdateTextView` and are stored with `form.editSkill`;
 * otherwise they go to `EditIntro` and `form.editEntry`, as the comment always does. What a row
 * shows comes from `replyOf`, so the tutor sees the text that would be sent.
 */
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t, textsOf } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { navigate } from '@/managers/navigation';
import type { SomeCase } from '@/marketplace/case/caseRules';
import { activeIntro, editedFields, replyOf, skillOf } from './application';
import { formRow, RowLabel } from './ChoiceRows';
import type { ApplicationForm } from './useApplication';

const text = textsOf('Tab2_Tutor.TutorApplyCase');

/**
 * Cases without a skill get the general label, `instrument` the musical one, and any other skill
 * the oral one.
 */
export const introLabelOf = (record: SomeCase): string => {
  const skill = skillOf(record);
  if (!skill) return t('Tab4_Tutor.TutorialIntroduction.selfintro');
  return text(skill === 'instrument' ? 'musicbackground' : 'oralbackground');
};

interface TextRowsProps {
  form: ApplicationForm;
  closeModal: () => void;
  reopenModal: () => void;
}

/**
 * Introduction, experience and comment, each with a way into its editor. They may stem from an earlier application, so
 * the tutor sees how they begin.
 */
export const TextRows = ({ form, closeModal, reopenModal: closeAction }: TextRowsProps) => {
  const { application } = form;
  const skill = skillOf(application.record);
  const { selfIntro = {}, request } = replyOf(application);

  const editEntry = (type?: 'experience' | 'request') => {
    // Read once when the editor opens, so that `editedFields` compares the saved entry with the
    // very one the editor began with.
    const given = activeIntro(application);
    navigate('EditIntro', {
      CID: application.record.ID,
      selfIntro: given,
      type,
      updateIntro: (saved) => form.editEntry(editedFields(given, saved)),
      closeAction,
    });
  };
  // Saves a single field and leaves the other alone. An empty `template` also hides the editor's
  // bottom bar, as for the introduction of an instrument tutor.
  const editSkill = (field: 'intro' | 'experience', title: string, template = '') =>
    navigate('UpdateTextView', {
      CID: application.record.ID,
      title,
      value: selfIntro[field] ?? '',
      bottomBtn: template !== '',
      template,
      updateText: (saved) => form.editSkill({ [field]: saved }),
      closeAction,
    });

  const introLabel = introLabelOf(application.record);
  const rows = [
    {
      label: introLabel,
      written: selfIntro.intro,
      edit: () =>
        skill ? editSkill('intro', introLabel, skill === 'language' ? text('oraltemp') : '') : editEntry(),
    },
    {
      label: text('exp'),
      written: selfIntro.experience,
      edit: () => (skill ? editSkill('experience', text('exp'), text('exptemp')) : editEntry('experience')),
    },
    { label: t('General.tutorComment'), written: request, edit: () => editEntry('request') },
  ];
  // Runs of white space become one space, so 'two', a blank line and 'years' read as 'two years'
  // in the single line of the preview.
  return rows.map(({ label, written, edit }) => (
    <Buttons
      key={label}
      aria-label={written ? text('written', { label }) : label}
      style={[formRow.line, formRow.divided]}
      onPress={() => {
        // The form has to go before the editor opens; `closeAction` brings it back.
        closeModal();
        edit();
      }}
    >
      <RowLabel>{label}</RowLabel>
      {written ? <Icon name="icon_green_tick" size={18} /> : null}
      <View style={styles.words}>
        <ButtonsRow numberLines={1} size={Sizes.T7} color={Colors.RegularGray}>
          {written?.replace(/\s+/g, ' ') ?? ''}
        </ButtonsRow>
      </View>
      <Icon name="btn_pencil_blue_green" size={20} />
    </Buttons>
  ));
};

const styles = StyleSheet.create({ words: { flex: 1 } });
