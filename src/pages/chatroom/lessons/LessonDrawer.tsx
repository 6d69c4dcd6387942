/*
 * Draws a panel that slides in from the right edge of the room and lists a course's lessons with
 * their signing state. `LessonDrawer` decides whether there is anything to draw, and `Drawer`
 * keeps one flag, `isOpen`, that drives the slide, the dimmed backdrop and the mounting of the
 * list. `lessonRows` turns the record into rows, and the alert in a row leads back to the message
 * about that lesson. Nothing is signed here: the drawer reads the record and scrolls the message
 * list.
 */
import { useEffect, useState } from 'react';
import { Animated, ScrollView, StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Touchable } from '@/components/buttons/Touchable';
import { NATIVE_DRIVER } from '@/components/layers/useFade';
import { useDrawer } from '@/components/page/useDrawer';
import { Sizes } from '@/components/Sizes';
import { Text } from '@/components/text/Text';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { isMatched, isShortTermCourse } from '@/marketplace/case/caseRules';
import type { LessonDateTime } from '@/net/records';
import { ScreenDimensions } from '@/platform/screen';
import { isKind } from '../model/items';
import { lessonRows } from '../model/lessonRows';
import { formatTime } from '../model/times';
import { logTap, useRecord, useRoom, useRoomState } from '../room/Room';
import { roomText } from '../roomText';

const WIDTH = ScreenDimensions.width - 100;
/**
 * The strip that stays on screen while the drawer is closed. On a screen 390 wide, `WIDTH` is 290
 * and the closed offset 290 - 70 = 220, so 70 of the drawer still shows and the tab can be
 * pressed.
 */
const TAB = 70;

/**
 * A row has three states. Until the lesson is due it shows the waiting text without an icon; once
 * due, a tick if signed, or else a cross and the alert button. The alert's place keeps its width
 * of 20 when empty, so the state texts line up between rows.
 */
const LessonLine = ({ lesson, onAlert }: { lesson: LessonDateTime; onAlert: () => void }) => {
  const { isShowConfirmation: isDue, isTutorConfirm: isSigned } = lesson;
  const time = formatTime(lesson.Time, 'MM/DD HH:mm');
  const dueText = isSigned ? 'signed' : 'notsigned';
  return (
    <View role="listitem" style={styles.lesson}>
      <Text style={styles.time}>{time}</Text>
      {isDue && <Icon name={isSigned ? 'checkbox_tick' : 'icon_cross_gray'} size={16} />}
      <Text style={[styles.state, isSigned && styles.signed]}>{roomText(isDue ? dueText : 'waitsign')}</Text>
      <View style={styles.alertPlace}>
        {isDue && !isSigned && (
          <Buttons aria-label={roomText('goToSign', { time })} hitSlop={10} onPress={onAlert}>
            <Icon name="icon_alert_orange" size={20} />
          </Buttons>
        )}
      </View>
    </View>
  );
};

const Drawer = () => {
  const room = useRoom();
  const record = useRecord();
  const [isOpen, setIsOpen] = useState(false);
  // Made once per mount, already at the closed position, so the first run of the effect moves
  // nothing. A value made anew at each render would lose the position of the slide.
  const [offset] = useState(() => new Animated.Value(WIDTH - TAB));
  useEffect(() => {
    const sliding = Animated.timing(offset, {
      toValue: isOpen ? 0 : WIDTH - TAB,
      duration: 250,
      useNativeDriver: NATIVE_DRIVER,
    });
    sliding.start();
    // Stops a slide that is still running when `isOpen` changes or the drawer unmounts. The next
    // slide starts from wherever this one stopped, so a quick second press reverses the movement
    // without a jump.
    return sliding.stop;
  }, [isOpen, offset]);
  // A closing function is handed over only while the drawer is open. It sets `false` rather than
  // toggling, so calling it twice does no harm.
  useDrawer(isOpen ? () => setIsOpen(false) : undefined);

  // Shared by the tab and the backdrop. Only openings are logged, judged by the value from before
  // the change.
  const toggle = () => {
    if (!isOpen) logTap(room, 'AttendanceBox');
    setIsOpen(!isOpen);
  };
  // If several confirmation messages carry the same `Time`, the last in the list wins.
  // `room.get()` reads the messages at the press, not at the render; with no match, `scrollTo`
  // receives `undefined`. Closing the drawer then uncovers the list behind the backdrop.
  const showBoxOf = ({ Time }: LessonDateTime) => {
    room.handles.list.current?.scrollTo(
      room.get().messages.findLast((item) => isKind(item, 'LessonConfirmation') && item.lessonTime === Time),
    );
    setIsOpen(false);
  };
  return (
    <View style={styles.area}>
      {isOpen && (
        <Touchable role="button" aria-label={t('General.close')} style={styles.dim} onPress={toggle} />
      )}
      <Animated.View style={[styles.drawer, { transform: [{ translateX: offset }] }]}>
        <Buttons
          aria-label={roomText('signList')}
          aria-expanded={isOpen}
          hitSlop={10}
          style={[styles.tab, isOpen && styles.openTab]}
          onPress={toggle}
        >
          <Icon
            name={
              isOpen
                ? 'icon_circle_white_arrow_right_transaparent'
                : 'icon_circle_white_arrow_left_transaparent'
            }
            size={18}
          />
          <Text style={styles.tabText}>{roomText('sign')}</Text>
        </Buttons>
        {isOpen && (
          <ScrollView role="list" bounces={false} style={styles.panel} contentContainerStyle={styles.lessons}>
            <Text style={styles.note}>{roomText('phrase35')}</Text>
            {lessonRows(record ?? {}).map(({ lesson, month, endsTerm }) => (
              <View key={lesson.Time} style={endsTerm && styles.termEnd}>
                {month && <Text style={styles.month}>{month}</Text>}
                <LessonLine lesson={lesson} onAlert={() => showBoxOf(lesson)} />
              </View>
            ))}
          </ScrollView>
        )}
      </Animated.View>
    </View>
  );
};

/** The tutor's list of a course's lessons, and which of them are signed. */
export const LessonDrawer = () => {
  // The second half of the condition lets a continued course keep its list even while `isMatched`
  // is false for it.
  const { isTutor } = useRoom();
  const record = useRecord();
  // Serves as the drawer's key: when the value changes, React mounts a new `Drawer`, which starts
  // closed whatever the old one's state was.
  const closings = useRoomState((state) => state.closings);
  return isTutor && record && isShortTermCourse(record) && (isMatched(record) || record.isContinuedCase) ? (
    <Drawer key={closings} />
  ) : null;
};

/**
 * The area covers the whole room, so `box-none` is needed to let touches outside the drawer
 * through. `overflow` cuts off the part that `translateX` pushes past the right edge.
 */
const styles = StyleSheet.create({
  area: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'box-none' },
  dim: { ...StyleSheet.absoluteFill, backgroundColor: '#00000088' },
  drawer: { position: 'absolute', top: 0, right: 0, width: WIDTH },
  tab: {
    height: 25,
    paddingLeft: 6,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    borderTopLeftRadius: 12,
    borderBottomLeftRadius: 12,
    backgroundColor: Colors.Logo,
  },
  openTab: { borderBottomLeftRadius: 0 },
  tabText: { fontSize: Sizes.T4, color: Colors.white },
  panel: { height: 275, borderBottomLeftRadius: 12, backgroundColor: Colors.white },
  lessons: { paddingTop: 12, paddingLeft: 16, paddingRight: 28, paddingBottom: 30 },
  note: { fontSize: Sizes.T8, lineHeight: 18, color: Colors.RegularGray },
  month: { marginTop: 10, fontSize: Sizes.T6, fontWeight: 'bold', color: Colors.DarkGray },
  termEnd: {
    paddingBottom: 4,
    marginBottom: 4,
    borderBottomWidth: Sizes.line,
    borderColor: Colors.horizontalDivider,
  },
  lesson: { height: 34, flexDirection: 'row', alignItems: 'center', gap: 5 },
  time: { flex: 1, fontSize: Sizes.T6, fontVariant: ['tabular-nums'], color: Colors.ContentGray },
  state: { fontSize: Sizes.T6, color: Colors.RegularGray },
  signed: { color: Colors.Logo },
  alertPlace: { width: 20 },
});
