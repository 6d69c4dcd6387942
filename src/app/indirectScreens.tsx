import { useParams } from '@/managers/useParams';
import { isTutor } from '@/session/role';
import { screenNamed } from './screens';

const Screen = ({ name }: { name: string }) => {
  const Page = screenNamed(name)();
  return <Page />;
};

export const AccountTransactionListByRole = () => (
  <Screen name={isTutor() ? 'AccountTransactionListPage' : 'AccountTransactionListPageStudent'} />
);

/** Lets developers and journeys see a screen that has no route. */
export const ScreenByName = () => <Screen name={useParams<'ScreenByName'>().screenName} />;
