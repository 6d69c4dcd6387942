/*
 * Shows tutors what share the platform takes of a course and which rewards there are, as two
 * explained tables. The shares are fixed figures in the code, while the reward table consists
 * wholly of translated texts. The table of shares is exported too, so that it can stand elsewhere
 * with striped rows.
 */
import { type ColorValue, StyleSheet, View } from 'react-native';
import { FigureTable } from '@/components/lists/FigureTable';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { type TranslationKey, t } from '@/i18n/Translations';

const ROW_HEIGHT = 50;

/** The platform's share for courses of 4, 10 and 16 lessons. */
const shares = [
  { purchase: 'firstTime', percentages: ['20%', '20%', '20%'] },
  { purchase: 'continue_first', percentages: ['18%', '15%', '11%'] },
  { purchase: 'continue_second', percentages: ['15%', '15%', '11%'] },
  { purchase: 'continue_afterwards', percentages: ['11%', '11%', '11%'] },
] as const;

/**
 * The first head cell is empty because that column holds the kind of purchase. The percentages are
 * spread after it, so their order must match the heads for 4, 10 and 16 lessons: the first
 * continuation reads 18%, 15%, 11%.
 */
export const CourseChargeTable = ({ stripeColor }: { stripeColor?: ColorValue }) => (
  <FigureTable
    head={['', t('Modal.fourlesson'), t('Modal.tenlesson'), t('Modal.16lesson')]}
    rows={shares.map(({ purchase, percentages }) => [
      t(`Tab1_Tutor.TutorCourseChargeDetailView.charging_model_${purchase}`),
      ...percentages,
    ])}
    rowHeight={ROW_HEIGHT}
    stripeColor={stripeColor}
  />
);

/**
 * Makes the three cells of one row from keys numbered by column and row: row 2 uses c1r2, c2r2 and
 * c3r2. Row 1 is the head, and rows 2 to 5 are the body.
 */
const rewardRow = (row: 1 | 2 | 3 | 4 | 5) =>
  ([1, 2, 3] as const).map((column) =>
    t(`Tab1_Tutor.TutorCourseChargeDetailView.charging_model_reward_c${column}r${row}`),
  );

const Explanation = ({ title, text }: { title: TranslationKey; text: TranslationKey }) => (
  <>
    <ButtonsRow
      bold
      role="heading"
      size={Sizes.T2}
      color={Colors.Logo}
      textAlign="center"
      viewStyles={styles.title}
      tx={title}
    />
    <ButtonsRow size={Sizes.T6} color={Colors.MediumGrey} tx={text} />
  </>
);

/** How the platform charges for courses. */
export const TutorCourseChargeDetailView = () => (
  <View style={styles.view}>
    <Explanation
      title="Tab1_Tutor.TutorCourseChargeDetailView.charging_model_title"
      text="Tab1_Tutor.TutorCourseChargeDetailView.charging_model_desp_long"
    />
    <CourseChargeTable />
    <Explanation
      title="Tab1_Tutor.TutorCourseChargeDetailView.charging_model_reward"
      text="Tab1_Tutor.TutorCourseChargeDetailView.charging_model_reward_desp"
    />
    <FigureTable
      head={rewardRow(1)}
      rows={([2, 3, 4, 5] as const).map(rewardRow)}
      widths={[0.7, 0.8, 1]}
      rowHeight={ROW_HEIGHT}
    />
  </View>
);

const styles = StyleSheet.create({
  view: { gap: 12, paddingBottom: 12 },
  title: { marginTop: 10 },
});
