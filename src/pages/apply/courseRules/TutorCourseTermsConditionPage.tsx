/*
 * Shows the course rules in three sections of one scrolling column, with tabs that follow the
 * scrolling, and ends according to the route's parameters. With isShowChatroomRemind the footer
 * asks for agreement; with isShowQuiz alone a tick box and a quiz close the column; with neither
 * the page is just for reading. Agreement and QuizGate read `callback` from the same route
 * parameters and call it once the tutor has agreed or passed. The tabs, the section layouts and
 * the scroll handler share the state of useSectionTabs.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ButtonText } from '@/components/buttons/ButtonText';
import { remembered } from '@/components/dialogs/remembered';
import { TickBox } from '@/components/fields/TickBox';
import { Page } from '@/components/page/Page';
import { PageScroll } from '@/components/page/PageScroll';
import { usePage } from '@/components/page/usePage';
import { Sizes } from '@/components/Sizes';
import { TopTabs } from '@/components/tabs/TopTabs';
import { Highlighted, Paragraph } from '@/components/text/Paragraph';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { goBack, goBackPast } from '@/managers/navigation';
import { useParams } from '@/managers/useParams';
import { ask } from '@/net/ask';
import { requests } from '@/net/requests';
import { getRelativelyWidth } from '@/tools/layout';
import { CourseRules } from './CourseRules';
import { ModalMCQuestionList } from './ModalMCQuestionList';
import { PenaltyRules } from './PenaltyRules';
import { courseQuestions } from './quiz';
import { rememberPassedCourseQuiz } from './quizFlag';
import { RewardRules } from './RewardRules';
import { ruleText } from './RuleParts';
import { useSectionTabs } from './useSectionTabs';

const useRulesParams = () => useParams<'TutorCourseTermsConditionPage'>();

/** Shown before a tutor enters a course's chatroom. A box keeps the page from coming again for this case. */
const Agreement = () => {
  const { checkbox_key, isGoNextAfterConfirm, callback } = useRulesParams();
  // Ticking changes just this state. Nothing is stored until the tutor agrees, so leaving the page
  // with a ticked box has no lasting effect.
  const [isChecked, setIsChecked] = useState(false);
  const agree = () => {
    // Without a checkbox_key there is no box to tick and no name under which to remember the
    // choice.
    if (isChecked && checkbox_key) remembered(checkbox_key).neverAgain();
    // Leaving comes before the callback: if the callback opens a page, a later goBack would act on
    // that new page. With isGoNextAfterConfirm this page stays and the callback decides what
    // follows.
    if (!isGoNextAfterConfirm) goBack();
    callback?.();
  };
  return (
    <>
      {checkbox_key ? (
        <TickBox label={ruleText('dunshow')} isTicked={isChecked} onChange={setIsChecked} />
      ) : null}
      <ButtonText text={t('General.agree')} onPress={agree} />
    </>
  );
};

/** Shown before a tutor's first course: the box to agree, then the quiz. */
const QuizGate = ({ onUnagreed }: { onUnagreed: () => void }) => {
  const { callback } = useRulesParams();
  const [isChecked, setIsChecked] = useState(false);
  const [isShowMCModal, setIsShowMCModal] = useState(false);
  // Neither the saving of the flag nor the request is awaited, so the callback runs at once and
  // can't count on either being finished. A failed request doesn't hold the tutor back here.
  const becomeCourseTutor = () => {
    setIsShowMCModal(false);
    rememberPassedCourseQuiz();
    ask(requests.updateTutorInfo({ isCourseTutor: true, isReadCourseFeeDetail: true }));
    callback?.();
  };
  // The quiz button stays pressable while the box is unticked, so that a press can explain what is
  // needed through onUnagreed instead of doing nothing.
  return (
    <View style={styles.gate}>
      <TickBox label={ruleText('agree')} isTicked={isChecked} onChange={setIsChecked} />
      <ButtonText text={ruleText('quiz')} onPress={isChecked ? () => setIsShowMCModal(true) : onUnagreed} />
      <ModalMCQuestionList
        modalVisible={isShowMCModal}
        questions={courseQuestions()}
        successContent={
          <Paragraph style={styles.verdict}>
            {ruleText('mcresult_success_desp1_pre')}
            <Highlighted color={Colors.Logo}>{ruleText('mcresult_success_desp1_hl')}</Highlighted>
            {ruleText('mcresult_success_desp1_suf')}
          </Paragraph>
        }
        failedContent={<Paragraph style={styles.verdict}>{ruleText('mcresult_failed_desp1')}</Paragraph>}
        onSuccess={() => AnalyticsManager.logEvent('C_Tutor_Course_TNC_Passed')}
        onFailed={() => AnalyticsManager.logEvent('C_Tutor_Course_TNC_Failed')}
        cancel={() => setIsShowMCModal(false)}
        confirm={becomeCourseTutor}
      />
    </View>
  );
};

/** The rules for the tutor of a short-term course, to read, to agree to, or to be quizzed about. */
export const TutorCourseTermsConditionPage = () => {
  const page = usePage();
  // When both flags are set, the intro takes the quiz text 'desp', but the reminder wins at the
  // end: the footer appears and the quiz does not.
  const { isShowQuiz, isShowChatroomRemind, defaultTag, go_back_key } = useRulesParams();
  const { column, currentTag, jumpTo, onSectionLayout, updateTabColor } = useSectionTabs(defaultTag);
  // The ids run 0, 1, 2 while the text keys run from tab1_title to tab3_title. The ids must equal
  // the numbers given to onSectionLayout below, or a tab would jump to another section.
  const tabs = ([1, 2, 3] as const).map((number, id) => ({ id, name: ruleText(`tab${number}_title`) }));
  const askToAgree = () =>
    page.openDialog({ title: ruleText('please_agree'), middleWord: t('General.confirm') });

  // The order of the column's children matters. Index 1 is the sticky one, so the first View stays
  // even when it has no intro; without it the tabs would move to index 0 and a section would stick
  // instead. The sections are direct children because their measured y must be relative to the
  // column. The page's onBack can go back past several pages by go_back_key, while onBackKey calls
  // plain goBack.
  return (
    <Page
      page={page}
      title={ruleText('title')}
      onBack={() => goBackPast(go_back_key ?? undefined)}
      onBackKey={goBack}
      footer={isShowChatroomRemind && <Agreement />}
    >
      <PageScroll
        ref={column}
        hasMargins={false}
        stickyHeaderIndices={[1]}
        scrollEventThrottle={32}
        contentContainerStyle={styles.column}
        onScroll={updateTabColor}
      >
        <View style={styles.margins}>
          {(isShowQuiz || isShowChatroomRemind) && (
            <Paragraph style={styles.intro}>{ruleText(isShowQuiz ? 'desp' : 'reminder')}</Paragraph>
          )}
        </View>
        <View>
          <TopTabs
            tabs={tabs}
            shown={currentTag}
            color={Colors.Logo}
            lineHeight={4}
            onPress={(tag) => tag !== currentTag && jumpTo(tag)}
          />
        </View>
        <View style={styles.margins} onLayout={onSectionLayout(0)}>
          <CourseRules openDialog={page.openDialog} />
        </View>
        <View style={styles.margins} onLayout={onSectionLayout(1)}>
          <RewardRules />
        </View>
        <View style={styles.margins} onLayout={onSectionLayout(2)}>
          <PenaltyRules isShowQuiz={isShowQuiz} />
        </View>
        {isShowQuiz && !isShowChatroomRemind && <QuizGate onUnagreed={askToAgree} />}
      </PageScroll>
    </Page>
  );
};

/**
 * The large bottom padding gives the last section room to scroll further up towards the tabs.
 */
const styles = StyleSheet.create({
  column: { paddingBottom: 150 },
  margins: { paddingHorizontal: getRelativelyWidth(Sizes.paddingLeft) },
  intro: { paddingVertical: 16 },
  gate: { paddingTop: 20, alignItems: 'center', gap: 6 },
  verdict: { fontSize: Sizes.T4, lineHeight: 25, textAlign: 'center' },
});
