/*
 * Ends a student's sign-up with the slide show of student pictures, whose skip button leads to the
 * student's main screen.
 */
import { Colors } from '@/config/Colors';
import { AppStatusManager } from '@/session/AppStatusManager';
import { SlideShow } from './SlideShow';

export const StudentFinishPage = () => (
  <SlideShow
    pictures={AppStatusManager.getImage().student}
    screen="S_Student_First_Step_4"
    event="C_Student_First_Step_4"
    skipColor={Colors.white}
    home="AfterLoginStudentMain"
  />
);
