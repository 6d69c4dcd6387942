/*
 * Lays out one note as a row of three columns: the cover, the author with the title, and the count
 * above the button. It keeps no state: the parent passes in all that is shown, and a press only
 * calls `onDownload`. The red dot is laid over the row, so it takes no room from the columns.
 */
import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { BRAND, Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';

interface NoteRowProps {
  /**
   * Without an image, or with an empty string, the cover shows an icon and a text instead.
   */
  image?: string;
  author?: string;
  title: string;
  /** A text above the button, such as the number of downloads. */
  count?: string;
  hasDot?: boolean;
  /**
   * Replaces the translated default label, both on the button and in its accessible name.
   */
  buttonText?: string;
  onDownload: () => void;
}

/** A study note, with its cover and a button that opens it. */
export const NoteRow = ({ image, author, title, count, hasDot, buttonText, onDownload }: NoteRowProps) => {
  // Kept in a constant because it is used twice. The accessible name adds the title, so that the
  // buttons of several rows can be told apart by a screen reader. Only null or undefined selects
  // the default; an empty string would leave the button blank.
  const download = buttonText ?? t('Tab4_Student.StudentNote.freeDownload');
  return (
    <View style={styles.row}>
      <View style={styles.cover}>
        {image ? (
          <Image source={image} alt="" contentFit="contain" style={StyleSheet.absoluteFill} />
        ) : (
          <>
            <Icon name="icon_no_image" size={32} />
            <ButtonsRow size={Sizes.T9} color={Colors.RegularGray} tx="Tab4_Student.StudentNote.nopic" />
          </>
        )}
      </View>
      <View style={styles.about}>
        <Icon name="btn_tab_note_selected" size={22} color={BRAND} />
        {author ? (
          <ButtonsRow bold color={Colors.DarkGray} numberLines={2}>
            {author}
          </ButtonsRow>
        ) : null}
        <ButtonsRow size={Sizes.T6} color={Colors.ContentGray}>
          {title}
        </ButtonsRow>
      </View>
      <View style={styles.end}>
        <ButtonsRow size={Sizes.T8} color={Colors.RegularGray}>
          {count}
        </ButtonsRow>
        <Buttons aria-label={`${download} ${title}`} style={styles.button} hitSlop={6} onPress={onDownload}>
          <ButtonsRow bold size={Sizes.T7} color={Colors.white}>
            {download}
          </ButtonsRow>
        </Buttons>
      </View>
      {hasDot && <View style={styles.dot} />}
    </View>
  );
};

/**
 * `cover` needs its fixed width, as the image fills it absolutely and gives it no size of its own.
 * Its `overflow` clips the image to the rounded corners.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 150,
    marginHorizontal: 16,
    paddingVertical: 14,
    flexDirection: 'row',
    gap: 14,
    borderBottomWidth: 1,
    borderBottomColor: Colors.horizontalDivider,
  },
  cover: {
    width: 96,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: Colors.Background1,
  },
  about: { flex: 1, justifyContent: 'center', gap: 4 },
  end: { alignItems: 'center', justifyContent: 'flex-end', gap: 6 },
  button: {
    height: 32,
    paddingHorizontal: 14,
    borderRadius: 16,
    justifyContent: 'center',
    backgroundColor: BRAND,
  },
  dot: {
    position: 'absolute',
    top: 14,
    right: 0,
    width: 8,
    height: 8,
    borderRadius: 4,
    backgroundColor: Colors.NotificationRed,
  },
});
