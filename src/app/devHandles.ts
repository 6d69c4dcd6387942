import type { ComponentType } from 'react';

/** Does nothing on phones. `devHandles.web.ts` has the handles of the browser build. */
export const installDevHandles = (): void => {};

/** A page that the browser's address asks for instead of the app; phones have none. */
export const pageOfAddress = (): ComponentType | undefined => undefined;
