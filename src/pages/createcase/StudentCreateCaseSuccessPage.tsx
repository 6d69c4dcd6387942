/*
 * Confirms a posted case and sends the student on to the next place. The route's data decides the
 * wording and the targets: namedTutor gives the tutor, if there is one, isHideSearchTutorButton
 * drops the search button, and isManualCase picks the second of three numbered points. The buttons
 * are built first and handed to Page as its footer, so they stay outside the scrolled content. The
 * page holds no state of its own and doesn't change the case.
 */
import { StyleSheet, View } from 'react-native';
import { ButtonText } from '@/components/buttons/ButtonText';
import { Page } from '@/components/page/Page';
import { PageScroll } from '@/components/page/PageScroll';
import { usePage } from '@/components/page/usePage';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import type { IconName } from '@/img/icons';
import { push, startOver } from '@/managers/navigation';
import type { PostedCase } from '@/managers/routeParams/createcase';
import { useParams } from '@/managers/useParams';
import { isManualCase } from '@/marketplace/case/caseRules';
import { openStudentChatroom, searchParamsOf } from '@/marketplace/case/openers';
import { EnablePushPrompt } from '@/marketplace/notices/ModalEnablePushNotification';
import { AppStatusManager } from '@/session/AppStatusManager';
import { getRelativelyWidth } from '@/tools/layout';
import { goHome, goToRequests } from './leaving';
import { isHideSearchTutorButton, namedTutor } from './review/postedRules';

/** Says that the case was posted, and what comes next. */
export const StudentCreateCaseSuccessPage = () => {
  const page = usePage();
  const params = useParams<'CreateCaseSuccess'>();
  // Without data in the route this is an empty object, so the rules below still get an object to
  // read. The ID is then undefined, and the first button leads to the requests.
  const data: Partial<PostedCase> = params.data ?? {};
  // This one value sets both the word on the first button and where it leads, so the two have to
  // be changed together.
  const TID = namedTutor(data);

  const openConversation = () => {
    // A chatroom needs a tutor and a posted case's ID. If either is undefined, the student goes to
    // the list of requests instead.
    if (TID === undefined || data.ID === undefined) return goToRequests();
    // Keep this before openStudentChatroom, so that the chatroom is opened after the switch to the
    // student's main route and not from within the finished posting flow.
    startOver('AfterLoginStudentMain');
    // The student's own id is turned into a number here, and go_back_key is passed on just as this
    // page received it.
    openStudentChatroom(data, {
      caseId: data.ID,
      studentId: Number(AppStatusManager.getId()),
      TID,
      go_back_key: params.go_back_key,
      from: 'FromStudentCreateCaseSuccess',
    });
  };
  const searchTutors = () => push('SearchCase', searchParamsOf(data));

  // Each button sits in a wrapper with flex 1. Two buttons share the row equally, and if the
  // search button is hidden, the first one fills the whole width.
  const buttons = (
    <View style={styles.buttons}>
      <View style={styles.fill}>
        <ButtonText
          text={t(`Tab2_Student.StudentCreateCaseSuccessPage.${TID === undefined ? 'look' : 'startcon'}`)}
          style={[styles.button, styles.outlined]}
          textStyle={styles.outlinedWord}
          onPress={openConversation}
        />
      </View>
      {!isHideSearchTutorButton(data) && (
        <View style={styles.fill}>
          <ButtonText
            text={t('Tab2_Student.StudentCreateCaseSuccessPage.keepsearching')}
            style={styles.button}
            onPress={searchTutors}
          />
        </View>
      )}
    </View>
  );
  // Going back leads home, not to the form, because the case is already posted. The push prompt
  // stands beside PageScroll, so it doesn't scroll with the points.
  return (
    <Page page={page} header={false} onBack={goHome} footer={buttons}>
      <PageScroll contentContainerStyle={styles.body}>
        <View style={styles.titles}>
          <Icon name="icon_create_case_success" size={110} />
          <ButtonsRow
            bold
            role="heading"
            size={26}
            color={Colors.Trousers}
            tx="Tab2_Student.StudentCreateCaseSuccessPage.title"
          />
          <ButtonsRow
            size={Sizes.T5}
            color={Colors.RegularGray}
            tx="Tab2_Student.StudentCreateCaseSuccessPage.subtitle"
          />
        </View>
        <Point number={1} name="choose" icon="btn_tab_search" />
        {isManualCase(data) ? (
          <Point number={2} name="staff" icon="icon_service" />
        ) : (
          <Point number={2} name="talk" icon="icon_chat" />
        )}
        <Point number={3} name="confirm" icon="icon_matchsuccess_gray" />
      </PageScroll>
      <EnablePushPrompt />
    </Page>
  );
};

interface PointProps {
  number: number;
  /**
   * Part of two translation keys: the name itself for the heading and the name with "Lines" for
   * the text below. A new name needs both.
   */
  name: 'choose' | 'talk' | 'staff' | 'confirm';
  icon: IconName;
}

const Point = ({ number, name, icon }: PointProps) => (
  <View style={styles.point}>
    <View style={styles.picture}>
      <Icon name={icon} size={40} color={Colors.Logo} />
    </View>
    <View style={styles.words}>
      <View style={styles.heading}>
        <ButtonsRow bold size={Sizes.T7} color={Colors.White} viewStyles={styles.badge}>
          {number}
        </ButtonsRow>
        <ButtonsRow
          bold
          size={Sizes.T3}
          color={Colors.DarkGray}
          tx={`Tab2_Student.StudentCreateCaseSuccessPage.${name}`}
        />
      </View>
      <ButtonsRow
        size={Sizes.T6}
        color={Colors.ContentGray}
        tx={`Tab2_Student.StudentCreateCaseSuccessPage.${name}Lines`}
      />
    </View>
  </View>
);

/**
 * "as const" keeps the literal types, so that the values still fit the style types after they are
 * spread.
 */
const centred = { alignItems: 'center', justifyContent: 'center' } as const;

/**
 * The picture and the badge are circles because each radius is half of the side: 40 of 80, and 11
 * of 22.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  body: { justifyContent: 'center', gap: 28 },
  titles: { alignItems: 'center', gap: 8, marginBottom: 8 },
  point: { paddingHorizontal: 20, flexDirection: 'row', alignItems: 'center', gap: 20 },
  picture: { ...centred, width: 80, height: 80, borderRadius: 40, backgroundColor: Colors.Background1 },
  words: { flex: 1, gap: 6 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  badge: { ...centred, width: 22, height: 22, borderRadius: 11, backgroundColor: Colors.SecondaryOrange },
  buttons: { width: getRelativelyWidth(315), flexDirection: 'row', gap: 12 },
  button: { width: '100%', paddingHorizontal: 8 },
  outlined: { borderWidth: 1, borderColor: Colors.Trousers, backgroundColor: Colors.White },
  outlinedWord: { color: Colors.Trousers },
});
