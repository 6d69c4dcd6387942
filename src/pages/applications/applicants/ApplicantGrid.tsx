/*
 * Lays applicants out as cards in a two-column list, or shows a message with the caller's buttons
 * when there are none. Whether an applicant is chosen decides both where a press leads and what
 * the label at the card's foot says: the chatroom for a chosen tutor, the profile for any other.
 * The list keeps the order it is given, so filtering and sorting have to happen beforehand.
 */
import { Image } from 'expo-image';
import type { ReactNode } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { ReadingScene } from '@/img/scenes/ApplicationScenes';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { openStudentChatroom } from '@/marketplace/case/openers';
import { hostedPicture } from '@/net/hostedPicture';
import { Line } from '../pieces';
import { isChosen } from '../requestRules';
import { ApplicantFace, askedFeeText, chosenSubjectsText } from './ApplicantFace';
import { text } from './ApplicantsPage';
import type { Applicant } from './applicantOrder';
import type { Applicants } from './useApplicants';

const ApplicantCard = ({ applicant, tutors }: { applicant: Applicant; tutors: Applicants }) => {
  const { Reply = {} } = applicant;
  // The defaults let the comparisons below run without a record. A missing `Price` counts as 0, so
  // any positive fee then counts as higher.
  const { Price = 0, Subject = [] } = tutors.record ?? {};
  const open = () => {
    AnalyticsManager.logEvent('C_Student_CaseApplications_Item');
    // The event is logged before this branch, so both destinations count as the same press.
    if (!isChosen(applicant)) return tutors.openProfile(applicant);
    // `go_back_key` follows the spread so that it wins over a key of that name in the chatroom
    // parameters.
    openStudentChatroom(tutors.record ?? {}, {
      ...tutors.chatroomParams(applicant),
      go_back_key: tutors.returnKey,
    });
  };
  // The fee is shown only above the case's price: at a price of 200, a request for 250 appears and
  // one for 200 does not. The subjects are compared by count alone, so two chosen out of three are
  // named, while three out of three are not.
  return (
    <Buttons viewStyles={styles.cell} style={styles.card} onPress={open}>
      <ApplicantFace applicant={applicant} tutors={tutors} isRecommended={applicant.recommend} />
      {(Reply.RequestSalary ?? 0) > Price && (
        <Line color={Colors.SecondaryOrange}>{askedFeeText(Reply)}</Line>
      )}
      {Reply.Subject_chosen?.length !== Subject.length && (
        <Line color={Colors.SecondaryOrange}>{chosenSubjectsText(tutors, Reply)}</Line>
      )}
      <View style={styles.gap} />
      <ButtonsRow size={Sizes.T7} color={Colors.white} viewStyles={styles.action}>
        {text(isChosen(applicant) ? 'btn_chatroom' : 'btn_tutorprofile')}
      </ButtonsRow>
      {Reply.request ? (
        <Image
          accessibilityLabel={t('General.tutorComment')}
          source={hostedPicture('icon_message_reply.png')}
          style={styles.reply}
        />
      ) : null}
    </Buttons>
  );
};

interface ApplicantGridProps {
  /**
   * `TID` is the list key, so a tutor may occur only once.
   */
  applicants: Applicant[];
  tutors: Applicants;
  emptyText: string;
  /** The buttons under `emptyText`. */
  children: ReactNode;
}

export const ApplicantGrid = ({ applicants, tutors, emptyText, children }: ApplicantGridProps) => (
  <FlatList
    data={applicants}
    numColumns={2}
    keyExtractor={({ TID }) => String(TID)}
    contentContainerStyle={styles.grid}
    renderItem={({ item }) => <ApplicantCard applicant={item} tutors={tutors} />}
    ListEmptyComponent={
      <View style={styles.empty}>
        <ButtonsRow color={Colors.ContentGray}>{emptyText}</ButtonsRow>
        <ReadingScene size={220} />
        {children}
      </View>
    }
  />
);

/**
 * `cell` is half as wide as the list to match `numColumns={2}`, which also keeps a lone last card
 * from stretching. The growing `gap` pushes the label to the foot of the card, whatever number of
 * lines stands above it.
 */
const styles = StyleSheet.create({
  grid: { flexGrow: 1, padding: 10 },
  cell: { width: '50%', padding: 6 },
  card: {
    flexGrow: 1,
    padding: 14,
    gap: 2,
    alignItems: 'center',
    borderRadius: 14,
    backgroundColor: Colors.white,
    boxShadow: '0 1px 8px #0000001f',
  },
  gap: { flexGrow: 1, minHeight: 6 },
  action: {
    alignSelf: 'stretch',
    height: 30,
    borderRadius: 15,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.Logo,
  },
  reply: { position: 'absolute', top: 10, left: 10, width: 24, height: 24 },
  empty: { flexGrow: 1, paddingBottom: 40, gap: 16, alignItems: 'center', justifyContent: 'center' },
});
