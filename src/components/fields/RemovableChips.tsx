import { ChoiceGrid } from './ChoiceGrid';

interface RemovableChipsProps<Item> {
  items: readonly Item[];
  nameOf: (item: Item) => string;
  onRemove: (item: Item) => void;
}

/** By what it holds, not by its place: the chip that takes the place of a removed one is another. */
const idOf = (item: unknown): string => JSON.stringify(item);

/** What was chosen; a tap takes it back. */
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
