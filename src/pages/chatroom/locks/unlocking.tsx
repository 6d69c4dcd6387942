import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import type { AlertsModalOptions } from '@/components/dialogs/dialog';
import { TickBox } from '@/components/fields/TickBox';
import { Highlighted, Paragraph } from '@/components/text/Paragraph';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { navigate } from '@/managers/navigation';
import { isShortTermCourse } from '@/marketplace/case/caseRules';
import { whyBindCardDialog } from '@/marketplace/money/whyBindCardDialog';
import { type Failure, failureCode, failureText } from '@/net/failureText';
import { ApplyResultCode } from '@/net/records';
import { requests } from '@/net/requests';
import { WebSocketManager } from '@/net/WebSocketManager';
import { failsWith, notice, question } from '../room/dialogs';
import { logTap, type Room } from '../room/Room';
import { roomText } from '../roomText';

const lastStepDialog = (room: Room): AlertsModalOptions => ({
  title: roomText('lastStep'),
  content: (
    <>
      <Paragraph>{roomText('bindInfo')}</Paragraph>
      <Buttons style={styles.link} onPress={() => room.openDialog(whyBindCardDialog())}>
        <Icon name="btn_info_blue_green" size={16} />
        <Paragraph style={styles.linkText}>{roomText('whybind')}</Paragraph>
      </Buttons>
    </>
  ),
  leftWord: roomText('addValue'),
  leftOnPress: () => navigate('TutorAccountDeposit'),
  rightWord: roomText('bindCard'),
  rightOnPress: () => navigate('TutorWalletBindCreditCard'),
});

const unlockFailed = (room: Room, failure: Failure): AlertsModalOptions => {
  const code = failureCode(failure);
  if (code === ApplyResultCode.cardOrBalanceNeeded || code === ApplyResultCode.tooLate)
    return lastStepDialog(room);
  logTap(room, 'Unlock_Error');
  return notice(t('General.error'), failureText(failure));
};

const tutorUnlockMatchCase = async (room: Room): Promise<void> => {
  const request = requests.tutorUnlockMatchCase(room.ids.CID);
  if (
    !(await room.submit(
      request,
      failsWith(room, (failure) => unlockFailed(room, failure)),
    ))
  )
    return;
  logTap(room, 'Unlock');
  room.apply({ kind: 'changed', fields: { isTutorSideLocked: false } });
};

const showTutorUnlockChatroomAgreement = (room: Room, showMissingTick: boolean): void => {
  const isTicked = room.get().isTutorCheckAgreement === true;
  const close = () => room.dialog.current?.closeModal();
  const tick = (isTutorCheckAgreement: boolean) => {
    room.set({ isTutorCheckAgreement });
    showTutorUnlockChatroomAgreement(room, !isTutorCheckAgreement);
  };
  const agree = () => {
    close();
    tutorUnlockMatchCase(room);
  };
  room.openDialog(
    question({
      title: t('Modal.note'),
      content: (
        <View style={styles.agreement}>
          <Paragraph>{roomText('tutorChatroomAgreement_Content1')}</Paragraph>
          <Paragraph>
            {roomText('tutorChatroomAgreement_Content2_pre')}
            <Highlighted>{roomText('tutorChatroomAgreement_Content2_hl')}</Highlighted>
            {roomText('tutorChatroomAgreement_Content2_suf')}
          </Paragraph>
          <TickBox
            label={roomText('tutorChatroomAgree')}
            isTicked={isTicked}
            onChange={tick}
            style={[styles.tickRow, showMissingTick && styles.missing]}
          />
        </View>
      ),
      cancelable: false,
      disabledCloseModal: true,
      leftOnPress: close,
      rightOnPress: isTicked ? agree : () => showTutorUnlockChatroomAgreement(room, true),
    }),
  );
};

/** The tutor first agrees to the chatroom's rules, or to a course's terms on their own page. */
export const beginUnlocking = (room: Room): void => {
  if (!isShortTermCourse(room.get().caseDetail ?? {})) {
    showTutorUnlockChatroomAgreement(room, false);
    return;
  }
  navigate('TutorCourseTermsConditionPage', {
    isShowChatroomRemind: true,
    checkbox_key: `TUTOR_CHATROOM_REMIND_${room.ids.CID}`,
    callback() {
      tutorUnlockMatchCase(room);
      WebSocketManager.updateTutorInfo({ isCourseTutor: true, isReadCourseFeeDetail: true });
    },
  });
};

const styles = StyleSheet.create({
  agreement: { gap: 10 },
  tickRow: { paddingHorizontal: 8, borderWidth: 1, borderRadius: 8, borderColor: Colors.transparent },
  missing: { borderColor: Colors.NotificationRed },
  link: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 5 },
  linkText: { color: Colors.Logo },
});
