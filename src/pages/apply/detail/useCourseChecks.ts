/*
 * Finds out whether a tutor has the card and certificate for a course, and steers the dialog that
 * asks for them. The state is loaded with the page and again in `isAbleToNext`, whose answer
 * decides whether the caller may go on.
 */
import { useState } from 'react';
import { useLoad } from '@/components/loading/useLoad';
import type { PageHandle } from '@/components/page/usePage';
import { navigate } from '@/managers/navigation';
import type { ModalUploadCertCreditCardProps } from '@/marketplace/case/detail/ModalUploadCertCreditCard';
import { loadWallet } from '@/marketplace/money/loading';
import { ask } from '@/net/ask';
import { requests } from '@/net/requests';
import { done } from '@/net/results';
import { hasExamCertificate } from './applicationRules';

/**
 * A failed wallet ends the load. For certificates only a lost connection does: another failure
 * counts as having none.
 */
const getBindCardUploadCertState = async () => {
  const wallet = await loadWallet();
  if (wallet.kind !== 'done') return wallet;
  const certs = await ask(requests.getCert());
  if (certs.kind === 'noConnection') return certs;
  return done({
    hasCard: wallet.value.isBindCreditCard,
    hasCert: certs.kind === 'done' && hasExamCertificate(certs.value),
  });
};

/** A course needs a tutor with a certificate and a card. `tip` holds the props of the dialog that leads to both. */
export const useCourseChecks = (page: PageHandle) => {
  const checks = useLoad(getBindCardUploadCertState);
  // Until something is loaded, `tip` reports a card but no certificate.
  const { hasCard = true, hasCert = false } = checks.value ?? {};
  const [showModal, setShowModal] = useState(false);
  // Hides the dialog before the other page opens, so that it isn't still there on return.
  const leaveFor = (open: () => void) => () => {
    setShowModal(false);
    open();
  };
  const tip: ModalUploadCertCreditCardProps = {
    showModal,
    checkCert: hasCert,
    isBindCardOrDeposit: hasCard,
    hideModal: () => setShowModal(false),
    uploadCert: leaveFor(() => navigate('TutorEditProfilePage', { type: 1, from: 'caseInfo' })),
    bindCard: leaveFor(() => navigate('TutorWalletBindCreditCard', { from: 'caseInfo' })),
  };
  /** The tutor may have added a certificate or a card since the page opened. */
  const readAgain = () => {
    // The reload comes first, so that `settled` waits for the new read. `done` wraps even a failed
    // load, which is then examined in `isAbleToNext`.
    checks.reload();
    return checks.settled().then(done);
  };
  const isAbleToNext = async (): Promise<boolean> => {
    const read = await page.submit(readAgain);
    if (!read) return false;
    const { value, failed } = read.value;
    if (value?.hasCard && value.hasCert) return true;
    if (failed?.failure.kind === 'noConnection') page.showError(failed.failure);
    else setShowModal(true);
    return false;
  };
  return { tip, isAbleToNext };
};
