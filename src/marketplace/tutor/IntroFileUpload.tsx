import { type Ref, useRef } from 'react';
import { AlertsModal, type AlertsModalHandle } from '@/components/dialogs/AlertsModal';
import { errorDialog } from '@/components/dialogs/errorDialog';
import { tellLateFailure } from '@/components/dialogs/tellLateFailure';
import { ModalSelector, type ModalSelectorHandle } from '@/components/media/ModalSelector';
import { useWhileOpen } from '@/components/page/useAsk';
import { t } from '@/i18n/Translations';
import type { IntroFileType } from '@/net/records';
import { whileSameUser } from '@/session/whileSameUser';
import { uploadIntroFile } from './uploadIntroFile';

export interface IntroFileUploadProps {
  fileType: IntroFileType;
  /** Shows and hides the page's busy layer. */
  setLoading: (isLoading: boolean) => void;
  /** Called when the file has been uploaded. It is under review from then on. */
  onUploaded: () => void;
  /** `openModal()` lets the tutor choose the file. */
  ref: Ref<ModalSelectorHandle>;
}

/** Lets tutors choose their sample video or recording, uploads it and tells the result. */
export const IntroFileUpload = ({ fileType, setLoading, onUploaded, ref }: IntroFileUploadProps) => {
  const dialog = useRef<AlertsModalHandle>(null);
  const whileOpen = useWhileOpen();

  const upload = async (uri: string) => {
    setLoading(true);
    const failure = await whileOpen(
      whileSameUser(uploadIntroFile(uri, fileType).finally(() => setLoading(false))),
      (late) => late && tellLateFailure(late),
    );
    if (failure) return dialog.current?.openModal(errorDialog(failure));
    onUploaded();
    dialog.current?.openModal({ title: t('General.uploadSucess'), middleWord: t('General.confirm') });
  };

  return (
    <>
      <ModalSelector
        ref={ref}
        isVideo
        isShowFile
        isHideTakeImage
        isShowAudioRecorder={fileType === 'AUDIO'}
        setImage={upload}
      />
      <AlertsModal ref={dialog} />
    </>
  );
};
