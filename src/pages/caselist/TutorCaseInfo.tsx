/*
 * Shows one case to a tutor, with the means to apply for it. `TutorCaseInfo` works out the id from
 * the route and hands it to `CasePage`, which loads the case and, for a logged-in user, the wallet
 * when the page gets focus. The record then feeds the header, the nickname, the notice for manual
 * cases and the body. `easyApplyMode` swaps the share button and the submit section for a quit
 * button and a bar of its own.
 */
import { useEffect, useEffectEvent } from 'react';
import { Loaded } from '@/components/loading/Loaded';
import { EmptyView } from '@/components/loading/LoadViews';
import { useLoad } from '@/components/loading/useLoad';
import { Page } from '@/components/page/Page';
import { PageScroll } from '@/components/page/PageScroll';
import { usePage } from '@/components/page/usePage';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { useParams } from '@/managers/useParams';
import { requireLogin } from '@/marketplace/account/guestGate';
import { useNicknames } from '@/marketplace/account/useNicknames';
import { isManualCase } from '@/marketplace/case/caseRules';
import { CaseDetail } from '@/marketplace/case/detail/CaseDetail';
import { loadWallet } from '@/marketplace/money/loading';
import { HighlightMessage } from '@/marketplace/notices/HighlightMessage';
import { ask } from '@/net/ask';
import { requests } from '@/net/requests';
import { done, mapResult } from '@/net/results';
import { AppStatusManager } from '@/session/AppStatusManager';
import { hideString } from '@/tools/texts';
import { CaseBars } from './case/CaseBars';
import { EasyApplyBar, QuitButton } from './case/EasyApplyBar';
import { showManualCaseDisclaimer } from './case/manualCaseNotice';
import { SubmitSection } from './case/SubmitSection';

/**
 * Gives null both for a missing id, without asking the server, and for an answer that does not
 * hold the case, so the page shows its empty view for either. The search by `ID` keeps another
 * record in the answer from being shown as this case.
 */
const loadTutorCase = async (CID: number | undefined) =>
  CID === undefined
    ? done(null)
    : mapResult(
        await ask(requests.getCase({ CID })),
        (records) => records.find(({ ID }) => ID === CID) ?? null,
      );

const CasePage = ({ caseId }: { caseId: number | undefined }) => {
  const page = usePage('S_Tutor_Case_Info');
  const { easyApplyMode } = useParams<'CaseInfo'>();
  const isUser = AppStatusManager.isUserLogin();
  const shown = useLoad(() => loadTutorCase(caseId), { on: 'focus' });
  // Stays off for a guest, so the parts below must cope with a wallet that has not been loaded.
  const wallet = useLoad(loadWallet, { on: 'focus', enabled: isUser });
  const record = shown.value;
  // Hooks must run on every render, so this one also gets an undefined `SID` while no case is
  // loaded.
  const nickName = useNicknames([record?.SID])(record?.SID)?.Nickname;

  const isManual = Boolean(record && isManualCase(record));
  const explainManualCase = useEffectEvent(() => showManualCaseDisclaimer(page.openDialog));
  // Depends on the flag alone: it turns true when a manual case has loaded, and further renders
  // with the same flag do not open the dialog again.
  useEffect(() => {
    if (isManual) explainManualCase();
  }, [isManual]);

  return (
    <Page
      page={page}
      title={`${t('Tab3_Tutor.TutorCaseInfo.caseinfo')}${record ? `-${record.ID}` : ''}`}
      header={{
        border: false,
        headerBackground: Colors.Background1,
        isShowShareButton: Boolean(record) && !easyApplyMode,
        studentID: caseId,
        studentInfo: record,
        canEarnDiscount: isUser,
        headerRight: easyApplyMode && <QuitButton />,
      }}
    >
      <HighlightMessage id="caseDetail" showLoginRegisterPopup={requireLogin} />
      <Loaded load={shown}>
        {(data) =>
          data ? (
            <>
              <PageScroll hasMargins={false} bounces={false}>
                <CaseDetail
                  data={data}
                  // Until the name comes, a blank keeps its line free.
                  nickName={hideString(nickName, 2) || ' '}
                  topBackgroundColor={Colors.Background1}
                />
              </PageScroll>
              <CaseBars page={page} record={data} wallet={wallet.value} />
              {easyApplyMode ? (
                <EasyApplyBar page={page} caseId={data.ID} />
              ) : (
                <SubmitSection record={data} wallet={wallet} />
              )}
            </>
          ) : (
            <EmptyView text={t('Tab3_Tutor.TutorCaseInfo.noSuchCase')} />
          )
        }
      </Loaded>
    </Page>
  );
};

/** One case as a tutor sees it before applying. With another case, the page starts afresh. */
export const TutorCaseInfo = () => {
  const params = useParams<'CaseInfo'>();
  // `ID` is tried before `caseId`. A missing parameter becomes `NaN`, which fails `id >= 0`, as
  // does a negative number: with `ID` absent and `caseId` '57', the result is 57. An id of 0 is
  // accepted; with neither usable, the result is undefined.
  const caseId = [params.ID, params.caseId].map(Number).find((id) => id >= 0);
  // A changed key makes React mount a new `CasePage`, so no record or state of the former case is
  // carried over.
  return <CasePage key={caseId} caseId={caseId} />;
};
