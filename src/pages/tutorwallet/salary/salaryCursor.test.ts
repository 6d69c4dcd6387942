import { expect, it } from 'vitest';
import { cursorAfter } from './salaryCursor';

it.each([[[9, 8, 7, 6, 5]], [[9, 8, 7, 7, 5, 4]], [[9, 7, 7, 7, 5, 5, 4]], [[9, 9, 9, 5]]])(
  'pages of three reach every salary of the dates %j',
  (dates) => {
    const salaries = dates.map((CreateDate) => ({ CreateDate }));
    const before = (date = Number.POSITIVE_INFINITY) =>
      salaries.filter(({ CreateDate }) => CreateDate < date).slice(0, 3);
    const listed = before();
    for (let page = before(); page.length === 3; listed.push(...page)) page = before(cursorAfter(page));
    expect([...new Set(listed)]).toEqual(salaries);
  },
);
