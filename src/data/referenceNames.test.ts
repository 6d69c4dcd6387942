/*
 * Walks through the exported tables of three data modules and checks that each row has a usable
 * name and can be found by its id.
 */
import { expect, it } from 'vitest';
import { feeData } from './feeTables';
import { levelData } from './levels';
import { lookup, type ReferenceItem } from './lookup';
import { profileOptionData } from './profileOptions';

const isTable = (entry: [string, unknown]): entry is [string, ReferenceItem[]] => Array.isArray(entry[1]);

const tables = Object.entries<unknown>({ ...levelData, ...feeData, ...profileOptionData }).filter(isTable);

it.each(tables)('%s finds each row by its id and names it', (_, table) => {
  for (const row of table) {
    // An empty name fails, and so does one beginning with a square bracket.
    expect(row.name, String(row.id)).toMatch(/^[^[]/);
    expect(lookup(table, row.id, 'name')).toBe(row.name);
  }
});
