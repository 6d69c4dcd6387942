/*
 * Loads one case as the signed-in tutor sees it and hands it to CaseDetailView. loadTutorCase
 * fetches case and tutor together, reduces the case with ownCase and, for some arrivals from
 * outside, also asks whether the chatroom is open. A null result means that there is nothing to
 * show and leads to the dead end, whose exit is the same `back` as the page's own. A system
 * message about this case loads everything again.
 */
import { useNavigation } from '@react-navigation/native';
import { Loaded } from '@/components/loading/Loaded';
import { useLoad } from '@/components/loading/useLoad';
import { Page } from '@/components/page/Page';
import { useDeadEnd } from '@/components/page/useDeadEnd';
import { usePage } from '@/components/page/usePage';
import { usePush } from '@/components/page/usePush';
import { sameId } from '@/data/lookup';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { goBack, navigate, showTabStart } from '@/managers/navigation';
import { isFromPush } from '@/managers/outsideParams';
import { useParams } from '@/managers/useParams';
import { REFUSAL_FIELDS } from '@/marketplace/case/refusalQuota';
import { ask } from '@/net/ask';
import { ApplicationType } from '@/net/records';
import { requests } from '@/net/requests';
import { done } from '@/net/results';
import { AppStatusManager } from '@/session/AppStatusManager';
import { ownCase } from './applicationRules';
import { CaseDetailView } from './CaseDetailView';
import { text } from './refusedAnswer';

/**
 * Selects the dead end's message; the page uses it itself when loading gives null.
 */
const NO_SUCH_APPLICATION = -9998;

const isRoomUnlocked = async (CID: number): Promise<boolean> => {
  // Unlocked needs an explicit false from the server. A failed request, an empty list or a missing
  // field all count as locked.
  const rooms = await ask(requests.getMatchCase({ CID, TID: Number(AppStatusManager.getId()) }));
  return rooms.kind === 'done' && rooms.value[0]?.isTutorSideLocked === false;
};

/** Loads the tutor along with the case: a refusal sent before the quota is known wouldn't count towards it. */
const loadTutorCase = async (CID: number, isFromOutside: boolean) => {
  const [cases, tutors] = await Promise.all([
    ask(requests.getCase({ CID })),
    ask(requests.getTutorInfo(REFUSAL_FIELDS)),
  ]);
  // A lost connection is passed on as a failure, so it isn't mistaken for a missing application.
  if (cases.kind === 'noConnection') return cases;
  const record = cases.kind === 'done' ? ownCase(cases.value[0], AppStatusManager.getId()) : null;
  // Covers both a refused request and a case in which this tutor has no part; the page treats them
  // alike.
  if (!record) return done(null);
  // Only the list of applications knows whether the chatroom is still locked. After a link or notification, ask.
  const isUnlocked = isFromOutside && record.Type === ApplicationType.chatting && (await isRoomUnlocked(CID));
  // A failed tutor request leaves `tutor` undefined rather than failing the whole load.
  return done({
    record: { ...record, isUnlocked },
    tutor: tutors.kind === 'done' ? tutors.value[0] : undefined,
  });
};

/** One application or invitation of the tutor. */
export const TutorApplicationDetailPage = () => {
  const page = usePage('S_Tutor_Application_Detail');
  const { ID, from } = useParams<'TutorApplicationDetailPage'>();
  const isInTab = useNavigation().getParent() !== undefined;
  const isFromOutside = isFromPush(from) || from === 'URL';
  const application = useLoad(() => loadTutorCase(ID, isFromOutside), { key: ID });
  // The student may take the invitation back while the tutor reads it.
  usePush('systemMessage', ({ CID }) => sameId(CID, ID) && application.reload());

  // From outside there may be no list to return to, so the history tab is shown afresh. Inside a
  // navigator with a parent, one step back is enough; otherwise the page navigates to the list by
  // name.
  const back = () => {
    AnalyticsManager.logEvent('C_Tutor_Application_Detail_Back');
    if (isFromOutside) showTabStart('AfterLoginTutorMain', 'AppHistory');
    else if (isInTab) goBack();
    else navigate('AfterLoginTutorMain', { screen: 'AppHistory' });
  };
  // The comparison with null is strict: an undefined value, as before anything has loaded, must
  // not trigger the dead end.
  useDeadEnd(
    page,
    application.value === null && PreLoadDataManager.getErrorMessage(NO_SUCH_APPLICATION),
    back,
  );

  return (
    <Page page={page} title={text('caseinfo')} onBack={back}>
      <Loaded load={application}>
        {(loaded) => loaded && <CaseDetailView page={page} reload={application.reload} {...loaded} />}
      </Loaded>
    </Page>
  );
};
