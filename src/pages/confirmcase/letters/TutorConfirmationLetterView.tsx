import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import type { ModalHandle } from '@/components/layers/useModalHandle';
import { isFixedCharge, isManualCase } from '@/marketplace/case/caseRules';
import type { CouponDetail } from '@/net/records';
import { FixedChargeLetter, TERMS, type Term } from './FixedChargeLetter';
import type { ConfirmationLetterData } from './letterData';
import { ModalCoupon } from './ModalCoupon';
import { StandardLetter } from './StandardLetter';

export interface TutorLetterHandle {
  /** Also true for a letter that has no terms to tick. */
  isCheckedAllItem(): boolean;
}

interface TutorConfirmationLetterViewProps {
  data: ConfirmationLetterData;
  /** Called with the coupon that the tutor uses for this letter. */
  passCouponDetail?: (coupon: CouponDetail) => void;
  ref?: Ref<TutorLetterHandle>;
}

/** What a tutor reads before agreeing to the lessons of a case that isn't a course. */
export const TutorConfirmationLetterView = ({
  data,
  passCouponDetail,
  ref,
}: TutorConfirmationLetterViewProps) => {
  const [couponPrice, setCouponPrice] = useState(data.couponPrice || 0);
  const [ticked, setTicked] = useState<readonly Term[]>([]);
  const coupons = useRef<ModalHandle>(null);
  const { caseDetail } = data;
  const hasTerms = isFixedCharge(caseDetail) || isManualCase(caseDetail);
  useImperativeHandle(ref, () => ({ isCheckedAllItem: () => !hasTerms || ticked.length === TERMS.length }));

  const takeCoupon = (coupon: CouponDetail) => {
    setCouponPrice(coupon.Price);
    passCouponDetail?.(coupon);
  };
  const letter = { data, couponPrice, onChooseCoupon: () => coupons.current?.openModal() };
  return (
    <>
      {hasTerms ? (
        <FixedChargeLetter {...letter} ticked={ticked} onTicked={setTicked} />
      ) : (
        <StandardLetter {...letter} />
      )}
      <ModalCoupon
        ref={coupons}
        CaseType={caseDetail.CaseType}
        Level={caseDetail.Level}
        setValue={takeCoupon}
      />
    </>
  );
};
