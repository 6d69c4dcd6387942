import type { ApplicationsRoutes } from './applications';
import type { ApplyRoutes } from './apply';
import type { AuthRoutes } from './auth';
import type { CaseListRoutes } from './caselist';
import type { ChatListsRoutes } from './chatlists';
import type { ChatroomRoutes } from './chatroom';
import type { FrameRoutes } from './common';
import type { CreateCaseRoutes } from './createcase';
import type { HelpRoutes } from './help';
import type { LiveCourseRoutes } from './livecourse';
import type { OnboardingRoutes } from './onboarding';
import type { RewardsRoutes } from './rewards';
import type { StudentAccountRoutes } from './studentaccount';
import type { StudentHomeRoutes } from './studenthome';
import type { StudentWalletRoutes } from './studentwallet';
import type { TutorAccountRoutes } from './tutoraccount';
import type { TutorProfileRoutes } from './tutorprofile';
import type { TutorSearchRoutes } from './tutorsearch';
import type { TutorWalletRoutes } from './tutorwallet';

export type { PageKey, PageParams, TabParams } from './common';

/**
 * What each route takes, on the root stack and in the tabs' stacks alike; the feature that owns a route types it.
 * A parameter may be a callback, by which a page answers its opener.
 */
export type RouteParams = FrameRoutes &
  ApplicationsRoutes &
  ApplyRoutes &
  AuthRoutes &
  CaseListRoutes &
  ChatListsRoutes &
  ChatroomRoutes &
  CreateCaseRoutes &
  HelpRoutes &
  LiveCourseRoutes &
  OnboardingRoutes &
  RewardsRoutes &
  StudentAccountRoutes &
  StudentHomeRoutes &
  StudentWalletRoutes &
  TutorAccountRoutes &
  TutorProfileRoutes &
  TutorSearchRoutes &
  TutorWalletRoutes;

export type Route = keyof RouteParams;
