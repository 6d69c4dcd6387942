/*
 * Draws the fee question of the form: the unit, the fee or range that is held, and a slider to
 * change it. It keeps no state; the values come from the form and go back through change and
 * update. The lowest price follows from priceFacts, so it moves along with the level, the group
 * mode, the subjects and the special requests. The choice of unit shows just for instruments, and
 * the choice between a fixed and a flexible fee depends on offersRange.
 */
import { StyleSheet, View } from 'react-native';
import { ButtonsSelectRow } from '@/components/fields/ButtonsSelectRow';
import { RangeSlider } from '@/components/fields/RangeSlider';
import { SliderRow } from '@/components/fields/SliderRow';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { item } from '@/data/lookup';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import type { ChargeMode } from '@/net/records';
import { InfoButton } from '../explanations';
import { PerPerson } from '../price/PerPerson';
import { getMinimumPriceValue, PRICE_SLIDER } from '../price/priceRules';
import { useFeeDialog } from '../price/useFeeDialog';
import { FormRow, Spaced } from './FormRow';
import { isPricedByHour, priceFacts, withUnit } from './formState';
import { logTap, type RowProps, tapEvent } from './useForm';

interface PriceRowProps extends RowProps {
  /** False when the page that opened the form set a price. */
  offersRange: boolean;
  /**
   * Shows a line below the slider that names the lowest price.
   */
  hasTutors: boolean;
}

/**
 * The ids are the values that the form holds as chargeMode.
 */
const CHARGE_MODES = [item<ChargeMode>('flexible', 'Case.flexible'), item<ChargeMode>('fixed', 'Case.fix')];

const unitName = (isHourly: boolean) => t('Case.each') + t(isHourly ? 'Case.hour' : 'Case.45min');

/**
 * A new unit goes through update with withUnit, because it changes the length of a lesson as well
 * as salaryBase and so needs the whole form that is held.
 */
export const PriceRow = ({ page, form, change, update, offersRange, hasTutors }: PriceRowProps) => {
  const facts = priceFacts(form);
  const feeDialog = useFeeDialog('form', facts);
  const minimumValue = getMinimumPriceValue(facts);
  // The spread comes first, so that this form's minimum wins over one that PRICE_SLIDER might
  // bring.
  const slider = { ...PRICE_SLIDER, minimumValue };
  // Decides both the figure and the slider: a range such as 340 to 460 shows on two lines with two
  // handles, a fixed fee as one number.
  const isRange = form.chargeMode === 'flexible';
  // Serves as the visible heading and as the accessible name of the single slider.
  const label = unitName(isPricedByHour(form)) + t('Case.fee2');
  return (
    <FormRow>
      <View style={styles.heading}>
        <ButtonsRow size={Sizes.T5} color={Colors.ContentGray}>
          {facts.isGroup && <PerPerson />}
          {label}
        </ButtonsRow>
        <InfoButton page={page} event={tapEvent('Suggest_Price')} dialog={feeDialog} />
        <ButtonsRow bold size={Sizes.T2} color={Colors.Logo} textAlign="right" viewStyles={styles.price}>
          {isRange ? `$${form.fees[0]}-\n$${form.fees[1]}` : `$${form.fee}`}
        </ButtonsRow>
      </View>
      <Spaced>
        {form.subjects.includes('instrument') && (
          <ButtonsSelectRow
            data={[
              { id: '1', name: unitName(true) },
              { id: '0.75', name: unitName(false) },
            ]}
            value={String(form.salaryBase)}
            onPress={(salaryBase) => update((held) => withUnit(held, salaryBase))}
          />
        )}
        {offersRange && (
          <ButtonsSelectRow
            data={CHARGE_MODES}
            value={form.chargeMode}
            onPress={(chargeMode) => {
              logTap('Charge_Mode', { chargeMode });
              // Passes on the mode alone. The fixed fee and the range are separate fields, so
              // neither is overwritten by a switch to the other.
              change({ chargeMode });
            }}
          />
        )}
        {isRange ? (
          <RangeSlider
            {...slider}
            labels={[t('Tab2_Student.CreateCase.lowestFee'), t('Tab2_Student.CreateCase.highestFee')]}
            values={form.fees}
            onValuesChange={(fees) => change({ fees })}
          />
        ) : (
          <SliderRow
            {...slider}
            aria-label={label}
            value={form.fee}
            onValueChange={(fee) => change({ fee })}
            onSlidingComplete={() => AnalyticsManager.logEvent('F_Student_CreateCase_PricePerHour')}
          />
        )}
        {hasTutors && (
          <ButtonsRow size={Sizes.T7} color={Colors.RegularGray}>
            {t('Tab2_Student.CreateCase.tutorMinimum', { value: `$${minimumValue}` })}
          </ButtonsRow>
        )}
      </Spaced>
    </FormRow>
  );
};

const styles = StyleSheet.create({
  heading: { minHeight: 58, flexDirection: 'row', alignItems: 'center', gap: 8 },
  price: { flex: 1 },
});
