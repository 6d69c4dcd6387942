import { useRoute } from '@react-navigation/native';
import type { PageKey, Route, RouteParams } from './routeParams';

type Given<Params> = undefined extends Params ? Partial<NonNullable<Params>> : Params;

const NONE = {};

/** The parameters of the page: `const { ID } = useParams<'CaseInfo'>()`. */
export const useParams = <Name extends Route>() => (useRoute().params ?? NONE) as Given<RouteParams[Name]>;

/** The key of this page. Pass it on as `go_back_key`, so that a later page can return to this one. */
export const usePageKey = (): PageKey => useRoute().key;

/** The route of the page that calls it. A page can have several. */
export const useRouteName = () => useRoute().name as Route;
