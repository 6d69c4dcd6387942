/** The senders of chat messages that have not arrived, by chatroom. Closing the app loses those that aren't texts. */
const senders = new Map<string, number>();

export const unsentMessages = {
  note(room: string, sender: number, hasUnsent: boolean): void {
    if (hasUnsent) senders.set(room, sender);
    else senders.delete(room);
  },
  existOf: (sender: number | null): boolean => [...senders.values()].some((ID) => ID === sender),
};
