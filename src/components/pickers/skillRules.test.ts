/*
 * Checks taps on instruments or languages, with one or several allowed, and the typing of a
 * language.
 */
import { expect, it } from 'vitest';
import { type SkillLimits, tapSkill, typeLanguage } from './skillRules';

const two = { isMultiSelect: true, maxSize: 2 };

// Without `maxSize` the limit is 0, so a multiple choice refuses even the first tap. The value of
// the other field is refused in a single choice, while a tap on a held entry removes it.
it.each<[string[], string, SkillLimits, string[], boolean]>([
  [['piano', 'violin'], 'flute', two, ['piano', 'violin'], true],
  [['piano', 'violin'], 'piano', two, ['violin'], false],
  [['violin'], 'flute', two, ['violin', 'flute'], false],
  [[], 'flute', { isMultiSelect: true }, [], true],
  [['erhu'], 'erhu', {}, [], false],
  [['erhu'], 'guzheng', {}, ['guzheng'], false],
  [['erhu'], 'piano', { otherValue: 'piano' }, ['erhu'], true],
])('with %j, a tap on %s under %j leaves %j', (chosen, id, limits, left, isRefused) => {
  const { state, toast } = tapSkill(chosen, id, limits, 'MusicView.repeatErr');
  expect([state, Boolean(toast)]).toEqual([left, isRefused]);
});

it('takes a typed language without its blanks, and blanks alone for none', () => {
  expect(typeLanguage(['korean'], ' 泰 文 ')).toEqual({ state: ['泰文'] });
  // Blanks alone keep the old choice and only warn.
  expect(typeLanguage(['korean'], '  ')).toEqual({ state: ['korean'], toast: expect.any(String) });
});
