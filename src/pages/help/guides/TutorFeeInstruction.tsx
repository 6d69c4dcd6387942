/*
 * Builds the tutor's fee guide inside the shared guide page: links to the price table, remarks, a
 * question with its answer, and notes. Every link comes from one table entry, which supplies both
 * the texts of its step and the price mode handed to the next page. Wording is looked up by keys,
 * several of them built from the numbers in the tables, so the tables and the translations have to
 * change together.
 */
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { textsOf } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { navigate } from '@/managers/navigation';
import { GuideStep, GuideText, TutorGuidePage } from './GuidePage';

const text = textsOf('Tab1_Tutor.TutorFeeInstruction');

export const FEE_ACCENT = '#3BA5CB';

/**
 * The number picks the texts and the word is passed on as priceMode: [2, 'international'] reads
 * the keys '2' and 'step2' and opens TutorCasePriceTable with priceMode 'international'.
 */
const TABLES = [
  [1, 'local'],
  [2, 'international'],
  [3, 'instrumental'],
  [4, 'language'],
] as const;

/**
 * A number serves twice: 3 fills the placeholder of noteNumber and also selects the text 'note3'
 * beside it.
 */
const NOTES = [1, 2, 3] as const;

export const TutorFeeInstruction = () => (
  <TutorGuidePage
    guide="TutorFeeInstruction"
    accent={FEE_ACCENT}
    signs={['icon_pricetag_orange', 'icon_wallet_orange', 'icon_pig']}
  >
    {TABLES.map(([step, priceMode]) => (
      <GuideStep key={step} number={text(`${step}`)}>
        <Buttons
          style={styles.link}
          hitSlop={6}
          onPress={() => navigate('TutorCasePriceTable', { priceMode })}
        >
          <GuideText kind="strong">{text(`step${step}`)}</GuideText>
          <Icon name="btn_arrow_right_grey" size={18} color={FEE_ACCENT} />
        </Buttons>
      </GuideStep>
    ))}
    <View>
      <GuideText>{text('feeRemarks1')}</GuideText>
      <GuideText>{text('feeRemarks2')}</GuideText>
    </View>
    <View style={styles.block}>
      <GuideText kind="strong">{text('feeQuestion')}</GuideText>
      <GuideText>{text('feeAnswer')}</GuideText>
    </View>
    <View style={styles.block}>
      <GuideText kind="strong">{text('notes')}</GuideText>
      {NOTES.map((note) => (
        <View key={note} style={styles.note}>
          <GuideText>{text('noteNumber', { note })}</GuideText>
          <View style={styles.fill}>
            <GuideText>{text(`note${note}`)}</GuideText>
          </View>
        </View>
      ))}
    </View>
  </TutorGuidePage>
);

const styles = StyleSheet.create({
  link: { minHeight: 32, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  block: { gap: 8 },
  note: { flexDirection: 'row', gap: 6 },
  fill: { flex: 1 },
});
