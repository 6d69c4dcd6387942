import type { Ref } from 'react';
import { type FloatingButtonHandle, useSlideAside } from './useSlideAside';

/** The tutor's floating button for offers. It is switched off, so it draws nothing; pages still call its methods. */
export const ButtonJetso = ({ ref }: { ref?: Ref<FloatingButtonHandle> }) => {
  useSlideAside(ref);
  return null;
};
