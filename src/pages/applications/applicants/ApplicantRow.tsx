/*
 * Shows tutors in a strip that scrolls sideways, one column each, with a pressable face and,
 * depending on the reply, a button that opens the tutor's comment in the page's dialog. Being
 * chosen changes a column: its press leads to the chatroom instead of the profile, and the badge
 * and the asked fee disappear from it.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import type { AlertsModalOptions } from '@/components/dialogs/dialog';
import type { PageHandle } from '@/components/page/usePage';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { usePageKey } from '@/managers/useParams';
import { hideContactDetails } from '@/marketplace/case/chat/lastMessage';
import { openStudentChatroom } from '@/marketplace/case/openers';
import type { ApplicationReply } from '@/net/records';
import { Line } from '../pieces';
import { isChosen } from '../requestRules';
import { ApplicantFace, askedFeeText, chosenSubjectsText } from './ApplicantFace';
import type { Applicant } from './applicantOrder';
import type { Applicants } from './useApplicants';

/**
 * The tutor's own words go through `hideContactDetails` before they are shown; keep that call if
 * the layout changes. Either part can be blank: the first when no subject was chosen, the second
 * when the reply has no text.
 */
const commentDialog = (tutors: Applicants, reply: ApplicationReply): AlertsModalOptions => ({
  title: t('General.tutorComment'),
  content: (
    <View style={styles.comment}>
      <ButtonsRow color={Colors.SecondaryOrange}>{chosenSubjectsText(tutors, reply)}</ButtonsRow>
      <ButtonsRow color={Colors.ContentGray}>{hideContactDetails(reply.request ?? '')}</ButtonsRow>
    </View>
  ),
  middleWord: t('General.confirm2'),
});

interface RowProps {
  page: PageHandle;
  tutors: Applicants;
}

const Column = ({ page, tutors, applicant }: RowProps & { applicant: Applicant }) => {
  // Hooks can't be called from a press handler, so the key is read while rendering and captured by
  // `open`.
  const go_back_key = usePageKey();
  const { Reply = {}, recommend } = applicant;
  const isInContact = isChosen(applicant);
  // This can be a string, a number, a boolean or undefined, which is why the button wraps it in
  // `Boolean`. An empty text or an empty list of subjects does not count, while a single chosen
  // subject is enough.
  const hasComment = Reply.request || Reply.Subject_chosen?.length || (isInContact && Reply.RequestSalary);
  const open = () => {
    AnalyticsManager.logEvent('C_Student_CaseApplications_Item');
    if (!isInContact) return tutors.openProfile(applicant);
    openStudentChatroom(tutors.record ?? {}, { ...tutors.chatroomParams(applicant), go_back_key });
  };
  // The two buttons are siblings, so opening the comment does not also trigger the face's press.
  // The upper one grows (`above`), which keeps the comment buttons at the bottom of their columns
  // when names and studies take up different heights.
  return (
    <View style={styles.column}>
      <Buttons viewStyles={styles.above} style={styles.tutor} onPress={open}>
        <ApplicantFace
          showsOnline
          applicant={applicant}
          tutors={tutors}
          isRecommended={!isInContact && recommend}
        />
        {!isInContact && <Line color={Colors.SecondaryOrange}>{askedFeeText(Reply)}</Line>}
      </Buttons>
      <Buttons
        isVisible={Boolean(hasComment)}
        style={styles.commentButton}
        hitSlop={8}
        onPress={() => page.openDialog(commentDialog(tutors, Reply))}
      >
        <ButtonsRow size={Sizes.T8} color={Colors.white} tx="General.tutorComment" />
      </Buttons>
    </View>
  );
};

/** Tutors side by side. */
export const ApplicantRow = ({ applicants, ...row }: RowProps & { applicants: Applicant[] }) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    style={styles.row}
    contentContainerStyle={styles.columns}
  >
    {applicants.map((applicant) => (
      <Column key={applicant.TID} applicant={applicant} {...row} />
    ))}
  </ScrollView>
);

/**
 * A `ScrollView` grows to fill its parent by default; `flexGrow: 0` holds the strip to the height
 * of its columns.
 */
const styles = StyleSheet.create({
  row: { flexGrow: 0 },
  columns: { paddingHorizontal: 16, paddingTop: 4, gap: 6 },
  column: { width: 116, minHeight: 150, gap: 6 },
  above: { flexGrow: 1 },
  tutor: { alignItems: 'center', gap: 2 },
  commentButton: {
    width: 80,
    height: 26,
    borderRadius: 13,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.Logo,
  },
  comment: { gap: 8, paddingVertical: 8 },
});
