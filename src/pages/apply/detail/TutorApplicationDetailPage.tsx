import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { Loaded } from '@/components/loading/Loaded';
import { useLoad } from '@/components/loading/useLoad';
import { Page } from '@/components/page/Page';
import { usePage } from '@/components/page/usePage';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { goBack, navigate, showTabStart } from '@/managers/navigation';
import { useParams } from '@/managers/useParams';
import { REFUSAL_FIELDS } from '@/marketplace/case/refusalQuota';
import { ask } from '@/net/ask';
import { requests } from '@/net/requests';
import { done } from '@/net/results';
import { AppStatusManager } from '@/session/AppStatusManager';
import { ownCase } from './applicationRules';
import { CaseDetailView } from './CaseDetailView';
import { text } from './refusedAnswer';

const NO_SUCH_APPLICATION = -9998;

/** Both arrive before the tutor can answer, so that no refusal slips past the quota. */
const loadTutorCase = async (CID: number) => {
  const [cases, tutors] = await Promise.all([
    ask(requests.getCase({ CID })),
    ask(requests.getTutorInfo(REFUSAL_FIELDS)),
  ]);
  if (cases.kind === 'noConnection') return cases;
  const record = cases.kind === 'done' ? ownCase(cases.value[0], AppStatusManager.getId()) : null;
  return done(record && { record, tutor: tutors.kind === 'done' ? tutors.value[0] : undefined });
};

/** One application or invitation of the tutor. */
export const TutorApplicationDetailPage = () => {
  const page = usePage('S_Tutor_Application_Detail');
  const { ID, from } = useParams<'TutorApplicationDetailPage'>();
  const isInTab = useNavigation().getParent() !== undefined;
  const application = useLoad(() => loadTutorCase(Number(ID)), { key: ID });

  const back = () => {
    AnalyticsManager.logEvent('C_Tutor_Application_Detail_Back');
    if (from === 'CloudMessagingManager' || from === 'URL') showTabStart('AfterLoginTutorMain', 'AppHistory');
    else if (isInTab) goBack();
    else navigate('AfterLoginTutorMain', { screen: 'AppHistory' });
  };
  const popupErrorDialog = useEffectEvent(() =>
    page.showError(PreLoadDataManager.getErrorMessage(NO_SUCH_APPLICATION), back),
  );
  useEffect(() => {
    if (application.value === null) popupErrorDialog();
  }, [application.value]);

  return (
    <Page page={page} title={text('caseinfo')} onBack={back}>
      <Loaded load={application}>
        {(loaded) => loaded && <CaseDetailView key={ID} page={page} {...loaded} />}
      </Loaded>
    </Page>
  );
};
