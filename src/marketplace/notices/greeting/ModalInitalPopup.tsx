/*
 * Steps through the login popups and loads the course for each one before drawing it. The list and
 * its end belong to the caller; only the position is kept here. onRequestClose gets true when a
 * course was opened and nothing when the list ran out, and StudentFirstInitView goes on to the
 * poster only in the second case.
 */
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Modals } from '@/components/layers/Modals';
import { useAsk } from '@/components/page/useAsk';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { openCourse } from '@/marketplace/course/openCourse';
import { RowItemNewLiveCourse } from '@/marketplace/course/RowItemNewLiveCourse';
import { createUniqueID } from '@/net/ask';
import type { CourseRecord } from '@/net/records';
import { requests } from '@/net/requests';
import type { LoginPopupEntry } from '@/session/types';

/**
 * The fields asked of the server for the course. The row and openCourse get this same record, so a
 * field that they newly need must be added here.
 */
const FIELDS = [
  'Code',
  'Type',
  'Subject',
  'Level',
  'RegisterDeadline',
  'CourseStartTime',
  'CourseDetail',
  'TutorDetail',
];

export interface ModalInitalPopupProps {
  popupList: readonly LoginPopupEntry[];
  onRequestClose: (hasOpenedCourse?: boolean) => void;
}

/** The popups of the last login, one after another. A tap beside one shows the next. */
export const ModalInitalPopup = ({ popupList, onRequestClose }: ModalInitalPopupProps) => {
  const [index, setIndex] = useState(0);
  const entry = popupList[index];
  // With two entries the first call moves from index 0 to 1, and the second ends the popups.
  const nextPopup = () => (index < popupList.length - 1 ? setIndex(index + 1) : onRequestClose());
  // The key gives each entry a CoursePopup of its own, so the previous course isn't still shown
  // while the next one loads. Entries of another type or without a code draw nothing.
  return (
    <Modals
      label={t('Course.latest')}
      cancel={nextPopup}
      backgroundColor={Colors.Translucent}
      backgroundColorEdge={Colors.Translucent}
      justifyContent="center"
    >
      {entry?.Type === 'course' && entry.Code ? (
        <CoursePopup key={index} code={entry.Code} onOpened={() => onRequestClose(true)} />
      ) : null}
    </Modals>
  );
};

const CoursePopup = ({ code, onOpened }: { code: string; onOpened: () => void }) => {
  const ask = useAsk();
  const [course, setCourse] = useState<CourseRecord>();
  useEffect(() => {
    const request = requests.getTutorCourseDetail({
      Code: [code],
      dataField: FIELDS,
      UniqueID: `initlive-${createUniqueID()}`,
    });
    // One code was asked for, so the first record is the course. Without one the state stays
    // undefined and nothing is drawn.
    ask(request).then((outcome) => outcome.kind === 'done' && setCourse(outcome.value[0]));
  }, [ask, code]);
  if (!course) return null;

  const open = () => {
    AnalyticsManager.logEvent('CSA_InitalPopup_Course', { Code: code });
    openCourse(course);
    onOpened();
  };
  return (
    <Buttons class="TouchableWithoutFeedback" viewStyles={styles.box} onPress={open}>
      <RowItemNewLiveCourse courseInfo={course} />
    </Buttons>
  );
};

const styles = StyleSheet.create({ box: { width: '90%', minHeight: 200, justifyContent: 'center' } });
