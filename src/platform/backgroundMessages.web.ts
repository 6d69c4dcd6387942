/** A page in a browser hears nothing while it is closed. */
export const onBackgroundMessage = (): void => {};
export const receiveBackgroundMessages = (): void => {};
