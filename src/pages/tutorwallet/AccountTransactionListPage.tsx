/*
 * Shows the transactions of the tutor's wallet, each with the buttons that fit it. The history
 * loads on focus, and only for a logged-in user; without a login the page shows the same empty
 * view as for a tutor with no entries. From a row, one button fetches the match case and opens its
 * chatroom, while the other sends a question to the support chat and then shows the conversations.
 */
import { FlatList } from 'react-native';
import { Loaded } from '@/components/loading/Loaded';
import { EmptyView } from '@/components/loading/LoadViews';
import { useLoad } from '@/components/loading/useLoad';
import { Page } from '@/components/page/Page';
import { usePage } from '@/components/page/usePage';
import { textsOf } from '@/i18n/Translations';
import { showConversations, tutorConversations } from '@/managers/supportConversations';
import { openTutorChatroom } from '@/marketplace/case/openers';
import { RowButton } from '@/marketplace/money/history/RowButton';
import { TransactionRow } from '@/marketplace/money/history/TransactionRow';
import { tutorLook } from '@/marketplace/money/history/transactionLooks';
import { ask } from '@/net/ask';
import type { TutorTransaction } from '@/net/records';
import { requests } from '@/net/requests';
import { supportChat } from '@/platform/supportChat';
import { AppStatusManager } from '@/session/AppStatusManager';
import { leaveWallet } from './leaveWallet';

const text = textsOf('Tab4_Tutor.Transaction');

/**
 * A transaction without a case still gets its question: the missing id goes into the text as an
 * empty string.
 */
const contactCSForPenaltyRecord = (caseId?: number | null) => {
  supportChat.sendMessage('tutor', text('penaltyQuestion', { caseId: caseId ?? '' }));
  showConversations(tutorConversations());
};

/** All transactions of the tutor's wallet. */
export const AccountTransactionListPage = () => {
  const page = usePage();
  const isLoggedIn = AppStatusManager.isUserLogin();
  const history = useLoad(() => ask(requests.getTransactionHistory({})), {
    on: 'focus',
    enabled: isLoggedIn,
  });

  const switchToChatroomPage = async (caseId: number) => {
    const tutorId = Number(AppStatusManager.getId());
    const found = await page.submit(requests.getMatchCase({ CID: caseId, TID: tutorId }));
    // The request takes time, so the tutor may have moved on. Without the isInFront check a late
    // reply would open a chatroom over another page.
    if (!found || !page.isInFront()) return;
    // The reply is a list and its first entry is used. An empty list means that there is no
    // chatroom to open.
    const [caseDetail] = found.value;
    if (!caseDetail) return page.showError(text('noChatroom'));
    openTutorChatroom(caseDetail, {
      caseId,
      tutorId,
      studentId: caseDetail.SID,
      studentName: '',
      caseDetail,
      from: 'AccountTransactionListPage',
    });
  };

  // The two conditions are independent, so a row can have both buttons, one or none. A 'CM' entry
  // with a PenaltyCM and a numeric CID gets both.
  const buttonsOf = ({ Action, CID, PenaltyCM }: TutorTransaction) => (
    <>
      {Action === 'CM' && typeof CID === 'number' && (
        <RowButton isFilled word={text('record')} onPress={() => switchToChatroomPage(CID)} />
      )}
      {(PenaltyCM || Action === 'SP') && (
        <RowButton word={text('appeal')} onPress={() => contactCSForPenaltyRecord(CID)} />
      )}
    </>
  );

  const empty = <EmptyView text={text('norecord')} />;
  return (
    <Page page={page} title={text('transactionDetail')} onBack={leaveWallet}>
      {isLoggedIn ? (
        <Loaded load={history} empty={empty}>
          {(entries) => (
            <FlatList
              data={entries}
              renderItem={({ item: { Detail } }) => (
                <TransactionRow look={tutorLook(Detail)} buttons={buttonsOf(Detail)} />
              )}
            />
          )}
        </Loaded>
      ) : (
        empty
      )}
    </Page>
  );
};
