/*
 * Draws a proposal to confirm a case, made by tutor or student, as a box in the conversation. The
 * item's type tells who proposed and the room tells who reads; together with the status they
 * select heading, colours and buttons. The buttons hand the item to the functions in answering and
 * change nothing themselves. The terms shown come from the proposal, with the room's record
 * filling the gaps for units and lesson length.
 */
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Sizes } from '@/components/Sizes';
import { Text } from '@/components/text/Text';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { isQuickMatch, isShortTermCourse, paysFirst } from '@/marketplace/case/caseRules';
import { lengthText, perUnitText, priceUnitText } from '@/marketplace/case/caseTexts';
import { CaseStatus, ConfirmBoxStatus, type CouponDetail } from '@/net/records';
import { accept, showAgreedTerms, takeBack } from '../confirming/answering';
import type { SystemItem } from '../model/items';
import { pendingBox } from '../model/roomState';
import { formatTime, lessonTimeText } from '../model/times';
import { useRecord, useRoom, useRoomState } from '../room/Room';
import { type RoomTextKey, roomText } from '../roomText';
import { BoxButton, BoxRow, BoxText, SystemBox } from './SystemBox';

/** By status: the tutor's proposal as read by tutor and student, then the student's as read by student and tutor. */
const HEADINGS: Record<number, [RoomTextKey, RoomTextKey, RoomTextKey, RoomTextKey]> = {
  [ConfirmBoxStatus.refusedBySystem]: ['sysautoreject', 'sysautoreject', 'sysautoreject', 'sysautoreject'],
  [ConfirmBoxStatus.refused]: ['studentreject', 'ureject', 'tutorreject', 'ureject'],
  [ConfirmBoxStatus.withdrawn]: ['ureject1', 'tutorreject1', 'ureject1', 'studentcancel'],
  [ConfirmBoxStatus.pending]: ['uconfirm', 'tutorconfirm', 'uconfirm', 'studentconfirm'],
  [ConfirmBoxStatus.accepted]: ['matchsuccess', 'matchsuccess', 'matchsuccess', 'matchsuccess'],
};

/** In older records, an accepted box has the status of its room. */
const AGREED: number[] = [ConfirmBoxStatus.accepted, CaseStatus.studentProposed, CaseStatus.matched];

const CouponChip = ({ coupon, separator }: { coupon: CouponDetail; separator: string }) => {
  const room = useRoom();
  // A missing or zero time gives an empty text, so a coupon without an expiry shows its label with
  // nothing after it.
  const day = (time?: number) => (time ? formatTime(time, 'DD/MM/YYYY') : '');
  const showCoupon = () => {
    const lines = [
      `${roomText('title')}${coupon.Name ?? ''}`,
      `${roomText('description')}${coupon.Description ?? ''}`,
      `${roomText('pickup')}${day(coupon.CreateTime)}`,
      `${roomText('expiredate')}${day(coupon.ExpiredTime)}`,
    ];
    room.openDialog({
      title: roomText('couponinfo'),
      content: lines.join('\n'),
      middleWord: t('General.confirm'),
    });
    AnalyticsManager.logEvent('C_Tutor_Chat_Confirmation_Coupon_Check');
  };
  return (
    <Buttons hitSlop={6} onPress={showCoupon}>
      <BoxText
        tone="active"
        style={styles.bold}
      >{`(${roomText('coupon')}${separator}${coupon.Name ?? ''})`}</BoxText>
    </Buttons>
  );
};

/**
 * Offers the answers to a live proposal: the proposer can only cancel it, the other side can
 * accept or reject. Cancelling and rejecting both call takeBack with just the room and the item,
 * so the difference has to come from those two.
 */
const PendingActions = ({ item, isOwn }: { item: SystemItem; isOwn: boolean }) => {
  const room = useRoom();
  const byTutor = item.type === 'TutorFirstConfirm';
  if (isOwn)
    return (
      <BoxRow>
        <BoxText tone="active" style={styles.large}>
          {roomText(byTutor ? 'pendingstudent' : 'pendingtutor')}
        </BoxText>
        <BoxButton
          text={t('General.cancel')}
          width={byTutor ? 80 : 56}
          onPress={() => takeBack(room, item)}
        />
      </BoxRow>
    );
  return (
    <BoxRow>
      <BoxButton text={`✓ ${roomText('accept')}`} width={75} onPress={() => accept(room, item)} />
      <BoxButton
        text={`${byTutor ? '×' : '✗'} ${roomText('reject')}`}
        width={75}
        color={byTutor ? Colors.PeachOrange : undefined}
        onPress={() => takeBack(room, item)}
      />
    </BoxRow>
  );
};

/** The box of a proposal, from either side. */
export const ConfirmBox = ({ item }: { item: SystemItem }) => {
  const room = useRoom();
  // NaN stands for a missing status: comparisons with it are false and it has no entry in
  // HEADINGS. Such a box gets the active tone and the tick, but no heading and no answer buttons.
  const { status = Number.NaN, terms = {} } = item;
  const byTutor = item.type === 'TutorFirstConfirm';
  // True when proposer and reader are on the same side. For a student reading a student's
  // proposal, false === false gives true.
  const isOwn = byTutor === room.isTutor;
  // Compares the object itself: of several boxes with the status pending, only the one that
  // pendingBox picks can be answered.
  const isLive = useRoomState((state) => status === ConfirmBoxStatus.pending && pendingBox(state) === item);
  // A tutor's proposal shows the coupon while it is pending, a student's only once it is accepted.
  const showsCoupon = status === (byTutor ? ConfirmBoxStatus.pending : ConfirmBoxStatus.accepted);
  const coupon = useRoomState((state) => (showsCoupon ? state.couponDetail : null));
  // The terms are spread last, so an older box keeps the values it was proposed with even when the
  // room's record has moved on.
  const record = { ...useRecord(), ...terms };
  // Negative statuses mark a proposal that came to nothing, and turn the text and icon grey.
  const tone = status < 0 ? 'settled' : 'active';
  // The first two headings belong to the tutor's proposals, the last two to the student's, with
  // the proposer's view second in the first pair by this order: see the example of a pending
  // student's proposal read by the tutor, where 2 + 1 = 3 gives 'studentconfirm'. A status without
  // a row gives undefined and no heading.
  const heading = HEADINGS[status]?.[(byTutor ? 0 : 2) + (isOwn ? 0 : 1)];
  // When payment comes first and lessons are listed, each lesson gets its own line. Otherwise
  // there is one line, for the first lesson.
  const times =
    paysFirst(terms) && terms.LessonDateTime?.length
      ? terms.LessonDateTime.map(({ Time }) => Time)
      : [terms.FirstLessonTime];
  return (
    <SystemBox
      item={item}
      tone={tone}
      icon={status < 0 ? 'icon_cross_gray' : 'icon_tick_orange'}
      heading={heading && roomText(heading)}
      isTitle
      isRuled
      isLeft={!isOwn}
    >
      <View style={styles.terms}>
        <BoxText tone={tone}>
          {roomText('fee')}: <Text style={styles.large}>${terms.Price}</Text>/
          {isQuickMatch(record) ? priceUnitText(record) : perUnitText(record)}
        </BoxText>
        {coupon && <CouponChip coupon={coupon} separator={byTutor ? ': ' : ':'} />}
        <BoxText tone={tone}>{`${roomText('eachlessonhour')}: ${lengthText(record)}`}</BoxText>
        <BoxText tone={tone}>{roomText(paysFirst(terms) ? 'classtime' : 'firstclasstime')}</BoxText>
        <BoxText tone={tone}>{times.map(lessonTimeText).join('\n')}</BoxText>
      </View>
      {isLive && <PendingActions item={item} isOwn={isOwn} />}
      {AGREED.includes(status) && !isShortTermCourse(terms) && (
        <BoxButton text={roomText('confirmtutorDetail')} onPress={() => showAgreedTerms(room, item)} />
      )}
    </SystemBox>
  );
};

const styles = StyleSheet.create({
  terms: { gap: 2 },
  bold: { fontWeight: 'bold' },
  large: { fontSize: Sizes.T6, fontWeight: 'bold' },
});
