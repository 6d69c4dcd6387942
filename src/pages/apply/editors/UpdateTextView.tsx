/*
 * Wraps `EditorPage` for a plain text handed in by the opener as `value` and returned through
 * `updateText`. The opener also supplies the title and the template, and the text is checked with
 * `textProblem`.
 */
import { type ComponentProps, useState } from 'react';
import { t } from '@/i18n/Translations';
import { useParams } from '@/managers/useParams';
import { offerTemplate } from '@/marketplace/tutor/offerTemplate';
import { EditorPage } from './EditorPage';
import { textProblem } from './editorRules';

/** The editor of a music or language tutor's background and experience. */
export const UpdateTextView = () => {
  const {
    CID,
    title,
    value,
    bottomBtn,
    template = '',
    updateText,
    closeAction,
  } = useParams<'UpdateTextView'>();
  const [isDefault, setIsDefault] = useState(false);
  // Shown only when the opener sets `bottomBtn`. The second button offers the opener's template,
  // with the current text and its setter passed along.
  const bar: ComponentProps<typeof EditorPage>['bar'] = [
    {
      tx: isDefault ? 'UpdateTextView.presetd' : 'UpdateTextView.preset',
      onPress: () => setIsDefault(!isDefault),
    },
    {
      tx: 'UpdateTextView.useTemp',
      onPress: ({ page, text, setText }) => offerTemplate(page, template, text, setText),
    },
  ];
  return (
    <EditorPage
      CID={CID}
      title={title}
      placeholder={`${t('UpdateTextView.clickToAdd')}${title}`}
      given={value}
      reminder="UpdateTextView.remind"
      bar={bottomBtn ? bar : undefined}
      problemOf={textProblem}
      onSave={(text) => updateText?.(text)}
      closeAction={closeAction}
    />
  );
};
