/*
 * Shows a table of fees for the group of levels named by the page's priceMode. That name picks a
 * list from LEVELS, and each level in it becomes a row with its name and two charges looked up in
 * feeData. The title joins the group's name with the word for the fee.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { Page } from '@/components/page/Page';
import { usePage } from '@/components/page/usePage';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { feeData } from '@/data/feeTables';
import { textsOf } from '@/i18n/Translations';
import { showCaseList } from '@/managers/targets';
import { useParams } from '@/managers/useParams';
import { getLevelString, levelsOfFamily } from '@/marketplace/money/levelFamilies';
import { FEE_ACCENT } from './TutorFeeInstruction';

const text = textsOf('Tab1_Tutor.TutorCasePriceTable');
const feeText = textsOf('Tab1_Tutor.TutorFeeInstruction');

/**
 * The page's parameter says instrumental where levelsOfFamily says music, so that one key is
 * renamed and the others are kept.
 */
const { music: instrumental, ...otherFamilies } = levelsOfFamily;
const LEVELS = { ...otherFamilies, instrumental };

/**
 * The order must match the cells of LevelRow: the level, the individual fee, the group fee.
 */
const HEADS = ['header_level', 'title_individual', 'title_group'] as const;

/** The platform's fees for a group of levels. The phone's back button returns to the list of cases. */
export const TutorCasePriceTable = () => {
  const page = usePage();
  const { priceMode } = useParams<'TutorCasePriceTable'>();
  // Without a priceMode the table has only its heads, and the title is just the word for the fee.
  const levels = priceMode && LEVELS[priceMode];
  return (
    <Page
      page={page}
      title={`${levels ? feeText(priceMode) : ''}${feeText('fee')}`}
      header={{ headerTextColor: FEE_ACCENT, backButtonTintColor: FEE_ACCENT }}
      onBackKey={showCaseList}
    >
      <ScrollView role="table" bounces={false}>
        <View role="row" style={styles.row}>
          {HEADS.map((head) => (
            <Cell key={head} ground={FEE_ACCENT} words={text(head)} />
          ))}
        </View>
        {levels?.map((level, place) => (
          <LevelRow key={level} level={level} ground={place % 2 ? '#E0F7FF' : '#A2DAEE'} />
        ))}
      </ScrollView>
    </Page>
  );
};

/**
 * The flag of getPlatformCharge picks the column: true for individual, false for group. The caller
 * alternates the ground of the fees, so the first row, at place 0, has '#A2DAEE' and the second
 * '#E0F7FF'.
 */
const LevelRow = ({ level, ground }: { level: string; ground: string }) => (
  <View role="row" style={styles.row}>
    <Cell ground="#63C0E2" words={getLevelString(level)} />
    <Cell ground={ground} ink="#32829F" words={feeData.getPlatformCharge(level, true)} />
    <Cell ground={ground} ink="#32829F" words={feeData.getPlatformCharge(level, false)} />
  </View>
);

const Cell = ({
  words,
  ground,
  ink = Colors.white,
}: {
  words: string | number;
  ground: string;
  ink?: string;
}) => (
  <View role="cell" style={[styles.cell, { backgroundColor: ground }]}>
    <ButtonsRow bold size={Sizes.T7} color={ink} textAlign="center">
      {words}
    </ButtonsRow>
  </View>
);

/**
 * Each row is laid out by itself; the columns line up because the three cells share the width
 * equally.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 35,
    flexDirection: 'row',
    borderRightWidth: 1,
    borderBottomWidth: 1,
    borderColor: Colors.horizontalDivider,
  },
  cell: { flex: 1, justifyContent: 'center' },
});
