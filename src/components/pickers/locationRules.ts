import { type ReferenceItem, sameId } from '@/data/lookup';
import { t } from '@/i18n/Translations';
import { without } from '@/tools/lists';
import type { PickerButton, PickerSection } from './picker';

export type RegionKey = 'hk' | 'kln' | 'nt';

interface Region {
  readonly name: string;
  /** The areas of each district, by the district's Chinese name. */
  readonly district: Readonly<Record<string, readonly ReferenceItem[]>>;
}

export type DistrictTable = { readonly key: readonly RegionKey[] } & Readonly<Record<RegionKey, Region>>;

export interface LocationOptions {
  readonly districts: DistrictTable;
  /** The most areas that may be chosen; none or 0 means any number. */
  readonly limit?: number;
  /** Single-area mode: a tap on an area replaces the earlier choice and goes back to the overview. */
  readonly createCase?: boolean;
}

/** The picker while it is open. The screen is told of every new list of areas, with its `districtsOf`. */
export interface LocationState {
  readonly areas: readonly string[];
  /** The district whose areas are listed; without one the overview is shown. */
  readonly district?: string;
  /** The address that a position led to, in this opening or an earlier one. */
  readonly address?: string;
  /** Whether the address was found in this opening. */
  readonly isLocated?: boolean;
  /** The question for a position whose answer is awaited. */
  readonly lookup?: symbol;
}

export interface LocationNotice {
  readonly title: string;
  readonly content: string;
}

export interface LocationOutcome<State = LocationState> {
  readonly state: State;
  readonly notice?: LocationNotice;
}

/** What came of a question for a position. There is no address when the position or its address was not found. */
export interface LocationAnswer {
  readonly isPermitted: boolean;
  readonly address?: string;
}

/** Every district with its areas, region by region. */
const districtRows = (table: DistrictTable): [name: string, areas: readonly ReferenceItem[]][] =>
  table.key.flatMap((region) => Object.entries(table[region].district));

/** The districts that hold at least one of the areas: the list that goes with every selection. */
export const districtsOf = (table: DistrictTable, areas: readonly string[]): string[] => {
  const names = areas.flatMap((area) =>
    districtRows(table)
      .filter(([, rows]) => rows.some((row) => sameId(row.id, area)))
      .map(([name]) => name),
  );
  return [...new Set(names)];
};

const limitNotice = (limit: number): LocationNotice => ({
  title: t('Modal.note'),
  content: t('Modal.max_location_number', { value: limit }),
});

/** A tap ends the wait for a position, whose address would replace what the user has chosen meanwhile. */
export const tapArea = (
  before: LocationState,
  area: string,
  { limit = 0, createCase }: LocationOptions,
): LocationOutcome => {
  const state = { ...before, lookup: undefined };
  if (createCase) return { state: { ...state, areas: [area], district: undefined } };
  if (state.areas.includes(area)) return { state: { ...state, areas: without(state.areas, area) } };
  if (limit > 0 && state.areas.length >= limit) return { state, notice: limitNotice(limit) };
  return { state: { ...state, areas: [...state.areas, area] } };
};

/** Chooses the areas that the address names, as many as the limit allows, in place of the earlier choice. */
const chooseByAddress = (
  state: LocationState,
  address: string,
  { districts, limit = 0 }: LocationOptions,
): LocationOutcome => {
  const named = districtRows(districts)
    .flatMap(([, rows]) => rows)
    .filter((row) => address.includes(row.name))
    .map((row) => row.id);
  return limit > 0 && named.length > limit
    ? { state: { ...state, areas: named.slice(0, limit) }, notice: limitNotice(limit) }
    : { state: { ...state, areas: named } };
};

/** The address remembered from an earlier opening fills an empty selection, except in single-area mode. */
export const recallAddress = (
  state: LocationState,
  address: string,
  options: LocationOptions,
): LocationOutcome => {
  const recalled = { ...state, address };
  if (options.createCase || state.areas.length > 0) return { state: recalled };
  const chosen = chooseByAddress(recalled, address, options);
  return chosen.state.areas.length > 0 ? chosen : { state: recalled };
};

export const forgetAddress = (state: LocationState): LocationState => ({ ...state, address: undefined });

/** A tap on the position row: the address goes, the selection stays until an answer brings another address. */
export const askPosition = (state: LocationState): LocationState & { readonly lookup: symbol } => ({
  ...forgetAddress(state),
  lookup: Symbol('position'),
});

/** `state` is the picker's present state, if it is still open: an answer that nobody awaits any more is dropped. */
export const answerPosition = (
  state: LocationState | undefined,
  lookup: symbol,
  { isPermitted, address }: LocationAnswer,
  options: LocationOptions,
): LocationOutcome<LocationState | undefined> => {
  if (state?.lookup !== lookup) return { state };
  const answered = { ...state, lookup: undefined };
  if (!isPermitted)
    return {
      state: answered,
      notice: { title: t('General.locationerr'), content: t('General.setLocationPer') },
    };
  return address
    ? chooseByAddress({ ...answered, address, isLocated: true }, address, options)
    : { state: answered };
};

/** The position row. In single-area mode an address from an earlier opening is not shown. */
export const positionLabel = (
  { address, isLocated }: LocationState,
  { createCase }: LocationOptions,
): string => (address && (isLocated || !createCase) ? address : t('General.currentLocation'));

/** The overview: a section for each region, a button for each district. */
export const districtSections = (state: LocationState, table: DistrictTable): PickerSection[] => {
  const chosen = districtsOf(table, state.areas);
  return table.key.map((region) => ({
    title: table[region].name,
    buttons: Object.keys(table[region].district).map((name) => ({
      id: name,
      label: name,
      selected: chosen.includes(name),
    })),
  }));
};

export const areaListTitle = ({ limit, createCase }: LocationOptions): string =>
  createCase || limit === 1 ? t('General.selectDistrict') : t('General.selectDistrict') + t('General.multi');

/** The areas of the district that is open. In single-area mode each list opens with nothing chosen. */
export const areaButtons = (
  { district, areas }: LocationState,
  { districts, createCase }: LocationOptions,
): PickerButton[] =>
  districtRows(districts)
    .filter(([name]) => name === district)
    .flatMap(([, rows]) => rows)
    .map(({ id, name }) => ({ id, label: name, selected: !createCase && areas.includes(id) }));
