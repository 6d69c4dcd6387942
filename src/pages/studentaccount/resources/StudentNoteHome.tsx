/*
 * Shows the free study notes inside the shared StudyList, which loads them and groups them by
 * subject, and draws one NoteRow for each. A press on a row's download takes one of two paths. A
 * logged-in user goes straight to the note's link, while a guest first gets a dialog with three
 * choices. Both paths can end in openNote, which keeps the log event and the redirect together.
 */
import type { AlertsModalOptions } from '@/components/dialogs/dialog';
import { Page } from '@/components/page/Page';
import { usePage } from '@/components/page/usePage';
import { Colors } from '@/config/Colors';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { t, textsOf } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { navigate } from '@/managers/navigation';
import { useParams } from '@/managers/useParams';
import { loginLetter } from '@/marketplace/account/loginLetter';
import { NoteRow } from '@/marketplace/course/NoteRow';
import { StudentFirstInitView } from '@/marketplace/notices/StudentFirstInitView';
import type { StudyItem } from '@/net/records';
import { redirectTo } from '@/platform/links';
import { AppStatusManager } from '@/session/AppStatusManager';
import { authorOf, StudyList } from './StudyList';

const text = textsOf('Tab4_Student.StudentNote');

/**
 * Ids of the notes whose row gets a dot. They are independent of dottedSubject below, which puts a
 * dot on a subject's chip.
 */
const DOTTED_NOTES = ['DSE_English_NA_009', 'DSE_English_NA_010'];

/**
 * The event is logged before the redirect, which hands the user over to the note's link. The
 * letter in the event's name is asked for at each press, not once at load.
 */
const openNote = ({ id, url }: StudyItem) => {
  AnalyticsManager.logEvent(`C${loginLetter()}_StudentNote_Item`, { id });
  redirectTo(url);
};

/** Invites a guest to log in. The guest can also open the note without. */
const guestDialog = (note: StudyItem): AlertsModalOptions => ({
  title: text('hello'),
  content: text('notLoggedIn'),
  leftWord: t('General.register'),
  leftOnPress: () => {
    AnalyticsManager.logEvent('C_StudentNote_Register');
    navigate('RegisterPage', { source: 'Notes' });
  },
  rightWord: t('General.loginnow'),
  rightOnPress: () => {
    AnalyticsManager.logEvent('C_StudentNote_Login');
    navigate('StudentLoginPage');
  },
  middleWord: text('skip'),
  middleTextStyle: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  middleTextColor: Colors.lightGray,
  middleOnPress: () => openNote(note),
});

/** The student's resources tab: free study notes by subject. */
export const StudentNoteHome = () => {
  const page = usePage('S_Student_StudentResourceHome');
  // The route may name a subject to start with. Without one, StudyList falls back to the first
  // subject of its data.
  const { subject } = useParams<'StudentResourceHome'>();
  // The login is checked at the moment of the press, so a user who has logged in since the list
  // was drawn doesn't get the dialog.
  const onNotesItemClick = (note: StudyItem) =>
    AppStatusManager.isUserLogin() ? openNote(note) : page.openDialog(guestDialog(note));
  return (
    <Page page={page} title={t('General.resource')} onBack={null}>
      <StudentFirstInitView />
      <StudyList path="NotesSubject/Free" subject={subject} dottedSubject="english_overall">
        {(note) => (
          <NoteRow
            image={note.image}
            author={authorOf(note, text('onlineResource'))}
            title={PreLoadDataManager.getStudentLevel(note.title)}
            count={`${note.view_count}${text('numDownload_suf')}`}
            hasDot={DOTTED_NOTES.includes(note.id)}
            onDownload={() => onNotesItemClick(note)}
          />
        )}
      </StudyList>
    </Page>
  );
};
