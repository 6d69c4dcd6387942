/*
 * Draws two round buttons that act as a radio group. The choice is held by the caller: a press
 * only reports the id through choose, and the ring and tick move when the new sex comes back as a
 * prop.
 */
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/Buttons';
import type { Sex } from '@/components/ModalSexSelector';
import { BRAND } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';

/**
 * The ids are the values handed to choose, and the order here is the order on the screen.
 */
const CHOICES = [
  { id: 'M', icon: 'btn_tab_tutor_boy_selected', label: 'TutorSexPage.m' },
  { id: 'F', icon: 'btn_tab_tutor_girl_selected', label: 'TutorSexPage.f' },
] as const;

interface SexChoiceProps {
  /**
   * If it equals neither id, no figure is marked.
   */
  sex: Sex;
  choose: (sex: Sex) => void;
}

/** Two figures, one of which is chosen. */
export const SexChoice = ({ sex, choose }: SexChoiceProps) => (
  <View role="radiogroup" style={styles.row}>
    {CHOICES.map(({ id, icon, label }) => (
      <Buttons
        key={id}
        role="radio"
        aria-checked={sex === id}
        aria-label={t(label)}
        style={[styles.figure, sex === id && styles.chosen]}
        onPress={() => choose(id)}
      >
        <Icon name={icon} size={56} />
        {sex === id && (
          <View style={styles.tick}>
            <Icon name="icon_green_tick" size={24} />
          </View>
        )}
      </Buttons>
    ))}
  </View>
);

/**
 * Half of it, 46, is the corner radius, which makes the figure a circle.
 */
const SIZE = 92;

/**
 * The border is 2 points wide in both states and just changes colour, so choosing a figure does
 * not shift its icon.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: 36 },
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
