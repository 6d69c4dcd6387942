import { ChoiceGrid } from './ChoiceGrid';

interface RemovableChipsProps<Item> {
  items: readonly Item[];
  nameOf: (item: Item) => string;
  onRemove: (item: Item) => void;
}

/** What was chosen; a tap takes it back. */
export const RemovableChips = <Item,>({ items, nameOf, onRemove }: RemovableChipsProps<Item>) =>
  items.length > 0 && (
    <ChoiceGrid
      role="button"
      choices={items.map((item, index) => ({
        id: String(index),
        label: `${nameOf(item)} ✗`,
        selected: true,
      }))}
      onPress={({ id }) => {
        const item = items[Number(id)];
        if (item !== undefined) onRemove(item);
      }}
    />
  );
