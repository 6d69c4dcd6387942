import { describe, expect, it } from 'vitest';
import type { ChatHistoryRecord, ChatMessage, SystemMessageRecord } from '@/net/records';
import { mergeHistory, readHistory, withUnsentLast } from './history';
import { systemItem } from './items';
import { ownText, STUDENT, TUTOR } from './samples';

const asStudent = (history: ChatHistoryRecord, afterFirstLesson = false) =>
  readHistory(history, { userID: STUDENT, isTutor: false, afterFirstLesson });

const asTutor = (history: ChatHistoryRecord) =>
  readHistory(history, { userID: TUTOR, isTutor: true, afterFirstLesson: false });

describe('a history', () => {
  it.each<[Partial<ChatMessage>, boolean, string]>([
    [{ Message: 'tel 91234567' }, false, 'tel *****567'],
    [{ Message: 'tel 91234567' }, true, 'tel 91234567'],
    [{ Message: 'tel 91234567', SenderID: String(STUDENT) }, false, 'tel 91234567'],
    [{ Message: 'abc', isHideMsg: true }, true, '***'],
    [{ Image: 'x', isHideMsg: true, SenderID: STUDENT }, true, '此相片或錄音已被系統隱藏'],
  ])('shows %o, matched %s, as %s', (message, isMatched, text) => {
    const [item] = asStudent({ MessageDetail: [{ SenderID: TUTOR, ...message }] }, isMatched).messages;
    expect(item?.text).toBe(text);
    expect(item).not.toHaveProperty('image', 'x');
  });

  it.each([
    ['http://localhost:3004/objects/chats/3001/a', true],
    ['http://localhost:3004/objects/../control/received', false],
    ['http://localhost:3004@tracker.invalid/objects/a', false],
    ['http://tracker.invalid/objects/a?who=1001', false],
    ['https://moved.invalid/uploads/a', true],
    ['file:///data/secret', false],
  ])('shows the file %s: %s', (url, isLoaded) => {
    const media = [{ Image: url }, { Audio: { url, duration: 1 } }, { PDF: { url, fileName: 'a.pdf' } }];
    for (const message of media) {
      const [item] = asStudent({ MessageDetail: [{ SenderID: TUTOR, ...message }] }).messages;
      expect(JSON.stringify({ ...item, content: undefined }).includes(url)).toBe(isLoaded);
      if (isLoaded) expect(item?.text).toBeUndefined();
      else expect(item?.text).toMatch(/^此(相片或錄音|檔案)已被系統隱藏$/);
    }
  });

  it.each([
    [20, [1, 2, 3]],
    [5, [1, 1, 3]],
  ])(
    'ticks messages by the last reading and a login at %i, and skips a damaged record',
    (LastLogin, marks) => {
      const sent = [10, 20, 30].map((LastUpdate) => ({ SenderID: STUDENT, Message: 'a', LastUpdate }));
      const { messages } = asStudent({
        MessageDetail: [...sent, JSON.parse('null')],
        TutorLastSeen: 10,
        LastLogin,
      });
      expect(messages.map(({ status }) => status)).toEqual(marks);
    },
  );

  it.each<[Partial<SystemMessageRecord>, string]>([
    [{ Type: 'SystemMessage' }, 'both'],
    [{ Type: 'SystemMessage', isTutorShow: true, isStudentShow: false }, 'the tutor'],
    [{ Type: 'SystemMessage', isTutorShow: false }, 'the student'],
    [{ Type: 'StudentPhone' }, 'the tutor'],
    [{ Type: 'TutorPhoneWarning' }, 'the tutor'],
    [{ Type: 'AfterConfirm' }, 'the tutor'],
    [{ Type: 'TutorPhone' }, 'the student'],
    [{ Type: 'StudentPhoneWarning' }, 'the student'],
  ])('shows the box %o to %s', (fields, reader) => {
    const box: SystemMessageRecord = { _id: 1, Type: 'SystemMessage', Status: 0, ...fields };
    const counts = [asTutor, asStudent].map(
      (read) => read({ MessageDetail: [], SystemMessage: [box] }).messages.length,
    );
    expect(counts).toEqual([Number(reader !== 'the student'), Number(reader !== 'the tutor')]);
  });

  it.each([
    [2, true],
    [1, false],
  ])('tells both sides by the payment box at %i whether a receipt waits', (Status, waits) => {
    const box: SystemMessageRecord = {
      _id: 1,
      Type: 'SecondConfirmLessonStudent',
      Status,
      isTutorShow: false,
    };
    const history = { MessageDetail: [], SystemMessage: [box] };
    expect(asTutor(history)).toMatchObject({ messages: [], isPaymentApprovalState: waits });
    expect(asStudent(history).isPaymentApprovalState).toBe(waits);
  });

  it('keeps what the server lacks at the end, with its warning, whatever the clock says', () => {
    const arrived = asStudent({
      MessageDetail: [{ SenderID: TUTOR, Message: 'hi', LastUpdate: 900 }],
    }).messages;
    const warning = systemItem('StudentPhoneWarning');
    const sent = ownText('local-3', 'c', 1);
    const [first, second] = [ownText('local-1', 'a', -1), ownText('local-2', 'b', 0)];
    const ordered = withUnsentLast([...arrived, warning, second, sent, first]);
    expect(ordered).toEqual([warning, second, first, ...arrived, sent]);
  });

  it.each([
    [1, ['local-2', 'message-0']],
    [2, ['message-0', 'message-1']],
  ])(
    'read again with %i copies of words that were sent and then failed, keeps what is missing',
    (copies, ids) => {
      const stored = Array.from({ length: copies }, () => ({ SenderID: STUDENT, Message: 'ok' }));
      const held = [ownText('local-2', 'ok', -1), ownText('local-1', 'ok', 1)];
      expect(
        mergeHistory(asStudent({ MessageDetail: stored }).messages, held, STUDENT).map(({ _id }) => _id),
      ).toEqual(ids);
    },
  );

  it('shows what a push has brought once, also where the history tells another time for it', () => {
    const heard = (_id: string, text: string, createdAt: number) => ({
      ...ownText(_id, text, 1),
      createdAt,
      user: { _id: TUTOR },
    });
    const held = [heard('local-3', 'ok', 300), heard('local-2', 'new', 200), heard('local-1', 'ok', 100)];
    const stored = [{ SenderID: TUTOR, Message: 'ok', LastUpdate: 99 }];
    const merged = mergeHistory(asStudent({ MessageDetail: stored }).messages, held, STUDENT);
    expect(merged.map(({ _id }) => _id)).toEqual(['local-3', 'local-2', 'message-0']);
  });
});
