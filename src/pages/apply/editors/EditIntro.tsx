import { useState } from 'react';
import type { PageHandle } from '@/components/page/usePage';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { useParams } from '@/managers/useParams';
import { offerTemplate } from '@/marketplace/tutor/offerTemplate';
import { now } from '@/platform/clock';
import { EditorPage } from './EditorPage';
import { entryProblem, introFieldOf, savedEntry } from './editorRules';

const MODES = {
  intro: { title: 'EditIntro.intro', placeholder: 'EditIntro.click2', event: 'Self' },
  experience: { title: 'EditIntro.exp', placeholder: 'EditIntro.click', event: 'Experience' },
  request: { title: 'EditIntro.com', placeholder: 'EditIntro.example', event: 'Request' },
} as const;

/** The editor of one field of a tutor's introduction. */
export const EditIntro = () => {
  const { CID, selfIntro, type, updateIntro, closeAction } = useParams<'EditIntro'>();
  const [entry, setEntry] = useState({ ...selfIntro });
  const field = introFieldOf(type);
  const { title, placeholder, event } = MODES[field];

  const toggleDefault = () => {
    const isDefault = !entry.isDefault;
    AnalyticsManager.logEvent('C_Tutor_Intro_Edit_Default', { value: isDefault });
    setEntry({ ...entry, isDefault });
  };
  const takeTemplate = (page: PageHandle) => {
    AnalyticsManager.logEvent('C_Tutor_Intro_Edit_Preset');
    offerTemplate(page, t('EditIntro.tempIntro'), entry.intro, (intro) => setEntry({ ...entry, intro }));
  };
  const save = () => {
    AnalyticsManager.logEvent('C_Tutor_Intro_Edit_Submit');
    updateIntro?.(savedEntry(entry, now()));
  };

  return (
    <EditorPage
      CID={CID}
      screenName="S_Tutor_Intro_Edit"
      title={t(title)}
      placeholder={t(placeholder)}
      value={entry[field] ?? ''}
      onChangeText={(text) => setEntry({ ...entry, [field]: text })}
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
      problem={entryProblem(entry, field)}
      onSave={save}
      closeAction={closeAction}
    />
  );
};
