/*
 * Draws a strip of text that can be tapped, and chooses it by role and case. A tutor sees the
 * early bird's strip while the case is being arranged and still counts as early; a student sees
 * the course strip in a short-term course. Without a record there is no strip.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Sizes } from '@/components/Sizes';
import { Highlighted, Paragraph } from '@/components/text/Paragraph';
import { Text } from '@/components/text/Text';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { isBeingArranged, isShortTermCourse } from '@/marketplace/case/caseRules';
import { spendableScholarship } from '@/marketplace/money/balance';
import { serverTime } from '@/platform/clock';
import { showScholarshipInfoDialog } from '../lessons/scholarship';
import { isEarlyBird } from '../model/caseTypeRules';
import { isRenewalDue } from '../model/roomState';
import { logTap, useRecord, useRoom, useRoomState } from '../room/Room';
import { roomText } from '../roomText';

/**
 * The children are laid inside one Text, so plain and highlighted parts flow and wrap as a single
 * sentence.
 */
const Banner = ({ onPress, children }: { onPress: () => void; children: ReactNode }) => (
  <Buttons style={styles.banner} onPress={onPress}>
    <Text style={styles.text}>{children}</Text>
    <Icon name="icon_info_grey" size={15} />
  </Buttons>
);

/**
 * A renewal that is due comes first: even with scholarship left to spend, the student then sees
 * the renewal text.
 */
const CourseBanner = () => {
  const room = useRoom();
  const isDue = useRoomState(isRenewalDue);
  // A wallet that is not there yet counts as no scholarship, so the strip may begin with the
  // longer text and change once the wallet arrives. A balance of 0 gives the longer text too.
  const hasScholarship = useRoomState(({ wallet }) => (wallet ? spendableScholarship(wallet) > 0 : false));
  if (isDue)
    return (
      <Banner onPress={() => logTap(room, 'Continue_Course_Banner')}>
        <Highlighted>{roomText('tutorcontinuetutorialrulehgihlight')}</Highlighted>
        {roomText('canearnmore')}
      </Banner>
    );
  return (
    <Banner onPress={() => showScholarshipInfoDialog(room)}>
      {hasScholarship ? (
        roomText('hasScholarship')
      ) : (
        <>
          {roomText('complete')}
          <Highlighted>{roomText('private')}</Highlighted>
          {roomText('deduct')}
        </>
      )}
    </Banner>
  );
};

const EarlyBirdBanner = () => {
  const room = useRoom();
  // The same element is used in the strip and in the dialog, so both name the same amount.
  const amount = <Highlighted>{roomText('earlyBirdAmount')}</Highlighted>;
  const explain = () => {
    AnalyticsManager.logEvent('C_Student_Chatroom_ContinueTutorial_Rule');
    room.openDialog({
      title: roomText('earlyBirdTitle'),
      content: (
        <Paragraph>
          {roomText('earlyBird_pre')}
          <Highlighted>{roomText('earlyBird_hl')}</Highlighted>
          {roomText('earlyBird_mid')}
          {amount}
          {roomText('earlyBird_suf')}
        </Paragraph>
      ),
      middleWord: t('General.confirm'),
    });
  };
  return (
    <Banner onPress={explain}>
      {roomText('earlyBird')}
      {amount}
    </Banner>
  );
};

/** What the user can gain in this room: a course's scholarship, or the early bird's discount. */
export const NoticeBanner = () => {
  const { isTutor } = useRoom();
  const record = useRecord();
  if (!record) return null;
  // The time is read at each draw. If either condition fails, the result is false, for which React
  // draws nothing.
  if (isTutor) return isBeingArranged(record) && isEarlyBird(record, serverTime()) && <EarlyBirdBanner />;
  return isShortTermCourse(record) && <CourseBanner />;
};

/**
 * The strip has a minimum height and the text may shrink, so a long sentence wraps beside the icon
 * and makes the strip taller.
 */
const styles = StyleSheet.create({
  banner: {
    minHeight: 30,
    paddingHorizontal: 16,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 5,
    backgroundColor: Colors.OrangeLighter,
  },
  text: { flexShrink: 1, textAlign: 'center', fontSize: Sizes.T7, color: Colors.ContentGray },
});
