/*
 * Lets an address be edited in a sheet without touching the page's value until it is confirmed.
 * Opening copies the given place into a draft, PlaceInput changes that draft, and confirming sends
 * it to setValue. Cancelling just closes the sheet.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Sizes } from '@/components/Sizes';
import { Sheet, SheetWord } from '@/components/sheets/Sheet';
import { SheetOpener } from '@/components/sheets/SheetOpener';
import { t } from '@/i18n/Translations';
import type { MapRegion } from '@/platform/mapService';
import { getRelativelyWidth } from '@/tools/layout';
import { type Place, PlaceInput } from './PlaceInput';

interface ModalPlaceInputProps extends Place {
  /** Shown in the page. A tap on it opens the sheet. */
  button: ReactNode;
  title: string;
  placeholder: string;
  setValue: (address: string, coordinates: MapRegion) => void;
}

/** A sheet in which the student searches or types an address. */
export const ModalPlaceInput = ({ button, title, placeholder, setValue, ...given }: ModalPlaceInputProps) => {
  const [isOpen, setIsOpen] = useState(false);
  // The draft. The rest of the props, address and coordinates, make up the given place.
  const [place, setPlace] = useState<Place>(given);
  const closeModal = () => setIsOpen(false);
  const openModal = () => {
    // Starts afresh from the page's value; otherwise a draft cancelled earlier would reappear.
    setPlace(given);
    setIsOpen(true);
  };
  const confirmed = () => {
    closeModal();
    // Trims the address here and not while typing, where a space between two words would vanish as
    // soon as it was entered.
    setValue(place.address.trim(), place.coordinates);
  };
  return (
    <>
      <SheetOpener openModal={openModal}>{button}</SheetOpener>
      <Sheet
        isVisible={isOpen}
        title={title}
        cancel={closeModal}
        disableBack
        left={<SheetWord text={t('General.cancel')} onPress={closeModal} />}
        right={<SheetWord text={t('General.confirm')} onPress={confirmed} />}
      >
        <View style={styles.search}>
          <PlaceInput place={place} onChange={setPlace} placeholder={placeholder} listHeight={165} />
        </View>
      </Sheet>
    </>
  );
};

const styles = StyleSheet.create({
  search: { paddingTop: 5, paddingHorizontal: getRelativelyWidth(Sizes.paddingLeft) },
});
