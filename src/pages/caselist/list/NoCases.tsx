import { StyleSheet } from 'react-native';
import { PillButton } from '@/components/buttons/PillButton';
import { EmptyView } from '@/components/loading/LoadViews';
import { textsOf } from '@/i18n/Translations';
import { SearchCaseManager } from '@/session/SearchCaseManager';
import { isFiltering } from '../sheet/filterRules';

const text = textsOf('Tab1_Tutor.CaseListPage');

/** Shown in place of the cases. If the filter may be the reason, it says so and offers to clear it. */
export const NoCases = ({ onClearFilter }: { onClearFilter: () => void }) =>
  isFiltering(SearchCaseManager.getTutorFilter()) ? (
    <EmptyView text={text('noneFiltered')}>
      <PillButton text={text('clearFilter')} style={styles.clear} onPress={onClearFilter} />
    </EmptyView>
  ) : (
    <EmptyView text={text('noCases')} />
  );

const styles = StyleSheet.create({ clear: { width: 160, alignSelf: 'center' } });
