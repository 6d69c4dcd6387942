import type { NotificationData } from '@/platform/notificationData';
import { notifications } from '@/platform/notifications';
import { supportChat } from '@/platform/supportChat';
import { AppStatusManager } from '@/session/AppStatusManager';
import type { UserType } from '@/session/types';
import { createQueue } from '@/tools/oneAtATime';
import { AnalyticsManager } from './AnalyticsManager';
import { interruptions } from './interruptions';
import { LoginManager } from './LoginManager';
import { closePagesBelow, navigate, startOver } from './navigation';
import { readPushParams } from './outsideParams';
import { openPushTarget } from './pushTargets';
import { pushToken } from './pushToken';
import { signUp } from './registrationProgress';

/** The data of a notification; `param` is the JSON text of the page's parameters. */
type PushPayload = NotificationData &
  Partial<Record<'page' | 'param' | 'tag' | 'code' | 'type' | 'pushID' | 'ID' | 'userType', string>>;

const ROLES: readonly UserType[] = ['TUTOR', 'STUDENT'];

/** False for a notification whose data can't be read. It is neither shown nor followed. */
const isReadable = (payload: PushPayload): boolean => {
  try {
    return Boolean(readPushParams(payload));
  } catch (error) {
    console.warn('A notification could not be read', error);
    return false;
  }
};

/** The events' names are crossed: "Background" is the tap that started the app, "Closed" one while it ran unseen. */
const logTap = ({ type = 'N/A', pushID = 'N/A' }: PushPayload, moment: 'Background' | 'Closed'): void => {
  AnalyticsManager.logEvent(`C_Push_Notification_Clicked_${moment}`, { type, pushID });
  AnalyticsManager.logEvent('C_Push_Notification_Clicked', { type, pushID });
};

/**
 * Hands over a notification of the support chat. If it started the app, its conversation opens when the start has
 * ended (status 1), else at the tap (status 2).
 */
const takeSupportChat = (payload: PushPayload, hasStartedApp = false): void => {
  AppStatusManager.setFreshChatPopupStatus(hasStartedApp ? 1 : 2);
  supportChat.handleNotification(payload);
};

/** True if the notification is for the user who is logged in. A phone may still get those of its last user. */
const isFor = ({ ID }: PushPayload): boolean => !ID || Number.parseInt(ID, 10) === AppStatusManager.getId();

const openPage = (payload: PushPayload): void => {
  const role = AppStatusManager.getUserType();
  // The newest tap decides: a link that still waits would open above this page.
  AppStatusManager.removeURLParam();
  if (role) openPushTarget(payload.page, role, readPushParams(payload));
};

const inTurn = createQueue();

/**
 * Opens a page once no login and no payment is under way. A tap and the start of the app can each log in and open a
 * page, so they run one after the other.
 */
const afterLogins = (open: () => Promise<void>): Promise<void> =>
  inTurn(async () => {
    await interruptions.allowed();
    await LoginManager.loginsEnded();
    // A form in front asks the user first. By the time of a yes the queue has gone on, so the page opens in a new
    // turn.
    await interruptions.letThrough(open, () => inTurn(open));
  });

const followTap = async (payload: PushPayload): Promise<void> => {
  if (signUp.isUnfinished()) return;
  if (AppStatusManager.isUserLogin()) {
    if (isFor(payload)) openPage(payload);
    return;
  }
  const role = ROLES.find((each) => each === payload.userType);
  await LoginManager.autoLogin(role, {
    onSuccess: () => {
      if (!role || !isFor(payload)) return navigate('StartPage');
      // Closes the pages that a guest had open: a request for a new password, say, must not act on the user who has
      // just been logged in.
      startOver(role === 'TUTOR' ? 'AfterLoginTutorMain' : 'AfterLoginStudentMain');
      openPage(payload);
    },
    onFail: (reason) => navigate('StartPage', { unreachedRole: reason === 'NoConnection' ? role : null }),
  });
  if (signUp.isUnfinished()) closePagesBelow();
};

/** Shows push notifications, and opens the page of one that is tapped. */
export const CloudMessagingManager = {
  ...pushToken,

  /**
   * Opens the page of a tapped notification. If nobody is logged in, the user whom it is for is logged in first, and
   * finds the home below the page. During an unfinished sign-up nothing opens.
   */
  onNavigation: (payload: PushPayload): Promise<void> => afterLogins(() => followTap(payload)),

  /**
   * Shows notifications and follows their taps from now on. Calls `goOn` to continue the start, unless a notification
   * that names a page has started the app. A later tap on one that names no page calls `goOn` again.
   */
  async receiveMessage(goOn: () => Promise<void>): Promise<void> {
    const onDone = () => void afterLogins(goOn);
    let hasFollowedTap = false;
    const follow = (payload: PushPayload, wasInFront: boolean): void => {
      if (supportChat.ownsNotification(payload)) takeSupportChat(payload);
      else if (payload.page || wasInFront) CloudMessagingManager.onNavigation(payload);
      else onDone();
    };
    notifications.onTap((payload, wasInFront) => {
      if (!isReadable(payload)) return;
      if (!wasInFront) logTap(payload, 'Closed');
      hasFollowedTap ||= !supportChat.ownsNotification(payload);
      follow(payload, wasInFront);
    });
    notifications
      .onMessage((payload) => {
        if (!supportChat.ownsNotification(payload)) return isFor(payload) && isReadable(payload);
        takeSupportChat(payload);
        return false;
      })
      .catch((error: unknown) => console.warn('Messages can not be shown', error));

    if (await pushToken.isEnablePush()) AppStatusManager.setIsUserEnablePush(true);
    const launch = await notifications.getLaunchData().catch(() => null);
    // The user has tapped another notification meanwhile, and that one decides what opens.
    if (hasFollowedTap) return;
    if (!launch || !isReadable(launch)) return onDone();
    logTap(launch, 'Background');
    if (!supportChat.ownsNotification(launch)) return follow(launch, false);
    takeSupportChat(launch, true);
    onDone();
  },
};
