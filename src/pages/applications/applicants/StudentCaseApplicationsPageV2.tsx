/*
 * Spreads one request over three tabs: its terms, the applicants still undecided and the tutors
 * who were chosen. The shown tab is a single state that the tab bar, swiping and a button on the
 * last tab change through `show`. One result of `useApplicants` feeds the frame, the tab counts
 * and the grids, so a change in it reaches them together. The tab's id ties things up: it selects
 * the page and forms the name of the analytics events.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { PillButton } from '@/components/buttons/PillButton';
import { Loaded } from '@/components/loading/Loaded';
import { PageScroll } from '@/components/page/PageScroll';
import { usePage } from '@/components/page/usePage';
import { TabPages } from '@/components/tabs/TabPages';
import { TopTabs } from '@/components/tabs/TopTabs';
import { Colors } from '@/config/Colors';
import { Icon } from '@/img/Icon';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { goBack } from '@/managers/navigation';
import { CaseDetail } from '@/marketplace/case/detail/CaseDetail';
import { ApplicationType } from '@/net/records';
import { Banner } from '../pieces';
import { isChosen, isUndecided } from '../requestRules';
import { ApplicantGrid } from './ApplicantGrid';
import { ApplicantsPage, text } from './ApplicantsPage';
import { type Applicants, useApplicants } from './useApplicants';

/** Named as in the analytics events. */
type Tab = 'casedetails' | 'selfapplied' | 'chosedtutors';

/**
 * `log('selfapplied')` sends `S_case_selfapplied`, and with `'inviteTutors'` it sends
 * `S_case_selfapplied_inviteTutors`. Renaming a tab id therefore changes the events.
 */
const log = (tab: Tab, action?: string) =>
  AnalyticsManager.logEvent(`S_case_${tab}${action ? `_${action}` : ''}`);

/**
 * That it was closed is remembered only while this component is mounted. If the condition around
 * it turns false and later true again, the reminder is back.
 */
const Reminder = ({ tab, message }: { tab: Tab; message: string }) => {
  const [isClosed, setIsClosed] = useState(false);
  const close = () => {
    log(tab, 'noticlosed');
    setIsClosed(true);
  };
  return !isClosed && <Banner message={message} onClose={close} />;
};

/**
 * The tab is passed in so that invitations from the two tabs are logged apart.
 */
const InviteButton = ({ tab, tutors }: { tab: Tab; tutors: Applicants }) => (
  <PillButton
    text={text('invitenow')}
    onPress={() => {
      log(tab, 'inviteTutors');
      tutors.searchTutors();
    }}
  />
);

/**
 * An applicant must be undecided and also pass the filter. `Chosen` uses the same list to find out
 * whether the other tab has any cards to offer.
 */
const shownApplicants = ({ applicants }: Applicants) =>
  applicants.filter((one) => isUndecided(one) && one.show);

const Details = ({ tutors: { record } }: { tutors: Applicants }) =>
  record && (
    <PageScroll hasMargins={false}>
      <CaseDetail data={record} topBackgroundColor={Colors.white} />
    </PageScroll>
  );

/**
 * The reminder looks at everyone who applied, so filtering them out of the grid does not remove
 * it. Its surrounding view stays even when empty, because its `flex: 1` holds the filter button at
 * the right edge.
 */
const Answers = ({ tutors }: { tutors: Applicants }) => (
  <>
    <View style={styles.top}>
      <View style={styles.reminder}>
        {tutors.isSearching && tutors.applicants.some(({ Type }) => Type === ApplicationType.applied) && (
          <Reminder tab="selfapplied" message={text('reminder_checktutorprofile')} />
        )}
      </View>
      <Buttons aria-label={text('filter')} style={styles.filter} onPress={tutors.openFilter}>
        <Icon name="btn_filter_blue_green" />
      </Buttons>
    </View>
    <ApplicantGrid applicants={shownApplicants(tutors)} tutors={tutors} emptyText={text('empty_self')}>
      <InviteButton tab="selfapplied" tutors={tutors} />
    </ApplicantGrid>
  </>
);

/**
 * The chosen tutors are not filtered, hence no filter button here. The buttons passed to the grid
 * appear only when nobody is chosen, and the one leading to the answers only if there are cards to
 * see there.
 */
const Chosen = ({ tutors, showAnswers }: { tutors: Applicants; showAnswers: () => void }) => {
  const chosen = tutors.applicants.filter(isChosen);
  const findAnswers = () => {
    log('chosedtutors', 'checkselfappliedtutors');
    showAnswers();
  };
  return (
    <>
      <View style={styles.top}>
        <View style={styles.reminder}>
          {tutors.isSearching && chosen.length > 0 && (
            <Reminder tab="chosedtutors" message={text('reminder_selectother')} />
          )}
        </View>
      </View>
      <ApplicantGrid applicants={chosen} tutors={tutors} emptyText={text('empty_chat')}>
        {shownApplicants(tutors).length > 0 && (
          <PillButton isOutlined text={text('find_self')} onPress={findAnswers} />
        )}
        <InviteButton tab="chosedtutors" tutors={tutors} />
      </ApplicantGrid>
    </>
  );
};

/** One request of the student: its terms, the tutors who answered, and those who were chosen. */
export const StudentCaseApplicationsPageV2 = () => {
  const page = usePage('S_Student_CaseApplications');
  const tutors = useApplicants();
  const [shown, setShown] = useState<Tab>('selfapplied');
  // A dash stands in until loading has given a value, so that an unknown number is not shown as 0.
  // The filter is left out of the count: with five undecided and two passing, the tab says 5 while
  // its grid has two cards.
  const count = (isCounted: typeof isChosen) => ({
    value: tutors.load.value === undefined ? '–' : tutors.applicants.filter(isCounted).length,
  });
  const tabs = [
    { id: 'casedetails', name: text('tab_casedetail') },
    { id: 'selfapplied', name: text('tab_selfrectutor', count(isUndecided)) },
    { id: 'chosedtutors', name: text('tab_selected', count(isChosen)) },
  ] as const;
  // Pressing the tab that is already shown logs nothing, and neither does the tab the page starts
  // on, as it never passes through here.
  const show = (tab: Tab) => {
    if (tab !== shown) log(tab);
    setShown(tab);
  };
  // All three elements are created at each render, but that alone mounts nothing; `TabPages` gets
  // them one by one through the function below.
  const pages = {
    casedetails: <Details tutors={tutors} />,
    selfapplied: <Answers tutors={tutors} />,
    chosedtutors: <Chosen tutors={tutors} showAnswers={() => show('selfapplied')} />,
  };
  // The tab bar stands outside `Loaded`, so the tabs can be seen and switched while the applicants
  // are still loading.
  return (
    <ApplicantsPage page={page} tutors={tutors} tipOn="opening" onBackKey={goBack}>
      <TopTabs tabs={tabs} shown={shown} onPress={show} />
      <Loaded load={tutors.load}>
        {() => (
          <TabPages tabs={tabs} shown={shown} onSwipe={show}>
            {(tab) => pages[tab]}
          </TabPages>
        )}
      </Loaded>
    </ApplicantsPage>
  );
};

const styles = StyleSheet.create({
  top: { paddingTop: 12, paddingHorizontal: 16, flexDirection: 'row', alignItems: 'center' },
  reminder: { flex: 1 },
  filter: { width: 40, height: 40, alignItems: 'flex-end', justifyContent: 'center' },
});
