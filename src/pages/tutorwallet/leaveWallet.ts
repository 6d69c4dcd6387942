import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { goBack } from '@/managers/navigation';

export const leaveWallet = (): void => {
  AnalyticsManager.logEvent('C_Tutor_DP_Back');
  goBack();
};
