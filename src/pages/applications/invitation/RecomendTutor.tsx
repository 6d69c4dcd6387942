/*
 * Confirms that something was sent and suggests up to three similar tutors, which arrive with the
 * case in the route parameters. A row or the outlined button opens the tutor profiles with the
 * whole list handed over, not just the three on show. The last button depends on the first entry
 * of the case's TutorIDList: a plain id leads to a chat with that tutor, anything else to the
 * student's cases.
 */
import { StyleSheet, View } from 'react-native';
import { PillButton } from '@/components/buttons/PillButton';
import { SuccessPage } from '@/components/page/SuccessPage';
import { useHardwareBack } from '@/components/page/useHardwareBack';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { textsOf } from '@/i18n/Translations';
import { ReadingScene } from '@/img/scenes/ApplicationScenes';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { push } from '@/managers/navigation';
import type { PostedCase } from '@/managers/routeParams/createcase';
import { showMyCases, showStudentHome } from '@/managers/targets';
import { useParams } from '@/managers/useParams';
import { openStudentChatroom } from '@/marketplace/case/openers';
import { EnablePushPrompt } from '@/marketplace/notices/ModalEnablePushNotification';
import { RowItemTutorInfo } from '@/marketplace/tutor/RowItemTutorInfo';
import { AppStatusManager } from '@/session/AppStatusManager';

const text = textsOf('Tab2_Student.RecommendTutorPage');

/**
 * Returns a handler instead of acting at once, so the result can be given to onPress. The event is
 * logged before the action changes the page; 'details' logs S_recommendtutors_details.
 */
const logged = (step: string, action: () => void) => () => {
  AnalyticsManager.logEvent(`S_recommendtutors_${step}`);
  action();
};

/** Shown after a request or an invitation was sent: other tutors who may suit. */
export const RecomendTutor = () => {
  const { data, similarTutor = [] } = useParams<'RecomendTutor'>();
  useHardwareBack(showStudentHome);
  const [first] = data?.TutorIDList ?? [];
  // An entry may be a plain id or an object. An object gives undefined and an empty list gives
  // NaN, and both are falsy, so the chat button gives way to the one that opens the cases.
  const invitedId = typeof first === 'object' ? undefined : Number(first);

  // The index counts in the full list. The rows are cut from its start, so a row's place is the
  // same index.
  const showAllRecomendedTutor = (currentIdx: number) => {
    // With an empty list there is no ID, and pressing the outlined button opens nothing.
    const ID = similarTutor[currentIdx]?.ID;
    if (ID)
      push('TutorInfo', {
        ID,
        currentIdx,
        allTutorInfo: similarTutor,
        recommendation: true,
        data,
        level: data?.Level,
      });
  };
  const startConversation = (record: PostedCase, TID: number) =>
    openStudentChatroom(record, {
      caseId: record.ID,
      TID,
      studentId: AppStatusManager.getId() ?? undefined,
      from: 'RecomendTutor',
    });

  return (
    <SuccessPage title={text('launchSuccess')} titleSize={26}>
      <ButtonsRow color={Colors.ContentGray}>{text('youMayInterested')}</ButtonsRow>
      <ReadingScene size={120} />
      <View style={styles.tutors}>
        {similarTutor.slice(0, 3).map((tutor, place) => (
          <RowItemTutorInfo
            key={tutor.ID}
            isDisplayOnly
            item={tutor}
            name={tutor.Nickname}
            LastLogin={tutor.LastLogin}
            currentFilter={{ level: data?.Level }}
            onPress={() => showAllRecomendedTutor(place)}
          />
        ))}
      </View>
      <PillButton
        isOutlined
        color={Colors.TitleGreen}
        text={text('checkAll')}
        onPress={logged('details', () => showAllRecomendedTutor(0))}
      />
      {data && invitedId ? (
        <PillButton
          color={Colors.TitleGreen}
          text={text('startCon')}
          onPress={logged('chatnow', () => startConversation(data, invitedId))}
        />
      ) : (
        <PillButton text={text('look')} onPress={logged('checklesson', showMyCases)} />
      )}
      <EnablePushPrompt />
    </SuccessPage>
  );
};

const styles = StyleSheet.create({ tutors: { alignSelf: 'stretch', backgroundColor: Colors.white } });
