import { expect, it } from 'vitest';
import type { NewCaseParams } from '@/managers/routeParams/createcase';
import { getTutorPrice } from '@/marketplace/tutor/tutorFacts';
import { priceFacts as factsOfForm, startForm } from '../form/formState';
import { priceFacts as factsOfWizard, startingAnswers } from '../wizard/answers';
import { getMinimumPriceValue } from './priceRules';

const PriceSetting = { P5: { individual: 160, group: 130 }, F1: { individual: 280, group: 220 } };
const tutor = { expected_salary: 160, PriceSetting };

it.each([
  ['P5', 'math', 0, 160],
  ['P5', 'math', 1, 130],
  ['P5', 'english_overall', 0, 230],
  ['F1', 'english_overall', 0, 310],
  ['F1', 'english_overall', 1, 250],
  // The tutor has no price for this level.
  ['F5', 'math', 0, 160],
])('for %s %s (mode %i) the list, the form and the wizard all say $%i', (level, subject, mode, price) => {
  const lessons = { level, isForGroup: mode === 1 };
  const params: NewCaseParams = {
    studentLevel: level,
    subject: [subject],
    tutorialMode2: mode,
    PriceSetting,
    defaultPrice: getTutorPrice(tutor, lessons),
  };
  expect([
    getTutorPrice(tutor, { ...lessons, subject: [subject] }),
    getMinimumPriceValue(factsOfForm(startForm(params, ''))),
    getMinimumPriceValue(factsOfWizard(startingAnswers(params, ''))),
  ]).toEqual([price, price, price]);
});
