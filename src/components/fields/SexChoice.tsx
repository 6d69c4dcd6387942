import { StyleSheet, View } from 'react-native';
import { BRAND, Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { Buttons } from '../buttons/Buttons';
import { Sizes } from '../Sizes';
import type { Sex } from '../sheets/ModalSexSelector';
import { ButtonsRow } from '../text/ButtonsRow';

const FIGURES = {
  M: { icon: 'btn_tab_tutor_boy_selected', label: 'TutorSexPage.m' },
  F: { icon: 'btn_tab_tutor_girl_selected', label: 'TutorSexPage.f' },
} as const;

type Figure = keyof typeof FIGURES;

const SIZE = 92;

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
      const { icon, label } = FIGURES[id];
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
            <Icon name={icon} size={56} />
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
  chosen: { borderColor: BRAND },
  tick: { position: 'absolute', right: -2, bottom: -2 },
});
