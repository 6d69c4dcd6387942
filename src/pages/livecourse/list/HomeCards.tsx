/*
 * Draws the cards of the storefront: the class on air, a trial to watch and a best seller, with
 * the heading above the best sellers. The cards hold no state and do no navigation: they get a
 * course and a press handler, and the home view decides what a tap does. Small pieces such as the
 * title and the tutor's line are shared, so a change to them reaches more than one card.
 */
import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { Buttons } from '@/components/buttons/Buttons';
import { Colors } from '@/config/Colors';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import type { IconName } from '@/img/icons';
import { advertisedRegistrations } from '@/marketplace/course/advertisedFigures';
import { CourseTutorPhoto } from '@/marketplace/course/CourseTutorPhoto';
import { clockTime } from '@/marketplace/course/courseTimes';
import { webPicture } from '@/net/hostedPicture';
import { type CourseRecord, CourseType } from '@/net/records';
import { firstLessonEnd } from '../applied/courseWindows';
import { Line } from '../common/Line';
import { layout } from '../common/layout';
import { Pill } from '../common/Pill';
import { ViewCount } from '../common/ViewCount';
import { words } from '../common/words';

/**
 * The whole card is the touch target; the pills on it get no handler of their own.
 */
interface CardProps {
  course: CourseRecord;
  onPress: () => void;
}

/**
 * Uses the first subject alone. Without a subject the text is still shown, with an empty name in
 * it.
 */
const starTutor = ({ Subject }: CourseRecord) =>
  t('Course.starTutor', { subject: Subject?.[0] ? PreLoadDataManager.getSubjectShortName(Subject[0]) : '' });

/**
 * Cut at two lines, so a long title can't stretch a card. Without course details the line is
 * empty.
 */
const Title = ({ course }: { course: CourseRecord }) => (
  <Line look="strong" numberOfLines={2}>
    {course.CourseDetail?.Title}
  </Line>
);

/**
 * The end time is that of the first lesson, not of the whole course. A missing start is formatted
 * as time 0. The tutor's name is kept to one line, and the foot may wrap, so a narrow screen moves
 * the pill below the names.
 */
export const BroadcastCard = ({ course, onPress }: CardProps) => (
  <Buttons style={layout.card} onPress={onPress}>
    <View style={layout.row}>
      <Image alt="" source={webPicture('tmp/icon_fire.gif')} style={styles.fire} />
      <Line look="heading">{words('home.onAir')}</Line>
    </View>
    <View style={styles.sides}>
      <CourseTutorPhoto tutor={course.TutorDetail} size={90} frameStyle={styles.photo} />
      <View style={styles.beside}>
        <Title course={course} />
        <Line look="note">
          {words('home.time', {
            start: clockTime(course.CourseStartTime ?? 0),
            end: clockTime(firstLessonEnd(course)),
          })}
        </Line>
        <View style={[layout.row, styles.foot]}>
          <View style={layout.grow}>
            <Line look="note">{starTutor(course)}</Line>
            <Line numberOfLines={1}>{course.TutorDetail?.Nickname}</Line>
          </View>
          <Pill text={words('home.enter')} />
        </View>
      </View>
    </View>
  </Buttons>
);

/**
 * Puts the tutor's name and the subject line into one text, with two spaces between them; a
 * missing name leaves just the spaces before the subject.
 */
export const TrialCard = ({ course, onPress }: CardProps) => (
  <Buttons style={[layout.card, styles.sides]} onPress={onPress}>
    <CourseTutorPhoto tutor={course.TutorDetail} size={90} frameStyle={styles.photo} />
    <View style={styles.beside}>
      <Title course={course} />
      <Line look="note">{`${course.TutorDetail?.Nickname ?? ''}  ${starTutor(course)}`}</Line>
      <View style={[layout.row, styles.foot]}>
        <ViewCount course={course} />
        <Pill color={Colors.Logo} text={words('home.watch')} />
      </View>
    </View>
  </Buttons>
);

/**
 * A star with four points, 6 units from the origin at its centre. Since it is drawn around the
 * origin, translate sets the centre and scale the size: at 1.2 the points reach 7.2 units out.
 */
const SPARKLE = 'M0-6Q1-1 6 0 1 1 0 6-1 1-6 0-1-1 0-6z';

/** A brush stroke and sparkles behind a heading. */
const Sparkles = () => (
  <View style={StyleSheet.absoluteFill} aria-hidden>
    <Svg width="100%" height="100%" viewBox="0 0 132 40">
      <Path d="M28 29q38-7 76-3" stroke="#FFE9B8" strokeWidth={11} strokeLinecap="round" fill="none" />
      <Path d={SPARKLE} transform="translate(13 15) scale(1.2)" fill="#FFC226" />
      <Path d={SPARKLE} transform="translate(7 29) scale(.6)" fill={Colors.Logo} />
      <Path d={SPARKLE} transform="translate(119 25) scale(1.2)" fill={Colors.SecondaryOrange} />
      <Path d={SPARKLE} transform="translate(125 11) scale(.6)" fill="#FFC226" />
    </Svg>
  </View>
);

/**
 * The two rules share the width that the middle leaves. The middle is 132 by 40, the same as the
 * viewBox of the sparkles, so the drawing keeps its scale; change the two together.
 */
export const HotHeading = () => (
  <View style={layout.row}>
    <View style={styles.rule} />
    <View style={styles.hot}>
      <Sparkles />
      <Line look="heading">{words('bestSeller')}</Line>
    </View>
    <View style={styles.rule} />
  </View>
);

/**
 * A price of 200 reads as $200, while a missing or zero price reads as 0 and adds the free trial
 * pill. The band shows the notes tag for a paid course and the online tag for an on-demand one,
 * with the divider only when both are there. The price goes through Boolean because a bare 0 from
 * && would be rendered as a child of the View, and React Native accepts text only inside a Text.
 */
export const HotCard = ({ course, onPress }: CardProps) => (
  <Buttons style={layout.frame} onPress={onPress}>
    <View style={styles.upper}>
      <View style={layout.row}>
        <CourseTutorPhoto tutor={course.TutorDetail} size={30} />
        <Line>{course.TutorDetail?.Nickname}</Line>
      </View>
      <Title course={course} />
      <View style={layout.row}>
        <Line look="note" style={layout.fill}>
          {t('Course.newStudentPrice')} <Line look="price">{course.Price ? `$${course.Price}` : '0'}</Line>{' '}
          <Line look="struck">{course.PreviousPrice && `$${course.PreviousPrice}`}</Line>
        </Line>
        {!course.Price && <Pill isOutlined text={words('home.freeTrial')} />}
      </View>
    </View>
    <View style={[layout.row, styles.band]}>
      <Line look="note" color={Colors.white} style={layout.fill}>
        {words('home.applicants', { count: advertisedRegistrations(course) ?? '--' })}
      </Line>
      {Boolean(course.Price) && <Tag icon="btn_tab_note_selected" text={t('Course.badge.notes')} />}
      {Boolean(course.Price) && course.Type === CourseType.onDemand && <View style={styles.tagDivider} />}
      {course.Type === CourseType.onDemand && <Tag icon="icon_play" text={t('Course.badge.online')} />}
    </View>
  </Buttons>
);

/**
 * Icon and text are white, so the tag needs a coloured ground such as the band of the best seller
 * card.
 */
const Tag = ({ icon, text }: { icon: IconName; text: string }) => (
  <View style={styles.tag}>
    <Icon name={icon} size={14} color={Colors.white} />
    <Line look="note" color={Colors.white}>
      {text}
    </Line>
  </View>
);

const styles = StyleSheet.create({
  fire: { width: 22, height: 22 },
  sides: { flexDirection: 'row', gap: 12 },
  photo: { borderRadius: 10 },
  beside: { flex: 1, justifyContent: 'space-between', gap: 2 },
  foot: { flexWrap: 'wrap', justifyContent: 'flex-end', rowGap: 4 },
  hot: { width: 132, height: 40, alignItems: 'center', justifyContent: 'center' },
  rule: { flex: 1, height: 1, backgroundColor: Colors.Logo },
  upper: { padding: 16, gap: 8 },
  band: { paddingHorizontal: 16, paddingVertical: 9, backgroundColor: Colors.Logo },
  tagDivider: { width: 1, height: 12, backgroundColor: Colors.white },
  tag: { flexDirection: 'row', alignItems: 'center', gap: 3 },
});
