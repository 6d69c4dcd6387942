import { useParams } from '@/managers/useParams';
import { screens } from './screens';

const byName: Partial<Record<string, (typeof screens)[keyof typeof screens]>> = screens;

/** Shows a screen that has no route, for developers and journeys. */
export const ScreenByName = () => {
  const { screenName } = useParams<'ScreenByName'>();
  const screen = byName[screenName];
  if (!screen) throw new Error(`There is no screen ${screenName}`);
  const Page = screen();
  return <Page />;
};
