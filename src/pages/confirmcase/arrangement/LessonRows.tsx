/*
 * Draws two tappable rows per lesson, one for the date and one for the time, and reports the
 * tapped lesson by its place, counted from 0. It holds no state: the form supplies the values and
 * the parent opens the pickers.
 */
import { Fragment } from 'react';
import { t } from '@/i18n/Translations';
import { getFormattedDateString, inHongKong, midnightOf } from '@/tools/dates';
import { SettingRow } from './SettingRow';
import type { ArrangementForm } from './useArrangementForm';

interface LessonRowsProps {
  form: ArrangementForm;
  onDate: (place: number) => void;
  onTime: (place: number) => void;
}

/**
 * The clock is an offset from midnight. It is compared with undefined because 0 is a real time,
 * shown as 12:00 am.
 */
const clockText = (clock?: number) =>
  clock === undefined ? undefined : inHongKong(midnightOf(0) + clock).format('hh:mm a');

/** A date and a time for each lesson of the form. */
export const LessonRows = ({ form, onDate, onTime }: LessonRowsProps) =>
  Array.from({ length: form.count }, (_, place) => place).map((place) => {
    // A lesson without a slot yet still gets its rows, with no day or clock.
    const { day, clock } = form.slots[place] ?? {};
    const number = { value: place + 1 };
    return (
      <Fragment key={place}>
        <SettingRow
          label={t(place ? 'ModalConfirmCase.session2' : 'ModalConfirmCase.firstClassDate2', number)}
          value={getFormattedDateString(day, form.isPerLesson ? 'YYYY-MM-DD(dd)' : 'YYYY-MM-DD')}
          onPress={() => onDate(place)}
        />
        <SettingRow
          label={t(place ? 'ModalConfirmCase.seesion3' : 'ModalConfirmCase.firstTime', number)}
          value={clockText(clock)}
          onPress={() => onTime(place)}
        />
      </Fragment>
    );
  });
