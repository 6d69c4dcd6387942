/*
 * Offers the pickup points in a layer, narrowed by type, area and search text, and reports the
 * tapped one to its parent. The three criteria sit in one state object, and the visible districts
 * are computed from it on each render. The layer doesn't close itself after a choice: visibility
 * belongs to the parent.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { BoxField } from '@/components/fields/BoxField';
import { ButtonsSelectRow } from '@/components/fields/ButtonsSelectRow';
import { PageLayer } from '@/components/layers/PageLayer';
import { FailedStrip } from '@/components/loading/LoadViews';
import { useLoad } from '@/components/loading/useLoad';
import { Colors } from '@/config/Colors';
import {
  DEFAULT_SF_ADDRESS,
  loadPickupPoints,
  type PickupPoint,
  type PickupPointTable,
} from '@/data/pickupPoints';
import { done, type Result } from '@/net/results';
import { Line } from '../common/Line';
import { layout } from '../common/layout';
import { words } from '../common/words';
import { searchPickupPoints } from './orderRules';

/**
 * A name's position is its id, and search.type indexes this array to pick the matching part of the
 * table, so the order must agree with the buttons.
 */
const TYPES = ['stations', 'lockers'] as const;
/**
 * The position is compared with the region ids in searchPickupPoints: choosing kowloon looks for
 * the region with id 1. Reordering the names would show another area's districts.
 */
const AREAS = ['island', 'kowloon', 'territories'] as const;

const choices = (names: readonly (typeof TYPES | typeof AREAS)[number][]) =>
  names.map((name, id) => ({ id, name: words(`pickup.${name}`) }));

/**
 * This one object also marks an untouched search, as the component compares against it by
 * identity.
 */
const START = { type: 0, area: 0, text: '' };

/**
 * A missing table becomes a failed result, so that the page can offer a retry.
 */
const loadTable = async (): Promise<Result<PickupPointTable>> => {
  const table = await loadPickupPoints();
  return table ? done(table) : { kind: 'noConnection' };
};

interface ModalSFAddressSearchProps {
  visible: boolean;
  onRequestClose: () => void;
  onSelectedItem: (point: PickupPoint) => void;
}

/** Lets the student choose where to pick up the printed notes. */
export const ModalSFAddressSearch = ({
  visible,
  onRequestClose,
  onSelectedItem,
}: ModalSFAddressSearchProps) => {
  // The built-in table stands in while there is no loaded value, so the student can choose a point
  // even if loading fails.
  const { value: table = DEFAULT_SF_ADDRESS, failed, reload } = useLoad(loadTable);
  const [search, setSearch] = useState(START);
  // Clears the search once the layer is hidden, so it reopens fresh. Setting state during render
  // is allowed in React only under a condition that ends. Here it ends because search is START
  // itself on the next pass.
  if (!visible && search !== START) setSearch(START);
  const districts = searchPickupPoints(table[TYPES[search.type] ?? 'stations'], search.area, search.text);

  return (
    <PageLayer isFlush isVisible={visible} title={words('pickup.title')} onClose={onRequestClose}>
      <View style={styles.search}>
        <ButtonsSelectRow
          data={choices(TYPES)}
          value={search.type}
          onPress={(type) => setSearch({ ...search, type })}
        />
        <ButtonsSelectRow
          data={choices(AREAS)}
          value={search.area}
          onPress={(area) => setSearch({ ...search, area })}
        />
        <BoxField
          placeholder={words('pickup.search')}
          value={search.text}
          onChangeText={(text) => setSearch({ ...search, text })}
        />
      </View>
      {failed && <FailedStrip text={words('pickup.failed')} onRetry={reload} />}
      {districts.map(({ name, locations }) => (
        <View key={name}>
          <Line look="strong" color={Colors.Trousers} style={styles.district}>
            {name}
          </Line>
          {locations.map((point) => (
            <Buttons
              key={point.id}
              style={[styles.point, layout.ruled]}
              onPress={() => onSelectedItem(point)}
            >
              <Line look="strong">{point.id}</Line>
              <Line>{point.name}</Line>
              <Line look="note">{point.address}</Line>
            </Buttons>
          ))}
        </View>
      ))}
    </PageLayer>
  );
};

const styles = StyleSheet.create({
  search: { padding: 20, paddingTop: 8, gap: 12 },
  district: { paddingHorizontal: 20, paddingVertical: 6, backgroundColor: Colors.LogoLight },
  point: { marginHorizontal: 20, paddingTop: 14 },
});
