/*
 * Draws a wrapping grid of radio chips that is cut to its first row until the arrow unfolds it.
 * The parent owns the choice: a press only hands the chip's id to `onSelect`, and the highlight
 * follows `selected`. Whether the bar is unfolded is its own state.
 */
import { useState } from 'react';
import { LayoutAnimation, StyleSheet, View } from 'react-native';
import { BRAND, Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { Buttons } from '../buttons/Buttons';
import { Sizes } from '../Sizes';
import { ButtonsRow } from '../text/ButtonsRow';

/**
 * Tied to the 20% width of `place`: a change of one without the other breaks the rows.
 */
const IN_A_ROW = 5;
const ROW_HEIGHT = 40;
const IDLE = '#627674';

interface SubjectChipBarProps {
  /** The dot is hidden while the chip is selected. */
  chips: readonly { id: string; name: string; hasDot?: boolean }[];
  selected?: string;
  onSelect: (id: string) => void;
}

/** Subjects to choose from, five in a row. An arrow shows the other rows. */
export const SubjectChipBar = ({ chips, selected, onSelect }: SubjectChipBarProps) => {
  // Starts unfolded if the selected chip would be out of sight, so from index 5 on. With no match
  // the index is -1 and the bar starts folded. A later change of `selected` doesn't unfold it.
  const [isUnfolded, setIsUnfolded] = useState(chips.findIndex(({ id }) => id === selected) >= IN_A_ROW);
  const toggle = () => {
    // Must come before the state changes, because it animates the next layout.
    LayoutAnimation.easeInEaseOut();
    setIsUnfolded(!isUnfolded);
  };
  // The row count isn't rounded, and the added 1 makes room for a last row that is only partly
  // filled. Twelve chips give 40 * 3.4 = 136, enough for their three rows of 120.
  return (
    <View style={[styles.bar, { height: ROW_HEIGHT * (isUnfolded ? chips.length / IN_A_ROW + 1 : 1) }]}>
      <View role="radiogroup" style={styles.chips}>
        {(isUnfolded ? chips : chips.slice(0, IN_A_ROW)).map(({ id, name, hasDot }) => (
          <Buttons
            key={id}
            role="radio"
            aria-checked={id === selected}
            viewStyles={styles.place}
            style={[styles.chip, id === selected && styles.selected]}
            hitSlop={5}
            onPress={() => onSelect(id)}
          >
            <ButtonsRow size={Sizes.T7} color={id === selected ? Colors.white : IDLE} numberLines={1}>
              {name}
            </ButtonsRow>
            {hasDot && id !== selected && <View style={styles.dot} />}
          </Buttons>
        ))}
      </View>
      {chips.length > IN_A_ROW && (
        <Buttons
          aria-label={t('Kit.allSubjects')}
          aria-expanded={isUnfolded}
          style={styles.arrow}
          onPress={toggle}
        >
          <Icon name={isUnfolded ? 'icon_collapse_grey' : 'icon_expand_grey'} size={18} />
        </Buttons>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  bar: { paddingHorizontal: 8, flexDirection: 'row', backgroundColor: Colors.white },
  chips: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignContent: 'flex-start' },
  place: { width: '20%', height: ROW_HEIGHT, paddingHorizontal: 2, justifyContent: 'center' },
  chip: { height: 30, borderRadius: 15, alignItems: 'center', justifyContent: 'center' },
  selected: { backgroundColor: BRAND },
  dot: {
    position: 'absolute',
    top: 2,
    right: 6,
    width: 7,
    height: 7,
    borderRadius: 4,
    backgroundColor: Colors.NotificationRed,
  },
  arrow: { width: 32, height: ROW_HEIGHT, alignItems: 'center', justifyContent: 'center' },
});
