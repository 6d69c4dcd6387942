/*
 * Lets the user find a secondary school by typing part of its name, or keep the typed text itself
 * as the answer. The parent owns the visibility and the selected name; the typed text lives in
 * SchoolSearch. On each render that text is trimmed and turned into list entries by findSchools,
 * and a tap on one of them reports its name and closes the page.
 */
import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { BoxField } from '@/components/fields/BoxField';
import { PickerPage } from '@/components/pickers/PickerPage';
import { Sizes } from '@/components/Sizes';
import { SheetWord } from '@/components/sheets/Sheet';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { t, textsOf } from '@/i18n/Translations';

const text = textsOf('Tab4_Tutor.SecondarySchoolSearchView');

interface SchoolListProps {
  visible: boolean;
  /**
   * May be the Chinese or the English name of a school, since both are compared when the chosen
   * row is marked.
   */
  selectedItem?: string;
  onPress: (name: string) => void;
  onRequestClose: () => void;
}

/** The typed text itself, then the schools whose names contain it. */
const findSchools = (typed: string): { name: string; englishName?: string }[] => {
  // An empty string is contained in every name, so without this check the list would open with all
  // schools below a blank entry.
  if (!typed) return [];
  // Chinese names are searched as typed, English ones in capitals: "king" looks for "KING", which
  // relies on the English names being stored in upper case. A school without a Chinese name goes
  // by its English one.
  const schools = PreLoadDataManager.getSecondarySchoolData()
    .filter(
      ({ chineseName, englishName }) =>
        chineseName?.includes(typed) || englishName.includes(typed.toUpperCase()),
    )
    .map(({ chineseName, englishName }) => ({ name: chineseName ?? englishName, englishName }));
  // The typed entry has no englishName, so its list key ends in "undefined" and differs from the
  // key of a school with exactly that name.
  return [{ name: typed }, ...schools];
};

export const ModalSecondarySchoolList = (props: SchoolListProps) => (
  <PickerPage
    isVisible={props.visible}
    cancel={props.onRequestClose}
    title={text('currentSecondary')}
    left={<SheetWord text={t('General.cancel')} onPress={props.onRequestClose} />}
  >
    <SchoolSearch {...props} />
  </PickerPage>
);

const SchoolSearch = ({ selectedItem, onPress, onRequestClose }: SchoolListProps) => {
  const [typed, setTyped] = useState('');
  // Passes on the display name alone, which is the Chinese one where it exists, and closes only
  // after reporting it.
  const choose = (name: string) => {
    onPress(name);
    onRequestClose();
  };
  return (
    <>
      <View style={styles.search}>
        <BoxField
          autoFocus
          selectTextOnFocus
          placeholder={text('inputcurrentSecondary')}
          value={typed}
          onChangeText={setTyped}
        />
      </View>
      <FlatList
        data={findSchools(typed.trim())}
        keyboardShouldPersistTaps="handled"
        keyExtractor={({ name, englishName }) => `${name} ${englishName}`}
        renderItem={({ item: { name, englishName } }) => {
          // With nothing selected, includes(undefined) would match the typed entry, whose
          // englishName is undefined; the Boolean test prevents that.
          const isChosen = Boolean(selectedItem) && [name, englishName].includes(selectedItem);
          return (
            <Buttons style={[styles.row, isChosen && styles.chosen]} onPress={() => choose(name)}>
              <ButtonsRow size={Sizes.T5} color={isChosen ? Colors.White : Colors.DarkGray}>
                {name}
              </ButtonsRow>
              {englishName && englishName !== name && (
                <ButtonsRow size={Sizes.T9} color={isChosen ? Colors.White : Colors.RegularGray}>
                  {englishName}
                </ButtonsRow>
              )}
            </Buttons>
          );
        }}
      />
    </>
  );
};

const styles = StyleSheet.create({
  search: { paddingHorizontal: 20, paddingVertical: 12 },
  row: {
    minHeight: 52,
    paddingHorizontal: 24,
    paddingVertical: 9,
    justifyContent: 'center',
    gap: 2,
    borderBottomWidth: 1,
    borderColor: Colors.BackgroundNearlyWhite,
  },
  chosen: { backgroundColor: Colors.green },
});
