/*
 * Asks for the hourly fee with a slider and shows the chosen amount in large type above it. The
 * price lives in `answers`, so each move of the slider goes through `change` and comes back as the
 * new value.
 */
import { SliderRow } from '@/components/fields/SliderRow';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { InfoButton } from '../explanations';
import { PerPerson } from '../price/PerPerson';
import { getMinimumPriceValue, PRICE_SLIDER } from '../price/priceRules';
import { priceFacts } from './answers';
import { QuestionBody } from './Options';
import { type QuestionProps, tapEvent } from './question';

export const PriceQuestion = ({ page, answers, change, feeDialog }: QuestionProps) => {
  // Derived from the other answers on each render, so the lowest price and the per-person wording
  // follow them. Moves change the price at once, but the analytics event waits until the slider is
  // let go.
  const facts = priceFacts(answers);
  return (
    <QuestionBody>
      <ButtonsRow color={Colors.ContentGray} textAlign="center" viewStyles={{ marginTop: 24 }}>
        {facts.isGroup && <PerPerson />}
        {t('Case.each') + t('Case.hour')}
      </ButtonsRow>
      <ButtonsRow bold size={48} color={Colors.Logo} textAlign="center">{`$${answers.price}`}</ButtonsRow>
      <SliderRow
        {...PRICE_SLIDER}
        aria-label={t('Case.feePerHour')}
        minimumValue={getMinimumPriceValue(facts)}
        value={answers.price}
        onValueChange={(price) => change({ price })}
        onSlidingComplete={() => AnalyticsManager.logEvent('F_Student_CreateCaseV2_PricePerHour')}
      />
      <InfoButton isLink page={page} event={tapEvent('PriceTable')} dialog={feeDialog} />
    </QuestionBody>
  );
};
