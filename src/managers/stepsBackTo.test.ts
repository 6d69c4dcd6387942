/*
 * Checks the actions that `stepsBackTo` gives for stacks nested in tabs nested in a stack. Each
 * row names a page and whether it closes too, then lists the expected actions, innermost navigator
 * first.
 */
import { expect, it } from 'vitest';
import { type OpenPages, stepsBackTo } from './stepsBackTo';

const page = (key: string, state?: OpenPages) => ({ key, name: key, state });
const stack = (key: string, ...routes: OpenPages['routes']): OpenPages => ({ key, type: 'stack', routes });

/**
 * Only the tabs carry an `index`, as their front page needn't be the last; for the stacks the last
 * route counts as the front.
 */
const tabs: OpenPages = {
  key: 'tabs',
  type: 'tab',
  index: 1,
  routes: [
    page('homeTab', stack('homeStack', page('home'))),
    page('chatTab', stack('chatStack', page('chats'), page('room'), page('payment'))),
  ],
};
const root = stack('root', page('main', tabs), page('firstCase'), page('nextCase'), page('success'));

const pop = (target: string, count: number) => ({ type: 'POP', payload: { count }, target });

it.each([
  ['firstCase', false, [pop('root', 2)]],
  ['firstCase', true, [pop('root', 3)]],
  ['success', false, []],
  ['room', false, [pop('chatStack', 1), pop('root', 3)]],
  ['room', true, [pop('chatStack', 2), pop('root', 3)]],
  ['home', true, [{ type: 'JUMP_TO', payload: { name: 'homeTab' }, target: 'tabs' }, pop('root', 3)]],
  ['closed', false, undefined],
])('finds the way back to %s (closing it: %s)', (key, closesIt, steps) => {
  expect(stepsBackTo(root, key, closesIt)).toEqual(steps);
});
