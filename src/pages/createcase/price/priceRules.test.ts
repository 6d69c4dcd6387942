import { expect, it } from 'vitest';
import type { NewCaseParams } from '@/managers/routeParams/createcase';
import { getTutorPrice } from '@/marketplace/tutor/tutorFacts';
import { priceFacts as factsOfForm, startForm, withLevel } from '../form/formState';
import { priceFacts as factsOfWizard, startingAnswers } from '../wizard/answers';
import { getMinimumPriceValue, startingPrice } from './priceRules';

const PriceSetting = {
  P5: { individual: 140, group: 130 },
  F1: { individual: 280, group: 220 },
  F2: { individual: 200, group: 150 },
};
const tutor = { expected_salary: 160, PriceSetting };

it.each([
  ['P5', 'math', 0, 140],
  ['P5', 'math', 1, 130],
  ['P5', 'english_overall', 0, 230],
  ['F1', 'english_overall', 0, 310],
  ['F1', 'english_overall', 1, 250],
  // The tutor has no price for this level.
  ['F5', 'math', 0, 140],
  ['F5', 'math', 1, 130],
])('for %s %s (mode %i) the list, the form and the wizard all say $%i', (level, subject, mode, price) => {
  const params: NewCaseParams = {
    studentLevel: level,
    subject: [subject],
    tutorialMode2: mode,
    PriceSetting,
    defaultPrice: tutor.expected_salary,
  };
  const form = startForm(params, '');
  const wizard = factsOfWizard(startingAnswers(params, ''));
  expect([
    getTutorPrice(tutor, { level, subject: [subject], groupSize: mode === 1 ? 3 : undefined }),
    getMinimumPriceValue(factsOfForm(form)),
    form.fee,
    withLevel(startForm({ ...params, studentLevel: 'F2' }, ''), level).fee,
    getMinimumPriceValue(wizard),
    startingPrice(wizard),
  ]).toEqual(Array(6).fill(price));
});
