/*
 * Shows the platform's fixed charges in two tabs, one to one and group, each with a folding panel
 * for every family of levels. The selected level travels down from the view through Charges to
 * FamilyCharges, which highlights its row and decides which panel starts open. Only the tab named
 * by selectedTag receives it. The levels and their grouping come from levelFamilies, the charges
 * from feeData.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FigureTable } from '@/components/lists/FigureTable';
import { FoldingPanel } from '@/components/lists/FoldingPanel';
import { Sizes } from '@/components/Sizes';
import { TabPages } from '@/components/tabs/TabPages';
import { TopTabs } from '@/components/tabs/TopTabs';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Text } from '@/components/text/Text';
import { Colors } from '@/config/Colors';
import { feeData } from '@/data/feeTables';
import { t } from '@/i18n/Translations';
import {
  familyOfLevel,
  getLevelString,
  LEVEL_FAMILIES,
  type LevelFamily,
  levelsOfFamily,
  rowOfLevel,
} from './levelFamilies';

/**
 * The order is part of the contract: selectedTag is an index into this list. The names also
 * complete the translation keys for the tab titles and the price heads.
 */
const KINDS = ['individual', 'group'] as const;
const ROW_HEIGHT = 35;

type Kind = (typeof KINDS)[number];

interface TutorFixedPriceDetailViewProps {
  /** A level, "ielts" or "other". Its row is highlighted, and the question about the charge comes first. */
  selectedLevel?: string;
  /** The tab that is shown first and has the highlighted row: 0 one to one, 1 group. */
  selectedTag?: 0 | 1;
}

/** The platform's fixed charge for each level. It needs a scroll view and side margins around it. */
export const TutorFixedPriceDetailView = ({ selectedLevel, selectedTag }: TutorFixedPriceDetailViewProps) => {
  // The prop sets only the first tab. If selectedTag changes while the view is mounted, the
  // highlight moves to the other tab but the shown tab stays.
  const [shown, setShown] = useState<Kind>(KINDS[selectedTag ?? 0]);
  const tabs = KINDS.map((id) => ({ id, name: t(`TutorFixedPriceDetailView.title_${id}`) }));
  return (
    <View style={styles.view}>
      {selectedLevel ? <Question isAboutCase /> : null}
      <ButtonsRow size={Sizes.T6} color={Colors.MediumGrey} tx="TutorFixedPriceDetailView.desp" />
      <TopTabs tabs={tabs} shown={shown} onPress={setShown} color={Colors.PrimaryGreen} />
      <TabPages tabs={tabs} shown={shown} onSwipe={setShown} fills={false}>
        {(kind) => (
          <Charges
            kind={kind}
            markedLevel={KINDS.indexOf(kind) === selectedTag ? selectedLevel : undefined}
          />
        )}
      </TabPages>
      <View>
        <ButtonsRow size={Sizes.T8} color={Colors.RegularGray} tx="TutorFixedPriceDetailView.remark1" />
        <ButtonsRow size={Sizes.T8} color={Colors.RegularGray} tx="TutorFixedPriceDetailView.remark2" />
      </View>
      {!selectedLevel && <Question />}
    </View>
  );
};

interface ChargesProps {
  kind: Kind;
  /**
   * Undefined on the tab that selectedTag does not name. With level ielts and tag 1, the group tab
   * gets ielts and the other gets nothing. Without a tag neither tab is marked, though the
   * question still comes first.
   */
  markedLevel?: string;
}

/**
 * The head is a table of its own without rows, so that it stands once above all the panels and
 * stays visible when they are folded.
 */
const Charges = (props: ChargesProps) => (
  <View style={styles.charges}>
    <FigureTable
      head={[
        t('TutorFixedPriceDetailView.header_level'),
        t(`TutorFixedPriceDetailView.header_price_${props.kind}`),
      ]}
      rows={[]}
      rowHeight={ROW_HEIGHT}
      headColor={Colors.White}
      labelColor={Colors.paleBlueGreen}
    />
    {LEVEL_FAMILIES.map((family) => (
      <FamilyCharges key={family} family={family} {...props} />
    ))}
  </View>
);

const FamilyCharges = ({ family, kind, markedLevel = '' }: ChargesProps & { family: LevelFamily }) => {
  // Each level becomes a row of two cells, its name and its charge. The charge is looked up with
  // true for one to one and false for group.
  const rows = levelsOfFamily[family].map((level) => {
    // The comparison goes through rowOfLevel because the selected level need not be the name of a
    // row itself.
    const isMarked = level === rowOfLevel(markedLevel);
    // Both cells get the same mark, so the whole row is highlighted. They sit in an array, which
    // is why React needs a key on each.
    return [
      <Figure key="level" isMarked={isMarked} text={getLevelString(level)} />,
      <Figure
        key="charge"
        isMarked={isMarked}
        text={feeData.getPlatformCharge(level, kind === 'individual')}
      />,
    ];
  });
  // The panel with the marked level starts open, so that the highlighted row can be seen without a
  // tap.
  return (
    <FoldingPanel
      startsOpen={family === familyOfLevel(markedLevel)}
      headStyle={styles.family}
      arrowColor={Colors.White}
      title={
        <ButtonsRow
          bold
          size={Sizes.T6}
          color={Colors.White}
          textAlign="center"
          tx={`TutorFixedPriceDetailView.header_${family}`}
        />
      }
    >
      <FigureTable rows={rows} rowHeight={ROW_HEIGHT} labelColor={Colors.paleBlueGreen} />
    </FoldingPanel>
  );
};

/**
 * Marks a cell by weight and colour only. Size and alignment stay the same, so marked and plain
 * rows line up.
 */
const Figure = ({ text, isMarked }: { text: string | number; isMarked: boolean }) => (
  <ButtonsRow
    bold={isMarked}
    size={Sizes.T7}
    color={isMarked ? Colors.SecondaryOrange : Colors.MediumGrey}
    textAlign="center"
  >
    {text}
  </ButtonsRow>
);

/**
 * The answer is one paragraph of four translated pieces. They are nested in a single Text so that
 * they wrap as running text, and two of them can have a style of their own. The first highlight
 * turns orange only when the view was opened for a level; the last piece is bold in both cases.
 */
const Question = ({ isAboutCase }: { isAboutCase?: boolean }) => (
  <View style={styles.question}>
    <ButtonsRow bold size={Sizes.T5} color={Colors.DarkGray} tx="TutorFixedPriceDetailView.feeWhen" />
    <Text style={styles.answer}>
      {t('TutorFixedPriceDetailView.feeWhenAns_pre')}
      <Text style={isAboutCase && styles.orange}>{t('TutorFixedPriceDetailView.feeWhenAns_pre_hl')}</Text>
      {t('TutorFixedPriceDetailView.feeWhenAns_suf')}
      <Text style={styles.bold}>{t('TutorFixedPriceDetailView.feeWhenAns_hl')}</Text>
    </Text>
  </View>
);

const styles = StyleSheet.create({
  view: { alignSelf: 'stretch', gap: 12 },
  charges: { gap: 1 },
  /** As much space at the left as the arrow takes at the right, so that the text is centred. */
  family: {
    minHeight: ROW_HEIGHT,
    paddingVertical: 0,
    paddingLeft: 42,
    paddingRight: 12,
    backgroundColor: Colors.Logo,
  },
  question: { gap: 6 },
  answer: { fontSize: Sizes.T6, lineHeight: 21, color: Colors.MediumGrey },
  orange: { color: Colors.SecondaryOrange },
  bold: { fontWeight: 'bold' },
});
