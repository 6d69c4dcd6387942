import { createListeners } from './listeners';

const changes = createListeners();
let open = 0;

/** Whether a screen of the system, such as the photo library, is in front of the app. */
export const systemScreen = { isOpen: (): boolean => open > 0, subscribe: changes.subscribe };

const count = (step: 1 | -1): void => {
  open += step;
  changes.notify();
};

/**
 * Runs `show`, which opens a screen of the system. The app's open layers hide meanwhile, since an iPhone would show
 * that screen behind them.
 */
export const whileSystemScreen = async <Result>(show: () => Promise<Result>): Promise<Result> => {
  count(1);
  try {
    return await show();
  } finally {
    count(-1);
  }
};
