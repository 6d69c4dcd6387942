/*
 * Shows a chatroom's case with the actions that its state and the user's role allow. Three flags,
 * derived from the record on every render, decide whether the change word and the confirm button
 * appear, and a sum decides on the fee line. The actions themselves belong to the parent, which
 * passes them as callbacks.
 */
import type { Ref } from 'react';
import { StyleSheet } from 'react-native';
import { type ModalHandle, useModalHandle } from '@/components/layers/useModalHandle';
import { SheetWord } from '@/components/sheets/Sheet';
import { Highlighted, Paragraph } from '@/components/text/Paragraph';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { isBeingArranged, prepaysTwoLessons } from '@/marketplace/case/caseRules';
import { CaseStatus, type MatchCaseRecord } from '@/net/records';
import { isTutor } from '@/session/role';
import { platformFeeOf } from '../letters/letterSums';
import { CasePage, OrangeButton } from './CasePage';
import { changeEvent } from './ModalCaseDetailChange';

interface ModalChatroomCaseDetailProps {
  data: MatchCaseRecord;
  /** True when the chatroom's rules let this user confirm. */
  isConfirmDisplay?: boolean;
  changeCase: () => void;
  confirmCase: () => void;
  ref?: Ref<ModalHandle>;
}

/** The details of a chatroom's case, where the user can change its terms or start to confirm. */
export const ModalChatroomCaseDetail = ({
  data,
  isConfirmDisplay = true,
  changeCase,
  confirmCase,
  ref,
}: ModalChatroomCaseDetailProps) => {
  const [isOpen, closeModal] = useModalHandle(ref);
  const isTalking = data.Status === CaseStatus.talking;
  // The lock counts only for a tutor and only while the case is in the talking state.
  const isLocked = isTalking && isTutor() && data.isTutorSideLocked;
  // Changing needs this and the talking state, so a case that is being arranged but no longer
  // talking can offer confirming alone.
  const canConfirm = isConfirmDisplay && isBeingArranged(data) && !isLocked;
  // Zero stands for no fee line, which is what students and cases without the prepayment get.
  const platformFee = isTutor() && prepaysTwoLessons(data) ? platformFeeOf(data) : 0;

  const change = () => {
    AnalyticsManager.logEvent(changeEvent());
    changeCase();
  };
  // The page closes itself before handing over, whereas `change` leaves it open.
  const confirm = () => {
    closeModal();
    confirmCase();
  };
  return (
    <CasePage
      isVisible={isOpen}
      data={data}
      onClose={closeModal}
      headerRight={
        canConfirm && isTalking && <SheetWord isPaired text={t('Modal.change')} onPress={change} />
      }
      footer={
        <>
          {canConfirm && <OrangeButton text={t('Modal.confirm')} onPress={confirm} />}
          {platformFee > 0 && (
            <Paragraph style={styles.fee}>
              {t('Tab3_Tutor.TutorCaseInfo.final')}
              <Highlighted>{`$${platformFee}`}</Highlighted>
            </Paragraph>
          )}
        </>
      }
    />
  );
};

const styles = StyleSheet.create({ fee: { fontWeight: 'bold' } });
