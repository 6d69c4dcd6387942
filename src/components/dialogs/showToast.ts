import { StoreActions } from '@/net/store';
import { WebSocketManager } from '@/net/WebSocketManager';

/** Shows a text as a toast. It stays visible when the page changes. */
export const showToast = (text: string): void => {
  WebSocketManager.getReduxStore().dispatch(StoreActions.showToastMessage(text));
};
