import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { WideButton } from '@/components/buttons/WideButton';
import type { Load } from '@/components/loading/useLoad';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t, textsOf } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { useParams } from '@/managers/useParams';
import { requireLogin } from '@/marketplace/account/guestGate';
import { isManualCase, isShortTermCourse } from '@/marketplace/case/caseRules';
import { getCasePrice } from '@/marketplace/case/fee/caseCharge';
import { ModalCaseInfoFeeDetail } from '@/marketplace/case/fee/ModalCaseInfoFeeDetail';
import type { Wallet } from '@/marketplace/money/balance';
import { ApplicationType, type CaseRecord, PostedCaseStatus } from '@/net/records';
import { ModalApplyCase, type ModalApplyCaseHandle } from '@/pages/apply/form/ModalApplyCase';

const text = textsOf('Tab3_Tutor.TutorCaseInfo');

const FeeLine = ({ record }: { record: CaseRecord }) => {
  const [isShowFeeDetail, setIsShowFeeDetail] = useState(false);
  const price = getCasePrice(record) ?? 0;
  const isCourse = isShortTermCourse(record);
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

/** The way into the application form while the case takes one, and what the platform would charge. */
export const SubmitSection = ({ record, wallet }: { record: CaseRecord; wallet: Load<Wallet> }) => {
  const { Type, caseId, Status = 0 } = useParams<'CaseInfo'>();
  const form = useRef<ModalApplyCaseHandle>(null);
  const hasApplied = Number(Type) === ApplicationType.applied;
  const hasEnded = Math.max(record.Status, caseId ? Status : 0) >= PostedCaseStatus.matched;
  return (
    <>
      {hasApplied || hasEnded ? (
        <WideButton
          buttonType="btn_rectangle_gray"
          buttonText={text(hasApplied ? 'submit' : 'end')}
          marginBottom={1}
        />
      ) : (
        <WideButton
          buttonType="btn_rectangle_orange"
          buttonText={text('submit')}
          marginBottom={1}
          onClick={() => requireLogin() && form.current?.openModal()}
        />
      )}
      <FeeLine record={record} />
      <ModalApplyCase ref={form} record={record} wallet={wallet} />
    </>
  );
};

const styles = StyleSheet.create({
  feeLine: { height: 40, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 4 },
});
