/*
 * Draws the top of the room: the way back, the other party's profile and the actions that the case
 * allows. The name and the education come from the props, while the record in the room's state
 * decides on the course badge and the actions. Until that record arrives, the header is already
 * usable, with the button for more disabled. Taps read the room's state at that moment, so they
 * act on the latest record.
 */
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { notice } from '@/components/dialogs/notice';
import { Sizes } from '@/components/Sizes';
import { Text } from '@/components/text/Text';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { navigate, push } from '@/managers/navigation';
import { Avatar } from '@/marketplace/account/Avatar';
import { isClosed, isShortTermCourse } from '@/marketplace/case/caseRules';
import { getMajor, institutionName } from '@/marketplace/tutor/tutorFacts';
import { serverTime } from '@/platform/clock';
import { fitToWidth, getRelativelyWidth } from '@/tools/layout';
import { getProfileType } from '@/tools/subjects';
import type { ChatroomProps } from '../ChatroomProps';
import { IconButton } from '../IconButton';
import { openMore } from '../leaving/chatroomMore';
import { beginComplaint } from '../leaving/leaveMatch';
import { isPhoneRevealed, phoneRuleText } from '../model/caseTypeRules';
import { withInComplainTime } from '../model/closedRoom';
import { goBackPreviousPage } from '../room/exits';
import { logTap, type Room, useRecord, useRoom } from '../room/Room';
import { getUserPhoneNumber } from '../room/reading';
import { roomText } from '../roomText';

type OtherParty = Pick<ChatroomProps, 'otherName' | 'otherInfo'>;

/**
 * Answers in order: a number that may not be shown yet gets the rule's text, a known number opens
 * the phone sheet, and a missing one gets a notice.
 */
const getPhoneNum = (room: Room): void => {
  const { caseDetail, otherPhone } = room.get();
  logTap(room, 'Phone');
  // Without a record the number counts as hidden, and the rule's text is chosen from an empty
  // case.
  if (!caseDetail || !isPhoneRevealed(caseDetail, serverTime()))
    room.openDialog(notice(roomText(phoneRuleText(caseDetail ?? {}, room.isTutor))));
  else if (otherPhone) room.handles.phone.current?.openModal();
  else {
    room.openDialog(notice(roomText('noPhone')));
    // The notice is open already, so the user needn't wait for this request. The next tap looks at
    // the state again.
    getUserPhoneNumber(room);
  }
};

/**
 * Only the tutor's badge is a button. The student's lies inside the profile button, so a tap on it
 * opens the profile, and no button is nested in another.
 */
const CourseBadge = () => {
  const label = <Text style={styles.badgeText}>{roomText('lesson')}</Text>;
  if (!useRoom().isTutor) return <View style={styles.badge}>{label}</View>;
  const openRules = () => {
    AnalyticsManager.logEvent('C_Tutor_ChatRoom_CourseInfo');
    navigate('TutorCourseTermsConditionPage');
  };
  return (
    <Buttons aria-label={roomText('courseRules')} hitSlop={12} style={styles.badge} onPress={openRules}>
      {label}
      <Icon name="icon_info_white" size={12} />
    </Buttons>
  );
};

const Profile = ({ otherName, otherInfo }: OtherParty) => {
  const { ids, isTutor, openedAt } = useRoom();
  const record = useRecord();
  // Empty parts are dropped before joining, so the gap appears only between two parts. With the
  // institution alone, the line is just its name; with neither, it is an empty string and no line
  // is drawn.
  const education = otherInfo && [institutionName(otherInfo), getMajor(otherInfo)].filter(Boolean).join('  ');
  // A tutor can fall back on the record for the student's sex while the other party's facts are
  // missing. A student has no such fallback.
  const sex = otherInfo?.Sex ?? (isTutor ? record?.StudentSex : undefined);
  const facts = (
    <>
      <Avatar id={isTutor ? ids.SID : ids.TID} sex={sex} size={40} time={openedAt} />
      <View style={styles.lines}>
        <View style={styles.nameLine}>
          <Text numberOfLines={1} style={styles.name}>
            {otherName}
          </Text>
          {record && isShortTermCourse(record) && <CourseBadge />}
        </View>
        {education ? (
          <Text numberOfLines={1} style={styles.detail}>
            {education}
          </Text>
        ) : null}
        {isTutor && <Text style={styles.detail}>{`[CID-${ids.CID}]`}</Text>}
      </View>
    </>
  );
  // The tutor gets a plain view, as only the student can open the other party's profile.
  if (isTutor) return <View style={[styles.fill, styles.profile]}>{facts}</View>;
  // Works before the record has arrived as well: the subjects are then an empty list and the case
  // type is undefined.
  const openProfile = () => {
    AnalyticsManager.logEvent('C_Tutor_Chatroom_TutorInfo');
    // The room may have been opened from this tutor's profile, which is then still open below it.
    push('TutorInfo', {
      ID: ids.TID,
      profileType: getProfileType(record?.Subject ?? []),
      tutorName: otherName,
      caseType: record?.CaseType,
    });
  };
  return (
    <Buttons
      aria-label={roomText('profileOf', { name: otherName })}
      viewStyles={styles.fill}
      style={styles.profile}
      onPress={openProfile}
    >
      {facts}
    </Buttons>
  );
};

const Actions = () => {
  const room = useRoom();
  const record = useRecord();
  // A missing record is treated like an open case, so the phone and the menu keep their places
  // while the room loads.
  if (!record || !isClosed(record))
    return (
      <>
        <IconButton
          icon="icon_phone_grey"
          color={Colors.Logo}
          label={roomText('phone')}
          onPress={() => getPhoneNum(room)}
        />
        <IconButton
          icon="icon_more"
          label={roomText('more')}
          disabled={!record}
          onPress={() => openMore(room)}
        />
      </>
    );
  // Once the case is closed, a student may still complain for a time, and a tutor has no action.
  // The time is measured at the opening of the visit, so the button doesn't vanish under a user
  // who stays in the room past the limit.
  return (
    !room.isTutor &&
    withInComplainTime(record, room.openedAt) && (
      <IconButton icon="icon_complain" label={roomText('complain')} onPress={() => beginComplaint(room)} />
    )
  );
};

export const RoomHeader = (otherParty: OtherParty) => {
  const room = useRoom();
  const back = () => {
    logTap(room, 'Back');
    goBackPreviousPage(room);
  };
  return (
    <View style={styles.header}>
      <IconButton icon="btn_arrow_left_blue_green" label={t('General.back')} onPress={back} />
      <Profile {...otherParty} />
      <Actions />
    </View>
  );
};

/** The space around a button's picture. The header's margin is smaller by it, so that the pictures line up. */
const AROUND_PICTURE = 14;

/**
 * The profile takes the width that the icon buttons leave. Within it the name may shrink and is
 * cut to one line, so that a long name doesn't push the badge out.
 */
const styles = StyleSheet.create({
  header: {
    height: 65,
    paddingHorizontal: getRelativelyWidth(Sizes.paddingLeft) - AROUND_PICTURE,
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: Sizes.Line,
    borderColor: Colors.horizontalDivider,
  },
  fill: { flex: 1 },
  profile: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  lines: { flex: 1 },
  nameLine: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  name: { flexShrink: 1, fontSize: fitToWidth(Sizes.T4), fontWeight: 'bold', color: Colors.DarkGray },
  detail: { fontSize: Sizes.T9, color: Colors.RegularGray },
  badge: {
    height: 18,
    paddingHorizontal: 6,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 2,
    borderRadius: 9,
    backgroundColor: Colors.SecondaryOrange,
  },
  badgeText: { fontSize: Sizes.T9, fontWeight: 'bold', color: Colors.white },
});
