import { createListeners } from './listeners';

const changes = createListeners();
let open = 0;

/** Whether a screen of the system, such as the photo library, is in front of the app. */
export const systemScreen = { isOpen: (): boolean => open > 0, subscribe: changes.subscribe };

const count = (step: 1 | -1): void => {
  open += step;
  changes.notify();
};

/** For whatever brings up a screen of the system: an iPhone shows it below the app's layers, which make way meanwhile. */
export const whileSystemScreen = async <Result>(show: () => Promise<Result>): Promise<Result> => {
  count(1);
  try {
    return await show();
  } finally {
    count(-1);
  }
};
