/*
 * Shows the hosted player's web page and links it to React. Commands go in as scripts through
 * `commandsFor`, and messages come back through `onMessage`: "pageLoaded" reveals the page, and
 * other texts go to `hearPlayer` with the caller's handlers.
 */
import { useEffect, useRef, useState } from 'react';
import { Colors } from '@/config/Colors';
import { apiHost } from '@/net/hostedPicture';
import { ScriptedPage, type ScriptedPageHandle } from '@/platform/ScriptedPage';
import { commandsFor, hearPlayer, type PlayerCommand, type PlayerHandlers } from './playerBridge';

interface VimeoPlayerProps extends PlayerHandlers {
  videoId?: string;
  hash?: string;
  scalesPageToFit?: boolean;
  /** Called with the function that sends commands to the player. */
  getVimeoPlayer?: (send: (command: PlayerCommand) => void) => void;
}

/** The platform's hosted player. It fills its container, and appears once its page has loaded. */
export const VimeoPlayer = ({
  videoId,
  hash,
  scalesPageToFit,
  getVimeoPlayer,
  ...handlers
}: VimeoPlayerProps) => {
  const view = useRef<ScriptedPageHandle>(null);
  const [isReady, setIsReady] = useState(false);
  // Created once, because the function remembers whether the video plays. The view is looked up at
  // each command, as the ref is still empty at this point.
  const [send] = useState(() => commandsFor((script) => view.current?.run(script)));
  useEffect(() => void getVimeoPlayer?.(send), [getVimeoPlayer, send]);
  // Encoding keeps a character such as "&" inside its own value.
  const query = `vid=${encodeURIComponent(videoId ?? '')}&h=${encodeURIComponent(hash ?? '')}`;
  return (
    <ScriptedPage
      ref={view}
      source={{ uri: `${apiHost()}/app/VimeoPlayer.php?${query}` }}
      scalesPageToFit={scalesPageToFit}
      style={{ marginTop: -8, opacity: isReady ? 1 : 0, backgroundColor: Colors.black }}
      onMessage={(text) => (text === 'pageLoaded' ? setIsReady(true) : hearPlayer(text, handlers))}
    />
  );
};
