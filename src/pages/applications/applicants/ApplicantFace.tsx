/*
 * Draws the top of a tutor's card and builds two short texts about a tutor's reply, which the
 * cards place around it. The tutor's facts come with the applicant, while nickname and last login
 * are looked up by `TID` through `tutors`, so these two can be absent while the rest is shown.
 */
import { StyleSheet, View } from 'react-native';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { Icon } from '@/img/Icon';
import { NamedPicture } from '@/img/NamedPicture';
import { Avatar } from '@/marketplace/account/Avatar';
import { subjectNames } from '@/marketplace/case/caseTexts';
import { institutionName } from '@/marketplace/tutor/tutorFacts';
import type { ApplicationReply } from '@/net/records';
import { Line } from '../pieces';
import { text } from './ApplicantsPage';
import type { Applicant } from './applicantOrder';
import type { Applicants } from './useApplicants';

/**
 * Empty without a reply and also for a fee of 0. A `RequestSalary` of 300 gives the
 * `requestSalary` text followed by `$300`.
 */
export const askedFeeText = ({ RequestSalary }: ApplicationReply = {}): string =>
  RequestSalary ? `${text('requestSalary')}$${RequestSalary}` : '';

/**
 * Copies the case's record with at most two chosen subjects in place of its own, so that
 * `subjectNames` can name them. Three chosen subjects yield the first two names.
 */
export const chosenSubjectsText = (
  { record }: Applicants,
  { Subject_chosen = [] }: ApplicationReply,
): string =>
  Subject_chosen.length > 0
    ? text('cantutorial') + subjectNames({ ...record, Subject: Subject_chosen.slice(0, 2) }).join('、')
    : '';

interface ApplicantFaceProps {
  applicant: Applicant;
  tutors: Applicants;
  isRecommended?: boolean;
  /**
   * Unless set, `Avatar` gets no last login, even if the account has one.
   */
  showsOnline?: boolean;
}

/** Picture, name and studies of a case's tutor. */
export const ApplicantFace = ({
  applicant: { TID, tutor },
  tutors,
  isRecommended,
  showsOnline,
}: ApplicantFaceProps) => {
  const account = tutors.nicknameOf(TID);
  return (
    <>
      <View>
        <Avatar
          id={TID}
          sex={tutor.Sex}
          size={90}
          time={tutors.time}
          lastLogin={showsOnline ? account?.LastLogin : undefined}
        />
        {isRecommended && (
          <NamedPicture aria-label={text('recommended')} style={styles.badge}>
            <Icon name="icn_recommend" size={28} />
          </NamedPicture>
        )}
      </View>
      <ButtonsRow
        bold
        size={Sizes.T5}
        color={Colors.DarkGray}
        textAlign="center"
        numberLines={1}
        viewStyles={styles.name}
      >
        {account?.Nickname}
      </ButtonsRow>
      <Line>{institutionName(tutor)}</Line>
      <Line>{tutor.Major}</Line>
    </>
  );
};

const styles = StyleSheet.create({
  badge: { position: 'absolute', top: -2, right: -4 },
  name: { alignSelf: 'stretch', minHeight: 22, marginTop: 6 },
});
