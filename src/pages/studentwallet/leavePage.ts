import { goBackPast, goBackTo, isPageOpen } from '@/managers/navigation';
import type { PageKey } from '@/managers/routeParams';

/** Returns to the page of `go_back_key`, else to the opener; unless the opener's callback has already led away. */
export const leavePage = (pageKey: PageKey, go_back_key?: PageKey): void => {
  if (!isPageOpen(pageKey)) return;
  if (isPageOpen(go_back_key)) goBackTo(go_back_key);
  else goBackPast(pageKey);
};
