/*
 * Shows prices in a table with a line for each level and a column for each price field, and lets
 * them be changed if `onChange` is given. The table holds no prices of its own: a step button or
 * the sheet makes a new `PriceSetting` and hands it to `onChange`, and the change appears once the
 * parent passes it back as `prices`. Reading, stepping and replacing a price are left to the
 * functions in `prices`, so the cells know nothing of limits or step sizes.
 */
import { Fragment, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Sizes } from '@/components/Sizes';
import { ModalBottomSelector, type ModalBottomSelectorHandle } from '@/components/sheets/ModalBottomSelector';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import type { PriceSetting } from '@/net/records';
import {
  getSpecificStudentLevelPrice,
  getStudentLevelLabel,
  minusLevelPrice,
  PRICE_FIELDS,
  type PriceField,
  type PriceGroupEntry,
  plusLevelPrice,
  priceChoices,
  priceGroupLabel,
  withPrice,
} from './prices';

export interface PriceTableProps {
  groups: readonly PriceGroupEntry[];
  /**
   * Treated as immutable. A cell compares it by identity with the result of a step, so a change
   * must come as a new object.
   */
  prices: PriceSetting;
  /** Called after each change with all prices. Without it the prices can't be changed. */
  onChange?: (prices: PriceSetting) => void;
  /** The columns to show; by default both. */
  fields?: readonly PriceField[];
  /** Hides the groups' titles, for pages that have their own. */
  isUntitled?: boolean;
  /** The heading of a single column instead of its usual name. */
  heading?: string;
}

const fieldLabel = (field: PriceField) => t(`Tab4_Tutor.TutorPriceSettingPage.${field}`);

/** A tutor's hourly prices by level. */
export const PriceTable = ({
  groups,
  prices,
  onChange,
  fields = PRICE_FIELDS,
  isUntitled,
  heading,
}: PriceTableProps) => {
  // One sheet serves all cells. It gets its choices, current value and callback anew each time it
  // is opened.
  const picker = useRef<ModalBottomSelectorHandle>(null);

  const pick = (level: string, field: PriceField) =>
    picker.current?.openModal({
      title: t('General.pleaseSelect'),
      data: priceChoices(level, field),
      value: getSpecificStudentLevelPrice(prices, level, field),
      // The chosen price is put into the prices of the render in which the sheet was opened, and
      // the parent receives the whole table, not the single price.
      setValue: (price) => onChange?.(withPrice(prices, level, field, price)),
    });
  // `level` finds the price, while `label` is what a screen reader says. They are separate because
  // a group can stand in for a level: `ielts` has its prices on its title line, under the group's
  // own id. With `isUntitled` that line is left out together with its cells.
  const cells = (level: string, label: string) =>
    fields.map((field) => (
      <Cell key={field} {...{ prices, level, field, label, onChange }} onPick={() => pick(level, field)} />
    ));

  return (
    <View>
      <View style={[styles.line, styles.header]}>
        <ButtonsRow size={Sizes.T7} color={Colors.Trousers} viewStyles={styles.label} tx="General.grade" />
        {fields.map((field) => (
          <ButtonsRow key={field} size={Sizes.T7} color={Colors.Trousers} viewStyles={styles.cell}>
            {heading ?? fieldLabel(field)}
          </ButtonsRow>
        ))}
      </View>
      {groups.map((group) => (
        <Fragment key={group.id}>
          {!isUntitled && (
            <View style={styles.line}>
              <ButtonsRow bold size={Sizes.T6} color={Colors.DarkGray} viewStyles={styles.label}>
                {priceGroupLabel(group)}
              </ButtonsRow>
              {group.id === 'ielts' && cells(group.id, priceGroupLabel(group))}
            </View>
          )}
          {group.list.map((level) => (
            <View key={level} style={styles.line}>
              <ButtonsRow size={Sizes.T7} color={Colors.Matterhorn} viewStyles={styles.label}>
                {getStudentLevelLabel(level)}
              </ButtonsRow>
              {cells(level, getStudentLevelLabel(level))}
            </View>
          ))}
        </Fragment>
      ))}
      <ModalBottomSelector ref={picker} />
    </View>
  );
};

interface CellProps extends Pick<PriceTableProps, 'prices' | 'onChange'> {
  level: string;
  field: PriceField;
  label: string;
  onPick: () => void;
}

/**
 * A price with buttons to lower and raise it, or plain text if the table can't be changed.
 * Pressing the price itself opens the sheet through `onPick`.
 */
const Cell = ({ prices, level, field, label, onChange, onPick }: CellProps) => {
  const price = `$${getSpecificStudentLevelPrice(prices, level, field)}`;
  const figure = (
    <ButtonsRow size={Sizes.T6} color={Colors.DarkGray}>
      {price}
    </ButtonsRow>
  );
  // Leaves before the buttons are built, so the code below can call `onChange` without a check.
  if (!onChange) return <View style={styles.cell}>{figure}</View>;
  // Signs and amounts alone would sound the same in each line, so the buttons are named after both
  // the level and the column.
  const name = `${label} ${fieldLabel(field)}`;
  // `next` is the complete table after the step, worked out while drawing and not when pressed. If
  // it is the same object as `prices`, the step changes nothing, and the button is disabled and
  // grey. This needs the step functions to return their argument itself when they can't move the
  // price; an equal copy would leave the button enabled.
  const step = (sign: string, word: 'lower' | 'raise', next: PriceSetting) => (
    <Buttons
      aria-label={t(`Tab4_Tutor.TutorPriceSettingPage.${word}`, { name })}
      disabled={next === prices}
      style={styles.step}
      onPress={() => onChange(next)}
    >
      <ButtonsRow size={Sizes.T0} color={next === prices ? Colors.TooLightGray : Colors.Logo}>
        {sign}
      </ButtonsRow>
    </Buttons>
  );
  return (
    <View style={styles.cell}>
      {step('−', 'lower', minusLevelPrice(prices, level, field))}
      <Buttons
        aria-label={`${name} ${price}`}
        style={styles.box}
        hitSlop={{ top: 7, bottom: 7 }}
        onPress={onPick}
      >
        {figure}
      </Buttons>
      {step('+', 'raise', plusLevelPrice(prices, level, field))}
    </View>
  );
};

/**
 * Two cells of 36% leave 28% of the width for the label; with one column the label gets 64%. A
 * cell's controls need 24 + 46 + 24 = 94 points. The price box is 30 high and its `hitSlop` adds 7
 * above and below, which makes 44, the height of the step buttons.
 */
const styles = StyleSheet.create({
  line: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: 1,
    borderBottomColor: Colors.BackgroundNearlyWhite,
  },
  header: { minHeight: 34, borderBottomWidth: 0, borderRadius: 5, backgroundColor: Colors.Background1 },
  label: { flex: 1, paddingLeft: 6 },
  cell: { width: '36%', flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  step: { width: 24, height: 44, alignItems: 'center', justifyContent: 'center' },
  box: {
    width: 46,
    height: 30,
    borderWidth: 1,
    borderColor: Colors.TagBorderGrey,
    borderRadius: 5,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
