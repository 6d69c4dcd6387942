/*
 * Shows the offers for tutors, without sharing or voucher dialog.
 */
import { usePage } from '@/components/page/usePage';
import { OffersPage } from './OffersPage';

export const TutorDiscountPage = () => <OffersPage page={usePage()} reader="Tutor" />;
