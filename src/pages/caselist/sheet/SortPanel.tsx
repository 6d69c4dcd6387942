/*
 * Offers the case orders as radio choices over the sorter's `Price` entry. A tap passes `onChange`
 * a new array in which that entry alone has another order. The panel has no state of its own, so
 * the tick moves once the parent hands the new sorter back.
 */
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { Icon } from '@/img/Icon';
import type { SorterEntry } from '@/net/records';

/**
 * The third choice has no sorter entry of its own: it is the `Price` entry with the order null.
 */
const ORDERS = [
  { order: 'DESC', tx: 'Sorter.tutor_caseprice_hl' },
  { order: 'ASC', tx: 'Sorter.tutor_caseprice_lh' },
  { order: null, tx: 'Sorter.tutor_casetime_recent' },
] as const;

interface SortPanelProps {
  sorter: SorterEntry[];
  onChange: (sorter: SorterEntry[]) => void;
}

export const SortPanel = ({ sorter, onChange }: SortPanelProps) => (
  <View role="radiogroup">
    <ButtonsRow
      role="heading"
      bold
      size={Sizes.T5}
      color={Colors.DarkGray}
      viewStyles={styles.row}
      tx="Sorter.sortTutor"
    />
    {ORDERS.map(({ order, tx }) => {
      // With `Price` at 'ASC' the second choice is ticked. A sorter without a `Price` entry ticks
      // none, and a tap then leaves its entries as they are.
      const isSelected = sorter.some((entry) => entry.id === 'Price' && entry.order === order);
      return (
        <Buttons
          key={tx}
          role="radio"
          aria-checked={isSelected}
          style={[styles.row, styles.choice]}
          onPress={() =>
            onChange(sorter.map((entry) => (entry.id === 'Price' ? { ...entry, order } : entry)))
          }
        >
          <ButtonsRow size={Sizes.T5} color={isSelected ? Colors.Logo : Colors.ContentGray} tx={tx} />
          {isSelected && <Icon name="icon_tick" size={20} color={Colors.Logo} />}
        </Buttons>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  row: { height: 46, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  choice: { borderTopWidth: 1, borderColor: Colors.superLightGray },
});
