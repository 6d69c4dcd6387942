/*
 * Lets the user choose a photo or a PDF and hands it to the sending code, which adds the bubble
 * and uploads the file. When nothing is chosen, nothing is sent.
 */
import { refusalOf } from '@/components/media/mediaFiles';
import { picturesRefusedDialog } from '@/components/media/refusedDialog';
import { t } from '@/i18n/Translations';
import { mediaPicker } from '@/platform/mediaPicker';
import type { Room } from '../room/Room';
import { setImage, setPDF } from './sending';

export const getImage = async (room: Room): Promise<void> => {
  if (!(await room.whileOpen(mediaPicker.requestPhotos()))) return room.openDialog(picturesRefusedDialog());
  const uri = await mediaPicker.pickFromLibrary({ isVideo: false, allowsEditing: true, aspect: [200, 200] });
  if (uri) setImage(room, uri);
};

export const getFile = async (room: Room): Promise<void> => {
  const file = await mediaPicker.pickFile((chosen) => refusalOf(chosen, 'pdf'));
  // A string here isn't a file but the translation key of an error to show.
  if (typeof file === 'string') room.showError(t(file));
  else if (file) setPDF(room, file.uri, file.name);
};
