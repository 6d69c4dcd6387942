/*
 * Lets the user tick weekdays in a sheet and turns the chosen ids into a short text. Ticks go into
 * a local draft that reaches the parent on confirmation.
 */
import { type Ref, useState } from 'react';
import { type ModalHandle, useModalHandle } from '@/components/layers/useModalHandle';
import { OptionRow } from '@/components/sheets/OptionRow';
import { Sheet, SheetWord } from '@/components/sheets/Sheet';
import { t } from '@/i18n/Translations';
import { toggled } from '@/tools/lists';
import { ROW_HEIGHT, RowList } from '../RowList';

/**
 * Ids run from 1 to 7 in this order. Each key must exist under both `ModalConfirmCase` and
 * `ModalWeekDay` in the translations.
 */
const DAYS = (['mon', 'tue', 'wed', 'thu', 'fri', 'sat', 'sun'] as const).map((key, place) => ({
  key,
  id: place + 1,
}));

/** For example "星期一四"; undefined when no weekday is chosen. */
export const getWeekDayName = (ids: readonly number[]): string | undefined => {
  // Filtering DAYS instead of mapping `ids` keeps the week's order: [4, 1] still names Monday
  // before Thursday.
  const names = DAYS.filter(({ id }) => ids.includes(id)).map(({ key }) => t(`ModalConfirmCase.${key}`));
  return names.length > 0 ? t('ModalConfirmCase.week') + names.join('') : undefined;
};

interface ModalWeekDayProps {
  /** From 1 for Monday to 7 for Sunday. */
  value: readonly number[];
  setValue: (ids: readonly number[]) => void;
  ref?: Ref<ModalHandle>;
}

export const ModalWeekDay = ({ value, setValue, ref }: ModalWeekDayProps) => {
  const [chosen, setChosen] = useState(value);
  // Each opening copies `value` again, so ticks left by a cancelled visit disappear.
  const [isOpen, closeModal] = useModalHandle(ref, () => setChosen(value));
  const select = (id: number) => setChosen(toggled(chosen, id));
  // An empty choice is passed on too, which clears the weekdays.
  const confirmed = () => {
    closeModal();
    setValue(chosen);
  };
  return (
    <Sheet
      isVisible={isOpen}
      cancel={closeModal}
      title={t('ModalWeekDay.selected')}
      left={<SheetWord text={t('General.cancel')} onPress={closeModal} />}
      right={<SheetWord text={t('General.confirm2')} onPress={confirmed} />}
    >
      <RowList>
        {DAYS.map(({ id, key }) => (
          <OptionRow
            key={id}
            role="checkbox"
            height={ROW_HEIGHT}
            label={t(`ModalWeekDay.${key}`)}
            isChosen={chosen.includes(id)}
            onPress={() => select(id)}
          />
        ))}
      </RowList>
    </Sheet>
  );
};
