/*
 * Supplies what the filter sheet shows below its selectors: a grid of levels, a fee slider, or
 * chips for the choices in force. Each part receives the filter and answers a change with a whole
 * new one through onChange, without altering the old. Levels and chips take effect at once, while
 * fees are held in local state until confirmed. Some chip actions also switch automatic filtering
 * off, so that the profile does not bring back what the tutor removed.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { ButtonText } from '@/components/buttons/ButtonText';
import { Chip, Chips } from '@/components/fields/Chips';
import { RangeSlider } from '@/components/fields/RangeSlider';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { ScreenDimensions } from '@/platform/screen';
import type { TutorFilter } from '@/session/SearchCaseManager';
import { ANY_FEE, filterChips, getCorrectLevelArray, withLevelToggled } from './filterRules';

/**
 * Where the slider starts if no fee is set. It limits nothing until the tutor confirms.
 */
const USUAL_FEES = [100, 200] as const;

export interface FilterProps {
  filter: TutorFilter;
  /**
   * The result replaces the old filter as a whole, so unchanged fields have to be carried over.
   */
  onChange: (filter: TutorFilter) => void;
}

/**
 * The levels on offer are worked out from the filter on each render, not from a fixed list.
 */
export const LevelPanel = ({ filter, onChange }: FilterProps) => (
  <View style={styles.levels}>
    {getCorrectLevelArray(filter).map(({ id, name }) => {
      const isSelected = Boolean(filter.year?.includes(id));
      return (
        <Buttons
          key={id}
          role="checkbox"
          aria-checked={isSelected}
          viewStyles={styles.levelPlace}
          style={[styles.level, isSelected && styles.selected]}
          onPress={() => onChange(withLevelToggled(filter, id))}
        >
          <ButtonsRow size={Sizes.T7} textAlign="center" color={isSelected ? Colors.white : Colors.Trousers}>
            {name}
          </ButtonsRow>
        </Buttons>
      );
    })}
  </View>
);

/**
 * The starting fees are read once, when the panel is mounted. FilterPanel removes the panel after
 * a confirmation, so the next opening starts from the new filter.
 */
export const FeePanel = ({ filter, onChange }: FilterProps) => {
  // ANY_FEE is spread first, so it only fills in a limit that the filter lacks.
  const held = { ...ANY_FEE, ...filter };
  // One changed limit is enough: a price of 150 alone starts the slider at 150 and the highest
  // maximum. A filter that spans the full range counts as unset and starts at 100 to 200.
  const isSet = held.price !== ANY_FEE.price || held.maxPrice !== ANY_FEE.maxPrice;
  const [[price, maxPrice], setFees] = useState<readonly [number, number]>(
    isSet ? [held.price, held.maxPrice] : USUAL_FEES,
  );
  return (
    <View style={styles.fees}>
      <ButtonsRow
        size={Sizes.T5}
        color={Colors.ContentGray}
        tx="Filter.hourlyFees"
        txParams={{ fees: `$${price}-${maxPrice}` }}
      />
      <View style={styles.slider}>
        <RangeSlider
          labels={[t('Filter.lowestFee'), t('Filter.highestFee')]}
          minimumValue={ANY_FEE.price}
          maximumValue={ANY_FEE.maxPrice}
          step={10}
          values={[price, maxPrice]}
          onValuesChange={setFees}
        />
      </View>
      <ButtonText
        text={t('General.confirm')}
        style={styles.confirm}
        onPress={() => onChange({ ...filter, price, maxPrice })}
      />
    </View>
  );
};

interface FilterChipsProps extends FilterProps {
  onClear: () => void;
  setDisableAutoFilter: () => void;
}

/**
 * With no choices in force it draws nothing, so the button that clears them all is hidden too.
 */
export const FilterChips = ({ filter, onChange, onClear, setDisableAutoFilter }: FilterChipsProps) => {
  const chips = filterChips(filter);
  if (chips.length === 0) return null;
  const clear = () => {
    onClear();
    setDisableAutoFilter();
  };
  return (
    <Chips style={styles.chips}>
      <Chip
        label={t('Filter.clearAll')}
        color={Colors.DimOrange}
        backgroundColor={Colors.OrangeExtraLight}
        onPress={clear}
      />
      {chips.map(({ kind, id, label, rest }) => (
        <Chip
          key={`${kind} ${id}`}
          label={label}
          onRemove={() => {
            // filterChips has already worked out the filter without this choice, so removing a
            // chip just hands it on.
            onChange(rest);
            // A filter made from the profile holds no fees, so dropping a fee does not go against
            // it and automatic filtering stays on.
            if (kind !== 'fee') setDisableAutoFilter();
          }}
        />
      ))}
    </Chips>
  );
};

/**
 * Each level takes a quarter of the width, four to a line. The margin of -4 cancels the outer
 * padding of 4, so the grid lines up with the sheet's edges.
 */
const styles = StyleSheet.create({
  levels: { marginHorizontal: -4, paddingBottom: 12, flexDirection: 'row', flexWrap: 'wrap' },
  levelPlace: { width: '25%', padding: 4 },
  level: { minHeight: 38, borderRadius: 8, justifyContent: 'center', backgroundColor: Colors.Background1 },
  selected: { backgroundColor: Colors.RobinEggBlue },
  fees: { paddingTop: 8, paddingBottom: 16, alignItems: 'center', gap: 8 },
  slider: { width: 0.8 * ScreenDimensions.width },
  confirm: { width: 160, height: 40 },
  chips: { paddingBottom: 16 },
});
