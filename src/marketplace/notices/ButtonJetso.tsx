import type { Ref } from 'react';
import { type FloatingButtonHandle, useSlideAside } from './useSlideAside';

/** The place of the tutor's floating offers button, which is switched off: pages move it, and it draws nothing. */
export const ButtonJetso = ({ ref }: { ref?: Ref<FloatingButtonHandle> }) => {
  useSlideAside(ref);
  return null;
};
