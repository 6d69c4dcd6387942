/** A closed page in a browser gets no messages. */
export const onBackgroundMessage = (): void => {};
export const receiveBackgroundMessages = (): void => {};
