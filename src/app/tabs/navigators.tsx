import { studentTabs } from './studentTabs';
import { TabNavigator } from './TabNavigator';
import { guestTutorTabs, tutorTabs } from './tutorTabs';

/** Main pages of a logged-in tutor. */
export const AppTutorAfterLogin = () => <TabNavigator description={tutorTabs} />;

/** Main pages of a tutor who isn't logged in. */
export const AppTutor = () => <TabNavigator description={guestTutorTabs} />;

/** Main pages of students, logged in or not. */
export const AppStudent = () => (
  <TabNavigator
    description={{ ...studentTabs, tabs: studentTabs.tabs.filter((tab) => tab.isShown?.() ?? true) }}
  />
);
