export const PlayerEvents = {
  PLAY: 'play',
  PAUSE: 'pause',
  SET_TIME: 'set_time',
  GET_DURATION: 'get_duration',
} as const;

export type PlayerCommand =
  | { type: typeof PlayerEvents.PLAY | typeof PlayerEvents.PAUSE }
  | { type: typeof PlayerEvents.SET_TIME; time: number }
  /** `callback` is the source code of a function that runs inside the player's page. */
  | { type: typeof PlayerEvents.GET_DURATION; callback: string };

const HANDLERS = {
  ready: 'onReady',
  play: 'onPlay',
  playProgress: 'onPlayProgress',
  pause: 'onPause',
  finish: 'onFinish',
  volumeChange: 'onVolumeChange',
  error: 'onError',
} as const;

export type PlayerHandlers = Partial<
  Record<(typeof HANDLERS)[keyof typeof HANDLERS], (data?: unknown) => void>
>;

const parsed = (text: string): { name?: unknown; data?: unknown } => {
  try {
    return JSON.parse(text) ?? {};
  } catch {
    return {};
  }
};

/** Passes an event of the player's page to its handler. Anything else is ignored. */
export const hearPlayer = (text: string, handlers: PlayerHandlers): void => {
  const { name, data } = parsed(text);
  const handler = Object.entries(HANDLERS).find(([event]) => event === name)?.[1];
  if (handler === 'onReady') setTimeout(() => handlers.onReady?.());
  else if (handler) handlers[handler]?.(data);
};

/** Turns commands into scripts for the player's page. A second "play" or "pause" in a row does nothing. */
export const commandsFor = (run: (script: string) => void) => {
  let isPlaying = false;
  return (command: PlayerCommand): void => {
    if (command.type === PlayerEvents.SET_TIME) run(`setTime(${Number(command.time)});`);
    else if (command.type === PlayerEvents.GET_DURATION)
      run(`Promise.resolve(getDuration()).then(${command.callback});`);
    else if (isPlaying !== (command.type === PlayerEvents.PLAY)) {
      isPlaying = !isPlaying;
      run(isPlaying ? 'play();' : '(async () => { await pause(); })();');
    }
  };
};
