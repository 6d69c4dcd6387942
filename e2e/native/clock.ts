/**
 * Wraps Node.js timers so that errors thrown in them are reported, and supplies the scheduler that
 * React uses to split up its drawing. Scheduled work runs in a `setImmediate`, and if it returns a
 * function, that function is planned as the next step of the same task. A counter of planned steps
 * tells whether drawing is still going on. After a stop, timers may still fire, but their work is
 * skipped.
 */
type Work = (isLate: boolean) => unknown;

/** A phone's timers, and the scheduler for React. Errors in them go to `onError`; `stop` ends all of them. */
export const createClock = (onError: (error: unknown) => void) => {
  let isStopped = false;
  let tasks = 0;
  const guarded =
    <Args extends unknown[]>(work: (...args: Args) => unknown) =>
    (...args: Args) => {
      try {
        if (!isStopped) work(...args);
      } catch (error) {
        onError(error);
      }
    };
  const after = (work: () => void, delay?: number, ...args: []) =>
    Number(setTimeout(guarded(work), delay, ...args).unref());

  const scheduler = {
    unstable_scheduleCallback: (_priority: number, work: Work) => {
      const task: { work: Work | null } = { work };
      const step = guarded(() => {
        const next = task.work?.(false);
        // A returned function is the rest of the work. Anything else ends the task.
        task.work = typeof next === 'function' ? (next as Work) : null;
        if (task.work) plan();
      });
      const plan = () => {
        tasks += 1;
        setImmediate(() => {
          // Lowered before the step runs, since the step may plan another and raise it again. It
          // also falls when the work throws.
          tasks -= 1;
          step();
        });
      };
      plan();
      return task;
    },
    unstable_cancelCallback: (task: { work: unknown }) => {
      // The planned step still fires, but finds no work and plans nothing more.
      task.work = null;
    },
    unstable_shouldYield: () => false,
    unstable_requestPaint: () => {},
    unstable_now: () => performance.now(),
    unstable_getCurrentPriorityLevel: () => 3,
    unstable_ImmediatePriority: 1,
    unstable_UserBlockingPriority: 2,
    unstable_NormalPriority: 3,
    unstable_LowPriority: 4,
    unstable_IdlePriority: 5,
  };

  return {
    globals: {
      setTimeout: after,
      clearTimeout,
      // The timer is turned into its number, which `clearInterval` accepts too. `unref` keeps a
      // forgotten timer from holding up the end of the process.
      setInterval: (work: () => void, delay?: number) => Number(setInterval(guarded(work), delay).unref()),
      clearInterval,
      requestAnimationFrame: (draw: (time: number) => void) => after(() => draw(performance.now()), 16),
      cancelAnimationFrame: clearTimeout,
      nativeRuntimeScheduler: scheduler,
    },
    after,
    microtask: (work: () => void) => queueMicrotask(guarded(work)),
    isDrawing: () => tasks > 0,
    stop() {
      isStopped = true;
    },
  };
};
