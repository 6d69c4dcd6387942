/*
 * Shows a pill that opens a booklet in a PDF reader mounted beside it.
 */
import { useRef } from 'react';
import { View } from 'react-native';
import { ModalPDFReader, type ModalPDFReaderHandle } from '@/components/media/ModalPDFReader';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { Pill } from './Pill';
import { words } from './words';

interface BookletButtonProps {
  address: string;
  isOutlined?: boolean;
  event?: string;
}

export const BookletButton = ({ address, isOutlined, event }: BookletButtonProps) => {
  const reader = useRef<ModalPDFReaderHandle>(null);
  const open = () => {
    // The event is logged on a tap even if the reader isn't mounted yet; in that case the optional
    // call below does nothing.
    if (event) AnalyticsManager.logEvent(event);
    reader.current?.openModal(address);
  };
  return (
    <View>
      <Pill text={words('booklet')} isOutlined={isOutlined} onPress={open} />
      <ModalPDFReader ref={reader} />
    </View>
  );
};
