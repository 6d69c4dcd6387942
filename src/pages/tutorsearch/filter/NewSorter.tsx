/*
 * Shows the current sort order on a button and changes it through a menu that drops below the bar.
 * Most orders go straight to sortBy, but sorting by distance first needs an area: choose opens the
 * location picker, and sortByDistance applies the order once an area comes back. The order in use
 * is read from query and not stored here; only the open state of the menu and the area to display
 * are local.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '@/components/buttons/Touchable';
import { Tick } from '@/components/fields/TickBox';
import { Modals } from '@/components/layers/Modals';
import { ModalLocationList, type ModalLocationListHandle } from '@/components/pickers/ModalLocationList';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Tooltip } from '@/components/text/Tooltip';
import { Colors } from '@/config/Colors';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { FilterButton } from './FilterButton';
import { BY_DISTANCE, SORT_ORDERS, type SortOrder } from './sortOrders';
import type { Search } from './useSearch';

/** The distance from the top of the page to the lower edge of the bar's buttons. */
const DROP = 104;

/** The button that shows how the list is sorted, and the menu that it opens. */
export const NewSorter = ({ search: { query, isPremium, sortBy } }: { search: Search }) => {
  const picker = useRef<ModalLocationListHandle>(null);
  const [isOpen, setIsOpen] = useState(false);
  // Kept just for display in the distance row; the areas used for sorting are passed to sortBy.
  const [area, setArea] = useState<string>();

  const sortByDistance = (address: readonly string[]) => {
    // Without an area there is nothing to measure from, so the present order stays.
    if (address.length === 0) return;
    AnalyticsManager.logEvent('C_Student_SearchTutor_areaDistance_ASC', { address });
    // The row has room for one name, so the first area is shown, while sortBy receives the whole
    // list.
    setArea(address[0]);
    sortBy(BY_DISTANCE, address);
  };
  const choose = (order: SortOrder) => {
    // Closes the menu first, so that the location picker doesn't open while the menu is still up.
    setIsOpen(false);
    // Returns before sortBy: leaving the picker without an area keeps the old order. The event is
    // logged in sortByDistance for the same reason.
    if (order === BY_DISTANCE)
      return picker.current?.openModal({ title: t('Sorter.selectarea'), setValue: sortByDistance });
    // The name is put together from the order's id and direction, so renaming either in
    // SORT_ORDERS also renames the logged event.
    AnalyticsManager.logEvent(`C_Student_SearchTutor_${order.entry.id}_${order.entry.order}`);
    sortBy(order);
  };

  return (
    <>
      <FilterButton text={t(query.order.label)} isFilled={!isOpen} onPress={() => setIsOpen(true)} />
      <Modals
        isVisible={isOpen}
        label={t('Sorter.sortTutor')}
        backgroundColor={Colors.transparent}
        backgroundColorEdge={Colors.transparent}
        rise={0}
        cancel={() => setIsOpen(false)}
      >
        <View style={styles.dim} />
        <View role="radiogroup" style={styles.list}>
          {SORT_ORDERS.filter((order) => !isPremium || order !== BY_DISTANCE).map((order, place) => (
            <OrderRow
              key={order.label}
              order={order}
              area={order === BY_DISTANCE ? area : undefined}
              isChosen={order === query.order}
              isFirst={place === 0}
              onPress={() => choose(order)}
            />
          ))}
        </View>
      </Modals>
      <ModalLocationList ref={picker} createCase />
    </>
  );
};

/**
 * The row has no state; whether it is chosen follows from comparing its order with the one in
 * query by identity, so both must be the same object from SORT_ORDERS.
 */
interface OrderRowProps {
  order: SortOrder;
  /**
   * Given for the distance row alone, and undefined there until an area has been picked.
   */
  area?: string;
  isChosen: boolean;
  /**
   * The first row goes without the dividing line that the others draw along their top edge.
   */
  isFirst: boolean;
  onPress: () => void;
}

/** The row's touch area lies behind its content, so that the hint isn't a button within a button. */
const OrderRow = ({ order: { label, hint }, area, isChosen, isFirst, onPress }: OrderRowProps) => (
  <View style={[styles.row, !isFirst && styles.ruled]}>
    <Touchable
      role="radio"
      aria-checked={isChosen}
      aria-label={t(label)}
      style={StyleSheet.absoluteFill}
      onPress={onPress}
    />
    <ButtonsRow
      size={Sizes.T5}
      color={isChosen ? Colors.Logo : Colors.ContentGray}
      viewStyles={styles.untouched}
      tx={label}
    />
    {hint && (
      <Tooltip
        label={t(hint.text)}
        text={t(hint.text)}
        onOpen={() => AnalyticsManager.logEvent(hint.event)}
      />
    )}
    <View style={[styles.end, styles.untouched]}>
      {area && (
        <ButtonsRow size={Sizes.T7} color={Colors.RegularGray}>
          {PreLoadDataManager.getAddressName(area)}
        </ButtonsRow>
      )}
      <Tick isRound isTicked={isChosen} />
    </View>
  </View>
);

/**
 * Both dim and list start at DROP, which leaves the bar's buttons undimmed; a change to the bar's
 * height or padding must be matched there. Touches pass through dim to the layer beneath it. They
 * also pass through the parts styled untouched to the Touchable that fills the row, so a tap on
 * the label or the tick chooses the order, while the tooltip keeps its own taps.
 */
const styles = StyleSheet.create({
  dim: { ...StyleSheet.absoluteFill, top: DROP, backgroundColor: '#00000050', pointerEvents: 'none' },
  list: {
    position: 'absolute',
    top: DROP,
    left: 0,
    right: 0,
    paddingHorizontal: 20,
    backgroundColor: Colors.White,
  },
  row: { height: 50, flexDirection: 'row', alignItems: 'center', gap: 8 },
  ruled: { borderTopWidth: 1, borderColor: Colors.BackgroundNearlyWhite },
  untouched: { pointerEvents: 'none' },
  end: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 10 },
});
