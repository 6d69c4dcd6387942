/*
 * Loads a case with its applicants and hands the pages the list, the filter sheet and the ways
 * onward to a chatroom, a profile or a search. The server's data stays in `load`, while the
 * confirmed filter is kept apart and applied again on each render. Reloads therefore bring in new
 * tutors without losing the filter. Data is fetched on focus, and pushes or a reconnect fetch it
 * again while the page is in front.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { useLoad } from '@/components/loading/useLoad';
import { useOnReconnect } from '@/components/page/useOnReconnect';
import { usePush } from '@/components/page/usePush';
import { OTHER } from '@/components/pickers/subjectRules';
import { sameId } from '@/data/lookup';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { navigate } from '@/managers/navigation';
import { usePageKey, useParams } from '@/managers/useParams';
import { useNicknames } from '@/marketplace/account/useNicknames';
import { searchParamsOf } from '@/marketplace/case/openers';
import { ask } from '@/net/ask';
import { ApplicationType, type CaseRecord } from '@/net/records';
import { requests } from '@/net/requests';
import { done, mapResult, type Result } from '@/net/results';
import { serverTime } from '@/platform/clock';
import { getProfileType } from '@/tools/subjects';
import { noteApplicantsSeen } from '../ownRequests';
import { isHeldBack, isOpen, isVisibleApplicant } from '../requestRules';
import { byId } from '../useTutors';
import { type Applicant, type ApplicantFilter, applyFilter, inOrderOf, loadOrder } from './applicantOrder';

/**
 * The order and the filter read these fields. One that is left out here raises no error but falls
 * back to a default: without `Priority`, for instance, each tutor would count as 0.
 */
const SUMMARY_FIELDS = [
  'Major',
  'expected_salary',
  'University',
  'University_Other',
  'Sex',
  'Priority',
  'CertDetail',
  'isCourseTutor',
  'isReadCourseFeeDetail',
  'RenewalRate',
  'subject_group',
  'Education_level',
] as const;

interface Applications {
  /** The case as the server sent it; undefined when the student has no such case. */
  record?: CaseRecord;
  applicants: Applicant[];
  time: number;
}

/**
 * Asks for the case first, because its entries say which tutors to ask for next.
 */
const loadApplications = async (caseId: number, isFullList: boolean): Promise<Result<Applications>> => {
  const cases = await ask(requests.getCaseListStudent({ isFullList, CID: [caseId] }));
  if (cases.kind !== 'done') return cases;
  // One ID was asked for, so the first row is the case, or undefined if the list is empty.
  const [record] = cases.value;
  // The full list drops entries that are held back; the short one keeps those that
  // `isVisibleApplicant` accepts.
  const kept = (record?.TutorIDList ?? []).filter((entry) =>
    isFullList ? !isHeldBack(entry) : isVisibleApplicant(entry),
  );
  // Skips the second request when there is nobody to look up. `record` still goes along, so a page
  // can tell a case without applicants from no case at all.
  if (!record || kept.length === 0) return done({ record, applicants: [], time: serverTime() });
  const tutors = await ask(
    requests.getTutorInfoList({ TID: kept.map(({ TID }) => TID), FieldID: SUMMARY_FIELDS }),
  );
  return mapResult(tutors, (found) => ({
    record,
    applicants: loadOrder(kept, byId(found), record.Subject),
    time: serverTime(),
  }));
};

/** What both pages with a case's applicants share. A confirmed filter also applies to tutors who apply later. */
export const useApplicants = () => {
  const { caseId, isFullList = false, from, go_back_key } = useParams<'StudentCaseApplications'>();
  const ownKey = usePageKey();
  const load = useLoad(() => loadApplications(caseId, isFullList), {
    key: caseId,
    on: 'focus',
  });
  const { record, time, applicants: loaded = [] } = load.value ?? {};
  // `orderBefore` holds the TIDs as they stood on the page when the filter was confirmed.
  const [confirmed, setConfirmed] = useState<{ filter: ApplicantFilter; orderBefore: number[] }>();
  const [isFiltering, setIsFiltering] = useState(false);
  const nicknameOf = useNicknames(
    loaded.map(({ TID }) => TID),
    load.value,
  );
  const subjects = record?.Subject ?? [];
  // Restores that order before sorting, so ties stay as the student last saw them. With
  // `orderBefore` [5, 3] and 3, 5, 9 loaded, the sort starts from 5, 3, 9.
  const applicants = confirmed
    ? applyFilter(inOrderOf(confirmed.orderBefore, loaded), confirmed.filter, {
        subjects,
        price: record?.Price ?? 0,
      })
    : loaded;
  // A page opened with a key passes it on, so later pages return to the same place; otherwise this
  // page is the target.
  const returnKey = go_back_key ?? ownKey;
  const isSearching = record !== undefined && isOpen(record);

  const isFocused = useIsFocused();
  // A page in the background skips the reload, since it loads again on focus anyway.
  const update = () => void (isFocused && load.reload());
  usePush('tutorApplyCase', update);
  // These messages can concern other cases, so the ID is compared first.
  usePush('systemMessage', ({ CID }) => sameId(CID, caseId) && update());
  useOnReconnect(update);
  // An effect event reads the current focus and case without making them dependencies, so the
  // effect below runs when a load brings a new value and not on each change of focus.
  const noteSeen = useEffectEvent(() => void (isFocused && noteApplicantsSeen(caseId)));
  useEffect(() => {
    if (load.value?.record) noteSeen();
  }, [load.value]);

  return {
    load,
    record,
    isSearching,
    applicants,
    time,
    nicknameOf,
    returnKey,

    filterSheet: {
      isVisible: isFiltering,
      onClose: () => setIsFiltering(false),
      // Uses the list on the page, hidden applicants included, so a second filter builds on the
      // order left by the first.
      setFilter: (filter: ApplicantFilter) =>
        setConfirmed({ filter, orderBefore: applicants.map(({ TID }) => TID) }),
    },
    openFilter() {
      AnalyticsManager.logEvent('C_Student_CaseApplications_Filter');
      setIsFiltering(true);
    },
    chatroomParams: ({ TID, tutor }: Applicant) => ({
      caseId,
      TID,
      studentId: record?.SID,
      nickName: nicknameOf(TID)?.Nickname,
      tutorInfo: tutor,
      from: 'FromStudentCaseApplications',
    }),
    // `caseSelection` needs a case that is still open and a tutor who applied or was accepted; for
    // other applicants it is false.
    openProfile: ({ TID, Type, Reply }: Applicant) =>
      navigate('TutorInfo', {
        ID: TID,
        CID: caseId,
        caseType: record?.CaseType,
        profileType: getProfileType(subjects),
        musicMode: subjects.includes('instrument'),
        languageMode: subjects.includes('language'),
        caseSelection: isSearching && (Type === ApplicationType.applied || Type === ApplicationType.accepted),
        reply: Reply,
        go_back_key: returnKey,
      }),
    // Passes the first subject that isn't `OTHER`, or undefined if there is none.
    searchTutors: () =>
      navigate('SearchCase', {
        ...searchParamsOf(record ?? {}),
        passSubjectId: subjects.find((id) => id !== OTHER),
        from: from === 'ChatRoomHistory' ? from : undefined,
      }),
  };
};

export type Applicants = ReturnType<typeof useApplicants>;
