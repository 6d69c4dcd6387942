/*
 * Lays out the head of the detail page: the title, then the facts on the left and the offer on the
 * right, then the highlight. The dates take one of three forms, depending on whether the course is
 * on demand, a single course or a master course with options. The quota hint beside an option's
 * dates is shared with the option picker of the registration entry, so a change to it shows in
 * both places.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/text/Text';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import type { IconName } from '@/img/icons';
import { advertisedRegistrations } from '@/marketplace/course/advertisedFigures';
import { getCourseDateTime, getCourseDurtion, getSubCourseDateTime } from '@/marketplace/course/courseTimes';
import { getCourseQuoteStatusText } from '@/marketplace/course/registration';
import { type CourseRecord, CourseType } from '@/net/records';
import { unbroken } from '@/tools/texts';
import { BookletButton } from '../common/BookletButton';
import { Prices } from '../common/CourseCards';
import { Line } from '../common/Line';
import { layout } from '../common/layout';
import type { CourseOnOffer } from '../common/loading';
import { Pill } from '../common/Pill';
import type { RegisterButton } from '../common/RegisterBar';
import { words } from '../common/words';

/** Title, dates, price and the booklet. */
export const TopSection = ({ course, options, button }: CourseOnOffer & { button?: RegisterButton }) => {
  // The fallback to an empty object leaves these four undefined for a course without details. A
  // booklet takes the place of the register button here, while the footer of the page keeps its
  // own.
  const { Title, SubTitle, Highlight, ClassBooklet } = course.CourseDetail ?? {};
  return (
    <View style={layout.stack}>
      <Line look="title">{Title}</Line>
      <View style={layout.topRow}>
        <View style={[layout.fill, layout.stack]}>
          <Line>{SubTitle}</Line>
          <Fact icon="calendar_check">
            <Dates course={course} options={options} />
          </Fact>
          <Fact icon="icon_clock_gray">
            <Line look="note">
              {words('detail.lessons', { count: course.Lesson ?? '', duration: getCourseDurtion(course) })}
            </Line>
          </Fact>
          <Fact icon="icon_lesson_group">
            <Line look="note">
              {words('detail.applicants', { count: advertisedRegistrations(course) ?? 0 })}
            </Line>
          </Fact>
        </View>
        <View style={styles.offer}>
          <Prices course={course} />
          {ClassBooklet ? (
            <BookletButton address={ClassBooklet} event="C_Student_LiveTutorial_Booklet" />
          ) : (
            button && <Pill {...button} />
          )}
        </View>
      </View>
      <Line look="strong" color={Colors.SecondaryOrange}>
        {Highlight}
      </Line>
    </View>
  );
};

/**
 * The children fill the rest of the row, so text that wraps stays beside the icon and doesn't run
 * under it.
 */
const Fact = ({ icon, children }: { icon: IconName; children: ReactNode }) => (
  <View style={styles.fact}>
    <Icon name={icon} size={17} color={Colors.Logo} />
    <View style={layout.fill}>{children}</View>
  </View>
);

const Dates = ({ course, options }: CourseOnOffer) => {
  // Tested first, so an on-demand course shows this one line even if it is a master course with
  // options.
  if (course.Type === CourseType.onDemand) return <Line look="note">{t('Course.onDemand')}</Line>;
  // A single course has no options to list, so its own times go into one text, one per line.
  if (!course.isMasterCourse) return <Line look="note">{getCourseDateTime(course).join('\n')}</Line>;
  // Options are divided by a line below each but the last: three options get two dividers. The
  // last one is found by identity, so it must come from this same array. In-person lessons are
  // bold, and a lesson's text is its key, so the texts within an option have to differ.
  return options.map((option) => (
    <View key={option.Code} style={option !== options.at(-1) && [layout.ruled, styles.option]}>
      {getSubCourseDateTime(option).map((lesson) => (
        <Line key={lesson} look="note" style={option.Type === CourseType.inPerson && styles.bold}>
          {lesson}
          <QuotaHint course={option} />
        </Line>
      ))}
    </View>
  ));
};

/**
 * Renders as a nested Text, so that the hint flows on after the words before it. Callers place it
 * inside another text.
 */
export const QuotaHint = ({ course }: { course: CourseRecord }) => {
  const hint = getCourseQuoteStatusText(course);
  return hint && <Text style={[{ color: hint.color }, hint.bold && styles.bold]}>{unbroken(hint.text)}</Text>;
};

const styles = StyleSheet.create({
  offer: { alignItems: 'flex-end', gap: 6 },
  fact: { flexDirection: 'row', gap: 5 },
  option: { paddingBottom: 4, marginBottom: 4 },
  bold: { fontWeight: 'bold' },
});
