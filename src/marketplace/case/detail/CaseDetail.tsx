/*
 * Puts the parts of a case's details together and owns the dialogs that they open. The header and
 * the rows get callbacks instead of dialogs of their own, so one `AlertsModal` serves all
 * explanations and the tutor's comment. The guide to online lessons is a second layer, reached
 * from the dialog that explains them. The prompt for certificate and card is separate: the caller
 * shows and hides it by props.
 */
import { useRef } from 'react';
import { type ColorValue, StyleSheet, View } from 'react-native';
import { WideButton } from '@/components/buttons/WideButton';
import { AlertsModal, type AlertsModalHandle } from '@/components/dialogs/AlertsModal';
import type { AlertsModalOptions } from '@/components/dialogs/dialog';
import type { ModalHandle } from '@/components/layers/useModalHandle';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import type { CaseRecord } from '@/net/records';
import { AppStatusManager } from '@/session/AppStatusManager';
import type { SomeCase } from '../caseRules';
import { ModalOnlineTutorInfo } from '../guides/ModalOnlineTutorInfo';
import { AddressMap } from './AddressMap';
import { CaseHeader } from './CaseHeader';
import { DEFAULT_ORDER, type RowOrder } from './caseRows';
import { DataRows } from './DataRows';
import { commentDialog, onlineLessonsDialog } from './dialogs';
import { ModalUploadCertCreditCard, type ModalUploadCertCreditCardProps } from './ModalUploadCertCreditCard';
import { SubjectBand } from './SubjectBand';
import { getTutorComment } from './tutorComment';

export interface CaseDetailProps extends ModalUploadCertCreditCardProps {
  /** A posted case, a chatroom's record or a draft. */
  data: SomeCase & { TutorIDList?: CaseRecord['TutorIDList'] | (number | string)[] };
  /** The student's nickname. */
  nickName?: string;
  /**
   * Handed to `SubjectBand` as its colour.
   */
  topBackgroundColor?: ColorValue;
  /**
   * Which rows are shown and how they are grouped into lines; `DEFAULT_ORDER` if left out.
   */
  defaultOrder?: RowOrder;
  /** Offers tutors a look at the comment that they sent with their application. */
  isShowComment?: boolean;
}

/** All details of a case, for both roles. Put it into the page's scroll view. */
export const CaseDetail = ({
  data,
  nickName,
  topBackgroundColor,
  defaultOrder = DEFAULT_ORDER,
  isShowComment,
  ...prompt
}: CaseDetailProps) => {
  // The dialogs are opened through refs, so opening one needs no state here.
  const dialog = useRef<AlertsModalHandle>(null);
  const guide = useRef<ModalHandle>(null);
  // Replaces nothing by itself: it passes the options on to the one shared dialog, and does
  // nothing before that is mounted.
  const explain = (options: AlertsModalOptions) => dialog.current?.openModal(options);
  // Logs the event on each tap, then explains. The guide opens only when the dialog calls the
  // function that it is given here.
  const explainOnlineLessons = () => {
    AnalyticsManager.logEvent('C_Student_CreateCase_Online_Tutor');
    explain(onlineLessonsDialog(() => guide.current?.openModal()));
  };
  // Looks up the comment of the user who is logged in. The button below is left out if there is a
  // list but the comment is empty; without a list it is still offered.
  const comment = getTutorComment(data.TutorIDList, AppStatusManager.getId());
  return (
    <View style={styles.detail}>
      <SubjectBand data={data} color={topBackgroundColor} />
      <View style={styles.column}>
        <CaseHeader data={data} nickName={nickName} explain={explain} />
        <DataRows data={data} order={defaultOrder} onExplainOnline={explainOnlineLessons} />
        <AddressMap region={data.AddressCoordinate} />
      </View>
      {isShowComment && (!data.TutorIDList || comment !== '') && (
        <WideButton
          buttonType="btn_rectangle_green"
          buttonText={t('Tab2_Tutor.TutorApplicationDetailPage.commentView')}
          marginTop={20}
          onClick={() => explain(commentDialog(comment))}
        />
      )}
      <AlertsModal ref={dialog} />
      <ModalOnlineTutorInfo ref={guide} />
      <ModalUploadCertCreditCard {...prompt} />
    </View>
  );
};

const styles = StyleSheet.create({
  detail: { alignSelf: 'stretch', paddingBottom: 16 },
  column: { width: '80%', alignSelf: 'center' },
});
