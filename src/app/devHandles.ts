import type { ComponentType } from 'react';

/** Phones have no handles from outside; those of the browser build stand in the twin of this file. */
export const installDevHandles = (): void => {};

/** What the address asks to see in place of the app. */
export const pageOfAddress = (): ComponentType | undefined => undefined;
