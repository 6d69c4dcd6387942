import { goBackPast, goBackTo, isPageOpen } from '@/managers/navigation';
import type { PageKey } from '@/managers/routeParams';

/** Goes back to the page of `go_back_key`, or else one page, unless the opener's callback has done so already. */
export const leavePage = (pageKey: PageKey, go_back_key?: PageKey): void => {
  if (!isPageOpen(pageKey)) return;
  if (isPageOpen(go_back_key)) goBackTo(go_back_key);
  else goBackPast(pageKey);
};
