import { type CSSProperties, useEffect, useEffectEvent, useRef, useState } from 'react';
import { createPortal } from 'react-dom';
import { onHardwareBack } from '@/platform/hardwareBack';
import type { OverlayProps } from './overlayProps';
import { useMakesWay } from './useMakesWay';

export const overlayInsets = { top: 0, bottom: 0 };

/**
 * Only the layer on top gets the Escape key and the focus, and is read by screen readers. It gives them back as soon
 * as it begins to close. The modal of React Native for Web would do that only after it is gone.
 */
export const Overlay = ({ isOnTop, onBack, label, children }: OverlayProps) => {
  const layer = useRef<HTMLDivElement>(null);
  const isAside = useMakesWay();
  const isInFront = isOnTop && !isAside;
  const [opener] = useState(() => document.activeElement);
  const goBack = useEffectEvent(onBack);

  useEffect(() => {
    const node = layer.current;
    if (!isInFront || !node) return undefined;
    const hasFocus = () => node.contains(document.activeElement);
    const keepFocus = () => {
      if (!hasFocus() && !document.activeElement?.closest('[aria-modal]:not([aria-hidden=true])'))
        node.focus();
    };
    keepFocus();
    document.addEventListener('focusin', keepFocus);
    const releaseBack = onHardwareBack(() => {
      goBack();
      return true;
    });
    return () => {
      releaseBack();
      document.removeEventListener('focusin', keepFocus);
      const isFocusFree = hasFocus() || document.activeElement === document.body;
      if (isFocusFree && opener instanceof HTMLElement) opener.focus({ preventScroll: true });
    };
  }, [isInFront, opener]);

  return createPortal(
    <div
      ref={layer}
      role="dialog"
      aria-modal
      aria-label={label}
      aria-hidden={!isInFront}
      tabIndex={-1}
      style={isAside ? HIDDEN : SCREEN}
    >
      {children}
    </div>,
    document.body,
  );
};

const SCREEN: CSSProperties = {
  position: 'fixed',
  inset: 0,
  zIndex: 9999,
  display: 'flex',
  flexDirection: 'column',
  outline: 'none',
};

const HIDDEN: CSSProperties = { ...SCREEN, display: 'none' };
