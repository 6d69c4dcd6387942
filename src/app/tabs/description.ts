import type { ComponentType } from 'react';
import type { TranslationKey } from '@/i18n/Translations';
import type { PageRoute } from '@/managers/routeParams';
import type { Tab } from '@/managers/tabRoutes';

export interface TabIconProps {
  /** Whether the icon's tab is in front. */
  focused: boolean;
  /** The tabs in which no further page is open. */
  tabsAtRoot: readonly string[];
}

export interface TabRow {
  /** The tab's route. By default the first page of its stack has the same one. */
  route: Tab;
  label: { tx: TranslationKey; highlighted?: boolean };
  Icon: ComponentType<TabIconProps>;
  /** Analytics event of a press. */
  pressEvent: string;
  onPress?: () => void;
  /** The tab is shown only if this returns true. */
  isShown?: () => boolean;
  /** Routes of the tab's stack, its first page first. */
  stack: readonly PageRoute[];
  /** Which pages can be closed by a swipe from the screen's edge: none, or all but those in `exceptOn`. */
  swipeBack: 'never' | { exceptOn: readonly string[] };
  /** Which tabs return to their first page when this one is pressed. */
  resets?: 'thisTab' | 'allTabs';
}

/** One tab navigator. */
export interface TabsDescription {
  tabs: readonly TabRow[];
  /** Pages on which the tab bar shows. */
  pagesWithBar: readonly string[];
  /** Draws all tabs at once, not each at its first visit. */
  buildsAllStacks?: boolean;
  /** Makes the bar higher, with a line above the tab in front. */
  isTall?: boolean;
}
