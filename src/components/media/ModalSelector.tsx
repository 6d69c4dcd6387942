/*
 * Lets the user pick one item from a sheet of sources and hands its local address to the caller.
 * The camera, library and file rows run through `choose`, which hides the sheet, waits for the
 * pick and acts on its outcome; the recorder opens a modal of its own instead. The sheet shows
 * only while `isOpen` is true and `isChoosing` is false, so it can be hidden for a pick without
 * being closed. The tag given on opening is kept in state and goes back with the item, except for
 * PDF documents.
 */
import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import type { IconName } from '@/img/icons';
import { mediaPicker } from '@/platform/mediaPicker';
import { whileSameUser } from '@/session/whileSameUser';
import { getRelativelyWidth } from '@/tools/layout';
import { Buttons } from '../buttons/Buttons';
import { AlertsModal, type AlertsModalHandle } from '../dialogs/AlertsModal';
import type { AlertsModalOptions } from '../dialogs/dialog';
import type { ModalHandle } from '../layers/useModalHandle';
import { Sizes } from '../Sizes';
import { Sheet, SheetWord } from '../sheets/Sheet';
import { SheetOpener } from '../sheets/SheetOpener';
import { ButtonsRow } from '../text/ButtonsRow';
import { ModalAudioRecorder } from './ModalAudioRecorder';
import { type FileKind, refusalOf } from './mediaFiles';
import { picturesRefusedDialog } from './refusedDialog';
import { unreadableDialog } from './unreadableDialog';

export interface ModalSelectorHandle {
  /** `metaData` is passed back with the chosen item. */
  openModal(metaData?: string): void;
  /**
   * Closes the sheet without calling `onCancel`.
   */
  closeModal(): void;
}

export interface ModalSelectorProps {
  /** Called with the local address of the chosen item; for a PDF document `setPDF` is called. */
  setImage?: (uri: string, metaData?: string) => void;
  setPDF?: (uri: string, name: string) => void;
  /** Called when the user closes the sheet without choosing anything. */
  onCancel?: () => void;
  title?: string;
  /** Shown on the page. A tap on it opens the sheet. */
  button?: ReactNode;
  onPress?: () => void;
  /**
   * False renders nothing, neither the button nor the sheet. The handle still changes the state
   * then, so a sheet opened meanwhile appears when this turns true.
   */
  isVisible?: boolean;
  isShowAudioRecorder?: boolean;
  isHideTakeImage?: boolean;
  isShowFile?: boolean;
  /**
   * Adds a row of its own, independent of `isShowFile`. Its file goes to `setPDF`, without
   * `metaData`.
   */
  PDFAllowed?: boolean;
  allowsEditing?: boolean;
  /** Makes the photo library offer videos, not pictures. */
  isVideo?: boolean;
  /** The proportions to which a picture from the library is cropped. */
  aspect?: [number, number];
  ref?: Ref<ModalSelectorHandle>;
}

/** What follows a choice: a function that passes the item on, a dialog to show, or nothing if the user cancelled. */
type Outcome = (() => void) | AlertsModalOptions | undefined;

/**
 * Only the proportion counts: 200 to 200 crops to 1:1.
 */
const SQUARE: [number, number] = [200, 200];

/** A sheet to choose one photo, video, file or voice clip. It uploads nothing. */
export const ModalSelector = ({
  setImage,
  setPDF,
  onCancel,
  title,
  button,
  onPress,
  isVisible = true,
  isShowAudioRecorder,
  isHideTakeImage,
  isShowFile,
  PDFAllowed,
  allowsEditing = true,
  isVideo = false,
  aspect = SQUARE,
  ref,
}: ModalSelectorProps) => {
  const [isOpen, setIsOpen] = useState(false);
  const [isChoosing, setIsChoosing] = useState(false);
  const [metaData, setMetaData] = useState<string>();
  const dialog = useRef<AlertsModalHandle>(null);
  const recorder = useRef<ModalHandle>(null);

  const openModal = (tag?: string) => {
    setMetaData(tag);
    // An earlier pick may still be pending, and would otherwise keep the reopened sheet hidden.
    setIsChoosing(false);
    setIsOpen(true);
  };
  const closeModal = () => setIsOpen(false);
  const cancel = () => {
    closeModal();
    onCancel?.();
  };
  // Must stay above the early return, since React needs the same hooks in the same order on every
  // render.
  useImperativeHandle(ref, () => ({ openModal, closeModal }));
  if (!isVisible) return null;

  /** Hides the sheet while a screen of the system is open, and shows it again if nothing was chosen. */
  const choose = async (pick: () => Promise<Outcome>) => {
    setIsChoosing(true);
    const comeBack = () => setIsChoosing(false);
    // A rejected pick is turned into the result of `unreadableDialog`, so it is handled below like
    // any other outcome.
    const outcome = await whileSameUser(pick().catch(unreadableDialog));
    // The sheet stays hidden behind the dialog. `isOpen` is still true, so the sheet returns once
    // the dialog calls `cancel`, which stands after the spread to replace one in the outcome.
    if (typeof outcome === 'object') return dialog.current?.openModal({ ...outcome, cancel: comeBack });
    // With an item, `isOpen` turns false before the hiding ends, so the sheet doesn't show again.
    // After a cancelled pick `isOpen` stays true, and `comeBack` alone brings the sheet back. The
    // item is passed on last, so a callback that opens the sheet anew isn't undone by this
    // closing.
    if (outcome) closeModal();
    comeBack();
    outcome?.();
  };

  // Returns a function rather than calling `setImage` at once, so that `choose` can close the
  // sheet first. No address means the user cancelled. The tag is the one from the render in which
  // the row was tapped, even if the sheet is reopened with another during the pick.
  const handOver = (uri: string | undefined): Outcome => (uri ? () => setImage?.(uri, metaData) : undefined);

  const takeImage = async () =>
    (await mediaPicker.requestCamera())
      ? handOver(await mediaPicker.takePhoto(allowsEditing))
      : picturesRefusedDialog();
  const getImage = async () =>
    (await mediaPicker.requestPhotos())
      ? handOver(await mediaPicker.pickFromLibrary({ isVideo, allowsEditing, aspect }))
      : picturesRefusedDialog();
  const getFile = async (kind: FileKind): Promise<Outcome> => {
    const file = await mediaPicker.pickFile((chosen) => refusalOf(chosen, kind));
    if (!file) return undefined;
    // A string is the key of a text that is shown as the reason for the refusal; a chosen file is
    // an object.
    if (typeof file === 'string')
      return { title: t('General.error'), content: t(file), middleWord: t('General.confirm') };
    return kind === 'pdf' ? () => setPDF?.(file.uri, file.name) : handOver(file.uri);
  };

  return (
    <>
      <SheetOpener openModal={openModal} onPress={onPress}>
        {button}
      </SheetOpener>
      <Sheet
        isVisible={isOpen && !isChoosing}
        cancel={cancel}
        title={title}
        left={<SheetWord text={t('General.cancel')} onPress={cancel} />}
      >
        {isShowAudioRecorder && (
          <Source
            isRuled
            label={t('General.record')}
            icon="icon_chatroom_mic"
            onPress={() => {
              // This way skips `choose`: the sheet is really closed, `onCancel` isn't called, and
              // nothing here reopens the sheet after the recorder. The recorder is rendered beside
              // the sheet, not in it, so it outlasts the closing.
              closeModal();
              recorder.current?.openModal();
            }}
          />
        )}
        {!isHideTakeImage && (
          <Source
            isRuled
            label={t('General.takePhoto')}
            icon="icon_camera"
            onPress={() => choose(takeImage)}
          />
        )}
        <Source
          isRuled={isShowFile || PDFAllowed}
          label={t('General.fromAlbum')}
          icon="icon_picture"
          onPress={() => choose(getImage)}
        />
        {isShowFile && (
          <Source
            label={t('General.fromFolder')}
            icon="icon_attachment"
            onPress={() => choose(() => getFile('media'))}
          />
        )}
        {PDFAllowed && (
          <Source label="PDF" icon="icon_attachment" onPress={() => choose(() => getFile('pdf'))} />
        )}
      </Sheet>
      {isShowAudioRecorder && <ModalAudioRecorder ref={recorder} metaData={metaData} upload={setImage} />}
      <AlertsModal ref={dialog} />
    </>
  );
};

interface SourceProps {
  label: string;
  icon: IconName;
  /** Draws a line below. */
  isRuled?: boolean;
  onPress: () => void;
}

/**
 * One row of the sheet, with the label on the left and the icon on the right.
 */
const Source = ({ label, icon, isRuled, onPress }: SourceProps) => (
  <Buttons style={[styles.source, isRuled && styles.ruled]} onPress={onPress}>
    <ButtonsRow color={Colors.Matterhorn}>{label}</ButtonsRow>
    <Icon name={icon} size={22} />
  </Buttons>
);

const styles = StyleSheet.create({
  source: {
    height: 45,
    paddingHorizontal: getRelativelyWidth(Sizes.paddingLeft),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  ruled: { borderBottomWidth: 1, borderBottomColor: Colors.LightGray },
});
