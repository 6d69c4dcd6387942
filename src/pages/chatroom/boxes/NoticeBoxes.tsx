/*
 * Turns system messages into a `SystemBox`, with tone, icon and side picked from the item and the
 * room. A negative status makes a message void, which greys a payment notice, drops its orange
 * tick and puts an expired payment on a grey ground.
 */
import { t } from '@/i18n/Translations';
import { cancellationReason } from '../model/closedRoom';
import type { SystemItem } from '../model/items';
import { useRoom, useRoomState } from '../room/Room';
import { roomText } from '../roomText';
import { SystemBox } from './SystemBox';

/**
 * A missing status counts as 0 and so is not void, while -1 is.
 */
export const isVoid = ({ status = 0 }: SystemItem): boolean => status < 0;

export const DoneBox = ({ item, isLeft }: { item: SystemItem; isLeft?: boolean }) => (
  <SystemBox item={item} tone="active" icon="icon_tick_orange" heading={item.text} isLeft={isLeft} />
);

/** Its words begin with the side that chose, and it stands where that side speaks. */
export const TimeChosenBox = ({ item }: { item: SystemItem }) => {
  // This is the word for the other side, so a tutor compares with the one for student. A match
  // puts the box on the left; other text, or none, leaves it on the right.
  const other = t(useRoom().isTutor ? 'General.student' : 'General.tutor');
  return <DoneBox item={item} isLeft={item.text?.startsWith(other)} />;
};

export const PaymentNoticeBox = ({ item }: { item: SystemItem }) =>
  isVoid(item) ? (
    <SystemBox item={item} tone="settled" icon="checkbox_tick_grey" heading={item.text} />
  ) : (
    <DoneBox item={item} />
  );

export const PaymentExpiredBox = ({ item }: { item: SystemItem }) => (
  <SystemBox item={item} tone={isVoid(item) ? 'over' : 'active'} heading={item.text} />
);

export const CancelledBox = ({ item }: { item: SystemItem }) => {
  const reason = useRoomState((state) =>
    cancellationReason(item.RejectReason, state.caseDetail?.RejectReason),
  );
  return (
    <SystemBox
      item={item}
      tone="active"
      heading={`${roomText('reasoncancel')} ${reason}${roomText('chooseother')}`}
      isLeft
    />
  );
};
