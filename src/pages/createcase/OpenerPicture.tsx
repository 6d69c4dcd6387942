import { useState } from 'react';
import { ModalImagePreview } from '@/components/media/ModalImagePreview';

/** The picture of the banner that opened the page, shown over it until it is closed. One that can't be loaded isn't. */
export const OpenerPicture = ({ imageUrl }: { imageUrl?: string }) => {
  const [isVisible, setIsVisible] = useState(true);
  const close = () => setIsVisible(false);
  if (!imageUrl) return null;
  return <ModalImagePreview visible={isVisible} image={imageUrl} onRequestClose={close} onFailure={close} />;
};
