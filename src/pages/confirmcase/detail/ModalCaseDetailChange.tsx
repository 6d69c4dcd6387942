/*
 * Lets the user change the fee, weekly lessons and length of a case with three sliders in a sheet.
 * The sliders edit a local copy of the terms, refilled on each opening. Confirming asks `maySave`,
 * sends the terms to the server and, only after success, passes them to `setValue` and closes the
 * sheet. Cancelling closes it without telling the parent anything.
 */
import { type Ref, useRef, useState } from 'react';
import { View } from 'react-native';
import { AlertsModal, type AlertsModalHandle } from '@/components/dialogs/AlertsModal';
import { type ModalHandle, useModalHandle } from '@/components/layers/useModalHandle';
import { BusyLayer } from '@/components/page/BusyLayer';
import { useSubmit } from '@/components/page/useSubmit';
import { Sheet, SheetWord } from '@/components/sheets/Sheet';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { feeLabel } from '@/marketplace/case/caseTexts';
import { askRepeatable } from '@/net/askRepeatable';
import type { MatchCaseRecord } from '@/net/records';
import { requests } from '@/net/requests';
import { isTutor } from '@/session/role';
import { lengthRange, minPriceOf } from '../arrangement/lessonArrangement';
import { feeValue, lengthValue } from '../arrangement/SettingRow';
import { SliderSetting } from '../arrangement/SliderSetting';

interface CaseTerms {
  Price: number;
  NumberLeson: number;
  HourPerLesson: number;
}

/**
 * Gives `C_Tutor_Case_Detail_Change` or `C_Student_Case_Detail_Change`; confirming appends
 * `_Confirm` to it.
 */
export const changeEvent = (): string => `C_${isTutor() ? 'Tutor' : 'Student'}_Case_Detail_Change`;

/**
 * Uses `||`, so a 0 counts as missing too. A price of 0 falls back to the start of the price
 * range, and if that is missing or 0, to the lowest fee allowed.
 */
const termsOf = (record: MatchCaseRecord): CaseTerms => ({
  Price: record.Price || record.PriceRange?.[0] || minPriceOf(record),
  NumberLeson: record.NumberLeson || 1,
  HourPerLesson: record.HourPerLesson || 1,
});

interface ModalCaseDetailChangeProps {
  /**
   * Supplies the ids, labels and slider ranges, while the record passed on opening sets only the
   * starting terms. Both should therefore describe the same case.
   */
  data: MatchCaseRecord;
  /** False if the terms can't be saved, for a reason that the user is told. */
  maySave: (terms: CaseTerms) => boolean;
  /** Called with the new terms, once the server has accepted them. */
  setValue: (terms: CaseTerms) => void;
  /** Open it with the record whose terms it shall start from. */
  ref?: Ref<ModalHandle<[MatchCaseRecord]>>;
}

/** Changes fee, lessons a week and hours. The sheet stays open until the server has accepted them. */
export const ModalCaseDetailChange = ({ data, maySave, setValue, ref }: ModalCaseDetailChangeProps) => {
  const [terms, setTerms] = useState(() => termsOf(data));
  const [isOpen, closeModal] = useModalHandle(ref, (opened) => setTerms(termsOf(opened)));
  const dialog = useRef<AlertsModalHandle>(null);
  const { submit, waiting } = useSubmit(dialog);

  const confirm = async () => {
    // A second press while the first request is running would send the terms twice.
    if (waiting) return;
    AnalyticsManager.logEvent(`${changeEvent()}_Confirm`);
    // A refusal closes the sheet without a request; the press has already been logged by then.
    if (!maySave(terms)) return closeModal();
    // Built once, outside the callback, so the callback uses the same request however often it
    // runs.
    const request = requests.updateMatchCase({ CID: data.ID, TID: data.TID, ...terms });
    // Without success the sheet stays open and keeps the chosen terms, so the user can confirm
    // again.
    if (!(await submit(() => askRepeatable(request)))) return;
    setValue(terms);
    closeModal();
  };
  // Ties one slider to one field: `term('Price')` gives the current price and a setter that leaves
  // the other two terms as they are.
  const term = (name: keyof CaseTerms) => ({
    value: terms[name],
    onChange: (value: number) => setTerms((held) => ({ ...held, [name]: value })),
  });
  return (
    <>
      <Sheet
        isVisible={isOpen}
        cancel={closeModal}
        title={t('General.change')}
        left={<SheetWord text={t('General.cancel')} onPress={closeModal} />}
        right={<SheetWord text={t('General.confirm')} onPress={confirm} />}
      >
        <View>
          <SliderSetting
            {...term('Price')}
            label={feeLabel(data)}
            range={{ minimumValue: minPriceOf(data), maximumValue: 1000, step: 5 }}
            format={feeValue}
          />
          <SliderSetting
            {...term('NumberLeson')}
            label={t('Modal.eachweek')}
            range={{ minimumValue: 1, maximumValue: 7, step: 1 }}
            format={(lessons) => lessons + t('Modal.lesson')}
          />
          <SliderSetting
            {...term('HourPerLesson')}
            label={t('Modal.classtime')}
            range={lengthRange(data, 6)}
            format={(units) => lengthValue(data, units)}
          />
          <BusyLayer waiting={waiting} />
        </View>
      </Sheet>
      <AlertsModal ref={dialog} />
    </>
  );
};
