/*
 * Wraps a case's applicants in a page and decides what may be shown or done from two derived
 * states. The case is gone when loading has given a value but no record, and it has ended when its
 * record is closed. Either state hides the bin and holds back the tip, but only a gone case
 * replaces the children; an ended one keeps them under a notice.
 */
import { useIsFocused } from '@react-navigation/native';
import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { openUnlessNeverAgain } from '@/components/dialogs/remembered';
import { EmptyView } from '@/components/loading/LoadViews';
import type { LoadOptions } from '@/components/loading/useLoader';
import { Page } from '@/components/page/Page';
import type { PageHandle } from '@/components/page/usePage';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t, textsOf } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { showMyCases } from '@/managers/targets';
import { useParams } from '@/managers/useParams';
import { isClosed } from '@/marketplace/case/caseRules';
import { deleteRequest } from '../ownRequests';
import { isChosen } from '../requestRules';
import { ModalTutorFilter } from './ModalTutorFilter';
import type { Applicants } from './useApplicants';

/**
 * Bound to one section of the translations and shared with the neighbouring files, which pass just
 * the last part of a key.
 */
export const text = textsOf('Tab2_Student.StudentCaseApplicationsPage');

/**
 * Goes to the student's cases instead of one step back. The header and a confirmed deletion use
 * it, while the back key has its own `onBackKey`.
 */
const back = () => {
  AnalyticsManager.logEvent('C_Student_CaseApplications_Back');
  showMyCases();
};

/**
 * With `'opening'`, focus plays no part, so coming back to the page does not make the tip due
 * again. Otherwise the tip waits until the page is in front and is due again at each return. The
 * effect depends on `isDue`, not on focus itself, to keep the two cases apart.
 */
const useTip = (dialog: PageHandle['dialog'], on: LoadOptions['on'], isOpenRequest: boolean) => {
  const isInFront = useIsFocused();
  const isDue = isOpenRequest && (isInFront || on === 'opening');
  useEffect(() => {
    const tip = { title: text('tip'), content: text('phrase0'), middleWord: t('General.confirm2') };
    if (isDue) openUnlessNeverAgain(dialog, 'NEVER_SHOW_STUDENT_APPLY', tip);
  }, [dialog, isDue]);
};

interface ApplicantsPageProps {
  page: PageHandle;
  tutors: Applicants;
  tipOn: LoadOptions['on'];
  onBackKey: () => void;
  children: ReactNode;
}

/** The frame of both pages that show a case's applicants: the tip, the filter, and the bin that deletes the case. */
export const ApplicantsPage = ({ page, tutors, tipOn, onBackKey, children }: ApplicantsPageProps) => {
  const { onNavigateBack } = useParams<'StudentCaseApplications'>();
  const { record, load } = tutors;
  // An undefined `load.value` means the answer is still out, which must not be taken for a missing
  // case.
  const isGone = load.value !== undefined && !record;
  const hasEnded = record !== undefined && isClosed(record);
  useTip(page.dialog, tipOn, record !== undefined && !hasEnded);

  const askToDelete = () => {
    // The bin is already visible during loading, when there is no record to delete.
    if (!record) return;
    // One chosen tutor is enough to rule out deletion; this dialog has a single button and merely
    // informs.
    if (record.TutorIDList?.some(isChosen))
      return page.openDialog({
        title: text('confirmcancel'),
        content: text('phrase1'),
        middleWord: t('General.confirm2'),
      });
    page.openDialog({
      title: text('warn'),
      content: text('confirmcancel'),
      leftWord: t('General.no'),
      rightWord: t('General.yes'),
      // The optional callback runs before `back` navigates away. As `back` logs an event of its
      // own, a deletion records two.
      rightOnPress: () => {
        deleteRequest(record.ID);
        AnalyticsManager.logEvent('C_Student_CaseApplications_Cancel');
        onNavigateBack?.();
        back();
      },
    });
  };
  const bin = (
    <View>
      <Buttons
        isVisible={!isGone && !hasEnded}
        aria-label={text('delete')}
        hitSlop={11}
        onPress={askToDelete}
      >
        <Icon name="icon_rubbish_bin" size={22} />
      </Buttons>
    </View>
  );

  // The filter sheet stands beside the children, not within them, so it stays mounted, with the
  // choices it holds, when they are replaced.
  return (
    <Page
      page={page}
      title={text('request') + (record ? `(${record.ID})` : '')}
      header={{ headerTextColor: Colors.Logo, headerRight: bin }}
      onBack={back}
      onBackKey={onBackKey}
    >
      {hasEnded && (
        <ButtonsRow size={Sizes.T6} color={Colors.ContentGray} textAlign="center" viewStyles={styles.ended}>
          {text('ended')}
        </ButtonsRow>
      )}
      {isGone ? <EmptyView text={t('Tab3_Tutor.TutorCaseInfo.noSuchCase')} /> : children}
      <ModalTutorFilter {...tutors.filterSheet} />
    </Page>
  );
};

const styles = StyleSheet.create({
  ended: { paddingVertical: 10, backgroundColor: Colors.BackgroundNearlyWhite },
});
