/*
 * Edits one introduction of a tutor, with the labels that the route's `type` selects. The years
 * and the two texts live in local state, started from the route's values. Saving goes through
 * three gates in order: empty required inputs open a dialog, then the first text warning is shown
 * as an error, and with neither the page goes back and hands the values to the route's callback.
 * Leaving by the back button goes through `leaveEditor`, which is told whether a text differs from
 * what was given.
 */
import { useState } from 'react';
import { HeaderWord } from '@/components/page/HeaderButtons';
import { Page } from '@/components/page/Page';
import { usePage } from '@/components/page/usePage';
import { type TranslationKey, t } from '@/i18n/Translations';
import { goBack } from '@/managers/navigation';
import { useParams } from '@/managers/useParams';
import { IntroBox } from '@/marketplace/tutor/IntroBox';
import { introWarning } from '@/marketplace/tutor/introRules';
import { leaveEditor } from '@/marketplace/tutor/leaveEditor';
import { offerTemplate } from '@/marketplace/tutor/offerTemplate';
import { ProfileSection } from '@/marketplace/tutor/ProfileSection';
import { Action, Form } from '../editor/Form';
import { labelsWhere } from '../editor/missing';
import { missingDialog } from '../editor/missingDialog';
import { SelectField } from '../editor/SelectField';
import { INTRO_KINDS, skillYears, yearChoices } from './introKinds';

/** A text field's state. The text is checked from the first change on. */
const useCheckedText = (start = '', needsLength: (text: string) => boolean) => {
  // A stored text starts without a warning, so saving it untouched passes the warning gate in
  // `save`.
  const [state, setState] = useState<{ value: string; warning?: TranslationKey }>({ value: start });
  return {
    ...state,
    // Value and warning are set in one step, so a warning belongs to the text on screen.
    onChangeText: (value: string) => setState({ value, warning: introWarning(value, needsLength(value)) }),
  };
};

/** One of a tutor's three introductions. The page saves nothing itself, but passes the texts to the tuition tab. */
export const TutorEditProfileIntroPage = () => {
  const page = usePage();
  const { type = 0, updateSelfIntro, ...given } = useParams<'TutorEditProfileIntroPage'>();
  const kind = INTRO_KINDS[type];
  const isGeneral = type === 0;
  const [yot, setYot] = useState(given.yot ?? '');
  const intro = useCheckedText(given.intro, () => true);
  // The experience is optional. In the general introduction the length rule starts with the first
  // character and ends when the field is emptied again; the other kinds have no length rule here.
  const experience = useCheckedText(given.experience, (text) => isGeneral && text !== '');
  // A text that was never given counts as empty, so opening the page for a new introduction is not
  // yet a change.
  const isChanged = intro.value !== (given.intro ?? '') || experience.value !== (given.experience ?? '');
  const yearsName = t('Tab4_Tutor.TutorPositionFileView.tuitionExp');
  const experienceTitle = `${t(kind.experience)}${isGeneral ? '' : ' '}${t('General.optional')}`;

  const save = () => {
    // Each pair holds a condition and the label to report when it is true. The experience is not
    // among them, as it may stay empty.
    const missingInput = labelsWhere([!yot, yearsName], [!intro.value, t(kind.intro)]);
    if (missingInput.length > 0)
      return page.openDialog({ ...missingDialog({ missingInput }), title: t('General.error') });
    // The introduction's warning comes first; the experience's warning shows once the introduction
    // has none.
    const warning = intro.warning ?? experience.warning;
    if (warning) return page.showError(t(warning));
    // The page closes before the callback runs. Without a callback in the route it just closes.
    goBack();
    updateSelfIntro?.(yot, intro.value, experience.value);
  };

  return (
    <Page
      isForm
      page={page}
      title={`${t('Tab4_Tutor.TutorProfileHistoryEditPage.editIntro')}(${t(`Tab4_Tutor.TutorialIntroduction.${kind.name}`)})`}
      header={{ headerRight: <HeaderWord tx="General.save" onPress={save} /> }}
      onBack={() => leaveEditor(page, isChanged, goBack)}
    >
      <Form>
        <SelectField
          label={t(kind.years)}
          asks={yearsName}
          event="C_Tutor_EditIntro_TeachExp"
          data={yearChoices(isGeneral)}
          value={yot}
          shown={isGeneral ? undefined : skillYears(yot)}
          onChange={setYot}
        />
        <ProfileSection
          title={t(kind.intro)}
          aside={
            <Action
              text={t('Tab4_Tutor.TutorialIntroduction.useTemplate')}
              onPress={() => offerTemplate(page, t(kind.template), intro.value, intro.onChangeText)}
            />
          }
        >
          <IntroBox {...intro} label={t(kind.intro)} placeholder={t('EditIntro.introExample')} />
        </ProfileSection>
        <ProfileSection title={experienceTitle}>
          <IntroBox {...experience} label={experienceTitle} placeholder={t('EditIntro.click')} />
        </ProfileSection>
      </Form>
    </Page>
  );
};
