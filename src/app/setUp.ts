/*
 * Prepares stored data, the phone's search entries, outside services and the connection before a
 * page is drawn. `main.ts` calls `setUpApp` once. The steps run in a fixed order and none is
 * awaited, so an error thrown by one would stop those after it.
 */
import { setting } from '@/config/settings';
import { textsOf } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { keepLine } from '@/managers/keepLine';
import { keepTime } from '@/managers/keepTime';
import { LoginManager } from '@/managers/LoginManager';
import { pushToken } from '@/managers/pushToken';
import { followUnreadChats } from '@/managers/unreadChats';
import { WebSocketManager } from '@/net/WebSocketManager';
import { advertising } from '@/platform/advertising';
import { receiveBackgroundMessages } from '@/platform/backgroundMessages';
import { startCrashReports } from '@/platform/crashReports';
import { indexSearchItems, type SearchItem } from '@/platform/searchIndex';
import { supportChat } from '@/platform/supportChat';
import { AppStatusManager } from '@/session/AppStatusManager';
import { AsyncStorageManager } from '@/session/AsyncStorageManager';
import { lastAddress } from '@/session/lastAddress';
import { SearchCaseManager } from '@/session/SearchCaseManager';
import { StorageKeys } from '@/session/storageKeys';

/**
 * The number makes both the identifier and the domain: 2 gives "2" and "tutor2". Two items with
 * the same number would therefore share an identifier.
 */
const searchItem = (
  number: number,
  title: string,
  contentDescription: string,
  keywords: string[] = [],
): SearchItem => ({
  uniqueIdentifier: `${number}`,
  domain: `tutor${number}`,
  title,
  contentDescription,
  keywords,
  thumbnailName: 'AppIcon',
});

const search = textsOf('PhoneSearch');

/** Runs once when the app is started, before the first page is drawn. */
export const setUpApp = (): void => {
  // Comes before the deletions and the save below, which go through the same manager.
  AsyncStorageManager.loadAppData();
  // Earlier versions stored these two without saying whose they are, so nobody gets them.
  AsyncStorageManager.delete(StorageKeys.profileProgress);
  lastAddress.deleteOwnerless();
  SearchCaseManager.loadFavourites();
  // The line above does the first load. Here the function itself is handed over, not its result,
  // so it has to work without `this`.
  AppStatusManager.followId(SearchCaseManager.loadFavourites);
  pushToken.followUser();
  // Each start is in Chinese. An earlier version may have stored another language.
  AsyncStorageManager.save(StorageKeys.language, AppStatusManager.getLanguage());
  // The texts of items 2 and 3 are looked up at this moment, and nothing here writes them again
  // later in the run.
  indexSearchItems([
    searchItem(1, 'Top DSE notes from Tevrin', 'Connect the best DSE exam tutors and tutorials.'),
    searchItem(2, search('appTitle'), search('appContent'), [search('appKeyword')]),
    searchItem(3, search('notesTitle'), search('notesContent')),
  ]);
  startCrashReports();
  AnalyticsManager.startAnalytics();
  receiveBackgroundMessages();
  supportChat.init({
    appId: setting('SUPPORT_CHAT_APP_ID'),
    appKey: setting('SUPPORT_CHAT_APP_KEY'),
    domain: setting('SUPPORT_CHAT_DOMAIN'),
    camera: false,
    gallery: true,
  });
  advertising.init();
  // Set before the last three calls, so that the gate is in place when they begin.
  WebSocketManager.setLoginGate(LoginManager);
  keepLine();
  keepTime();
  followUnreadChats();
};
