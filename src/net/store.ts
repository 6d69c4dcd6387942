/*
 * Holds the Redux state that pages share: the last server message with the app-wide notices, the
 * state of the connection, and the case to point out. The creators in `StoreActions` are the
 * source of the action types, so the reducers' switches are checked against what can be
 * dispatched. Each action goes through all three reducers, and each of them returns its own slice,
 * untouched if the action doesn't concern it.
 */
import { combineReducers, legacy_createStore } from 'redux';
import type { Id, ReplyEnvelope } from './envelope';
import type { UnreadMsgEntry } from './records';

/** The last message received from the server, and what the app-wide spinner, toast and dialog shall show. */
export interface MessageState {
  message?: ReplyEnvelope;
  loading?: boolean;
  type?: 'LOADING_START' | 'LOADING_END';
  title?: string;
  systemMessage?: string;
  /**
   * Becomes -1 when the system message is cleared, so -1 means that no action belongs to it.
   */
  actionId?: number;
  toastMessage?: string;
  unreadList?: UnreadMsgEntry[];
  newCourseNum?: number;
}

export interface NetworkState {
  isConnected?: boolean;
  /** Type of the last network action. */
  type?: NetworkAction['type'];
  /**
   * Set by a receive error and gone after the next connect or disconnect, which build the state
   * anew.
   */
  error?: unknown;
}

export interface UnseenCaseState {
  caseID?: Id;
}

/**
 * `as const` keeps each `type` a literal. Without it the types would widen to string, and the
 * switches below could no longer tell the actions apart.
 */
export const StoreActions = {
  webSocketConnected: () => ({ type: 'WEB_SOCKET_CONNECTED' }) as const,
  webSocketDisconnected: () => ({ type: 'WEB_SOCKET_DISCONNECTED' }) as const,
  webSocketDisconnectedRequest: () => ({ type: 'WEB_SOCKET_DISCONNECTED_REQUEST' }) as const,
  webSocketOnRecvError: (err: unknown) => ({ type: 'WEB_SOCKET_ON_RECV_ERROR', err }) as const,
  webSocketReconnected: () => ({ type: 'WEB_SOCKET_RECONNECTED' }) as const,
  OnRecvWebSocketMessage: (message: ReplyEnvelope) =>
    ({ type: 'ON_RECV_WEB_SOCKET_MESSAGE', message }) as const,
  resetReduxState: () => ({ type: 'RESET_REDUX_STATE' }) as const,
  loadingStart: () => ({ type: 'LOADING_START' }) as const,
  loadingEnd: () => ({ type: 'LOADING_END' }) as const,
  showSystemMessage: (title: string, systemMessage: string, actionId: number) =>
    ({ type: 'SHOW_SYSTEM_MESSAGE', title, systemMessage, actionId }) as const,
  resetSystemMessage: () => ({ type: 'CLEAR_SYSTEM_MESSAGE' }) as const,
  showToastMessage: (toastMessage: string) => ({ type: 'SHOW_TOAST_MESSAGE', toastMessage }) as const,
  resetToastMessage: () => ({ type: 'CLEAR_TOAST_MESSAGE' }) as const,
  setUnreadMessage: (unreadList: UnreadMsgEntry[]) => ({ type: 'SET_UNREAD_MESSAGE', unreadList }) as const,
  resetUnreadMessage: () => ({ type: 'RESET_UNREAD_MESSAGE' }) as const,
  unseenCase: (caseID: Id) => ({ type: 'SHOW_UNSEEN_CASE', caseID }) as const,
  setNewCourseNum: (newCourseNum: number) => ({ type: 'SET_NEW_COURSE_NUM', newCourseNum }) as const,
};

export type StoreAction = ReturnType<(typeof StoreActions)[keyof typeof StoreActions]>;
/**
 * Picks the actions by the prefix of their type, so a new creator whose type starts with
 * `WEB_SOCKET_` joins by itself.
 */
type NetworkAction = Extract<StoreAction, { type: `WEB_SOCKET_${string}` }>;

const message = (state: MessageState = {}, action: StoreAction): MessageState => {
  switch (action.type) {
    case 'ON_RECV_WEB_SOCKET_MESSAGE':
      return { ...state, message: action.message };
    case 'RESET_REDUX_STATE':
    case 'RESET_UNREAD_MESSAGE':
      return {};
    // The spinner is a flag, not a count: after two starts, a single end turns it off.
    case 'LOADING_START':
    case 'LOADING_END':
      return { ...state, loading: action.type === 'LOADING_START', type: action.type };
    case 'SHOW_SYSTEM_MESSAGE':
      return {
        ...state,
        title: action.title,
        systemMessage: action.systemMessage,
        actionId: action.actionId,
      };
    // Clearing leaves empty texts rather than removing the fields, so readers must treat '' like a
    // missing text.
    case 'CLEAR_SYSTEM_MESSAGE':
      return { ...state, title: '', systemMessage: '', actionId: -1 };
    case 'SHOW_TOAST_MESSAGE':
      return { ...state, toastMessage: action.toastMessage };
    case 'CLEAR_TOAST_MESSAGE':
      return { ...state, toastMessage: '' };
    case 'SET_UNREAD_MESSAGE':
      return { ...state, unreadList: action.unreadList };
    case 'SET_NEW_COURSE_NUM':
      return { ...state, newCourseNum: action.newCourseNum };
    // Returning the same object tells Redux that nothing changed. Its initial action also ends
    // here, which makes the default `{}` the first state.
    default:
      return state;
  }
};

const network = (state: NetworkState = {}, action: StoreAction): NetworkState => {
  const { isConnected } = state;
  switch (action.type) {
    case 'WEB_SOCKET_CONNECTED':
    case 'WEB_SOCKET_RECONNECTED':
      return { isConnected: true, type: action.type };
    case 'WEB_SOCKET_DISCONNECTED':
    case 'WEB_SOCKET_DISCONNECTED_REQUEST':
      return { isConnected: false, type: action.type };
    // An error in receiving doesn't say that the line is closed, so the last known `isConnected`
    // is carried over.
    case 'WEB_SOCKET_ON_RECV_ERROR':
      return { isConnected, error: action.err, type: action.type };
    case 'RESET_REDUX_STATE':
      return {};
    default:
      return state;
  }
};

/**
 * Builds a new object even for the same id, so showing one case twice still counts as a change.
 */
const unseencase = (state: UnseenCaseState = {}, action: StoreAction): UnseenCaseState =>
  action.type === 'SHOW_UNSEEN_CASE' ? { ...state, caseID: action.caseID } : state;

/**
 * These keys are the names under which pages find the slices in the state.
 */
const rootReducer = combineReducers({ message, network, unseencase });

export type StoreState = ReturnType<typeof rootReducer>;

/** The app's state that several pages share. It is never saved. */
export const createAppStore = () => legacy_createStore(rootReducer);

export type AppStore = ReturnType<typeof createAppStore>;
