import { StyleSheet, View } from 'react-native';
import { BRAND, Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { Portrait } from '@/img/Portrait';
import { Buttons } from '../buttons/Buttons';
import { Sizes } from '../Sizes';
import type { Sex } from '../sheets/ModalSexSelector';
import { ButtonsRow } from '../text/ButtonsRow';

const LABELS = { M: 'TutorSexPage.m', F: 'TutorSexPage.f' } as const;

type Figure = keyof typeof LABELS;

const SIZE = 92;
const PORTRAIT = 82;

interface SexChoiceProps {
  sex: Sex;
  choose: (sex: Figure) => void;
  /** The figures from left to right. */
  order?: readonly Figure[];
  /** Writes under each figure what it stands for. */
  hasCaptions?: boolean;
}

/** Two figures, one of which is chosen. */
export const SexChoice = ({ sex, choose, order = ['M', 'F'], hasCaptions }: SexChoiceProps) => (
  <View role="radiogroup" style={styles.row}>
    {order.map((id) => {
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
          <View style={[styles.figure, isChosen && styles.chosen]}>
            <View style={styles.portrait}>
              <Portrait sex={id} size={PORTRAIT} />
            </View>
            {isChosen && (
              <View style={styles.tick}>
                <Icon name="icon_green_tick" size={24} />
              </View>
            )}
          </View>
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
  figure: {
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    borderWidth: 2,
    borderColor: '#D9F2EF',
    alignItems: 'center',
    justifyContent: 'center',
  },
  portrait: { borderRadius: PORTRAIT / 2, overflow: 'hidden', backgroundColor: Colors.LogoLight },
  chosen: { borderColor: BRAND },
  tick: { position: 'absolute', right: -2, bottom: -2 },
});
