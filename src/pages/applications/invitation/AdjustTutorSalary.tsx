/*
 * Lets the student set a fee on a slider and invites the tutor to an existing request at that
 * price. Confirming sends the offer, then looks for similar tutors, and the answer decides which
 * page follows. The price last accepted is remembered while the page lives, so confirming again at
 * the same price skips the offer and goes straight to the second step.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PillButton } from '@/components/buttons/PillButton';
import { SliderRow } from '@/components/fields/SliderRow';
import { usePage } from '@/components/page/usePage';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t, textsOf } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { push } from '@/managers/navigation';
import { useParams } from '@/managers/useParams';
import { feeLabel } from '@/marketplace/case/caseTexts';
import { askSimilarTutors } from '@/marketplace/case/similarTutors';
import { askChecked } from '@/net/askChecked';
import { ApplicationType } from '@/net/records';
import { requests } from '@/net/requests';
import { done } from '@/net/results';
import { SearchCaseManager } from '@/session/SearchCaseManager';
import { InvitationPage } from './InvitationPage';
import { firstOffer, getMinimumPriceValue, HIGHEST_OFFER } from './offer';

const text = textsOf('Tab2_Student.AdjustTutorSalary');

/**
 * The invitation is verified against the request itself: its list must hold this tutor at exactly
 * this price, with a type no higher than `chatting`. If the request isn't found, that counts as
 * not invited.
 */
const addTutorIDList = (CID: number, TID: number, Price: number, isRecommend: boolean) =>
  askChecked(
    requests.addTutorIDList({ CID, TID, Price, isRecommend }),
    requests.getCaseListStudent({ isFullList: true, CID: [CID] }),
    ([record]) =>
      Boolean(
        record?.TutorIDList?.some(
          (entry) => entry.TID === TID && entry.NewPrice === Price && entry.Type <= ApplicationType.chatting,
        ),
      ),
  );

/** The student names the hourly fee and invites the tutor. */
export const AdjustTutorSalary = () => {
  const page = usePage('S_Student_Adjust_Tutor_Salary');
  const { caseDetail, TID, tutorName = '', recommendationMode = false } = useParams<'AdjustTutorSalary'>();
  const [price, setPrice] = useState(() => firstOffer(caseDetail));
  /** The fee already offered: a student who comes back to this page must not send the same offer twice. */
  const offered = useRef<number>(undefined);
  // A copy for the following steps, with the invited tutor put in front of those already listed.
  // The record in the page's params stays unchanged.
  const data = { ...caseDetail, TutorIDList: [TID, ...(caseDetail.TutorIDList ?? [])] };

  // After an accepted offer of 200, confirming 200 again only asks for similar tutors, while 210
  // sends a new offer.
  const invite = async () => {
    if (offered.current !== price) {
      AnalyticsManager.logEvent('C_Student_TutorInfo_CaseAddTutor');
      const invited = await addTutorIDList(caseDetail.ID, TID, price, recommendationMode);
      if (invited.kind !== 'done') return invited;
      // Set only after success, so a failed offer can be repeated at the same price.
      offered.current = price;
      SearchCaseManager.reset();
    }
    // Wrapped in `done` even when no similar tutors come back: the invitation stands by then, so
    // their absence must not look like a failure.
    return done(await askSimilarTutors(data));
  };
  const confirm = async () => {
    const similar = await page.submit(invite);
    // No result means that the submission failed, and the student stays here. A result with an
    // empty value is a success without suggestions.
    if (!similar) return;
    if (similar.value) push('RecomendTutor', { data, similarTutor: similar.value });
    else push('CreateCaseSuccess', { data });
  };

  return (
    <InvitationPage page={page} question={`${text('wouldyou')}${tutorName}${text('adjustprice')}`}>
      <View style={styles.form}>
        <View style={styles.amount}>
          <ButtonsRow color={Colors.white}>{feeLabel(caseDetail)}</ButtonsRow>
          <ButtonsRow bold size={32} color={Colors.white}>{`$${price}`}</ButtonsRow>
        </View>
        <SliderRow
          aria-label={feeLabel(caseDetail)}
          minimumValue={getMinimumPriceValue(caseDetail)}
          maximumValue={HIGHEST_OFFER}
          step={10}
          value={price}
          onValueChange={setPrice}
          minimumTrackTintColor={Colors.white}
          maximumTrackTintColor="#FFFFFF80"
        />
        <PillButton
          isOutlined
          color={Colors.TitleGreen}
          text={t('General.confirm2')}
          style={styles.confirm}
          onPress={confirm}
        />
      </View>
    </InvitationPage>
  );
};

const styles = StyleSheet.create({
  form: { padding: 30, gap: 16 },
  amount: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between' },
  confirm: { width: 110, marginTop: 20, alignSelf: 'flex-end', borderWidth: 0 },
});
