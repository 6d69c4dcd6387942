/*
 * Draws the payment steps of a match, for the student who pays and for the tutor who gives a bank
 * account. The item's status picks the box and decides whether its main button acts or only shows
 * a state. `PaymentBox` hands unpaid items to `UnpaidBox` and draws paid ones and receipts itself.
 * Presses go out through `payForCase`, support or navigation, and a completed bank account comes
 * back as a change applied to the room.
 */
import { StyleSheet, View } from 'react-native';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Countdown } from '@/components/time/Countdown';
import { BRAND, Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { navigate } from '@/managers/navigation';
import { type BankAccount, BoxStatus, PaymentBoxStatus } from '@/net/records';
import { payForCase } from '../confirming/payForCase';
import type { SystemItem } from '../model/items';
import { type Room, useRoom, useRoomState } from '../room/Room';
import { contactCSSupport } from '../room/support';
import { roomText } from '../roomText';
import { BoxButton, BoxRow, BoxText, SystemBox } from './SystemBox';

const showWhyPay = (room: Room): void => {
  AnalyticsManager.logEvent('C_Student_Create_Case_Type_Selection_Scholarship_Information');
  // `styles` is declared at the end of the module. That works because it is read only when this
  // function runs, after the module has loaded.
  room.openDialog({
    title: (
      <ButtonsRow bold role="heading" size={Sizes.T3} color={BRAND} textAlign="center">
        {roomText('whypaynowtitle')}
      </ButtonsRow>
    ),
    content: roomText('whypaynow'),
    middleWord: t('General.confirm'),
    middleStyle: styles.whyButton,
  });
};

const UnpaidBox = ({ item }: { item: SystemItem }) => {
  const room = useRoom();
  const offersWhy = useRoomState((state) => state.caseDetail?.CaseDetail === 1);
  const isDue = item.status === PaymentBoxStatus.due;
  // Undefined lets `BoxButton` use its default orange. Once the payment is no longer due, grey is
  // passed to each button, including those that can still be pressed.
  const color = isDue ? undefined : Colors.LightGray;
  // Any type other than the two failures, such as `SecondConfirmLessonStudent`, gets the first
  // request to pay, `phrase4`.
  const heading =
    item.type === 'PaymentInsufficient' ? 'phrase2' : item.type === 'PaymentFailed' ? 'phrase3' : 'phrase4';
  // The support button is there in each state. The pay button disappears when the room is closed,
  // and in other states that are not due it stays without a press handler. The countdown ends in
  // null instead of using `&&`, because a deadline of 0 would then be drawn as bare text in a
  // View, which React Native rejects.
  return (
    <SystemBox
      item={item}
      tone={isDue ? 'active' : 'settled'}
      icon={isDue ? 'icon_tick_orange' : 'icon_cross_gray'}
      heading={roomText(heading)}
      isRuled
    >
      <BoxRow>
        <BoxButton
          text={roomText('cs')}
          width={75}
          color={color}
          onPress={() => contactCSSupport(room, roomText('paymentQuestion'))}
        />
        {item.status !== PaymentBoxStatus.roomClosed && (
          <BoxButton
            text={roomText(isDue ? 'payfee' : 'delaypayment')}
            width={75}
            color={color}
            onPress={isDue ? () => payForCase(room, 'first') : undefined}
          />
        )}
      </BoxRow>
      {offersWhy && <BoxButton text={roomText('whypay')} color={color} onPress={() => showWhyPay(room)} />}
      {isDue && item.paymentDeadline ? (
        <View style={styles.timeLeft}>
          <BoxText tone="green">{roomText('ustillhv')}</BoxText>
          <Countdown
            deadline={item.paymentDeadline}
            units={['hours', 'minutes']}
            color={Colors.ContentGray}
          />
        </View>
      ) : null}
    </SystemBox>
  );
};

/** Asks the student to pay, and then says that it was done. */
export const PaymentBox = ({ item }: { item: SystemItem }) => {
  const room = useRoom();
  const { status, paymentCount = 0 } = item;
  // This relies on the numeric order of `PaymentBoxStatus`: due and all values below it are
  // unpaid. An undefined status skips this and the paid check, and ends in the receipt box with a
  // button that can't be pressed.
  if (status !== undefined && status <= PaymentBoxStatus.due) return <UnpaidBox item={item} />;
  if (status === PaymentBoxStatus.paid)
    return <SystemBox item={item} tone="settled" icon="checkbox_tick_grey" heading={roomText('paid')} />;
  // With a count of 2 the heading starts with "(2" and the `reupload` text. A count of 0, 1 or
  // none gives `uhvupload`. Both end with `phrase5`.
  const heading = `${paymentCount > 1 ? `(${paymentCount}${roomText('reupload')}` : roomText('uhvupload')}${roomText('phrase5')}`;
  // Paying again is possible only while the receipt waits. In other states the same button is
  // drawn but disabled.
  return (
    <SystemBox item={item} tone="active" icon="icon_tick_orange" heading={heading} isRuled>
      <BoxButton
        text={roomText('repay')}
        width={140}
        onPress={status === PaymentBoxStatus.receiptWaits ? () => payForCase(room, 'again') : undefined}
      />
    </SystemBox>
  );
};

/** Asks the tutor for the account into which the salary is paid. */
export const BankBox = ({ item }: { item: SystemItem }) => {
  const room = useRoom();
  const isOpen = item.status === BoxStatus.open;
  // The comparison is strict, so a missing `finalConfirm` adds no prefix. The prefix is also left
  // out of the `PaymentSuccessTutorBank` heading.
  const confirmed = item.finalConfirm === 0 && room.isTutor ? roomText('uhaveconfirmed') : '';
  const heading =
    item.type === 'PaymentSuccessTutorBank' ? roomText('phrase1') : `${confirmed}${roomText('phrase')}`;
  const openBankAccount = () => {
    AnalyticsManager.logEvent('C_Student_Chatroom_SalaryDetail');
    navigate('TutorBankAccountStatus', {
      // The account page calls this with what it knows. Only an account with all three fields
      // filled changes the room; a partial one leaves the box open for another try.
      setStatus({ bankName, accountNo, fullName }: BankAccount) {
        if (bankName && accountNo && fullName) room.apply({ kind: 'bankAccountGiven' });
      },
    });
  };
  return (
    <SystemBox item={item} tone="active" icon="icon_tick_orange" heading={heading} isRuled>
      <BoxButton
        text={roomText(isOpen ? 'completenow' : 'completed')}
        onPress={isOpen ? openBankAccount : undefined}
      />
    </SystemBox>
  );
};

const styles = StyleSheet.create({
  timeLeft: { alignItems: 'center' },
  whyButton: { width: 120, height: 45, marginTop: 10, alignSelf: 'center' },
});
