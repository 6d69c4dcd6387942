import type { LibraryPhoto } from './photoLibrary';
import { redrawPhotos } from './photoScaling';
import { isRefused } from './refusedPermissions.web';

const PHOTOS = 45;

/**
 * Draws a picture of a sun over a hill. Every third one is in landscape format, and the first is as large as a
 * camera's.
 */
const drawPhoto = (place: number): LibraryPhoto => {
  const [width, height] = place === 0 ? [4032, 3024] : place % 3 === 0 ? [800, 600] : [600, 800];
  const canvas = Object.assign(document.createElement('canvas'), { width, height });
  const pen = canvas.getContext('2d');
  const disc = (color: string, x: number, y: number, radius: number) => {
    if (!pen) return;
    pen.fillStyle = color;
    pen.beginPath();
    pen.arc(x * width, y * height, radius * width, 0, 2 * Math.PI);
    pen.fill();
  };
  disc(`hsl(${place * 47} 70% 82%)`, 0.5, 0.5, 1);
  disc('#FFF6D5', 0.65, 0.35, 0.1);
  disc(`hsl(${place * 47} 45% 48%)`, 0.3, 1.2, 0.6);
  return { id: String(place), uri: canvas.toDataURL('image/jpeg', 0.7), width, height };
};

/** A browser can't list a device's photos, so it has an album of drawn ones. */
export const photoLibrary = {
  requestAccess: async (): Promise<boolean> => !isRefused('photos'),
  list: async (skip: number, count: number): Promise<LibraryPhoto[]> =>
    Array.from({ length: Math.min(count, PHOTOS - skip) }, (_, place) => drawPhoto(skip + place)),
  /** The album never changes. */
  onChange: (_listener: () => void) => () => {},
  read: redrawPhotos,
};
