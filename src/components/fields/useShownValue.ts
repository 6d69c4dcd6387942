import { useState } from 'react';

/**
 * What a control shows: the value that it was set to since its owner last drew it, or else the owner's.
 * Takes the control's own props, which are new each time the owner draws.
 */
export const useShownValue = <Value>(props: { value?: Value }) => {
  const [own, setOwn] = useState<{ value: Value; props: object }>();
  const setShown = (value: Value) => setOwn({ value, props });
  return [own?.props === props ? own.value : props.value, setShown] as const;
};
