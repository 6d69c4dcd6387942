/*
 * Lets the user choose photos and shows them as tiles. The upload button leads to the chooser,
 * which hands each image to the picker; the picker collects them and gives the list to confirm.
 * The parent owns the photos that are shown, while the picker keeps a list of its own, so a
 * removal has to reach both. The button is there only while no photo is shown.
 */
import { useRef } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import {
  type ChosenImage,
  ModalCertUploadMaxThree,
  type ModalCertUploadMaxThreeHandle,
} from '@/components/media/ModalCertUploadMaxThree';
import { ModalSelector, type ModalSelectorHandle } from '@/components/media/ModalSelector';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';

interface FeedbackPhotosProps {
  photos: readonly ChosenImage[];
  onChange: (photos: readonly ChosenImage[]) => void;
}

/** A button to add up to three photos, followed by the photos. */
export const FeedbackPhotos = ({ photos, onChange }: FeedbackPhotosProps) => {
  const chooser = useRef<ModalSelectorHandle>(null);
  const picker = useRef<ModalCertUploadMaxThreeHandle>(null);
  // Closes the picker before the chooser opens, so the two modals aren't up together. The picker
  // calls this too, when another image is wanted.
  const openImageModal = () => {
    picker.current?.closeModal();
    chooser.current?.openModal();
  };
  // The picker hands over its whole list, so the photos are replaced and not added to.
  const confirm = (images: readonly ChosenImage[]) => {
    onChange(images);
    picker.current?.closeModal();
  };
  // Both lists must drop the same place, or the next confirm would bring the removed photo back.
  // The place is compared, not the uri, because one file can be there twice: removing place 2 of
  // a, b, a leaves a, b.
  const removeItem = (index: number) => {
    picker.current?.removeItem(index);
    onChange(photos.filter((_, place) => place !== index));
  };
  return (
    <View>
      <View style={styles.tiles}>
        {photos.length === 0 && (
          <Buttons
            aria-label={t('Tab4_Tutor.Feedback.uploadImg')}
            style={[styles.tile, styles.upload]}
            onPress={openImageModal}
          >
            <Icon name="btn_upload_green" size={30} />
          </Buttons>
        )}
        {photos.map(({ uri, title }, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: one file can be chosen twice
          <View key={`${uri} ${index}`}>
            <Image aria-label={title} source={{ uri }} resizeMode="contain" style={styles.tile} />
            <Buttons
              aria-label={`${t('Modal.remove')} ${title}`}
              viewStyles={styles.corner}
              style={styles.cross}
              hitSlop={10}
              onPress={() => removeItem(index)}
            >
              <Icon name="icon_cross_gray" size={14} />
            </Buttons>
          </View>
        ))}
      </View>
      <ModalSelector
        ref={chooser}
        allowsEditing={false}
        setImage={(uri) => picker.current?.storeImage(uri)}
        onCancel={() => picker.current?.showListed()}
      />
      <ModalCertUploadMaxThree ref={picker} openCertModal={openImageModal} upload={confirm} />
    </View>
  );
};

const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: 16 },
  tile: { width: 80, height: 80, borderRadius: 8, backgroundColor: Colors.Background1 },
  upload: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: Colors.Logo,
  },
  corner: { position: 'absolute', top: -8, right: -8 },
  cross: {
    padding: 4,
    borderRadius: 12,
    borderWidth: 1,
    borderColor: Colors.horizontalDivider,
    backgroundColor: Colors.white,
  },
});
