/*
 * Starts the app. The polyfills are imported first so that they run before the other modules, and
 * the splash hold and the background message handler are set up before the root is registered.
 * Messages that supportChat does not own are ignored here.
 */
import '@/platform/polyfills';
import { registerRootComponent } from 'expo';
import { onBackgroundMessage } from '@/platform/backgroundMessages';
import { holdSplash } from '@/platform/splash';
import { supportChat } from '@/platform/supportChat';
import { Root } from './Root';

holdSplash();
onBackgroundMessage((data) => {
  if (supportChat.ownsNotification(data)) supportChat.handleNotification(data);
});
registerRootComponent(Root);
