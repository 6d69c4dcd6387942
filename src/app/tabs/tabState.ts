import type { NavigationState, PartialState } from '@react-navigation/native';

type State = NavigationState | PartialState<NavigationState>;

interface TabRoute {
  name: string;
  state?: State;
  params?: object;
}

/** The page on top of a tab's stack. If the tab has not been drawn yet, the page that it was asked to open. */
export const topPage = ({ name, state, params }: TabRoute): string => {
  const top = state?.routes[state.index ?? state.routes.length - 1];
  return top?.name ?? (params as { screen?: string } | undefined)?.screen ?? name;
};
