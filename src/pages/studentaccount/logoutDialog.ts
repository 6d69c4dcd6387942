/*
 * Builds the options of a logout dialog, with the caller choosing the question and the route to go
 * to next. A question mark is added here, so the translated question must not end with one.
 */
import type { AlertsModalOptions } from '@/components/dialogs/dialog';
import type { PageHandle } from '@/components/page/usePage';
import { type TranslationKey, t } from '@/i18n/Translations';
import type { RootRoute } from '@/managers/rootRoutes';
import { logOut } from '@/marketplace/account/logOut';
import { done } from '@/net/results';

export const logoutDialog = (
  page: PageHandle,
  question: TranslationKey,
  next: RootRoute,
): AlertsModalOptions => ({
  title: t('General.logout'),
  content: `${t(question)}?`,
  leftWord: t('General.cancel'),
  rightWord: t('General.confirm2'),
  // `done` wraps the outcome, since `page.submit` works with results.
  rightOnPress: () => page.submit(async () => done(await logOut(next))),
});
