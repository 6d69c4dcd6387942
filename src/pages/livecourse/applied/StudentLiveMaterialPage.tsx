import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';
import { ButtonCSSupport } from '@/components/buttons/ButtonCSSupport';
import { Loaded } from '@/components/loading/Loaded';
import { useLoad } from '@/components/loading/useLoad';
import { Page } from '@/components/page/Page';
import { PageScroll } from '@/components/page/PageScroll';
import { usePage } from '@/components/page/usePage';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { useParams } from '@/managers/useParams';
import { lessonHours, monthAndDay } from '@/marketplace/course/courseTimes';
import type { CourseMaterial, CourseRecord } from '@/net/records';
import { now } from '@/platform/clock';
import { redirectTo } from '@/platform/links';
import { FIELDS } from '../common/fields';
import { Line } from '../common/Line';
import { layout } from '../common/layout';
import { loadAppliedCourse } from '../common/loading';
import { Pill } from '../common/Pill';
import { words } from '../common/words';
import { lessonStart } from './courseWindows';

/** The notes of a course by lesson, or those of a trial as they were handed over. */
export const StudentLiveMaterialPage = () => {
  const page = usePage('S_Student_LiveMaterial');
  const { CourseCode = '', Material = [] } = useParams<'StudentLiveMaterialPage'>();
  const isGiven = Material.length > 0;
  const load = useLoad(() => loadAppliedCourse(CourseCode, FIELDS.material()), {
    key: CourseCode,
    enabled: !isGiven,
  });
  return (
    <Page page={page} title={words('notes')} header={{ headerRight: <ButtonCSSupport /> }}>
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

const Lessons = ({ course }: { course: CourseRecord }) =>
  Array.from({ length: course.Lesson ?? 0 }, (_, place) => place + 1).map((number) => {
    const start = lessonStart(course, number);
    const notes = (course.Material ?? []).filter(({ Lesson }) => Number(Lesson) === number);
    return (
      <View key={number}>
        <Line look="strong" role="heading" color={Colors.white} style={styles.lesson}>
          {words('material.lesson', { number, time: monthAndDay(start) + lessonHours(start, course) })}
        </Line>
        <Notes notes={notes} />
        <Line style={styles.none}>
          {notes.length === 0 && words(now() > start ? 'material.none' : 'material.later')}
        </Line>
      </View>
    );
  });

const onNotesItemClick = ({ Title, URL }: CourseMaterial) => {
  AnalyticsManager.logEvent('C_StudentLiveCourse_Material', { title: Title });
  redirectTo(URL);
};

const Notes = ({ notes }: { notes: CourseMaterial[] }) =>
  notes.map((note) => (
    <View key={note.Title + note.URL} style={[layout.ruled, styles.note]}>
      <View style={styles.cover}>
        {note.ImageURL ? (
          <Image source={note.ImageURL} contentFit="contain" style={StyleSheet.absoluteFill} />
        ) : (
          <>
            <Icon name="icon_no_image" size={48} />
            <Line look="note">{t('Tab4_Student.StudentNote.nopic')}</Line>
          </>
        )}
      </View>
      <View style={styles.beside}>
        <Line look="strong">{note.Title}</Line>
        <View style={layout.end}>
          <Pill color={Colors.Logo} text={words('material.take')} onPress={() => onNotesItemClick(note)} />
        </View>
      </View>
    </View>
  ));

const styles = StyleSheet.create({
  lesson: { paddingHorizontal: 20, paddingVertical: 8, backgroundColor: Colors.Logo },
  none: { lineHeight: 70, textAlign: 'center', color: Colors.RegularGray },
  note: { paddingHorizontal: 20, paddingTop: 11, paddingBottom: 10, flexDirection: 'row', gap: 14 },
  cover: {
    width: 90,
    height: 128,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: Colors.TabGray,
  },
  beside: { flex: 1, justifyContent: 'space-between' },
});
