/*
 * Draws a course on offer as one long scrolling sheet. The record is taken apart once at the top,
 * with empty defaults for tutor and detail, and the sections below receive the pieces they need.
 * The text sections share one frame for their headings and one renderer for points, which takes
 * plain strings and structured points alike. The code here keeps no state: registering goes out
 * through onRegister, so the owner of the sheet decides what happens next.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { FoldingPanel } from '@/components/lists/FoldingPanel';
import { PageScroll } from '@/components/page/PageScroll';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { navigate } from '@/managers/navigation';
import { advertisedRegistrations } from '@/marketplace/course/advertisedFigures';
import { CourseTutorPhoto } from '@/marketplace/course/CourseTutorPhoto';
import { getCourseDateTime, getCourseDurtion, optionLine } from '@/marketplace/course/courseTimes';
import { isOpenForRegistration, registrationOf } from '@/marketplace/course/registration';
import type { CoursePoint, CourseTutorComment, CourseTutorProfile } from '@/net/records';
import { serverTime } from '@/platform/clock';
import { CommentCarousel } from '../common/CommentCarousel';
import { Prices } from '../common/CourseCards';
import { Line } from '../common/Line';
import { layout } from '../common/layout';
import type { CourseOnOffer } from '../common/loading';
import { PictureStrip } from '../common/Pictures';
import { Pill } from '../common/Pill';
import { TutorVideo } from '../common/TutorCard';
import { words } from '../common/words';

/**
 * Each name builds two text keys, such as service.live.title and service.live.text, so a new entry
 * needs both texts. The order here is the order on the screen.
 */
const SERVICES = ['live', 'replay', 'notes', 'answers'] as const;
/**
 * Works like the services, but with keys such as question.notes.title. The "notes" here is a
 * separate text from the service of the same name.
 */
const QUESTIONS = ['notes', 'overtime', 'pace'] as const;

/** Everything that the older detail page says about a course, from title to terms. */
export const CourseSheet = ({ course, options, onRegister }: CourseOnOffer & { onRegister: () => void }) => {
  // The defaults let a course without tutor or detail still be drawn, with its texts left blank.
  // They stand in for undefined only, not for null.
  const { TutorDetail: tutor = {}, CourseDetail: detail = {} } = course;
  // The empty default allows the length test below, which drops the whole design chapter when
  // there are no points. The outline and the features keep their headings even without points.
  const { ClassDesignPoint = [], ClassSpecialSection: special } = detail;
  // The video uses a ternary with null, because a plain && could pass an empty video_ref on to the
  // View, and React Native rejects bare text there. The banner with the pencil needs both an open
  // registration and a student who has not registered yet.
  return (
    <PageScroll hasMargins={false} bounces={false}>
      <View style={styles.band}>
        <Line look="title" color={Colors.white} style={layout.centred}>
          {detail.Title}
        </Line>
        <Pill color={Colors.Trousers} text={words('classic.tutor', { name: tutor.Nickname ?? '' })} />
        <Line color={Colors.white}>{words('classic.hurry')}</Line>
      </View>
      <View style={layout.page}>
        <Facts course={course} options={options} />
        {tutor.video_ref ? <TutorVideo tutor={tutor} /> : null}
        {isOpenForRegistration(course, serverTime()) && !registrationOf(course) && (
          <Buttons style={[layout.row, styles.banner]} onPress={onRegister}>
            <Icon name="btn_pencil_blue_green" size={20} />
            <Line look="strong" color={Colors.Trousers}>
              {words('classic.getNotes')}
            </Line>
          </Buttons>
        )}
        <TutorIntro tutor={tutor} />
        <PictureStrip addresses={tutor.ImageList} />
        <Chapter title={words('classic.outline')}>
          <Line>{detail.Content}</Line>
          <Points points={detail.ContentPoint} />
        </Chapter>
        <Chapter title={words('classic.features')}>
          <Points points={detail.ClassFeaturesPoint} />
        </Chapter>
        {ClassDesignPoint.length > 0 && (
          <Chapter title={words('classic.design')}>
            <Points points={ClassDesignPoint} />
          </Chapter>
        )}
        {special && (
          <Chapter title={special.Title}>
            <Points points={special.Content} />
          </Chapter>
        )}
        <Comments comments={tutor.Comment} />
        <Services isFree={!course.Price} />
        <Questions />
        <Chapter title={words('classic.terms')}>
          <Line look="note">{words('classic.termsText')}</Line>
        </Chapter>
      </View>
    </PageScroll>
  );
};

const Chapter = ({ title, children }: { title?: string; children: ReactNode }) => (
  <View style={styles.chapter}>
    <Line look="heading" style={styles.chapterTitle}>
      {title}
    </Line>
    {children}
  </View>
);

const Facts = ({ course, options }: CourseOnOffer) => {
  // A master course lists one line for each of its options, while another course lists its own
  // times with their ends. Both branches give a list of strings, so the joining below works for
  // either.
  const dates = course.isMasterCourse
    ? options.map((option) => optionLine(option, ' '))
    : getCourseDateTime(course, { withEnd: true });
  // A missing number of registrations is shown as 0 here, whereas the bottom bar of the detail
  // page shows a dash for it.
  return (
    <View style={layout.stack}>
      <Line look="strong">{dates.join('\n')}</Line>
      <Line look="strong">
        {words('term', { duration: getCourseDurtion(course), count: course.Lesson ?? '' })}
      </Line>
      <Line look="note">{t('Course.registrations', { count: advertisedRegistrations(course) ?? 0 })}</Line>
      <View style={layout.row}>
        <Prices course={course} withLessons={false} color={Colors.Logo} />
      </View>
      <Line look="strong" color={Colors.SecondaryOrange}>
        {course.CourseDetail?.Highlight}
      </Line>
    </View>
  );
};

const TutorIntro = ({ tutor }: { tutor: CourseTutorProfile }) => (
  <View style={[layout.card, layout.row, styles.tutor]}>
    <CourseTutorPhoto tutor={tutor} size={64} />
    <View style={[layout.fill, layout.stack]}>
      <Line look="strong">{words('classic.intro', { name: tutor.Nickname ?? '' })}</Line>
      <Points points={tutor.IntroPoint} />
    </View>
  </View>
);

/**
 * The place counts from zero, hence the added one. Numbers follow the position in the whole list:
 * a third point with the format "number" gets "3." even if the two before it have bullets. The
 * format "none" is dealt with by the caller.
 */
const markerOf = (Format: string | undefined, place: number) => (Format === 'number' ? `${place + 1}.` : '•');

const Points = ({ points = [] }: { points?: CoursePoint[] }) =>
  points.map((point, place) => {
    // Turns a plain string into a point with nothing but a Title, so it gets a bullet and no
    // further lines. Exclude takes the string out of the union, which makes the fields available
    // for destructuring.
    const { Title, Desp, Format, Point, PointIndicator }: Exclude<CoursePoint, string> =
      typeof point === 'string' ? { Title: point } : point;
    // A single space asks for no marker at all, while a missing or empty indicator falls back to a
    // dash. For the text "Bring paper", "*" gives "* Bring paper", no indicator gives "- Bring
    // paper", and " " leaves it unchanged.
    const indicator = PointIndicator === ' ' ? '' : `${PointIndicator || '-'} `;
    // A point without a Title gets no marker, whatever its Format. Title and Desp joined form the
    // key, so the points of one list must differ in one of the two.
    return (
      <View key={`${Title}${Desp}`} style={layout.topRow}>
        <Line color={Colors.Logo}>{Title && Format !== 'none' && markerOf(Format, place)}</Line>
        <View style={layout.fill}>
          <Line>{Title}</Line>
          <Line look="note">{Desp}</Line>
          <Line look="note">{Point?.map((text) => indicator + text).join('\n')}</Line>
        </View>
      </View>
    );
  });

/**
 * Without comments the whole chapter is left out, heading included. The button passes the complete
 * list on as a parameter, so the next page receives the same comments that the carousel got.
 */
const Comments = ({ comments = [] }: { comments?: CourseTutorComment[] }) =>
  comments.length > 0 && (
    <Chapter title={t('StudentCommentPage.studentComment')}>
      <CommentCarousel showsLevel comments={comments} />
      <Buttons hitSlop={10} onPress={() => navigate('StudentCommentPage', { item: comments })}>
        <Line color={Colors.Logo} style={layout.centred}>
          {t('TutorInfo.extendComment')}
        </Line>
      </Buttons>
    </Chapter>
  );

/**
 * For a free course "notes" is left out, which leaves live, replay and answers in that order. The
 * caller passes the negated Price, so a missing price counts as free too.
 */
const Services = ({ isFree }: { isFree: boolean }) => (
  <Chapter title={words('classic.services')}>
    {SERVICES.filter((name) => !isFree || name !== 'notes').map((name) => (
      <View key={name} style={layout.topRow}>
        <Icon name="btn_tick_selected" size={20} />
        <View style={layout.fill}>
          <Line look="strong">{words(`service.${name}.title`)}</Line>
          <Line look="note">{words(`service.${name}.text`)}</Line>
        </View>
      </View>
    ))}
  </Chapter>
);

const Questions = () => (
  <Chapter title={words('classic.questions')}>
    {QUESTIONS.map((name) => (
      <FoldingPanel key={name} title={<Line>{words(`question.${name}.title`)}</Line>}>
        <Line look="note">{words(`question.${name}.text`)}</Line>
      </FoldingPanel>
    ))}
  </Chapter>
);

/**
 * The band has the colour that StudentLiveTutorialDetailPage gives its header, and no padding at
 * the top, so the two run into each other. A change of one colour needs the same change in the
 * other.
 */
const styles = StyleSheet.create({
  band: { padding: 20, paddingTop: 0, gap: 10, alignItems: 'center', backgroundColor: Colors.Logo },
  banner: { padding: 12, justifyContent: 'center', borderRadius: 12, backgroundColor: Colors.LogoLight },
  tutor: { gap: 14 },
  chapter: { gap: 8 },
  chapterTitle: { paddingLeft: 8, borderLeftWidth: 4, borderLeftColor: Colors.Logo },
});
