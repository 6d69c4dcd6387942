/*
 * Lists the notes of a course for download, from one of two sources. Notes that arrive with the
 * route are shown as one plain list without a request. Otherwise the course is loaded by its code,
 * and its notes are sorted under a heading for each lesson. Both ways end in the same rows, whose
 * button logs the note's title and opens its URL.
 */
import { StyleSheet, View } from 'react-native';
import { ButtonCSSupport } from '@/components/buttons/ButtonCSSupport';
import { Loaded } from '@/components/loading/Loaded';
import { useLoad } from '@/components/loading/useLoad';
import { Page } from '@/components/page/Page';
import { PageScroll } from '@/components/page/PageScroll';
import { usePage } from '@/components/page/usePage';
import { Colors } from '@/config/Colors';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { useParams } from '@/managers/useParams';
import { lessonHours, monthAndDay } from '@/marketplace/course/courseTimes';
import { NoteRow } from '@/marketplace/course/NoteRow';
import type { CourseMaterial, CourseRecord } from '@/net/records';
import { serverTime } from '@/platform/clock';
import { redirectTo } from '@/platform/links';
import { FIELDS } from '../common/fields';
import { Line } from '../common/Line';
import { loadAppliedCourse } from '../common/loading';
import { words } from '../common/words';
import { lessonStart } from './courseWindows';

/** The notes of a course, by lesson. A trial's notes come with the route's parameters. */
export const StudentLiveMaterialPage = () => {
  const page = usePage('S_Student_LiveMaterial');
  const { CourseCode = '', Material = [] } = useParams<'StudentLiveMaterialPage'>();
  // An empty list counts as not given, so the page then loads the notes by course code.
  const isGiven = Material.length > 0;
  // The hook is called on every render, as React requires, and is switched off through enabled
  // when the route already brought the notes.
  const load = useLoad(() => loadAppliedCourse(CourseCode, FIELDS.material()), {
    key: CourseCode,
    enabled: !isGiven,
  });
  return (
    <Page page={page} title={words('notes')} header={{ isOnPicture: true, headerRight: <ButtonCSSupport /> }}>
      <PageScroll hasMargins={false}>
        {isGiven ? (
          <Notes notes={Material} />
        ) : (
          <Loaded load={load}>{(course) => course && <Lessons course={course} />}</Loaded>
        )}
      </PageScroll>
    </Page>
  );
};

/**
 * Goes by the number of lessons and not by the notes, so a lesson without notes still gets its
 * heading. A Lesson count of 3 gives the numbers 1, 2 and 3; a missing count gives no headings.
 */
const Lessons = ({ course }: { course: CourseRecord }) =>
  Array.from({ length: course.Lesson ?? 0 }, (_, place) => place + 1).map((number) => {
    // Takes the lesson's own date if there is one, or else counts in weeks from the start of the
    // course: lesson 3 then starts 14 days after lesson 1.
    const start = lessonStart(course, number);
    // The conversion lets "2" and 2 both match lesson 2. A note whose Lesson is not a number from
    // 1 to the course's count appears under no heading.
    const notes = (course.Material ?? []).filter(({ Lesson }) => Number(Lesson) === number);
    // Without notes, the text depends on the server's time: "later" up to the start of the lesson
    // and "none" once it has begun.
    return (
      <View key={number}>
        <Line look="strong" role="heading" color={Colors.white} style={styles.lesson}>
          {words('material.lesson', { number, time: monthAndDay(start) + lessonHours(start, course) })}
        </Line>
        <Notes notes={notes} />
        <Line style={styles.none}>
          {notes.length === 0 && words(serverTime() > start ? 'material.none' : 'material.later')}
        </Line>
      </View>
    );
  });

const onNotesItemClick = ({ Title, URL }: CourseMaterial) => {
  AnalyticsManager.logEvent('C_StudentLiveCourse_Material', { title: Title });
  redirectTo(URL);
};

/**
 * Title and URL joined form the React key, so two notes in one list must differ in at least one of
 * them.
 */
const Notes = ({ notes }: { notes: CourseMaterial[] }) =>
  notes.map((note) => (
    <NoteRow
      key={note.Title + note.URL}
      image={note.ImageURL}
      title={note.Title}
      buttonText={words('material.take')}
      onDownload={() => onNotesItemClick(note)}
    />
  ));

const styles = StyleSheet.create({
  lesson: { paddingHorizontal: 20, paddingVertical: 8, backgroundColor: Colors.Logo },
  none: { lineHeight: 70, textAlign: 'center', color: Colors.RegularGray },
});
