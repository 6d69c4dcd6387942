import { useState } from 'react';
import { useLoad } from '@/components/loading/useLoad';
import { usePage } from '@/components/page/usePage';
import { setting } from '@/config/settings';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { useParams } from '@/managers/useParams';
import { ask } from '@/net/ask';
import { requests } from '@/net/requests';
import { openShareSheet } from '@/platform/shareSheet';
import { ModalVoucherRedeem } from './ModalVoucherRedeem';
import { OffersPage } from './OffersPage';

/** The offers, among them the one for inviting friends. */
export const StudentDiscountPage = () => {
  const page = usePage('S_Student_ShareCode');
  const account = useLoad(() => ask(requests.getAccountInfo(['Email'])));
  const referral = useLoad(() => ask(requests.getReferralDetail({})));
  const [isShowModalVoucher, setIsShowModalVoucher] = useState(
    useParams<'StudentDiscountPage'>().showVoucher,
  );
  const hideVoucher = () => setIsShowModalVoucher(false);

  const share = () => {
    AnalyticsManager.logEvent('C_Student_ShareCode_Share');
    const invitation = t('Offers.invitation', {
      code: referral.value?.ShareCode ?? '',
      link: setting('APP_DOWNLOAD_LINK'),
    });
    openShareSheet(t('TopHeaderView.studentShare'), invitation);
  };

  return (
    <OffersPage page={page} reader="Student" onShare={share}>
      {isShowModalVoucher && !account.pending && (account.value || account.failed) && (
        <ModalVoucherRedeem
          value={account.value?.[0]?.Email ?? ''}
          onConfirm={hideVoucher}
          onRequestClose={hideVoucher}
        />
      )}
    </OffersPage>
  );
};
