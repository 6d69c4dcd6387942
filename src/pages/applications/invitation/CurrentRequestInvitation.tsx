import { StyleSheet } from 'react-native';
import { PillButton } from '@/components/buttons/PillButton';
import { PageScroll } from '@/components/page/PageScroll';
import { usePage } from '@/components/page/usePage';
import { Colors } from '@/config/Colors';
import { t, textsOf } from '@/i18n/Translations';
import { navigate } from '@/managers/navigation';
import { useParams } from '@/managers/useParams';
import { openCreateCase } from '@/marketplace/case/openers';
import { type Failure, failureCode } from '@/net/failureText';
import { type CaseRecord, DailyLimitCode } from '@/net/records';
import { requests } from '@/net/requests';
import { RequestCard } from '../RequestCard';
import { InvitationPage } from './InvitationPage';

const text = textsOf('Tab2_Student.CurrentRequestInvitation');

const LIMITS: readonly number[] = [DailyLimitCode.chatrooms, DailyLimitCode.chatroomsOfCase];

/** The student chooses the recent request into which a tutor is invited, or starts a new one. */
export const CurrentRequestInvitation = () => {
  const page = usePage();
  const params = useParams<'CurrentRequestInvitation'>();
  const { data, TID, tutorName = '' } = params;

  const onFailure = (failure: Failure) => {
    if (!LIMITS.includes(failureCode(failure))) return undefined;
    page.openDialog({
      title: t('General.reminder'),
      content: t('Case.overChatroomLimit'),
      middleWord: t('General.back'),
    });
    return true;
  };
  const choose = async (caseDetail: CaseRecord) => {
    const check = requests.getCanCreateChatroom({ CID: caseDetail.ID, isStudentChooseTutor: true });
    if (await page.submit(check, { onFailure }))
      navigate('AdjustTutorSalary', { tutorName, caseDetail, TID });
  };
  const openNew = async () => {
    if (await page.submit(requests.getCanCreateChatroom({}), { onFailure })) openCreateCase(params);
  };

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
