/*
 * Stacks page headers with different combinations of buttons, colours and titles, followed by
 * badges from one digit to a word. The long title beside a support button and the empty title show
 * how the layout copes with extremes. Everything is fixed sample data passed as props, and the
 * section keeps no state.
 */
import { StyleSheet, View } from 'react-native';
import { ButtonCSSupport } from '@/components/buttons/ButtonCSSupport';
import { TopHeaderView } from '@/components/page/TopHeaderView';
import { Badge } from '@/components/text/Badge';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { Section } from './Section';
import { LONG_NAME } from './samples';

/**
 * Goes with studentID on the header that has the share button and canEarnDiscount. The payment
 * header passes tutorID and tutorInfo instead, so sharing is shown for both kinds of subject.
 */
const sharedCase = { Address: ['mong_kok'], Level: 'F4', Subject: ['math'], ExamType: 'HKDSE', Price: 250 };

export const HeaderSection = () => (
  <Section title="頁首與標記">
    <View style={styles.headers}>
      <TopHeaderView isShowBackButton border headerText="個案詳情" />
      <TopHeaderView isShowBackButton border headerText={LONG_NAME} headerRight={<ButtonCSSupport />} />
      <TopHeaderView
        isShowBackButton
        isShowShareButton
        canEarnDiscount
        border
        headerText="補習個案"
        studentID={1234}
        studentInfo={sharedCase}
      />
      <TopHeaderView
        isShowBackButton
        isShowCrossButton
        isShowShareButton
        isShowCSButton
        border
        headerText="付款"
        tutorID={1}
        tutorInfo={{ University: 'HKU', Major: '數學' }}
      />
      <TopHeaderView
        isShowBackButton
        backButtonIcon="btn_arrow_left_white"
        headerBackground={Colors.Logo}
        headerTextColor={Colors.white}
        headerText="我的課堂"
        headerRight={<ButtonsRow color={Colors.white} tx="General.change" />}
      />
      <TopHeaderView border headerText="" />
    </View>
    <View style={styles.badges}>
      <Badge text={1} />
      <Badge text={42} />
      <Badge text={999} />
      <Badge text="新申請" />
      <ButtonCSSupport label="聯絡我們" evenName="S_gallery_findHelp" />
    </View>
  </Section>
);

/**
 * The negative margin widens the headers by 30 on both sides, past the section's own margins, so
 * that they span the width as they would on a page.
 */
const styles = StyleSheet.create({
  headers: { marginHorizontal: -30, gap: 8 },
  badges: { flexDirection: 'row', alignItems: 'center', gap: 16 },
});
