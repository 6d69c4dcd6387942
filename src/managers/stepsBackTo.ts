import type { NavigationAction } from '@react-navigation/native';
import type { PageKey } from './routeParams';

/** The open pages of a navigator. Each may hold a navigator of its own. */
export interface OpenPages {
  key?: string;
  type?: string;
  index?: number;
  routes: readonly { key?: string; name: string; state?: OpenPages }[];
}

const stepsToPlace = ({ key: target, type, index, routes }: OpenPages, place: number): NavigationAction[] => {
  const front = index ?? routes.length - 1;
  if (place === front) return [];
  return type === 'stack'
    ? [{ type: 'POP', payload: { count: front - place }, target }]
    : [{ type: 'JUMP_TO', payload: { name: routes[place]?.name }, target }];
};

/**
 * The navigation actions that bring a page to the front, or with `closesIt` the one below it: the innermost navigator
 * first. Undefined if the page is closed.
 */
export const stepsBackTo = (
  pages: OpenPages,
  key: PageKey,
  closesIt: boolean,
): NavigationAction[] | undefined => {
  for (const [place, route] of pages.routes.entries()) {
    if (route.key === key) return stepsToPlace(pages, closesIt ? Math.max(place - 1, 0) : place);
    const inner = route.state && stepsBackTo(route.state, key, closesIt);
    if (inner) return [...inner, ...stepsToPlace(pages, place)];
  }
  return undefined;
};
