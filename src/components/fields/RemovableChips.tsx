import { ChoiceGrid } from './ChoiceGrid';

interface RemovableChipsProps<Item> {
  items: readonly Item[];
  nameOf: (item: Item) => string;
  onRemove: (item: Item) => void;
}

/**
 * The React key of a chip, made from its item. With the place as key, the next chip would take over the state of a
 * removed one.
 */
const idOf = (item: unknown): string => JSON.stringify(item);

/** The chosen items. A tap removes one. */
export const RemovableChips = <Item,>({ items, nameOf, onRemove }: RemovableChipsProps<Item>) =>
  items.length > 0 && (
    <ChoiceGrid
      role="button"
      choices={items.map((item) => ({ id: idOf(item), label: `${nameOf(item)} ✗`, selected: true }))}
      onPress={({ id }) => {
        const item = items.find((each) => idOf(each) === id);
        if (item !== undefined) onRemove(item);
      }}
    />
  );
