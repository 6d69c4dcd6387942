/*
 * Shows the case components in three gallery sections, fed mostly by the samples of `caseSamples`.
 * The first draws whole case details, the second summaries and chat rows, and the third opens
 * sheets and the refusal dialog on request. The sections share the samples but no state: the
 * second remembers which row was pressed, the third which sheet is open.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AlertsModal, type AlertsModalHandle } from '@/components/dialogs/AlertsModal';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Text } from '@/components/text/Text';
import { Colors } from '@/config/Colors';
import { Avatar } from '@/marketplace/account/Avatar';
import { levelAndAreaText } from '@/marketplace/case/caseTexts';
import { ChatRow, ChatTag } from '@/marketplace/case/chat/ChatRow';
import { LastMessageLine } from '@/marketplace/case/chat/LastMessageLine';
import { UnreadBadge } from '@/marketplace/case/chat/UnreadBadge';
import { CaseDetail } from '@/marketplace/case/detail/CaseDetail';
import { CHATROOM_ORDER } from '@/marketplace/case/detail/caseRows';
import { ModalUploadCertCreditCard } from '@/marketplace/case/detail/ModalUploadCertCreditCard';
import { FeeWithUnit } from '@/marketplace/case/FeeWithUnit';
import { ModalCaseInfoFeeDetail } from '@/marketplace/case/fee/ModalCaseInfoFeeDetail';
import { ModalStudentApplyCaseInstruction } from '@/marketplace/case/guides/ModalStudentApplyCaseInstruction';
import { ManualCaseLine, ManualMatchingTag } from '@/marketplace/case/ManualMatchingTag';
import { SubjectCircles } from '@/marketplace/case/SubjectCircles';
import { beginRefusal } from '@/marketplace/case/TutorRejectCaseQuotaView';
import { CaseStatus } from '@/net/records';
import { now } from '@/platform/clock';
import { homeCase, onlineCourse, pianoCase } from './caseSamples';
import { Opener, Section } from './Section';

/**
 * The four details differ in what they are given: a nickname, another order of rows, neither of
 * these, and finally a case without any fields, which shows what remains when everything is
 * missing.
 */
export const CaseDetailSection = () => (
  <View role="region" aria-label="個案詳情">
    <CaseDetail data={homeCase} nickName="陳太*" topBackgroundColor={Colors.LogoLight} />
    <CaseDetail data={onlineCourse} topBackgroundColor={Colors.LogoLight} defaultOrder={CHATROOM_ORDER} />
    <CaseDetail data={pianoCase} topBackgroundColor={Colors.LogoLight} />
    <CaseDetail data={{}} isShowComment />
  </View>
);

/**
 * Both message lines below use this one room, so they differ only in their news: a text with a
 * count of 128, and a picture with a count of 0 and a prefix.
 */
const talking = { ID: 3001, TID: 2001, Status: CaseStatus.talking };

export const CaseRowSection = () => {
  // The name set by the last pressed row, drawn under the summaries to show that the press
  // arrived. The third chat row has no `onPress` and leaves it as it is.
  const [opened, setOpened] = useState('--');
  // `Level` serves as the key of a summary, so each sample needs a different one. The empty case
  // gets the key "undefined", which works for one such entry but not for two.
  return (
    <>
      <Section title="個案摘要">
        {[homeCase, onlineCourse, pianoCase, {}].map((data) => (
          <View key={String(data.Level)} style={styles.line}>
            <SubjectCircles data={data} />
            <View style={styles.fill}>
              <ButtonsRow color={Colors.DarkGray}>{levelAndAreaText(data)}</ButtonsRow>
              <FeeWithUnit data={data} />
            </View>
          </View>
        ))}
        <Text>{`已開啟：${opened}`}</Text>
      </Section>
      <ChatRow
        avatar={<Avatar sex="F" lastLogin={now()} />}
        name="Christopher 的媽媽陳太太"
        tags={<ChatTag word="國際試" color={Colors.Logo} />}
        note="學生已確認"
        end={
          <View>
            <SubjectCircles data={homeCase} size={61.2} />
            <UnreadBadge count={128} style={styles.badge} />
          </View>
        }
        onPress={() => setOpened('陳太太')}
      >
        <LastMessageLine
          room={talking}
          news={{ count: 128, last: { Message: '打 91234567 找我，星期三都可以' } }}
        />
      </ChatRow>
      <ChatRow
        avatar={<Avatar sex="M" />}
        name="阿明"
        note="雙方未確認"
        controls={<ManualMatchingTag />}
        onPress={() => setOpened('阿明')}
      >
        <ManualCaseLine caseId={3009} />
      </ChatRow>
      <ChatRow
        avatar={<Avatar />}
        name="Miss Wong"
        tags={<ChatTag isFilled word="已刪除" color={Colors.TagGrey} />}
        note="18:30"
        height={75}
        end={<SubjectCircles data={pianoCase} size={42} />}
      >
        <LastMessageLine room={talking} news={{ count: 0, last: { Image: 'photo' } }} prefix="你: " />
      </ChatRow>
    </>
  );
};

/**
 * Each key is both the word on an opener and the value that `shown` is compared with. A new entry
 * therefore gets its opener and its sheet without further code.
 */
const feeCases = { 固定收費: homeCase, 客服配對收費: pianoCase, 舊收費: onlineCourse };
/**
 * The last three words have no entry in `feeCases`. Each is written again at its sheet below, and
 * both spellings must agree, or the opener would change `shown` without opening anything.
 */
const SHEETS = [...Object.keys(feeCases), '證書及信用卡', '兩項已完成', '配對流程'];

export const CaseSheetSection = () => {
  // One value serves all the sheets, so no two with different words are visible together. Pressing
  // 舊收費, for example, makes only the comparison of the third fee sheet true.
  const [shown, setShown] = useState('');
  const close = () => setShown('');
  const dialog = useRef<AlertsModalHandle>(null);
  const askReason = () => dialog.current?.openModal({ title: '拒絕原因', middleWord: '確定' });
  // The dialog goes in twice: directly, and through `askReason`, which opens the same
  // `AlertsModal` to ask for the reason. `dialog.current` is read at the press, when the ref has
  // been filled; read while drawing, it would be null the first time.
  const refuse = () =>
    beginRefusal(dialog.current, { isTutorApply: true }, { CaseRejectQuote: 2 }, askReason);
  // The sheets stay mounted, and only their visibility changes. `ModalUploadCertCreditCard` stands
  // here twice, because its two states, nothing done and both steps done, come from props and not
  // from the word that opens it.
  return (
    <Section title="個案說明">
      {SHEETS.map((word) => (
        <Opener key={word} word={word} onPress={() => setShown(word)} />
      ))}
      <Opener word="拒絕請求" onPress={refuse} />
      {Object.entries(feeCases).map(([word, data]) => (
        <ModalCaseInfoFeeDetail key={word} modalVisible={shown === word} data={data} cancel={close} />
      ))}
      <ModalUploadCertCreditCard showModal={shown === '證書及信用卡'} hideModal={close} />
      <ModalUploadCertCreditCard
        showModal={shown === '兩項已完成'}
        checkCert
        isBindCardOrDeposit
        hideModal={close}
      />
      <ModalStudentApplyCaseInstruction
        needShow={shown === '配對流程'}
        source="CreateCase"
        showStudentApplyCaseInstrcution={close}
      />
      <AlertsModal ref={dialog} />
    </Section>
  );
};

/**
 * `fill` gives the text the width that the circles leave over. The badge is placed against the
 * `View` around it and the circles, 4 beyond the upper right corner, so it takes no room in the
 * row.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  fill: { flex: 1 },
  badge: { position: 'absolute', top: -4, right: -4 },
});
