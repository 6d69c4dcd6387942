/*
 * Offers editing and deleting in a sheet, and opens a text editor for the first choice. The parent
 * decides whether the sheet is visible, while the editor's visibility is state here and therefore
 * outlasts the sheet. Both results go to the parent's callbacks, and nothing is saved here.
 */
import { useState } from 'react';
import { Buttons } from '@/components/buttons/Buttons';
import { Sheet } from '@/components/sheets/Sheet';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { settingStyles } from '@/marketplace/account/settingStyles';
import { ModalPostTextEditor } from '../ModalPostTextEditor';

interface ModalPostEditableListProps {
  visible: boolean;
  content: string;
  onRequestClose: () => void;
  onEdit: (content: string) => void;
  onDelete: () => void;
}

/** What the author can do with a post. */
export const ModalPostEditableList = ({
  visible,
  content,
  onRequestClose,
  onEdit,
  onDelete,
}: ModalPostEditableListProps) => {
  const [isEditing, setIsEditing] = useState(false);
  // Makes a press handler that closes the sheet before it acts. Otherwise the sheet would stay
  // visible along with the editor or whatever the deletion shows.
  const choose = (action: () => void) => () => {
    onRequestClose();
    action();
  };
  return (
    <>
      <Sheet isVisible={visible} title={t('SharedPosts.detail.more')} cancel={onRequestClose}>
        <Buttons style={settingStyles.row} onPress={choose(() => setIsEditing(true))}>
          <ButtonsRow color={Colors.Matterhorn} tx="SharedPosts.detail.editText" />
        </Buttons>
        <Buttons style={settingStyles.row} onPress={choose(onDelete)}>
          <ButtonsRow color={Colors.NotificationRed} tx="SharedPosts.detail.delete" />
        </Buttons>
      </Sheet>
      <ModalPostTextEditor
        visible={isEditing}
        title={t('SharedPosts.detail.editText')}
        currentValue={content}
        onRequestClose={() => setIsEditing(false)}
        onConfirm={(edited) => {
          // The editor closes at once and doesn't wait for the outcome of saving, which is the
          // parent's business.
          setIsEditing(false);
          onEdit(edited);
        }}
      />
    </>
  );
};
