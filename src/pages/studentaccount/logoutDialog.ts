import type { AlertsModalOptions } from '@/components/dialogs/dialog';
import { type TranslationKey, t } from '@/i18n/Translations';
import type { RootRoute } from '@/managers/rootRoutes';
import { logOut } from '@/marketplace/account/logOut';

export const logoutDialog = (question: TranslationKey, next: RootRoute): AlertsModalOptions => ({
  title: t('General.logout'),
  content: `${t(question)}?`,
  leftWord: t('General.cancel'),
  rightWord: t('General.confirm2'),
  rightOnPress: () => logOut(next),
});
