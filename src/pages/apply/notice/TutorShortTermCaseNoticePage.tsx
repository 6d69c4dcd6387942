/*
 * Explains short-term courses in two lists of points, built from numbered texts. When the page is
 * opened with a quiz, an introduction and a button are added, and the button opens the quiz
 * dialog. Passing it stores a flag, closes the page and then calls back to whoever opened it.
 * Cancelling just hides the dialog and leaves the tutor on the page.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PillButton } from '@/components/buttons/PillButton';
import { Page } from '@/components/page/Page';
import { PageScroll } from '@/components/page/PageScroll';
import { usePage } from '@/components/page/usePage';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Paragraph } from '@/components/text/Paragraph';
import { Colors } from '@/config/Colors';
import { textsOf } from '@/i18n/Translations';
import { goBack, goBackPast } from '@/managers/navigation';
import { useParams } from '@/managers/useParams';
import { AsyncStorageManager } from '@/session/AsyncStorageManager';
import { Point } from '../courseRules/RuleParts';
import { ModalChatroomRuleQuiz } from './ModalChatroomRuleQuiz';

const text = textsOf('Tab3_Tutor.TutorShortTermCaseNoticePage');

const BULLET = '・';
/**
 * The numbers are the endings of text keys: 3 stands for `shorttermcase_feature_3`. Another point
 * needs both a number here and its text.
 */
const FEATURES = [1, 2, 3, 4, 5, 6] as const;
/**
 * There is one rule more than there are features, so the numbers are reused and 7 is added.
 */
const RULES = [...FEATURES, 7] as const;

/**
 * The text of a point serves as its key, so the points of one list must differ from each other.
 */
const Points = ({ title, points }: { title: string; points: string[] }) => (
  <View style={styles.points}>
    <ButtonsRow role="heading" bold color={Colors.TitleGreen}>
      {title}
    </ButtonsRow>
    {points.map((point) => (
      <Point key={point} mark={<Paragraph>{BULLET}</Paragraph>}>
        {point}
      </Point>
    ))}
  </View>
);

/** What a short-term course is and what it asks of a tutor; with `isShowQuiz`, a quiz follows. */
export const TutorShortTermCaseNoticePage = () => {
  const page = usePage();
  // `isShowQuiz` controls the introduction and the button. `callback` is optional and runs after a
  // passed quiz. `go_back_key` tells the header's back button how far to return.
  const { isShowQuiz, callback, go_back_key } = useParams<'TutorShortTermCaseNoticePage'>();
  const [isShowChatroomQuiz, setIsShowChatroomQuiz] = useState(false);
  // The order matters: the page is left before the callback runs, so if the callback opens another
  // page, `goBack` doesn't close that one instead. The dialog is hidden first so that it doesn't
  // stay over the previous page.
  const pass = () => {
    // Saved on passing alone, and not awaited, so leaving the page doesn't wait for the storage.
    AsyncStorageManager.save('FIRST_TIME_TUTOR_CHATROOM_QUIZ', true);
    setIsShowChatroomQuiz(false);
    goBack();
    callback?.();
  };
  // The two ways back differ. The header's button goes back past the page named by the key, while
  // the device's back key returns by a single step.
  return (
    <Page
      page={page}
      title={text('title')}
      header={{ headerTextColor: Colors.Logo, headerBackground: Colors.LogoLight }}
      onBack={() => goBackPast(go_back_key)}
      onBackKey={goBack}
    >
      <PageScroll contentContainerStyle={styles.content}>
        {isShowQuiz && (
          <ButtonsRow size={Sizes.T5} color={Colors.black}>
            {text('test_desp')}
          </ButtonsRow>
        )}
        <Points
          title={text('shorttermcase_feature_title')}
          points={FEATURES.map((point) => text(`shorttermcase_feature_${point}`))}
        />
        <View style={styles.divider} />
        <Points
          title={text('shorttermcase_rule_title')}
          points={RULES.map((point) => text(`shorttermcase_rule_${point}`))}
        />
        <ButtonsRow size={Sizes.T8} color={Colors.NotificationRed}>
          {text('shorttermcase_warning')}
        </ButtonsRow>
        {isShowQuiz && (
          <PillButton text={text('shorttermcase_buttontext')} onPress={() => setIsShowChatroomQuiz(true)} />
        )}
      </PageScroll>
      <ModalChatroomRuleQuiz
        modalVisible={isShowChatroomQuiz}
        confirm={pass}
        cancel={() => setIsShowChatroomQuiz(false)}
      />
    </Page>
  );
};

const styles = StyleSheet.create({
  content: { gap: 16 },
  points: { gap: 6 },
  divider: { height: 1, backgroundColor: Colors.horizontalDivider },
});
