/*
 * Holds the discount of a payment and asks the server about a referral number. A choice and a
 * referral replace each other: choosing clears the number, and editing the number removes a
 * confirmed referral. Both go through a reset that raises a counter, by which late replies are
 * recognised.
 */
import { useRef, useState } from 'react';
import { useAsk } from '@/components/page/useAsk';
import { createUniqueID } from '@/net/ask';
import { requests } from '@/net/requests';
import { localNumber } from '@/tools/localNumber';
import { type Discount, NO_DISCOUNT } from '../amounts';

export type ReferralState = 'none' | 'checking' | 'confirmed' | 'refused';

/** The one discount of a payment: `suggested` at first, then the student's choice or a confirmed referral. */
export const useDiscount = (suggested: Discount) => {
  const ask = useAsk();
  const [chosen, setChosen] = useState<Discount>();
  const [phone, setPhone] = useState('');
  const [state, setState] = useState<ReferralState>('none');
  const latestCheck = useRef(0);

  /** Removes a confirmed referral, and ignores the reply to a check that is still under way. */
  const resetReferral = (next: ReferralState) => {
    // A chosen coupon has no referralID and stays until a referral is confirmed.
    setChosen((held) => (held?.referralID ? NO_DISCOUNT : held));
    setState(next);
    return ++latestCheck.current;
  };
  const onChangeText = (text: string) => {
    resetReferral('none');
    setPhone(text);
  };
  const check = async (Code: string) => {
    if (phone === '' || state === 'confirmed') return;
    const turn = resetReferral('checking');
    const Phone = localNumber(phone) ?? phone;
    const outcome = await ask(
      requests.checkLiveCourseReferral({ Code, Phone, UniqueID: `CheckReferral-${createUniqueID()}` }),
    );
    // If this check is turn 3 and the student types meanwhile, the counter is 4 and the reply is
    // dropped.
    if (turn !== latestCheck.current) return;
    if (outcome.kind !== 'done') return setState('refused');
    // A missing ID becomes NaN, which fails `> 0` and so ends in 'none'.
    const referralID = Number(outcome.value?.referralID);
    setState(referralID > 0 ? 'confirmed' : 'none');
    if (referralID > 0) setChosen({ ...NO_DISCOUNT, couponCode: '', referralID });
  };
  const choose = (discount: Discount) => {
    // Must come first: its reset could otherwise wipe the discount set next.
    onChangeText('');
    setChosen(discount);
  };

  return { discount: chosen ?? suggested, choose, referral: { phone, state, onChangeText, check } };
};
