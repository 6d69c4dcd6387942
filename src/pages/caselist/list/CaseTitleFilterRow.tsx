/*
 * Draws the list's title, the badge with the number of new cases and the controls for automatic
 * filtering, sorting and filtering. Presses leave through onAuto and onPage, and nothing is stored
 * here. What is lit comes from the props, except that the filter control also reads the filter in
 * force from SearchCaseManager. That filter and the login are read while rendering, so the row
 * shows them as they stood at its last render.
 */
import { StyleSheet, View } from 'react-native';
import { Buttons, type ButtonsProps } from '@/components/buttons/Buttons';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Text } from '@/components/text/Text';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import type { IconName } from '@/img/icons';
import { AppStatusManager } from '@/session/AppStatusManager';
import { SearchCaseManager } from '@/session/SearchCaseManager';
import { isFiltering } from '../sheet/filterRules';

/**
 * Each value also names its control, and so ends the translation key of its label.
 */
export type SheetPage = 'sort' | 'filter';

interface CaseTitleFilterRowProps {
  /**
   * At zero the badge is left out, but the stretching view around it stays and keeps the buttons
   * at the right edge.
   */
  newCaseCount: number;
  isAutoFilter: boolean;
  /** The page shown by the sheet below the row; undefined while the sheet is closed. */
  openPage?: SheetPage;
  /**
   * Called without a value: the owner works out the opposite of isAutoFilter itself.
   */
  onAuto: () => void;
  /**
   * Called even if the wanted page is already open; what happens then is up to the owner.
   */
  onPage: (page: SheetPage) => void;
}

interface ControlProps extends ButtonsProps {
  name: SheetPage | 'auto';
  icon: IconName;
  /**
   * Sets just the colour. A state meant for screen readers has to be passed separately, as the
   * switch does with aria-checked.
   */
  isOn: boolean;
}

/**
 * The remaining button props are spread after the style, so a style given by a caller would
 * replace the control's own, not add to it.
 */
const Control = ({ name, icon, isOn, ...button }: ControlProps) => {
  const color = isOn ? Colors.Logo : Colors.RegularGray;
  return (
    <Buttons style={styles.control} {...button}>
      <Icon name={icon} size={15} color={color} />
      <ButtonsRow size={Sizes.T7} color={color} tx={`Tab1_Tutor.CaseListPage.${name}`} />
    </Buttons>
  );
};

/** The title and buttons above the cases. The filter's sheet shows the same row. */
export const CaseTitleFilterRow = ({
  newCaseCount,
  isAutoFilter,
  openPage,
  onAuto,
  onPage,
}: CaseTitleFilterRowProps) => (
  <View style={styles.row}>
    <ButtonsRow role="heading" bold color={Colors.DarkGray} tx="Tab1_Tutor.CaseListPage.request" />
    <View style={styles.middle}>
      {newCaseCount > 0 && (
        <Text
          numberOfLines={1}
          style={styles.count}
        >{`${newCaseCount}${t('Tab1_Tutor.CaseListPage.latest')}`}</Text>
      )}
    </View>
    {AppStatusManager.isUserLogin() && (
      <>
        <Control
          role="switch"
          aria-checked={isAutoFilter}
          name="auto"
          icon="icon_auto_filter"
          isOn={isAutoFilter}
          onPress={onAuto}
        />
        <View style={styles.separator} />
      </>
    )}
    <Control name="sort" icon="icon_sort" isOn={openPage === 'sort'} onPress={() => onPage('sort')} />
    <View style={styles.separator} />
    <Control
      name="filter"
      icon="btn_filter_blue_green"
      isOn={openPage === 'filter' || isFiltering(SearchCaseManager.getTutorFilter())}
      onPress={() => onPage('filter')}
    />
  </View>
);

/**
 * The row's 47 is the controls' height of 46 plus the bottom border of 1.
 */
const styles = StyleSheet.create({
  row: {
    height: 47,
    paddingLeft: 12,
    paddingRight: 5,
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: 1,
    borderColor: Colors.horizontalDivider,
    backgroundColor: Colors.white,
  },
  middle: { flex: 1, flexDirection: 'row', paddingLeft: 6 },
  count: {
    paddingHorizontal: 6,
    borderWidth: 1,
    borderRadius: 9,
    borderColor: Colors.SecondaryOrange,
    fontSize: Sizes.T10,
    lineHeight: 16,
    color: Colors.SecondaryOrange,
  },
  control: { height: 46, paddingHorizontal: 7, flexDirection: 'row', alignItems: 'center', gap: 2 },
  separator: { width: 1, height: 14, backgroundColor: Colors.TooLightGray },
});
