import type { ComponentType } from 'react';
import { Icon } from '@/img/Icon';
import type { IconName } from '@/img/icons';
import type { TabIconProps } from './description';

/** The colour of the student's tab in front. */
export const MARKED = '#3BE2CB';
const UNMARKED = '#CBD5D4';

/** A tab's icon, with another picture while the tab is in front. */
export const tabIcon =
  (name: IconName, selected: IconName): ComponentType<TabIconProps> =>
  ({ focused }) => <Icon name={focused ? selected : name} size={22} />;

/** A student's tab icon: one drawing, which changes its colour when the tab is in front. */
export const studentTabIcon =
  (name: IconName): ComponentType<TabIconProps> =>
  ({ focused }) => <Icon name={name} size={28} color={focused ? MARKED : UNMARKED} />;
