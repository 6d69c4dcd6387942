import { useEffect, useEffectEvent } from 'react';
import { Modal } from 'react-native';
import { onHardwareBack } from '@/platform/hardwareBack';
import { systemInsets } from '@/platform/screen';
import { AboveKeyboard } from './AboveKeyboard';
import type { OverlayProps } from './Overlay';

export const overlayInsets = systemInsets;

/** The Escape key comes through `onHardwareBack` alone: given to the modal as well, it would close two layers. */
export const Overlay = ({ onBack, onShow, label, children }: OverlayProps) => {
  const goBack = useEffectEvent(onBack);
  useEffect(
    () =>
      onHardwareBack(() => {
        goBack();
        return true;
      }),
    [],
  );
  return (
    <Modal transparent onShow={onShow} aria-label={label}>
      <AboveKeyboard>{children}</AboveKeyboard>
    </Modal>
  );
};
