import { Keyboard } from 'react-native';
import type { AlertsModalHandle } from '@/components/dialogs/AlertsModal';
import { t } from '@/i18n/Translations';
import { isClosed, isQuickMatch } from '@/marketplace/case/caseRules';
import { askRepeatable } from '@/net/askRepeatable';
import type { Failure } from '@/net/failureText';
import {
  CaseStatus,
  type CouponDetail,
  type LessonDateTime,
  type MatchCaseRecord,
  type Proposal,
} from '@/net/records';
import { requests } from '@/net/requests';
import type { LessonArrangement } from '@/pages/confirmcase/arrangement/lessonArrangement';
import { now } from '@/platform/clock';
import { usesPagedSheet } from '../model/caseTypeRules';
import { isKind, PROPOSAL_KINDS, systemItem } from '../model/items';
import { standsProposed } from '../model/matchTransitions';
import { isRenewalDue } from '../model/roomState';
import { draftAfter, hasTerms, type Terms, wouldUndo } from '../model/terms';
import { lessonTimeText } from '../model/times';
import { askStep, type Shows, storedRecord } from '../room/askStep';
import { alreadyAgreed, confirmFailed, failsWith, proposalChanged } from '../room/dialogs';
import { logEvents, type Room } from '../room/Room';
import { noteOpened, openUpToDate, readRoom, refreshInTime } from '../room/reading';
import { roomText } from '../roomText';
import { askStatus, markOpinionDue } from './askStatus';
import { letterDataOf, openLetter } from './letterDialog';

const idsOf = ({ ids: { CID, TID } }: Room) => ({ CID, TID });

const nextChangeCount = (room: Room): number => (room.get().caseDetail?.TimeChangeCount ?? 0) + 1;

const scrollToConfirmIndex = ({ get, handles }: Room): void =>
  handles.list.current?.scrollTo(get().messages.find((item) => isKind(item, ...PROPOSAL_KINDS)));

/** Puts the terms that the server has saved into the room's record. A sheet that stays open goes on from them. */
const holdSaved = (room: Room, fields: Terms): void => {
  room.set({ draftTerms: undefined });
  room.apply({ kind: 'changed', fields });
  noteOpened(room);
};

/** Closes the sheets of the room, and says that something else holds than they show. */
const tellChange = (room: Room): void => {
  room.set({ isShowConfirmCase: false, isShowConfirmDateTime: false });
  const { caseDetail } = room.get();
  const isAgreed = caseDetail && caseDetail.Status >= CaseStatus.awaitingPayment && !isClosed(caseDetail);
  room.openDialog(isAgreed ? alreadyAgreed() : proposalChanged());
};

/** False once the other side has accepted or cancelled, which can happen while a form or a letter is open. */
const takesTerms = (room: Room): boolean => {
  const isOpen = (room.get().caseDetail?.Status ?? CaseStatus.talking) < CaseStatus.awaitingPayment;
  if (!isOpen) tellChange(room);
  return isOpen;
};

/** False also if saving would undo a change of the other side that the user hasn't read. */
export const maySave = (room: Room, terms: Terms): boolean => {
  if (!takesTerms(room)) return false;
  const { caseDetail, openedWith, sentTerms } = room.get();
  const isUnread = wouldUndo(terms, [openedWith.caseDetail ?? {}, ...sentTerms], caseDetail);
  if (isUnread) tellChange(room);
  else room.set({ sentTerms: [...sentTerms, terms] });
  return !isUnread;
};

export const openArrangement = (room: Room, record: MatchCaseRecord): void => {
  Keyboard.dismiss();
  if (usesPagedSheet(record)) room.set({ isShowConfirmCase: true });
  else room.handles.form.current?.openModal({ ...record, ...room.get().draftTerms });
};

/** Does what the confirm button of the case's details offers. */
export const confirmFromDetail = (room: Room): Promise<void> =>
  openUpToDate(room, (record) => {
    if (record.Status === CaseStatus.talking) openArrangement(room, record);
    else scrollToConfirmIndex(room);
  });

/** Opens the sheet in which the user changes the terms without proposing them. */
export const changeFromDetail = (room: Room): Promise<void> =>
  openUpToDate(room, (record) => {
    if (record.Status === CaseStatus.talking) room.handles.change.current?.openModal(record);
    else tellChange(room);
  });

export const chooseLessonTime = async (room: Room, LessonDateTime: LessonDateTime[]): Promise<void> => {
  const change = { ...idsOf(room), LessonDateTime, TimeChangeCount: nextChangeCount(room) };
  const FirstLessonTime = LessonDateTime[0]?.Time;
  if (!maySave(room, { FirstLessonTime, LessonDateTime })) return;
  const { steps } = room.reading;
  const choose = async () => {
    const outcome = await askStep(
      room,
      requests.updateMCaseLessonTime(`lesson-${now()}`, change),
      (record) => record.LessonDateTime?.[0]?.Time === FirstLessonTime,
    );
    // Without a reply the sheet keeps the choice for another try.
    if (outcome.kind !== 'noConnection') room.set({ isShowConfirmDateTime: false });
    return outcome;
  };
  if (!(await room.submit(choose, failsWith(room, confirmFailed)))) return;
  if (room.reading.steps !== steps) return readRoom(room);
  const role = t(room.isTutor ? 'General.tutor' : 'General.student');
  room.apply({ kind: 'changed', fields: { FirstLessonTime, LessonDateTime } });
  room.add(
    systemItem('SystemMessageTick', {
      text: roomText('timeChosen', { role, time: lessonTimeText(FirstLessonTime) }),
    }),
  );
};

const saveOnly = async (room: Room, fields: Terms): Promise<void> => {
  if (!maySave(room, fields)) return;
  const saved = await room.submit(
    () => askRepeatable(requests.updateMatchCase({ ...idsOf(room), ...fields })),
    failsWith(room, confirmFailed),
  );
  if (saved) holdSaved(room, fields);
};

/** The other side may have changed the terms at the same moment. Tells the user if others than the letter's stand. */
const checkProposal = async (room: Room, offer: Terms): Promise<void> => {
  const stored = await room.whileOpen(storedRecord(room));
  if (stored.kind !== 'done' || hasTerms(stored.value, offer)) return;
  readRoom(room);
  tellChange(room);
};

/** Saves the terms and then asks the other side to accept them. */
const confirmCase = async (
  room: Room,
  terms: Proposal,
  coupon: CouponDetail | null,
  sheetsDialog?: AlertsModalHandle,
): Promise<void> => {
  const { isTutor } = room;
  const offer = { ...terms, NumberLeson: room.get().caseDetail?.NumberLeson };
  const propose = async () => {
    const saved = await askRepeatable(
      requests.updateMatchCase({
        ...idsOf(room),
        ...terms,
        CouponDetail: coupon,
        TimeChangeCount: nextChangeCount(room),
      }),
    );
    if (saved.kind !== 'done') return saved;
    holdSaved(room, terms);
    const shows: Shows = (_record, messages) => standsProposed(messages, isTutor, terms);
    return isTutor
      ? askStatus(room, CaseStatus.tutorProposed, coupon, shows)
      : askStatus(room, CaseStatus.studentProposed, undefined, shows);
  };
  const onFailure = (failure: Failure): true => {
    if (failure.kind === 'refused' && !takesTerms(room)) return true;
    const dialog = room.get().isShowConfirmCase && sheetsDialog ? sheetsDialog : room.dialog.current;
    dialog?.openModal(confirmFailed(failure));
    return true;
  };
  const proposeOrLook = async () => {
    const outcome = await propose();
    // The other side's acceptance of the earlier terms may have reached the server first.
    if (outcome.kind === 'refused') await refreshInTime(room);
    return outcome;
  };
  const proposed = await room.submit(proposeOrLook, { onFailure });
  if (!proposed) return;
  const caseDetail: Partial<MatchCaseRecord> = room.get().caseDetail ?? {};
  logEvents(
    isTutor
      ? ['Funnel_Tutor_Step_6']
      : ['Funnel_Student_Step_4', `Funnel_Student_Step_4${isQuickMatch(caseDetail) ? 'b' : 'a'}`],
  );
  if (proposed.value.isOvertaken) {
    room.set({ isShowConfirmCase: false });
    readRoom(room);
  } else room.apply({ kind: 'proposed', byTutor: isTutor, terms: offer, coupon });
  room.handles.list.current?.scrollTo();
  markOpinionDue();
  checkProposal(room, offer);
};

/** Saves or proposes the terms chosen in the form or the paged sheet. That sheet passes its own dialog. */
export const takeArrangement = (
  room: Room,
  arrangement: LessonArrangement,
  sheetsDialog?: AlertsModalHandle,
): void => {
  const { caseDetail, openedWith } = room.get();
  if (!caseDetail || !takesTerms(room)) return;
  const terms: Proposal = {
    Price: arrangement.price,
    FirstLessonTime: arrangement.firstLessonTime,
    HourPerLesson: arrangement.hourPerLesson,
    LessonDateTime: arrangement.lessonGroup,
  };
  const entered = { ...terms, NumOfClass: arrangement.numOfClass };
  if (!sheetsDialog) room.set({ draftTerms: draftAfter(entered, openedWith, room.get()) });
  if (arrangement.isSaveOnly) {
    saveOnly(room, entered);
    return;
  }
  const isRenewal = caseDetail.isContinuedCase && !room.isTutor && isRenewalDue(room.get());
  openLetter(room, {
    title: isRenewal
      ? roomText('continueTuitionTitle', { value: arrangement.numOfClass ?? caseDetail.NumOfClass })
      : roomText('comfirm'),
    data: letterDataOf({ ...terms, NumberLeson: caseDetail.NumberLeson }, caseDetail),
    dialog: sheetsDialog ?? room.dialog.current,
    onConfirm: (coupon) => maySave(room, terms) && confirmCase(room, terms, coupon, sheetsDialog),
  });
};
