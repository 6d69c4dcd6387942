/** An open file: `offset` is the place of the next byte to be read or written. */
interface OpenFile {
  offset: number | null;
  size: number | null;
  readBytesSync(length: number): Uint8Array;
  writeBytesSync(bytes: Uint8Array): void;
}

const HEAD = 8;
/** Boxes with further boxes inside. */
const GROUPS = ['moov', 'trak'];
/** Boxes with facts about the film, such as where it was taken. Players don't need them. */
const FACTS = ['udta', 'meta'];
const EMPTY_BOX = [...'free'].map((letter) => letter.charCodeAt(0));

const viewOf = ({ buffer, byteOffset }: Uint8Array) => new DataView(buffer, byteOffset);

/**
 * Wipes out what a camera has written into an MP4 or MOV file about the film. Such a file consists of boxes, each with
 * its length and name first. No box moves, so the film still plays.
 */
export const eraseVideoFacts = (file: OpenFile, start = 0, end = file.size ?? 0): void => {
  for (let place = start; place + HEAD <= end; ) {
    file.offset = place;
    const head = file.readBytesSync(HEAD);
    const name = String.fromCharCode(...head.subarray(4));
    let length = viewOf(head).getUint32(0);
    // The length of a large box follows its name.
    if (length === 1) length = Number(viewOf(file.readBytesSync(HEAD)).getBigUint64(0));
    if (length < HEAD || place + length > end) return;
    if (GROUPS.includes(name)) eraseVideoFacts(file, place + HEAD, place + length);
    if (FACTS.includes(name)) {
      const empty = new Uint8Array(length - 4);
      empty.set(EMPTY_BOX);
      file.offset = place + 4;
      file.writeBytesSync(empty);
    }
    place += length;
  }
};
