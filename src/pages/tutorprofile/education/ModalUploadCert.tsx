/*
 * Leads a tutor from a certificate to the upload of its pictures. The parent calls openModal
 * through the ref; several keys bring up a sheet to choose from, while a single key goes straight
 * to the picture chooser. Each picture chosen is handed to the picture modal, whose upload
 * callback sends the images and reports back through setLoading, showAlert and uploadedCert. The
 * key kept in current ties the steps together: it is set before the chooser opens and read again
 * for further pictures and for the upload.
 */
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { tellLateFailure } from '@/components/dialogs/tellLateFailure';
import { LabelValueRow } from '@/components/lists/LabelValueRow';
import {
  type ChosenImage,
  ModalCertUploadMaxThree,
  type ModalCertUploadMaxThreeHandle,
} from '@/components/media/ModalCertUploadMaxThree';
import { ModalSelector, type ModalSelectorHandle } from '@/components/media/ModalSelector';
import { useWhileOpen } from '@/components/page/useAsk';
import { Sheet, SheetWord } from '@/components/sheets/Sheet';
import { getExamTypeLabel } from '@/data/certificates';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { afterSaves } from '@/marketplace/account/ownSaves';
import { FileUploadManager } from '@/net/FileUploadManager';
import type { CertKey } from '@/net/records';
import { whileSameUser } from '@/session/whileSameUser';

export interface ModalUploadCertHandle {
  /** If there are two certificates, asks the tutor which one to upload. */
  openModal(certList: readonly CertKey[]): void;
}

interface ModalUploadCertProps {
  ref: Ref<ModalUploadCertHandle>;
  setLoading: (isLoading: boolean) => void;
  showAlert: (text: string) => void;
  /** Called once the server has the pictures. */
  uploadedCert: (key: CertKey) => void;
}

/** Uploads the pictures, after what they are to prove. Returns the text of the failure; undefined on success. */
const sendPictures = async (images: readonly ChosenImage[], key: CertKey): Promise<string | undefined> => {
  // All pictures go out in one call under a single key, so they belong to the same certificate.
  const outcome = await afterSaves(() =>
    FileUploadManager.uploadMultiTutorCert(
      images.map(({ uri }) => uri),
      [key],
    ),
  );
  // Whatever is not "done" is logged as Fail, a lost connection included, before the kinds are
  // told apart for the message.
  AnalyticsManager.logEvent(`C_Tutor_Upload_Cert_${outcome.kind === 'done' ? 'Success' : 'Fail'}`);
  // A lost connection has no code to look up, so it gets the general text; a refusal is translated
  // from its code.
  if (outcome.kind === 'noConnection') return t('General.sysError');
  return outcome.kind === 'refused' ? PreLoadDataManager.getErrorMessage(outcome.code) : undefined;
};

/** Collects up to three pictures of one certificate, and uploads them. */
export const ModalUploadCert = ({ ref, setLoading, showAlert, uploadedCert }: ModalUploadCertProps) => {
  const chooser = useRef<ModalSelectorHandle>(null);
  const pictures = useRef<ModalCertUploadMaxThreeHandle>(null);
  const whileOpen = useWhileOpen();
  const [certList, setCertList] = useState<readonly CertKey[]>([]);
  const [isAsking, setIsAsking] = useState(false);
  const [current, setCurrent] = useState<CertKey>();
  const close = () => setIsAsking(false);

  // Called without an argument, it adds a picture to the current certificate. The key is handed to
  // the chooser directly, because setCurrent takes effect only with the next render, and it comes
  // back in setImage. The picture modal is closed before the chooser opens.
  const choosePicture = (key = current) => {
    setCurrent(key);
    pictures.current?.closeModal();
    chooser.current?.openModal(key);
  };
  // Without a dependency list the handle is renewed on each render, so openModal works with the
  // choosePicture of the latest one.
  useImperativeHandle(ref, () => ({
    openModal(keys) {
      // Clearing comes first, so that pictures collected for an earlier certificate are not sent
      // under the new key.
      pictures.current?.clearData();
      setCertList(keys);
      // Expects at least one key. The sheet appears only when there is something to choose.
      if (keys.length > 1) setIsAsking(true);
      else choosePicture(keys[0]);
    },
  }));

  // Needs a current key, which choosePicture has set by the time there are pictures to send.
  const upload = async (images: readonly ChosenImage[]) => {
    if (!current) return;
    pictures.current?.closeModal();
    setLoading(true);
    // The finally hangs on the upload itself, inside both wrappers, so loading ends after success
    // and failure alike. A late result of undefined means success and is not reported as a
    // failure.
    const failure = await whileOpen(
      whileSameUser(sendPictures(images, current).finally(() => setLoading(false))),
      (late) => late && tellLateFailure(late),
    );
    // Returning here keeps uploadedCert for successful uploads, since the parent changes the
    // certificate's status in it.
    if (failure) return showAlert(failure);
    showAlert(t('General.successuploadcert'));
    uploadedCert(current);
  };

  return (
    <>
      <Sheet
        isVisible={isAsking}
        cancel={close}
        title={t('General.verifyUpload')}
        left={<SheetWord text={t('General.cancel')} onPress={close} />}
      >
        <View style={styles.rows}>
          {certList.map((key) => (
            <LabelValueRow key={key} label={getExamTypeLabel(key)} onPress={() => choosePicture(key)} />
          ))}
        </View>
      </Sheet>
      <ModalSelector
        ref={chooser}
        title={t('General.verifyUpload')}
        allowsEditing={false}
        setImage={(uri, key) => pictures.current?.storeImage(uri, key)}
        onCancel={() => pictures.current?.showListed()}
      />
      <ModalCertUploadMaxThree
        ref={pictures}
        openCertModal={() => choosePicture()}
        closeModalUploadCert={close}
        upload={upload}
      />
    </>
  );
};

const styles = StyleSheet.create({ rows: { paddingHorizontal: 30, paddingVertical: 10 } });
