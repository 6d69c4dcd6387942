/*
 * Shows one case with the controls that fit the state of the tutor's application. The route's
 * parameters and the record go through actionOf, whose result selects two answer buttons, a grey
 * button with a state text, or nothing. useCourseChecks supplies the tip for the case and the
 * check that useAnswer receives, and useAnswer supplies the handlers and the latest answer. That
 * answer feeds back into actionOf, so the controls change after it.
 */
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { WideButton } from '@/components/buttons/WideButton';
import { PageScroll } from '@/components/page/PageScroll';
import type { PageHandle } from '@/components/page/usePage';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { Icon } from '@/img/Icon';
import type { IconName } from '@/img/icons';
import { useParams } from '@/managers/useParams';
import { CaseDetail } from '@/marketplace/case/detail/CaseDetail';
import { FeeLine } from '@/marketplace/case/fee/FeeLine';
import type { RefusingTutor } from '@/marketplace/case/refusalQuota';
import { actionOf, type OwnCase } from './applicationRules';
import { text } from './refusedAnswer';
import { useAnswer } from './useAnswer';
import { useCourseChecks } from './useCourseChecks';

/**
 * Each half has flex 1 through `place`, so the two share the row equally whatever the length of
 * their words.
 */
const Half = ({ icon, word, onPress }: { icon: IconName; word: string; onPress: () => void }) => (
  <Buttons viewStyles={styles.place} style={styles.half} onPress={onPress}>
    <Icon name={icon} size={48} />
    <ButtonsRow size={Sizes.T6} color={Colors.ContentGray}>
      {word}
    </ButtonsRow>
  </Buttons>
);

interface CaseDetailViewProps {
  page: PageHandle;
  record: OwnCase;
  /**
   * Undefined when the tutor's data could not be loaded; the case is shown all the same.
   */
  tutor?: RefusingTutor;
  reload: () => void;
}

/** The case, what the tutor can do about it, and the platform's fee. */
export const CaseDetailView = ({ page, record, tutor, reload }: CaseDetailViewProps) => {
  const opening = useParams<'TutorApplicationDetailPage'>();
  const { tip, isAbleToNext } = useCourseChecks(page);
  const { answer, accept, refuse } = useAnswer({ page, record, tutor, reload, isAbleToNext });
  // An answer given here outranks the type the page was opened with, because the route's
  // parameters don't change. Opened as invited, the page offers both buttons; once `answer` is the
  // accepted type, actionOf returns 'replied' and the grey button takes their place.
  const action = actionOf({ ...opening, Type: answer ?? opening.Type }, record);
  return (
    <PageScroll hasMargins={false} bounces={false}>
      <CaseDetail isShowComment data={record} {...tip} />
      {action === 'answer' ? (
        <View style={styles.halves}>
          <Half icon="btn_circle_cross_blue_green" word={text('giveup')} onPress={refuse} />
          <Half icon="btn_circle_tick_orange" word={text('contact')} onPress={accept} />
        </View>
      ) : (
        action && <WideButton buttonType="btn_rectangle_gray" buttonText={text(action)} />
      )}
      <FeeLine record={record} />
    </PageScroll>
  );
};

const styles = StyleSheet.create({
  halves: { flexDirection: 'row', borderTopWidth: 1, borderTopColor: Colors.horizontalDivider },
  place: { flex: 1 },
  half: { paddingTop: 16, paddingBottom: 6, gap: 6, alignItems: 'center' },
});
