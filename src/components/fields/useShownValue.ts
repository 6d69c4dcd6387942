import { useState } from 'react';

/**
 * The value that a control shows: the one that the user has just chosen, until the parent draws the control again;
 * then the parent's `value`. Pass the control's own `props`: they are a new object each time the parent draws it.
 */
export const useShownValue = <Value>(props: { value?: Value }) => {
  const [own, setOwn] = useState<{ value: Value; props: object }>();
  const setShown = (value: Value) => setOwn({ value, props });
  return [own?.props === props ? own.value : props.value, setShown] as const;
};
