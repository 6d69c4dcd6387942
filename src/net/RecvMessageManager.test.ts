/*
 * Checks which listeners the router calls for a message, in what order and how often, and what a
 * push changes in the store before that. Each test registers listeners that write a name into
 * `heard`, passes a message through `deliver`, and compares the names it returns. The router keeps
 * its listeners in its own module, so every test imports a fresh copy of it. The store is new each
 * time too, and goes to the router with each message.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import type { UniqueID } from './envelope';
import type { LastMessage, UnreadMsgEntry } from './records';
import { createAppStore, StoreActions } from './store';

let router: typeof import('./RecvMessageManager')['RecvMessageManager'];
let store: ReturnType<typeof createAppStore>;
let heard: string[];

beforeEach(async () => {
  // Without this the import below would return the cached module, with the listeners that earlier
  // tests left in it.
  vi.resetModules();
  router = (await import('./RecvMessageManager')).RecvMessageManager;
  store = createAppStore();
  heard = [];
});

/** Delivers a reply of a service, such as `account/login`, and returns the names of the listeners that were called. */
const deliver = (service: string, resMsg: unknown = '', UniqueID?: UniqueID): string[] => {
  // A new array, not an emptied one: a test that collects the results of several deliveries would
  // otherwise hold the same array several times.
  heard = [];
  const [app = '', name = ''] = service.split('/');
  router.dispatchMessage(store, {
    MID: { app, service: name },
    message: { resCode: 1, resMsg },
    UniqueID,
  });
  // Listeners are called before `dispatchMessage` returns, so the list is complete here.
  return heard;
};

const listener = (name: string) => () => {
  heard.push(name);
};

describe('replies', () => {
  it('serve a one-shot list once, in the order registered, whatever key they carry', () => {
    // One function registered twice must be called twice: a one-shot list keeps duplicates.
    const repeated = listener('twice');
    router.registerGetCase(listener('first'));
    router.registerGetCase(repeated);
    router.registerGetCase(repeated);
    expect(deliver('case/getCase', '', 7)).toEqual(['first', 'twice', 'twice']);
    expect(deliver('case/getCase')).toEqual([]);
  });

  it('go by their key to one listener: the last registered under it', () => {
    router.registerGetSharePostsListListener(7, listener('replaced'));
    router.registerGetSharePostsListListener(7, listener('number'));
    router.registerGetSharePostsListListener('7', listener('text'));
    // The first three count as no key, and nobody registered 8. The first 7 uses up its listener,
    // so the second finds none. The text '7' is a key of its own.
    const keys = [undefined, 0, '', 8, 7, 7, '7'];
    expect(keys.map((key) => deliver('posts/getSharePosts', '', key))).toEqual([
      [],
      [],
      [],
      [],
      ['number'],
      [],
      ['text'],
    ]);
  });

  it('use the lists of a service with both only when they carry no key', () => {
    // Registered first but called last: the order comes from the route's list names, not from the
    // time of registering.
    router.registerGetTutorList(listener('second list'));
    router.registerGetTutorInfo(listener('first list'));
    router.registerUniqueGetTutorInfo('price1', listener('keyed'));
    // A reply with an unknown key doesn't fall back to the lists, so both are still there for the
    // last delivery.
    expect(deliver('tutor/getTutorInfo', '', 'unknown')).toEqual([]);
    expect(deliver('tutor/getTutorInfo', '', 'price1')).toEqual(['keyed']);
    expect(deliver('tutor/getTutorInfo')).toEqual(['first list', 'second list']);
  });

  it('reach everybody although a listener fails or registers anew', () => {
    const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
    // This registers a successor and then fails. The successor must wait for the second reply, and
    // the error must not stop 'after it'.
    router.registerLoginListener(() => {
      router.registerLoginListener(listener('next time'));
      throw new Error('failed');
    });
    router.registerLoginListener(listener('after it'));
    expect(deliver('account/login')).toEqual(['after it']);
    expect(deliver('account/login')).toEqual(['next time']);
    warn.mockRestore();
  });
});

describe('pushes', () => {
  it('reach every name until it is unregistered', () => {
    router.registerGetPushSystemMessageListener('chatroom', listener('replaced'));
    router.registerGetPushSystemMessageListener('tabBar', listener('tabBar'));
    // Replacing a listener keeps the place of its name, so 'chatroom' stays ahead of 'tabBar'.
    // Removing it and registering it again, as below, moves it to the end.
    router.registerGetPushSystemMessageListener('chatroom', listener('chatroom'));
    expect(deliver('push/systemMessage')).toEqual(['chatroom', 'tabBar']);
    expect(deliver('push/systemMessage')).toEqual(['chatroom', 'tabBar']);
    router.unreigsterGetPushSystemMessageListener('chatroom');
    expect(deliver('push/systemMessage')).toEqual(['tabBar']);
    router.registerGetPushSystemMessageListener('chatroom', listener('chatroom'));
    expect(deliver('push/systemMessage')).toEqual(['tabBar', 'chatroom']);
    expect(deliver('push/chatMessage')).toEqual([]);
  });

  it('keep the case that a tutor applied to', () => {
    // Nobody listens here: the store is updated all the same.
    deliver('push/tutorApplyCase', { CID: 3001 });
    expect(store.getState().unseencase).toEqual({ caseID: 3001 });
  });

  const chatroom = { SID: 1001, TID: 2001 };
  const last: LastMessage = { SenderID: 1001, Message: 'hello', Audio: null, Image: null, PDF: null };
  const listed: UnreadMsgEntry = {
    ID: 3001,
    ...chatroom,
    numOfUnreadMsg: 2,
    totalUnreadMsg: 5,
    lastMsg: [last],
  };
  // What a push adds when no entry of its chatroom has a last message: one unread message, and no
  // `lastMsg`.
  const added: UnreadMsgEntry = { ID: 3001, ...chatroom, numOfUnreadMsg: 1 };

  // Each row holds a title, the list before, the content pushed and the list after. A match raises
  // `numOfUnreadMsg` from 2 to 3 and leaves `totalUnreadMsg` at 5.
  it.each<[string, UnreadMsgEntry[] | undefined, object, UnreadMsgEntry[]]>([
    ['without a list', undefined, { Message: 'new' }, [added]],
    ['for a chatroom without a last message', [added], { Message: 'new' }, [added, added]],
    ['for another chatroom', [{ ...listed, TID: 2002 }], {}, [{ ...listed, TID: 2002 }, added]],
    [
      'with an empty text',
      [listed],
      { Message: '', Image: 'a.jpg' },
      [{ ...listed, numOfUnreadMsg: 3, lastMsg: [{ ...last, Message: '' }] }],
    ],
    [
      'with a picture',
      [listed],
      { Message: null, Image: 'a.jpg' },
      [{ ...listed, numOfUnreadMsg: 3, lastMsg: [{ ...last, Message: null, Image: 'a.jpg' }] }],
    ],
    [
      'with a document',
      [listed],
      { PDF: { url: 'a', fileName: 'a.pdf' } },
      [
        {
          ...listed,
          numOfUnreadMsg: 3,
          lastMsg: [{ ...last, Message: null, PDF: { url: 'a', fileName: 'a.pdf' } }],
        },
      ],
    ],
    ['with no content', [listed], {}, [{ ...listed, numOfUnreadMsg: 3 }]],
    ['whose ids are texts', [listed], { CID: '3001', TID: '2001' }, [{ ...listed, numOfUnreadMsg: 3 }]],
  ])('update the unread list before anybody hears of a message %s', (_case, before, content, after) => {
    if (before) store.dispatch(StoreActions.setUnreadMessage(before));
    // Reads the store at the moment of the call. Looking only after the delivery would not show
    // that the update came first.
    const seen = vi.fn(() => store.getState().message.unreadList);
    router.registerGetPushChatMessageListener('tabBar', seen);
    // The row's content is spread last, so that it can replace the ids with texts.
    deliver('push/chatMessage', { CID: 3001, ...chatroom, ...content });
    expect(seen.mock.results).toEqual([{ type: 'return', value: after }]);
  });
});

it('drops what it has no place for', () => {
  router.registerGetPushChatMessageListener('tabBar', listener('tabBar'));
  // The last one is a known push with a listener, but `deliver` gives it an empty content, which
  // ends it before the update.
  expect(['account/error', 'push/other', 'push/chatMessage'].map((service) => deliver(service))).toEqual([
    [],
    [],
    [],
  ]);
});
