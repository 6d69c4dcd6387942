import { useParams } from '@/managers/useParams';
import { AppStatusManager } from '@/session/AppStatusManager';
import { screenNamed } from './screens';

const Screen = ({ name }: { name: string }) => {
  const Page = screenNamed(name)();
  return <Page />;
};

export const AccountTransactionListByRole = () => (
  <Screen
    name={
      AppStatusManager.getUserType() === 'TUTOR'
        ? 'AccountTransactionListPage'
        : 'AccountTransactionListPageStudent'
    }
  />
);

/** Lets developers and journeys see a screen that has no route. */
export const ScreenByName = () => <Screen name={useParams<'ScreenByName'>().screenName} />;
