/*
 * Asks to which request a tutor is invited: one of the recent ones, or a new one. Both ways first
 * ask the server whether another chatroom may be created, and move on only if that succeeds. The
 * recent requests arrive in the page's params, so nothing is loaded here.
 */
import { StyleSheet } from 'react-native';
import { PillButton } from '@/components/buttons/PillButton';
import { PageScroll } from '@/components/page/PageScroll';
import { usePage } from '@/components/page/usePage';
import { Colors } from '@/config/Colors';
import { textsOf } from '@/i18n/Translations';
import { navigate } from '@/managers/navigation';
import { useParams } from '@/managers/useParams';
import { tellingDailyLimit } from '@/marketplace/case/dailyLimit';
import { openCreateCase } from '@/marketplace/case/openers';
import type { CaseRecord } from '@/net/records';
import { requests } from '@/net/requests';
import { RequestCard } from '../RequestCard';
import { InvitationPage } from './InvitationPage';

const text = textsOf('Tab2_Student.CurrentRequestInvitation');

/** The student chooses the recent request to which the tutor is invited, or starts a new one. */
export const CurrentRequestInvitation = () => {
  const page = usePage();
  const params = useParams<'CurrentRequestInvitation'>();
  const { data, TID, tutorName = '' } = params;

  // Shared by both checks, so that reaching the daily limit is told in the same way for either
  // choice.
  const limit = tellingDailyLimit(page, 'Case.overChatroomLimit');
  // The check names the chosen request, which then travels on with the tutor to the page where the
  // fee is set.
  const choose = async (caseDetail: CaseRecord) => {
    const check = requests.getCanCreateChatroom({ CID: caseDetail.ID, isStudentChooseTutor: true });
    if (await page.submit(check, limit)) navigate('AdjustTutorSalary', { tutorName, caseDetail, TID });
  };
  // No request exists yet, so the check carries no `CID`. All params are passed on, which keeps
  // the tutor known while the request is created.
  const openNew = async () => {
    if (await page.submit(requests.getCanCreateChatroom({}), limit)) openCreateCase(params);
  };

  // Without recent requests the list is just empty, and the button for a new one remains.
  return (
    <InvitationPage page={page} question={`${text('phrase0')}\n${tutorName}${text('tutor')}`}>
      <PageScroll hasMargins={false} contentContainerStyle={styles.cards}>
        {data.message?.resMsg?.map((request) => (
          <RequestCard key={request.ID} data={request} onChoose={() => choose(request)} />
        ))}
      </PageScroll>
      <PillButton
        isOutlined
        color={Colors.TitleGreen}
        text={text('opennew')}
        style={styles.new}
        onPress={openNew}
      />
    </InvitationPage>
  );
};

const styles = StyleSheet.create({
  cards: { paddingVertical: 10, gap: 16 },
  new: { alignSelf: 'center', marginVertical: 20, borderWidth: 0 },
});
