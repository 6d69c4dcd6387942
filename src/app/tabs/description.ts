import type { ComponentType } from 'react';
import type { TranslationKey } from '@/i18n/Translations';
import type { PageRoute } from '@/managers/routeParams';
import type { Tab } from '@/managers/tabRoutes';

export interface TabIconProps {
  /** Whether the icon's tab is in front. */
  focused: boolean;
  /** Tabs that show the first page of their stack. */
  tabsAtRoot: readonly string[];
}

export interface TabRow {
  /** The tab's route, which is also that of the first page of its stack unless `stack` begins with another. */
  route: Tab;
  label: { tx: TranslationKey; highlighted?: boolean };
  Icon: ComponentType<TabIconProps>;
  /** Analytics event of a press. */
  pressEvent: string;
  onPress?: () => void;
  /** A tab that is there only while this holds. */
  isShown?: () => boolean;
  /** Routes of the tab's stack, its first page first. */
  stack: readonly PageRoute[];
  /** Pages that a swipe from the screen's edge closes: all, none, or all but those named. */
  swipeBack: 'never' | { exceptOn: readonly string[] };
  /** What a press does besides coming to the front: the tab, or every tab, goes back to its first page. */
  resets?: 'thisTab' | 'allTabs';
}

/** One tab navigator. */
export interface TabsDescription {
  tabs: readonly TabRow[];
  /** Pages on which the tab bar shows. */
  pagesWithBar: readonly string[];
  /** Builds every stack at once, rather than at the tab's first visit. */
  buildsAllStacks?: boolean;
  /** A higher bar with a line that marks the tab in front. */
  isTall?: boolean;
}
