/*
 * Shows the money parts of the marketplace: platform fees, transaction rows, dialogs, card payment
 * and withdrawal forms. The rows are variations of one sample transaction turned into a look by
 * tutorLook or studentLook, and TransactionRow draws that look. Dialogs are opened through refs,
 * and the withdrawal forms share one page object instead.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AlertsModal, type AlertsModalHandle } from '@/components/dialogs/AlertsModal';
import type { ModalHandle } from '@/components/layers/useModalHandle';
import { usePage } from '@/components/page/usePage';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { TransactionRow } from '@/marketplace/money/history/TransactionRow';
import { studentLook, tutorLook } from '@/marketplace/money/history/transactionLooks';
import { ModalCreditCardInput } from '@/marketplace/money/ModalCreditCardInput';
import { scholarshipDialog } from '@/marketplace/money/ScholarshipInfo';
import { ShortTermAdvantageRow } from '@/marketplace/money/ShortTermAdvantageRow';
import {
  CourseChargeTable,
  TutorCourseChargeDetailView,
} from '@/marketplace/money/TutorCourseChargeDetailView';
import { TutorFixedPriceDetailView } from '@/marketplace/money/TutorFixedPriceDetailView';
import { WithdrawalForm } from '@/marketplace/money/withdrawal/WithdrawalForm';
import type { Transaction } from '@/net/records';
import { createCardToken } from '@/platform/cards';
import { Result } from './Result';
import { Opener, Section } from './Section';
import { LONG_TEXT } from './samples';

/**
 * The first table is given a level and a tag, as for one particular case, and the second has no
 * selection and so stands for the general overview.
 */
export const ChargeSection = () => (
  <>
    <Section title="個案的平台費">
      <TutorFixedPriceDetailView selectedLevel="L1" selectedTag={1} />
    </Section>
    <Section title="平台費一覽">
      <TutorFixedPriceDetailView />
      <CourseChargeTable stripeColor={Colors.paleBlueGreen} />
    </Section>
  </>
);

/**
 * The base that the rows below spread and partly override, so each row names just what differs.
 * The fixed ApplyDate keeps the rows the same from one run to the next.
 */
const ROW: Transaction = {
  Action: 'DP',
  Platform: 'BankTransfer',
  Status: 1,
  ApplyDate: 1.79e12,
  Amount: 300,
};

export const MoneySection = () => {
  // One dialog serves the course charges and the scholarship text, each opener passing its own
  // options.
  const dialog = useRef<AlertsModalHandle>(null);
  const card = useRef<ModalHandle>(null);
  // Holds the card token result as JSON text. It is set after createCardToken resolves, so if that
  // call rejects the earlier text stays.
  const [result, setResult] = useState('');
  // The table is passed as content in a dialog of 90% width without padding, which leaves the
  // columns more room.
  const showCourseCharges = () =>
    dialog.current?.openModal({
      width: '90%',
      padding: false,
      content: <TutorCourseChargeDetailView />,
      middleWord: '確認',
    });
  return (
    <>
      <Section title="款項">
        <Opener word="課程收費" onPress={showCourseCharges} />
        <Opener word="獎學金" onPress={() => dialog.current?.openModal(scholarshipDialog(37.5))} />
        <Opener word="信用卡付款" onPress={() => card.current?.openModal()} />
        <Result text={result} />
      </Section>
      <View style={styles.band}>
        <ShortTermAdvantageRow />
      </View>
      <TransactionRow look={tutorLook(ROW)} />
      <TransactionRow look={tutorLook({ ...ROW, Action: 'WD', Status: 0, Amount: 128_000 })} />
      <TransactionRow look={tutorLook({ ...ROW, Action: 'CM', Status: 101 })} />
      <TransactionRow
        look={studentLook({ ...ROW, Action: 'CM', Amount: 1762.5 })}
        details={
          <ButtonsRow size={12} color={Colors.RegularGray}>
            {LONG_TEXT}
          </ButtonsRow>
        }
        deductions={[
          { label: '獎學金', amount: 37.5 },
          { label: '優惠券', amount: 0 },
        ]}
      />
      <AlertsModal ref={dialog} />
      <ModalCreditCardInput
        ref={card}
        price={1600}
        callback={async () => setResult(JSON.stringify(await createCardToken()))}
      />
    </>
  );
};

/**
 * Puts the tutor's form and two student forms side by side, with a fractional, a whole and a
 * negative balance. The negative one, -50, shows the form when there is nothing to withdraw.
 */
export const WithdrawalSection = () => {
  // All three forms get this same page object. Its dialog ref is attached to the AlertsModal at
  // the end, and without that element a message sent through page.dialog would have nowhere to
  // appear.
  const page = usePage();
  return (
    <>
      <Section title="導師提款">
        <WithdrawalForm page={page} of="tutor" available={1500.5} />
      </Section>
      <Section title="學生提款">
        <WithdrawalForm page={page} of="student" available={300} />
        <WithdrawalForm page={page} of="student" available={-50} />
      </Section>
      <AlertsModal ref={page.dialog} />
    </>
  );
};

/**
 * Gives the advantage row a parent of fixed height outside the section.
 */
const styles = StyleSheet.create({ band: { height: 55 } });
