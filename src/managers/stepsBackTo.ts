import type { NavigationAction } from '@react-navigation/native';
import type { PageKey } from './routeParams';

/** The open pages of a navigator, of which each may hold another navigator. */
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

/** What brings a page, or the one below it, to the front, from the innermost navigator out; none if it is closed. */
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
