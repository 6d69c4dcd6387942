/*
 * Draws the top of the review from a case draft: a coloured band, the circle that overlaps its
 * lower edge, and the lines under it. Exam system and topics appear only when the draft has them,
 * and the fee only if the caller wants it shown. It keeps no state, so a changed draft shows up
 * with the next render.
 */
import { StyleSheet, View } from 'react-native';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { t } from '@/i18n/Translations';
import { isGroupCase } from '@/marketplace/case/caseRules';
import { feeText } from '@/marketplace/case/caseTexts';
import { examText } from '@/marketplace/case/detail/caseHeading';
import type { CaseDraft } from '@/net/records';
import { PerPerson } from '../price/PerPerson';
import { groupFormText } from './caseWords';

/**
 * Names from this length on get the smaller type, so that they fit into the circle: "F4" is large,
 * a name of five characters is small.
 */
const LONG_NAME = 5;
/**
 * The circle's diameter. The band's height is worked out from it.
 */
const CIRCLE = 104;

/** The level in a circle. Below it are exam system, fee and the topics that the lessons should cover. */
export const ReviewHead = ({ data, showsPrice }: { data: CaseDraft; showsPrice: boolean }) => {
  // `||` also replaces an empty name, so the circle is never blank.
  const level = PreLoadDataManager.getLevelOfCase(data.Level) || '--';
  return (
    <View style={styles.head}>
      <View style={styles.band} />
      <View style={styles.circle}>
        <ButtonsRow
          bold
          size={level.length < LONG_NAME ? Sizes.T0 : Sizes.T5}
          color={Colors.White}
          textAlign="center"
        >
          {level}
        </ButtonsRow>
        <ButtonsRow size={Sizes.T7} color={Colors.White}>{`(${groupFormText(data)})`}</ButtonsRow>
      </View>
      {data.ExamType ? <ButtonsRow color={Colors.Trousers}>{examText(data)}</ButtonsRow> : null}
      {showsPrice && (
        <View>
          <ButtonsRow bold size={30} color={Colors.Logo} textAlign="center">
            {feeText(data)}
          </ButtonsRow>
          <ButtonsRow size={Sizes.T7} color={Colors.RegularGray} textAlign="center">
            {isGroupCase(data) && <PerPerson />}
            {t('Tab2_Tutor.CaseDetail.each')}
            {t('Tab2_Tutor.CaseDetail.hour')}
          </ButtonsRow>
        </View>
      )}
      {data.TextSubjectDetail ? (
        <ButtonsRow size={Sizes.T6} color={Colors.ContentGray} textAlign="center" viewStyles={styles.detail}>
          {t('Tab2_Tutor.CaseDetail.subdetail') + data.TextSubjectDetail}
        </ButtonsRow>
      ) : null}
    </View>
  );
};

/**
 * The band ends at the circle's middle: 8 of padding and half of 104 make 60. The 8 in its height
 * repeats the `paddingTop` of `head`, so they change together. The band comes first among the
 * children and so lies behind the circle, and its absolute position keeps it from pushing the
 * others down.
 */
const styles = StyleSheet.create({
  head: { paddingTop: 8, paddingBottom: 14, alignItems: 'center', gap: 8 },
  band: { ...StyleSheet.absoluteFill, height: 8 + CIRCLE / 2, backgroundColor: Colors.LogoLight },
  circle: {
    width: CIRCLE,
    height: CIRCLE,
    padding: 6,
    borderRadius: CIRCLE / 2,
    borderWidth: 3,
    borderColor: Colors.White,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.Logo,
  },
  detail: { maxWidth: '84%' },
});
