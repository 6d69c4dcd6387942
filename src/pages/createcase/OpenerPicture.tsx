import { useState } from 'react';
import { ModalImagePreview } from '@/components/media/ModalImagePreview';

/** The picture of the banner that opened the page. It covers the page until it is closed or fails to load. */
export const OpenerPicture = ({ imageUrl }: { imageUrl?: string }) => {
  const [isVisible, setIsVisible] = useState(true);
  const close = () => setIsVisible(false);
  if (!imageUrl) return null;
  return <ModalImagePreview visible={isVisible} image={imageUrl} onRequestClose={close} onFailure={close} />;
};
