import { StoreActions } from '@/net/store';
import { WebSocketManager } from '@/net/WebSocketManager';

/** Shows a text on the app's own toast, which stays when the page changes. */
export const showToast = (text: string): void => {
  WebSocketManager.getReduxStore().dispatch(StoreActions.showToastMessage(text));
};
