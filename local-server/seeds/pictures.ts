/*
 * Draws the gift picture for inviting friends as a PNG of 160 by 144 and keeps it for later calls.
 */
import { Colors } from '@/config/Colors';
import { box, drawPng, ellipse } from '../drawing';

let invitation: Buffer | undefined;

/** A gift with a bow, for inviting friends. */
export const invitationPicture = (): Buffer => {
  // Draws on the first call only. Later calls get the same buffer, so a caller must not write to
  // it.
  invitation ??= drawPng(160, 144, [
    box(Colors.PrimaryGreen, [28, 64, 104, 72], 8),
    box(Colors.green, [28, 64, 104, 8]),
    box(Colors.Logo, [20, 44, 120, 24], 7),
    box(Colors.OrangeExtraLight, [71, 44, 18, 92]),
    ellipse(Colors.SecondaryOrange, [36, 16, 46, 25], 25),
    ellipse(Colors.OrangeExtraLight, [47, 23, 24, 11], 25),
    ellipse(Colors.SecondaryOrange, [78, 16, 46, 25], -25),
    ellipse(Colors.OrangeExtraLight, [89, 23, 24, 11], -25),
    ellipse(Colors.DimOrange, [70, 29, 20, 17]),
    // The ribbon behind the tab's yellow word.
    box(Colors.TousersDark, [16, 105, 128, 38], 19),
  ]);
  return invitation;
};
