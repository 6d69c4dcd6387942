/*
 * Lists actions as rows of a titled sheet and hands the id of the tapped row to the caller. It
 * holds no state: the caller decides when the sheet shows and which rows it has. A tap doesn't
 * close the sheet here, so a caller can leave it open while it asks further questions. Both ways
 * of cancelling run the same `onClose`.
 */
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Sizes } from '@/components/Sizes';
import { Sheet, SheetWord } from '@/components/sheets/Sheet';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { getRelativelyWidth } from '@/tools/layout';
import { ROW_HEIGHT, RowList } from '../RowList';

export interface MenuEntry<Id> {
  /**
   * Serves as the React key too, so two entries of one menu must not share an id.
   */
  id: Id;
  name: string;
  isShowRedDot?: boolean;
}

interface MenuSheetProps<Id> {
  isVisible: boolean;
  title: string;
  entries: readonly MenuEntry<Id>[];
  onPress: (id: Id) => void;
  onClose: () => void;
}

/** A sheet with one action in each row. */
export const MenuSheet = <Id extends string>({
  isVisible,
  title,
  entries,
  onPress,
  onClose,
}: MenuSheetProps<Id>) => (
  <Sheet
    isVisible={isVisible}
    cancel={onClose}
    title={title}
    left={<SheetWord text={t('General.cancel')} onPress={onClose} />}
  >
    <RowList>
      {entries.map(({ id, name, isShowRedDot }) => (
        <Buttons key={id} viewStyles={styles.ground} style={styles.row} onPress={() => onPress(id)}>
          {isShowRedDot && <View style={styles.dot} />}
          <ButtonsRow color={Colors.MediumGrey}>{name}</ButtonsRow>
        </Buttons>
      ))}
    </RowList>
  </Sheet>
);

/**
 * The red dot sits at half this padding and is positioned absolutely, so a row's name stays in the
 * same place with or without it.
 */
const SIDE = getRelativelyWidth(Sizes.paddingLeft);

const styles = StyleSheet.create({
  ground: { backgroundColor: Colors.white },
  row: { height: ROW_HEIGHT, paddingHorizontal: SIDE, justifyContent: 'center' },
  dot: {
    position: 'absolute',
    left: SIDE / 2,
    width: 8,
    height: 8,
    borderRadius: 4,
    backgroundColor: Colors.NotificationRed,
  },
});
