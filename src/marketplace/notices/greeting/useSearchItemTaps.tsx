/*
 * Listens for taps on search entries while the page is in front, and either opens the resources
 * tab or tells a guest in the given dialog to log in.
 */
import { useFocusEffect } from '@react-navigation/native';
import { type RefObject, useCallback } from 'react';
import type { AlertsModalHandle } from '@/components/dialogs/AlertsModal';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { navigateToTab } from '@/managers/navigation';
import { searchItemTaps } from '@/platform/searchIndex';
import { AppStatusManager } from '@/session/AppStatusManager';

/**
 * Ids are compared as strings. For a user who is logged in, a tap with another id does nothing.
 */
const RESOURCE_ITEMS = ['1', '2', '3'];

/** A tap on one of the app's entries in the phone's own search opens the study resources. */
export const useSearchItemTaps = (dialog: RefObject<AlertsModalHandle | null>): void => {
  // Kept the same between renders, because useFocusEffect subscribes anew whenever its callback
  // changes.
  const listen = useCallback(() => {
    const onTappedSpotlightSearch = (id: string) => {
      if (!AppStatusManager.isUserLogin())
        dialog.current?.openModal({
          title: t('General.error'),
          content: <ButtonsRow color={Colors.gray} tx="General.usernotlogin" />,
          middleWord: t('General.confirm2'),
        });
      else if (RESOURCE_ITEMS.includes(id)) navigateToTab('StudentResourceHome');
    };
    // The returned function ends the subscription when the page loses focus.
    return searchItemTaps.subscribe(onTappedSpotlightSearch);
  }, [dialog]);
  useFocusEffect(listen);
};
