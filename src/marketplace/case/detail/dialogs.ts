/*
 * Builds the options for four dialogs about a case; opening them is left to the caller. Texts are
 * looked up on each call, not when the module loads.
 */
import type { AlertsModalOptions } from '@/components/dialogs/dialog';
import { t } from '@/i18n/Translations';

/**
 * Shared by the dialogs that only explain something and have one button.
 */
const explanation = (title: string, content: string): AlertsModalOptions => ({
  title,
  content,
  width: '90%',
  middleWord: t('General.confirm2'),
});

export const shortTermDialog = () =>
  explanation(t('Tab2_Tutor.CaseDetail.what'), t('Tab2_Tutor.CaseDetail.phrase0'));

export const oldPriceDialog = () =>
  explanation(
    t('Tab2_Tutor.CaseDetail.oldprice'),
    `${t('Tab2_Tutor.CaseDetail.howmuch')}\n\n${t('Tab2_Tutor.CaseDetail.onelessonfee')}`,
  );

/**
 * The upper button has no action of its own here; the lower one runs `openGuide`.
 */
export const onlineLessonsDialog = (openGuide: () => void): AlertsModalOptions => ({
  title: t('Tab2_Tutor.CaseDetail.video'),
  content: t('Tab2_Tutor.CaseDetail.phrase1'),
  topWord: t('General.confirm2'),
  bottomWord: t('Tab2_Tutor.CaseDetail.knowmore'),
  bottomOnPress: openGuide,
});

export const commentDialog = (comment: string): AlertsModalOptions => ({
  title: t('Tab2_Tutor.TutorApplicationDetailPage.comment'),
  content: comment,
  middleWord: t('General.confirm'),
});
