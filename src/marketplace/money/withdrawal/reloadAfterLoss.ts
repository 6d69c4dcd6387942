import type { Load } from '@/components/loading/useLoad';

/**
 * Loads the balance again after a withdrawal without a reply. The platform's records may show it some seconds later, and
 * the old balance would invite the user to withdraw again.
 */
export const reloadAfterLoss = <Value>(
  load: Pick<Load<Value>, 'value' | 'expect' | 'reload'>,
  availableIn: (value: Value) => number,
): void => {
  const { value } = load;
  if (value !== undefined) load.expect((now) => availableIn(now) < availableIn(value));
  load.reload();
};
