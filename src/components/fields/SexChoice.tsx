/*
 * Shows the figures as a radio group and leaves the choice to the caller: a tap calls `choose`,
 * and the highlight follows only when a new `sex` comes in.
 */
import { StyleSheet, View } from 'react-native';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Buttons } from '../buttons/Buttons';
import { Sizes } from '../Sizes';
import type { Sex } from '../sheets/ModalSexSelector';
import { ButtonsRow } from '../text/ButtonsRow';
import { SexFigure } from './SexFigure';

/**
 * Translation keys. The keys of this object also make up the type `Figure`, so an entry added here
 * is allowed in `order` and `choose` too.
 */
const LABELS = { M: 'TutorSexPage.m', F: 'TutorSexPage.f' } as const;

type Figure = keyof typeof LABELS;

interface SexChoiceProps {
  /**
   * If it equals none of the ids in `order`, no figure is marked as chosen.
   */
  sex: Sex;
  /**
   * Called at each tap, even on the figure that is already chosen.
   */
  choose: (sex: Figure) => void;
  /** The figures from left to right. */
  order?: readonly Figure[];
  /** Shows a caption below each figure. */
  hasCaptions?: boolean;
}

/** Two figures, of which one can be chosen. */
export const SexChoice = ({ sex, choose, order = ['M', 'F'], hasCaptions }: SexChoiceProps) => (
  <View role="radiogroup" style={styles.row}>
    {order.map((id) => {
      // Serves both as the name for screen readers, which is there even without captions, and as
      // the caption.
      const label = LABELS[id];
      const isChosen = sex === id;
      return (
        <Buttons
          key={id}
          role="radio"
          aria-checked={isChosen}
          aria-label={t(label)}
          style={styles.choice}
          onPress={() => choose(id)}
        >
          <SexFigure sex={id} size={92} isChosen={isChosen} />
          {hasCaptions && (
            <ButtonsRow size={Sizes.T6} color={isChosen ? Colors.Logo : Colors.TagGrey} tx={label} />
          )}
        </Buttons>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: 36 },
  choice: { alignItems: 'center', gap: 8 },
});
