import type { ComponentType } from 'react';
import { applicationsScreens } from '@/pages/applications/screens';
import { applyScreens } from '@/pages/apply/screens';
import { authScreens } from '@/pages/auth/screens';
import { caseListScreens } from '@/pages/caselist/screens';
import { chatListsScreens } from '@/pages/chatlists/screens';
import { createCaseScreens } from '@/pages/createcase/screens';
import { helpScreens } from '@/pages/help/screens';
import { liveCourseScreens } from '@/pages/livecourse/screens';
import { onboardingScreens } from '@/pages/onboarding/screens';
import { rewardsScreens } from '@/pages/rewards/screens';
import { studentAccountScreens } from '@/pages/studentaccount/screens';
import { studentHomeScreens } from '@/pages/studenthome/screens';
import { studentWalletScreens } from '@/pages/studentwallet/screens';
import { tutorAccountScreens } from '@/pages/tutoraccount/screens';
import { tutorProfileScreens } from '@/pages/tutorprofile/screens';
import { tutorSearchScreens } from '@/pages/tutorsearch/screens';
import { tutorWalletScreens } from '@/pages/tutorwallet/screens';

/** A page, whose module is loaded when it is first opened. */
export type ScreenGetter = () => ComponentType;

/** The pages of every feature by the name of their screen: a feature adds its list here. */
export const screens = {
  ...caseListScreens,
  ...applyScreens,
  ...applicationsScreens,
  ...authScreens,
  ...helpScreens,
  ...rewardsScreens,
  ...tutorSearchScreens,
  ...tutorProfileScreens,
  ...onboardingScreens,
  ...liveCourseScreens,
  ...studentHomeScreens,
  ...tutorAccountScreens,
  ...tutorWalletScreens,
  ...studentWalletScreens,
  ...studentAccountScreens,
  ...createCaseScreens,
  ...chatListsScreens,
} satisfies Record<string, ScreenGetter>;

export type ScreenName = keyof typeof screens;

const byName: Partial<Record<string, ScreenGetter>> = screens;

/** For a name that no type has checked. */
export const screenNamed = (name: string): ScreenGetter => {
  const screen = byName[name];
  if (!screen) throw new Error(`There is no screen ${name}`);
  return screen;
};
