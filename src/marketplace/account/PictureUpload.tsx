import { type Ref, useRef } from 'react';
import { AlertsModal, type AlertsModalHandle } from '@/components/dialogs/AlertsModal';
import { errorDialog } from '@/components/dialogs/errorDialog';
import { tellLateFailure } from '@/components/dialogs/tellLateFailure';
import { ModalSelector, type ModalSelectorHandle } from '@/components/media/ModalSelector';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { type TranslationKey, t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { FileUploadManager } from '@/net/FileUploadManager';
import { AppStatusManager } from '@/session/AppStatusManager';
import { whileSameUser } from '@/session/whileSameUser';
import { ownPictureChanged } from './ownPicture';

export interface PictureUploadProps {
  /** `openModal()` lets the user choose the picture. */
  ref: Ref<ModalSelectorHandle>;
  /** The title above the choice between camera and album. */
  title?: string;
  /** The analytics event when a picture was chosen. */
  event?: string;
  /** The button of the error dialog. */
  confirmWord?: TranslationKey;
}

/** Lets users choose their picture and uploads it. Every `Avatar` of this user then shows it. */
export const PictureUpload = ({ ref, title, event, confirmWord = 'General.confirm' }: PictureUploadProps) => {
  const dialog = useRef<AlertsModalHandle>(null);

  const upload = async (uri: string) => {
    if (event) AnalyticsManager.logEvent(event);
    const outcome = await whileSameUser(FileUploadManager.uploadAccountIcon(uri));
    if (outcome.kind === 'done') {
      AppStatusManager.setIsUploadIcon(true);
      ownPictureChanged();
      return;
    }
    const reason =
      outcome.kind === 'refused'
        ? PreLoadDataManager.getErrorMessage(outcome.code)
        : t('General.cannotUploadIcn');
    if (dialog.current) dialog.current.openModal({ ...errorDialog(reason), middleWord: t(confirmWord) });
    else tellLateFailure(reason);
  };

  return (
    <>
      <ModalSelector ref={ref} title={title} setImage={upload} />
      <AlertsModal ref={dialog} />
    </>
  );
};
