/*
 * Adds to the shared offers page what only students have: inviting friends with a share code, and
 * the dialog for claiming a voucher. The account and the share code load independently, so a
 * failure of one does not hold up the other.
 */
import { useState } from 'react';
import { useLoad } from '@/components/loading/useLoad';
import { usePage } from '@/components/page/usePage';
import { setting } from '@/config/settings';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { useParams } from '@/managers/useParams';
import { useInvitation } from '@/marketplace/account/useInvitation';
import { ask, createUniqueID } from '@/net/ask';
import { requests } from '@/net/requests';
import { mapResult } from '@/net/results';
import { openShareSheet } from '@/platform/shareSheet';
import { ModalVoucherRedeem } from './ModalVoucherRedeem';
import { OffersPage } from './OffersPage';

/**
 * A missing code becomes an empty text, which still counts as a loaded value and not as a failure.
 */
const loadShareCode = async () =>
  mapResult(
    await ask(requests.getReferralDetail({ uniqueID: `Discount-${createUniqueID()}` })),
    ({ ShareCode }) => ShareCode ?? '',
  );

/**
 * With an empty share code the `code` part stays empty too, so the invitation goes out without the
 * sentence about the code.
 */
const openInvitation = (shareCode: string) =>
  openShareSheet(
    t('TopHeaderView.studentShare'),
    t('Offers.invitation', {
      code: shareCode && t('Offers.invitationCode', { shareCode }),
      link: setting('APP_DOWNLOAD_LINK'),
    }),
  );

/** The offers, among them the one for inviting friends. */
export const StudentDiscountPage = () => {
  const page = usePage('S_Student_ShareCode');
  const account = useLoad(() => ask(requests.getAccountInfo(['Email'])));
  const shareCode = useLoad(loadShareCode);
  // The route parameter only sets the start. Closing the dialog changes this state, so it stays
  // closed although the parameter is still set.
  const [isShowModalVoucher, setIsShowModalVoucher] = useState(
    useParams<'StudentDiscountPage'>().showVoucher,
  );
  const hideVoucher = () => setIsShowModalVoucher(false);

  const invite = useInvitation(page, shareCode, openInvitation);
  const share = () => {
    AnalyticsManager.logEvent('C_Student_ShareCode_Share');
    invite();
  };

  // The dialog copies its address once, so it must wait until the account has loaded or failed.
  // Shown earlier, it would keep an empty field. After a failure it opens empty and the user types
  // the address.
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
