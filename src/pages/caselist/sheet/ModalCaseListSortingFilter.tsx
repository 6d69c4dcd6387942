/*
 * Edits the stored search from a sheet with a sort page and a filter page. Each panel edit goes
 * through `change`, which writes to `SearchCaseManager` and then copies the stored filter and
 * sorter into state, so the panels draw what was really stored. A signature of the search is taken
 * on opening and compared on closing to decide about the reload.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Modals } from '@/components/layers/Modals';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { SearchCaseManager } from '@/session/SearchCaseManager';
import { CaseTitleFilterRow, type SheetPage } from '../list/CaseTitleFilterRow';
import { FilterPanel } from './FilterPanel';
import { searchSignature } from './filterRules';
import { SortPanel } from './SortPanel';

interface SheetProps {
  visible: boolean;
  page: SheetPage;
  isAutoFilter: boolean;
  newCaseCount: number;
  onPage: (page: SheetPage) => void;
  onRequestClosed: () => void;
  reloadCaseList: () => void;
  autoFilterCase: () => void;
  setDisableAutoFilter: () => void;
}

const heldSearch = () => ({
  filter: SearchCaseManager.getTutorFilter(),
  sorter: SearchCaseManager.getSorter(),
});

const heldSignature = () =>
  searchSignature(SearchCaseManager.getTutorFilter(), SearchCaseManager.getSorter());

/** Saves each choice at once. When the sheet closes, the list loads again if the choices have changed. */
export const ModalCaseListSortingFilter = ({ visible, page, ...host }: SheetProps) => {
  const [{ filter, sorter }, setShown] = useState(heldSearch);
  // The signature that closing compares against. It is a ref because nothing drawn depends on it.
  const listed = useRef('');
  useEffect(() => {
    // The effect depends on `visible` alone. Moving between the sort and filter pages while the
    // sheet stays open keeps the first signature, so edits on both pages count together.
    if (!visible) return;
    setShown(heldSearch());
    listed.current = heldSignature();
  }, [visible]);

  const change = (write: () => void) => {
    // `write` must update the manager before it returns, since the next line reads the result
    // back.
    write();
    setShown(heldSearch());
  };
  const switchAutoFilter = () => {
    change(host.autoFilterCase);
    // The switched search becomes the new base, so closing straight afterwards does not call
    // `reloadCaseList`, while a later edit still does.
    listed.current = heldSignature();
  };
  const dismissReloadCaseList = () => {
    // An edit that ends where it began gives equal signatures and causes no reload.
    if (heldSignature() !== listed.current) host.reloadCaseList();
    host.onRequestClosed();
  };

  return (
    <Modals
      isVisible={visible}
      label={t(`Tab1_Tutor.CaseListPage.${page}`)}
      rise={0}
      backgroundColorEdge={Colors.transparent}
      cancel={dismissReloadCaseList}
    >
      <View style={styles.sheet}>
        <CaseTitleFilterRow
          newCaseCount={host.newCaseCount}
          isAutoFilter={host.isAutoFilter}
          openPage={page}
          onAuto={switchAutoFilter}
          onPage={(wanted) => (wanted === page ? dismissReloadCaseList() : host.onPage(wanted))}
        />
        <View style={styles.panel}>
          {page === 'sort' ? (
            <SortPanel
              sorter={sorter}
              onChange={(changed) => change(() => SearchCaseManager.setSorter(changed))}
            />
          ) : (
            <FilterPanel
              filter={filter}
              onChange={(changed) => change(() => SearchCaseManager.setFilter(changed))}
              onClear={() => change(SearchCaseManager.resetFilter)}
              setDisableAutoFilter={host.setDisableAutoFilter}
            />
          )}
        </View>
      </View>
    </Modals>
  );
};

const styles = StyleSheet.create({
  sheet: {
    width: '100%',
    maxHeight: '80%',
    borderBottomLeftRadius: 14,
    borderBottomRightRadius: 14,
    backgroundColor: Colors.white,
  },
  panel: { flexShrink: 1, paddingHorizontal: 12 },
});
