import { useEffect, useState } from 'react';
import { AsyncStorageManager } from '@/session/AsyncStorageManager';

const SHOWINGS = 'COUPON_INDICATOR_V3';
const MOST_SHOWINGS = 6;

const countShowing = async (): Promise<boolean> => {
  const count = (await AsyncStorageManager.get<number>(SHOWINGS)) ?? 0;
  if (count < MOST_SHOWINGS) AsyncStorageManager.save(SHOWINGS, count + 1);
  return count < MOST_SHOWINGS;
};

/** The hint that tells where to enter a referral code. It shows once a visit, on this phone's first six visits. */
export const useReferralHint = (isLoggedIn: boolean) => {
  const [isShowTooltip, setIsShowTooltip] = useState(false);
  const [isWanted, setIsWanted] = useState(false);
  useEffect(() => {
    setIsWanted(false);
    if (isLoggedIn) countShowing().then(setIsShowTooltip);
    else setIsShowTooltip(false);
  }, [isLoggedIn]);

  const isOpen = isShowTooltip && isWanted;
  return {
    isShowTooltip,
    isOpen,
    open: () => setIsWanted(true),
    close: () => isOpen && setIsShowTooltip(false),
  };
};

export type ReferralHint = ReturnType<typeof useReferralHint>;
