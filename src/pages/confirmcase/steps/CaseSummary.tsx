/*
 * Condenses one case into a coloured band with its level, first area and subjects, a fee line
 * below it and a button that calls onPress. It keeps no state: everything is worked out from the
 * record at each render, with names looked up in PreLoadDataManager and the fee's unit worded by
 * priceUnitText.
 */
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Text } from '@/components/text/Text';
import { BRAND, Colors } from '@/config/Colors';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { t } from '@/i18n/Translations';
import { firstArea, isGroupCase } from '@/marketplace/case/caseRules';
import { priceUnitText } from '@/marketplace/case/caseTexts';
import type { MatchCaseRecord } from '@/net/records';

/**
 * Has to stay a six-digit hex colour, because the button's text appends two alpha digits to it: 7F
 * is 127 of 255, about half opaque.
 */
const INK = '#627674';
const PER = ' / ';

/**
 * Names at most two subjects, so a case with three shows "A | B". The lookup takes the position in
 * the record and not the subject itself, which works because the slice starts at 0 and keeps the
 * positions. A record without subjects gives an empty string.
 */
const subjectsOf = (record: MatchCaseRecord): string =>
  (record.Subject ?? [])
    .slice(0, 2)
    .map((_, place) => PreLoadDataManager.getSubjectNameInternational(record, place, false, true))
    .join(' | ');

/** Level, area, subjects and fee of a case, above a button that shows all details. */
export const CaseSummary = ({ record, onPress }: { record: MatchCaseRecord; onPress: () => void }) => {
  // An empty name leaves out the whole pill, which would otherwise stand as a blank white shape
  // beside the level.
  const area = PreLoadDataManager.getAddressName(firstArea(record));
  return (
    <View style={styles.summary}>
      <View style={styles.band}>
        <View style={styles.line}>
          <ButtonsRow bold size={Sizes.textLarge} color={Colors.white}>
            {PreLoadDataManager.getLevelOfCase(record.Level)}
          </ButtonsRow>
          {area ? (
            <ButtonsRow bold color={BRAND} viewStyles={styles.pill}>
              {area}
            </ButtonsRow>
          ) : null}
        </View>
        <ButtonsRow bold color={Colors.white} textAlign="center">
          {subjectsOf(record)}
        </ButtonsRow>
      </View>
      <Text style={styles.unit}>
        <Text style={styles.price}>{`$${record.Price ?? ''}`}</Text>
        {PER}
        {isGroupCase(record) && <Text style={styles.group}>{t('Tab2_Tutor.CaseDetail.eachperson')}</Text>}
        {t('Tab2_Tutor.CaseDetail.each') + priceUnitText(record)}
      </Text>
      <Buttons style={styles.more} onPress={onPress}>
        <ButtonsRow bold size={Sizes.T6} color={`${INK}7F`} tx="ModalChatroomSteps.showDetail" />
      </Buttons>
    </View>
  );
};

/**
 * The summary fills the height it is given, and space-between holds the band at the top and the
 * button at the bottom.
 */
const styles = StyleSheet.create({
  summary: { flex: 1, paddingTop: 20, justifyContent: 'space-between' },
  band: { paddingVertical: 24, paddingHorizontal: 14, gap: 12, backgroundColor: BRAND },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center', gap: 10 },
  pill: {
    height: 24,
    paddingHorizontal: 12,
    borderRadius: 12,
    justifyContent: 'center',
    backgroundColor: Colors.white,
  },
  unit: { fontSize: Sizes.T2, textAlign: 'center', color: INK },
  price: { fontSize: Sizes.textLarge, fontWeight: 'bold', color: BRAND },
  group: { fontWeight: 'bold', color: Colors.SecondaryOrange },
  more: { height: 64, alignItems: 'center', justifyContent: 'center' },
});
