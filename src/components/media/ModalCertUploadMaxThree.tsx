import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '@/config/Colors';
import { getExamTypeLabel } from '@/data/certificates';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { getRelativelyWidth } from '@/tools/layout';
import { Buttons } from '../buttons/Buttons';
import { Sizes } from '../Sizes';
import { Sheet, SheetWord } from '../sheets/Sheet';
import { ButtonsRow } from '../text/ButtonsRow';
import { imageTitle } from './imageTitle';

const MOST_IMAGES = 3;
/** The sheets in which the picture was chosen need this time to close. */
const RETURN_DELAY = 100;

export interface ChosenImage {
  title: string;
  /** The key of a certificate, or "" for any other picture. */
  examType: string;
  uri: string;
}

export interface ModalCertUploadMaxThreeHandle {
  openModal(): void;
  closeModal(): void;
  /** Adds an image to the list, unless it has three already, and shows the sheet. */
  storeImage(uri: string, examType?: string): void;
  /** Shows the list again after no further image was chosen. */
  showListed(): void;
  clearData(): void;
  removeItem(index: number): void;
}

export interface ModalCertUploadMaxThreeProps {
  /** Called when the user wants to add an image of this type. Must close this sheet and open the one for choosing. */
  openCertModal: (examType: string) => void;
  /** Called when an image was chosen. Must close the sheets in which that was done. */
  closeModalUploadCert?: () => void;
  /** Called when the user confirms the list. Must close the sheet. */
  upload: (images: readonly ChosenImage[]) => void;
  ref: Ref<ModalCertUploadMaxThreeHandle>;
}

/** Collects up to three images. It uploads nothing, and keeps the list when it is closed. */
export const ModalCertUploadMaxThree = ({
  openCertModal,
  closeModalUploadCert,
  upload,
  ref,
}: ModalCertUploadMaxThreeProps) => {
  const [isOpen, setIsOpen] = useState(false);
  const [images, setImages] = useState<readonly ChosenImage[]>([]);
  const returning = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(returning.current), []);

  const openModal = () => setIsOpen(true);
  const closeModal = () => setIsOpen(false);
  const comeBack = () => {
    returning.current = setTimeout(openModal, RETURN_DELAY);
  };
  const removeItem = (index: number) => setImages((list) => list.filter((_, place) => place !== index));
  useImperativeHandle(ref, () => ({
    openModal,
    closeModal,
    removeItem,
    clearData: () => setImages([]),
    storeImage(uri, examType = '') {
      setImages((list) => [...list, { title: imageTitle(uri), examType, uri }].slice(0, MOST_IMAGES));
      closeModalUploadCert?.();
      comeBack();
    },
    showListed: () => images.length > 0 && comeBack(),
  }));

  return (
    <Sheet
      isVisible={isOpen}
      cancel={closeModal}
      title={t('Filter.search')}
      left={<SheetWord text={t('General.cancel')} onPress={closeModal} />}
      right={
        <SheetWord
          text={t('General.confirm2')}
          onPress={() => (images.length > 0 ? upload(images) : closeModal())}
        />
      }
    >
      <View style={styles.list}>
        {images.map((image, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: one file can be chosen twice
          <ImageRow key={`${image.uri} ${index}`} {...image} onRemove={() => removeItem(index)} />
        ))}
        {images.length < MOST_IMAGES ? (
          <Buttons style={styles.row} onPress={() => openCertModal(images[0]?.examType ?? '')}>
            <ButtonsRow color={Colors.Logo} tx="General.add" />
            <Icon name="icon_add" size={20} />
          </Buttons>
        ) : (
          <ButtonsRow
            size={Sizes.T6}
            color={Colors.NotificationRed}
            viewStyles={styles.notice}
            tx="Modal.maxthree"
          />
        )}
      </View>
    </Sheet>
  );
};

const ImageRow = ({ title, examType, onRemove }: ChosenImage & { onRemove: () => void }) => (
  <View style={styles.row}>
    <ButtonsRow color={Colors.Matterhorn} numberLines={1} viewStyles={styles.title}>
      {title}
    </ButtonsRow>
    <ButtonsRow size={Sizes.T6} color={Colors.RegularGray} numberLines={1} viewStyles={styles.type}>
      {examType && `(${getExamTypeLabel(examType)})`}
    </ButtonsRow>
    <Buttons aria-label={`${t('Modal.remove')} ${title}`} style={styles.remove} onPress={onRemove}>
      <ButtonsRow size={Sizes.T6} color={Colors.RegularGray} tx="Modal.remove" />
      <Icon name="icon_cross" size={18} />
    </Buttons>
  </View>
);

const styles = StyleSheet.create({
  list: { minHeight: getRelativelyWidth(250) },
  row: {
    height: 50,
    paddingHorizontal: getRelativelyWidth(Sizes.paddingLeft),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 6,
    borderBottomWidth: 1,
    borderBottomColor: Colors.horizontalDivider,
  },
  title: { maxWidth: 80 },
  type: { flex: 1 },
  remove: { height: 44, flexDirection: 'row', alignItems: 'center', gap: 4 },
  notice: { height: 50, alignItems: 'center', justifyContent: 'center' },
});
