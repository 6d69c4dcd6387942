/*
 * Puts a request, the tutors in contact and the tutors who applied on one scrolling page.
 * `useApplicants` is called once at the top and its result is passed down, so the sections, the
 * frame and the filter sheet all work on the same applicants. Each section picks its own tutors
 * from that list and draws either a row of them or a message. A short-term course adds a
 * scholarship band above the loaded content and a row of advantages below it, both outside the
 * scrolling part.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { PillButton } from '@/components/buttons/PillButton';
import { Loaded } from '@/components/loading/Loaded';
import { useLoad } from '@/components/loading/useLoad';
import { PageScroll } from '@/components/page/PageScroll';
import { type PageHandle, usePage } from '@/components/page/usePage';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { Icon } from '@/img/Icon';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { goBackTo } from '@/managers/navigation';
import { useParams } from '@/managers/useParams';
import { isShortTermCourse } from '@/marketplace/case/caseRules';
import { spendableScholarship } from '@/marketplace/money/balance';
import { loadWallet } from '@/marketplace/money/loading';
import { scholarshipDialog } from '@/marketplace/money/ScholarshipInfo';
import { ShortTermAdvantageRow } from '@/marketplace/money/ShortTermAdvantageRow';
import { ApplicationType } from '@/net/records';
import { Line } from '../pieces';
import { RequestCard } from '../RequestCard';
import { isChosen } from '../requestRules';
import { ApplicantRow } from './ApplicantRow';
import { ApplicantsPage, text } from './ApplicantsPage';
import { type Applicants, useApplicants } from './useApplicants';

interface SectionProps {
  page: PageHandle;
  tutors: Applicants;
}

/**
 * Empty for 0, so that a heading shows no number above a message that nobody is there. A count of
 * 3 gives the `total` text, `3` and the `tutor` text in one string.
 */
const countText = (count: number) => (count > 0 ? `${text('total')}${count}${text('tutor')}` : '');

/**
 * The `heading` role lets screen readers announce the title as one. `children` end up at the far
 * side of the row through `space-between`.
 */
const Heading = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.heading}>
    <ButtonsRow role="heading" bold color={Colors.DarkGray}>
      {title}
    </ButtonsRow>
    {children}
  </View>
);

/**
 * Its `minHeight` keeps a section from collapsing to a single line when it has no tutors.
 */
const Nobody = ({ message, children }: { message: string; children?: ReactNode }) => (
  <View style={styles.nobody}>
    <ButtonsRow size={Sizes.T5} color={Colors.ContentGray}>
      {message}
    </ButtonsRow>
    {children}
  </View>
);

/**
 * The balance is used only in the dialog; the band itself reads the same for any amount. Whether
 * there is anything to spend must be checked by the caller.
 */
const ScholarshipBand = ({ page, balance }: { page: PageHandle; balance: number }) => {
  const explain = () => {
    AnalyticsManager.logEvent('C_Student_Case_Scholarship_Information');
    page.openDialog(scholarshipDialog(balance));
  };
  return (
    <Buttons style={[styles.beside, styles.band]} onPress={explain}>
      <ButtonsRow size={Sizes.T7} color={Colors.DimOrange}>
        {text('scholarship')}
      </ButtonsRow>
      <Icon name="icon_info_grey" size={16} />
    </Buttons>
  );
};

/**
 * `show` is not consulted here, so the filter never hides a tutor from this section. The button
 * for inviting tutors appears only while the section is empty.
 */
const InContact = (section: SectionProps) => {
  const chosen = section.tutors.applicants.filter(isChosen);
  return (
    <>
      <Heading title={text('inContact')}>
        <View>
          <Line>{countText(chosen.length)}</Line>
        </View>
      </Heading>
      {chosen.length > 0 ? (
        <ApplicantRow {...section} applicants={chosen} />
      ) : (
        <Nobody message={text('notinvited')}>
          <Line color={Colors.RegularGray}>{text('phrase2')}</Line>
          <PillButton text={text('invitenow')} style={styles.invite} onPress={section.tutors.searchTutors} />
        </Nobody>
      )}
    </>
  );
};

const Applied = (section: SectionProps) => {
  // Keeps the applicants that the filter hides, as they are needed to tell two empty cases apart.
  // With five applied and none passing, the message is `noFilterResult`; with none applied at all,
  // it is `wait`.
  const applied = section.tutors.applicants.filter(({ Type }) => Type === ApplicationType.applied);
  // The count in the heading and the row both use this list, so the number matches the columns on
  // screen: five applied with two passing counts as 2.
  const shown = applied.filter(({ show }) => show);
  return (
    <>
      <Heading title={text('selfrectutor')}>
        <Buttons
          aria-label={text('filter')}
          hitSlop={10}
          style={styles.beside}
          onPress={section.tutors.openFilter}
        >
          <View>
            <Line>{countText(shown.length)}</Line>
          </View>
          <Icon name="btn_filter_blue_green" />
        </Buttons>
      </Heading>
      {shown.length > 0 ? (
        <ApplicantRow {...section} applicants={shown} />
      ) : (
        <Nobody message={text(applied.length > 0 ? 'noFilterResult' : 'wait')} />
      )}
      {applied.length > 2 && (
        <View style={[styles.beside, styles.more]}>
          <ButtonsRow size={Sizes.T8} color={Colors.RegularGray}>
            {text('selfrectutor')}
          </ButtonsRow>
          <Icon name="btn_arrow_right_grey" size={12} />
        </View>
      )}
    </>
  );
};

/** One request of the student on a single page, as a notification opens it. */
export const StudentCaseApplicationsPage = () => {
  const page = usePage('S_Student_CaseApplications');
  // Used for the back key alone; the header's way back is set by `ApplicantsPage` and leads to the
  // student's cases.
  const { go_back_key } = useParams<'StudentCaseApplications'>();
  const tutors = useApplicants();
  // Loaded apart from the applicants, so the page does not wait for it; until there is a value,
  // the band is just left out.
  const wallet = useLoad(loadWallet, { on: 'focus' }).value;
  // The empty object lets the rule run before a record has arrived.
  const isCourse = isShortTermCourse(tutors.record ?? {});
  // `spendableScholarship` decides whether the band appears, while the amount handed to its dialog
  // is `wallet.scholarship`. The scrolling part has no margins of its own, which lets the rows of
  // tutors run to the screen's edges; the headings bring their own padding.
  return (
    <ApplicantsPage page={page} tutors={tutors} tipOn="focus" onBackKey={() => goBackTo(go_back_key)}>
      {isCourse && wallet && spendableScholarship(wallet) > 0 && (
        <ScholarshipBand page={page} balance={wallet.scholarship} />
      )}
      <Loaded load={tutors.load}>
        {({ record }) => (
          <PageScroll hasMargins={false} contentContainerStyle={styles.content}>
            <RequestCard data={record ?? {}} />
            <InContact page={page} tutors={tutors} />
            <Applied page={page} tutors={tutors} />
          </PageScroll>
        )}
      </Loaded>
      {isCourse && (
        <View style={styles.advantages}>
          <ShortTermAdvantageRow />
        </View>
      )}
    </ApplicantsPage>
  );
};

/**
 * `beside` holds only the layout in a row and is combined with `band` or `more`, which add the
 * measures of the particular place.
 */
const styles = StyleSheet.create({
  content: { paddingVertical: 16 },
  beside: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6 },
  band: { height: 30, backgroundColor: Colors.OrangeExtraLight },
  heading: {
    minHeight: 44,
    marginTop: 12,
    paddingHorizontal: 30,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  nobody: { minHeight: 130, gap: 6, alignItems: 'center', justifyContent: 'center' },
  invite: { width: 160, height: 36, marginTop: 6 },
  more: { marginTop: 14 },
  advantages: { height: 55 },
});
