/*
 * Edits the introduction, experience or request of an introduction entry, as chosen by the page's
 * `type`. `EditorPage` holds the text being typed, while this component holds the entry with its
 * default mark; `withText` joins the two for the check and for saving. The result goes back to the
 * opener through `updateIntro`.
 */
import { useState } from 'react';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { useParams } from '@/managers/useParams';
import { offerTemplate } from '@/marketplace/tutor/offerTemplate';
import type { SelfIntroEntry } from '@/net/records';
import { now } from '@/platform/clock';
import { type Editor, EditorPage } from './EditorPage';
import { entryProblem, introFieldOf, savedEntry } from './editorRules';

const MODES = {
  intro: { title: 'EditIntro.intro', placeholder: 'EditIntro.click2', event: 'Self' },
  experience: { title: 'EditIntro.exp', placeholder: 'EditIntro.click', event: 'Experience' },
  request: { title: 'EditIntro.com', placeholder: 'EditIntro.example', event: 'Request' },
} as const;

/** The editor of one field of a tutor's introduction. */
export const EditIntro = () => {
  const { CID, selfIntro, type, updateIntro, closeAction } = useParams<'EditIntro'>();
  const [entry, setEntry] = useState(selfIntro);
  const field = introFieldOf(type);
  const { title, placeholder, event } = MODES[field];
  const given = entry[field] ?? '';
  // An untouched text returns the entry itself, so a missing field stays undefined and doesn't
  // become ''. `entryProblem` tells the two apart: with `experience` '' an `intro` of '' gives
  // `EditIntro.fill`, an undefined one doesn't.
  const withText = (text: string): SelfIntroEntry => (text === given ? entry : { ...entry, [field]: text });

  const toggleDefault = () => {
    const isDefault = !entry.isDefault;
    AnalyticsManager.logEvent('C_Tutor_Intro_Edit_Default', { value: isDefault });
    // Changes only the local entry; the opener learns of it when the tutor saves.
    setEntry({ ...entry, isDefault });
  };
  const takeTemplate = ({ page, text, setText }: Editor) => {
    AnalyticsManager.logEvent('C_Tutor_Intro_Edit_Preset');
    offerTemplate(page, t('EditIntro.tempIntro'), text, setText);
  };
  const save = (text: string) => {
    AnalyticsManager.logEvent('C_Tutor_Intro_Edit_Submit');
    // The time matters only for an entry with a negative `introId`; others keep their id.
    updateIntro?.(savedEntry(withText(text), now()));
  };

  return (
    <EditorPage
      CID={CID}
      screenName="S_Tutor_Intro_Edit"
      title={t(title)}
      placeholder={t(placeholder)}
      given={given}
      onFocus={() => AnalyticsManager.logEvent(`F_Tutor_Intro_Edit_${event}`)}
      reminder="EditIntro.remind"
      bar={
        field === 'intro'
          ? [
              { tx: entry.isDefault ? 'EditIntro.presetd' : 'EditIntro.preset', onPress: toggleDefault },
              { tx: 'EditIntro.useTemp', onPress: takeTemplate },
            ]
          : undefined
      }
      problemOf={(text) => entryProblem(withText(text), field)}
      onSave={save}
      closeAction={closeAction}
    />
  );
};
