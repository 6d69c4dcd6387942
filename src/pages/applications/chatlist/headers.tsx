/*
 * Draws the rows that head the chat list: one for a request and one that leads to the closed
 * chatrooms. Nothing here loads data or keeps state, so what is unfolded, unread or applied for
 * comes in through props and the parent handles the presses. The request's row has two faces: with
 * chatrooms it offers an arrow to unfold them, and without any it shows the applicants' avatars or
 * a matching tag.
 */
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { textsOf } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { navigate } from '@/managers/navigation';
import { Avatar } from '@/marketplace/account/Avatar';
import type { SomeCase } from '@/marketplace/case/caseRules';
import { subjectNames } from '@/marketplace/case/caseTexts';
import { ChatTag } from '@/marketplace/case/chat/ChatRow';
import type { CaseRecord, MatchCaseRecord } from '@/net/records';
import { DaysLeft, MatchingTag, RedDot } from '../pieces';
import { isOpen, newestApplicants } from '../requestRules';

const text = textsOf('Tab3_Student.StudentClassView');

const titleOf = (record: SomeCase, roomCount: number): string => {
  const subjects = subjectNames(record);
  const count = subjects.length === 2 ? ` (${roomCount} )` : '';
  return `${PreLoadDataManager.getLevelOfCase(record.Level)}${subjects.join('')}${count}`;
};

/**
 * `turn` is in degrees clockwise from an arrow that points right: 90 points down for a folded
 * group, -90 up for an unfolded one, and 0 stays right for a link to another page.
 */
const Arrow = ({ turn }: { turn: number }) => (
  <View style={[styles.arrow, { transform: [{ rotate: `${turn}deg` }] }]}>
    <Icon name="btn_arrow_right_grey" size={14} color={Colors.white} />
  </View>
);

interface RequestHeaderProps {
  id: number;
  /**
   * May be absent, for example while the requests are still loading. The title then comes from the
   * first room, and with no room either, from an empty record, which is why `id` is a prop of its
   * own.
   */
  request?: CaseRecord;
  rooms: readonly MatchCaseRecord[];
  hasNews: boolean;
  isExpanded: boolean;
  sexOf: (TID: number) => string | undefined;
  avatarTime?: number;
  onPress: () => void;
  onToggle: () => void;
}

/**
 * A request. While it looks for a tutor, it shows the days left, and its applicants until it has chatrooms. Then an
 * arrow unfolds those.
 */
export const RequestHeader = ({ id, request, rooms, hasNews, isExpanded, ...props }: RequestHeaderProps) => {
  // Undefined both when the request is missing and when it is no longer open. Either way the days
  // left disappear and the applicants are empty, so a row without rooms falls back to the matching
  // tag.
  const open = request && isOpen(request) ? request : undefined;
  const applicants = open ? newestApplicants(open) : [];
  // Decides between the two faces. Once there are rooms, applicants are no longer drawn one by
  // one; if an open request still has some, only the tag beside the title tells of them.
  const hasRooms = rooms.length > 0;
  return (
    <View style={styles.header}>
      <Buttons
        viewStyles={styles.wide}
        style={[styles.request, !hasRooms && styles.alone]}
        onPress={props.onPress}
      >
        <View style={styles.lines}>
          <View style={styles.title}>
            <ButtonsRow bold size={Sizes.T5} color={Colors.TitleGreen}>
              {`${titleOf(rooms[0] ?? request ?? {}, rooms.length)} [${id}]`}
            </ButtonsRow>
            {hasRooms && applicants.length > 0 && (
              <ChatTag isFilled word={text('otherTutors')} color={Colors.SecondaryOrange} />
            )}
          </View>
          {open && <DaysLeft request={open} />}
        </View>
        {hasNews && <RedDot label={text('unread')} />}
        {!hasRooms && applicants.length === 0 && <MatchingTag />}
        {!hasRooms &&
          applicants.map((TID) => (
            <Avatar
              key={TID}
              id={TID}
              sex={props.sexOf(TID)}
              size={30}
              time={props.avatarTime}
              style={styles.face}
            />
          ))}
      </Buttons>
      {hasRooms && (
        <Buttons
          aria-label={text(isExpanded ? 'collapse' : 'expand')}
          aria-expanded={isExpanded}
          style={styles.toggle}
          onPress={props.onToggle}
        >
          <Arrow turn={isExpanded ? -90 : 90} />
        </Buttons>
      )}
    </View>
  );
};

/**
 * The whole row is a single button here, so the arrow is mere decoration. In a request's row the
 * arrow is a button beside the main one, because the two presses do different things.
 */
export const ClosedHeader = ({ hasNews }: { hasNews: boolean }) => (
  <Buttons
    style={[styles.header, styles.closed]}
    onPress={() => navigate('StudentChatRoomCancelHistoryPage')}
  >
    <ButtonsRow bold size={Sizes.T5} color={Colors.RegularGray} viewStyles={styles.lines}>
      {text('delete')}
    </ButtonsRow>
    {hasNews && <RedDot label={text('unread')} />}
    <View style={styles.toggle}>
      <Arrow turn={0} />
    </View>
  </Buttons>
);

/**
 * `alone` restores the right padding that the arrow's button otherwise fills. `face` pulls each
 * 30-wide avatar 5 to the left, so that neighbours overlap and each further one takes up 25.
 */
const styles = StyleSheet.create({
  header: {
    marginTop: 10,
    marginHorizontal: 8,
    borderRadius: 10,
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: Colors.LogoLight,
  },
  closed: { minHeight: 50, paddingLeft: 12, backgroundColor: Colors.BackgroundNearlyWhite },
  wide: { flex: 1 },
  request: {
    minHeight: 58,
    paddingLeft: 12,
    paddingVertical: 8,
    flexDirection: 'row',
    alignItems: 'center',
  },
  alone: { paddingRight: 12 },
  lines: { flex: 1, gap: 2 },
  title: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 6 },
  face: { marginLeft: -5 },
  toggle: { width: 46, height: 50, alignItems: 'center', justifyContent: 'center' },
  arrow: {
    width: 22,
    height: 22,
    borderRadius: 11,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.LightGray2,
  },
});
