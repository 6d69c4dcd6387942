/*
 * Shows the platform's fee for a case on one line and explains it in a layer that opens on a tap.
 * `getCasePrice` supplies the amount, and the only state is whether the layer is open. The same
 * record goes to `ModalCaseInfoFeeDetail`, which picks the explanation by the kind of case.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t, textsOf } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import type { CaseRecord } from '@/net/records';
import { isManualCase, isShortTermCourse } from '../caseRules';
import { getCasePrice } from './caseCharge';
import { ModalCaseInfoFeeDetail } from './ModalCaseInfoFeeDetail';

const text = textsOf('Tab3_Tutor.TutorCaseInfo');

/** The fee that the platform would charge the tutor for a case. A tap explains it. */
export const FeeLine = ({ record }: { record: CaseRecord }) => {
  const [isShowFeeDetail, setIsShowFeeDetail] = useState(false);
  const price = getCasePrice(record) ?? 0;
  const isCourse = isShortTermCourse(record);
  // An undefined price became 0 above, so it ends here too. The empty view keeps the line's height
  // of 40. This comes before the check for courses, so a course or manual case without a positive
  // price also shows no text.
  if (price <= 0) return <View style={styles.feeLine} />;
  return (
    <>
      <Buttons style={styles.feeLine} onPress={() => setIsShowFeeDetail(true)}>
        <ButtonsRow bold size={Sizes.T7} color={Colors.ContentGray}>
          {text(isCourse ? 'finalDetail' : 'final')}
        </ButtonsRow>
        {!isCourse && (
          <ButtonsRow bold size={Sizes.T6} color={Colors.SecondaryOrange}>
            {isManualCase(record) ? t('ManualMatching.fee_hl') : `$${price}`}
          </ButtonsRow>
        )}
        <Icon name={isCourse ? 'icon_tooltip_orange' : 'icon_info_grey'} size={15} />
      </Buttons>
      <ModalCaseInfoFeeDetail
        modalVisible={isShowFeeDetail}
        data={record}
        cancel={() => setIsShowFeeDetail(false)}
      />
    </>
  );
};

const styles = StyleSheet.create({
  feeLine: { height: 40, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 4 },
});
