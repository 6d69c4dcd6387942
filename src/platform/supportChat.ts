import { createListeners } from './listeners';
import { recordCall } from './outsideCalls';
import { openSupportView } from './supportView';

export interface ConversationOptions {
  tags: string[];
  title: string;
}

export interface FAQOptions extends ConversationOptions {
  categoriesAs: 'grid' | 'list';
}

interface SupportChatUser {
  externalId: string;
  restoreId: string | null;
}

const record = (operation: string, ...args: unknown[]) => recordCall('supportChat', operation, ...args);

const unreadChanges = createListeners();
const restoreIds = createListeners();
const notificationTaps = createListeners();

let user: SupportChatUser = { externalId: '', restoreId: null };
let unreadCount = 0;
let draft = '';

/** The customer-support chat service. It has no provider yet, so this only remembers the user and records each call. */
export const supportChat = {
  init: (config: { appId: string; appKey: string; domain: string; camera: boolean; gallery: boolean }) =>
    record('init', config),
  identify(externalId: string, restoreId: string | null) {
    user = { externalId, restoreId };
    record('identify', externalId, restoreId);
  },
  getUser: async (): Promise<SupportChatUser> => user,
  setName: (firstName: string, lastName: string) => record('setName', firstName, lastName),
  setProperties: (properties: Record<string, string>) => record('setProperties', properties),
  resetUser() {
    user = { externalId: '', restoreId: null };
    draft = '';
    record('resetUser');
  },
  /** Opens the chats with the support team. Returns false if this build can't show them; so does `showFAQs`. */
  showConversations(options: ConversationOptions): boolean {
    record('showConversations', options);
    const isShown = openSupportView(draft);
    draft = '';
    return isShown;
  },
  showFAQs(options: FAQOptions): boolean {
    record('showFAQs', options);
    return false;
  },
  /**
   * Sends the user's message to the team. Without a provider it is kept, and filled in when the conversations open
   * next.
   */
  sendMessage(tag: string, message: string) {
    record('sendMessage', tag, message);
    draft = message;
  },
  getUnreadCount: async (_tags: string[]): Promise<number> => unreadCount,
  setPushToken: (token: string) => record('setPushToken', token),
  /** Whether the data of a notification belongs to this service. */
  ownsNotification: (data: Record<string, unknown>): boolean => data.source === 'supportChat',
  handleNotification: (data: Record<string, unknown>) => record('handleNotification', data),

  onUnreadCountChange: unreadChanges.subscribe,
  onRestoreIdGenerated: restoreIds.subscribe,
  onNotificationTap: notificationTaps.subscribe,
};

/** Triggers what the service would report by itself. Journeys call these. */
export const supportChatEvents = {
  unread(count: number) {
    unreadCount = count;
    unreadChanges.notify();
  },
  restoreId(restoreId: string) {
    user = { ...user, restoreId };
    restoreIds.notify();
  },
  notificationTap: notificationTaps.notify,
};
