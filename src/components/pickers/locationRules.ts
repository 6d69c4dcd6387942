import { type ReferenceItem, sameId } from '@/data/lookup';
import { t } from '@/i18n/Translations';
import { without } from '@/tools/lists';
import type { PickerButton, PickerSection } from './picker';

export type RegionKey = 'hk' | 'kln' | 'nt';

interface Region {
  readonly name: string;
  /** The areas of each district, by its Chinese name. */
  readonly district: Readonly<Record<string, readonly ReferenceItem[]>>;
}

export type DistrictTable = { readonly key: readonly RegionKey[] } & Readonly<Record<RegionKey, Region>>;

export interface LocationOptions {
  readonly districts: DistrictTable;
  /** How many areas can be chosen. Undefined or 0 means any number. */
  readonly limit?: number;
  /** Only one area can be chosen: a tap replaces the last choice and returns to the overview. */
  readonly createCase?: boolean;
}

/** The state of the open picker. Each new list of areas is reported to the page, with its `districtsOf`. */
export interface LocationState {
  readonly areas: readonly string[];
  /** The district whose areas are shown. Undefined in the overview. */
  readonly district?: string;
  /** The address found for the phone's position, now or at an earlier opening. */
  readonly address?: string;
  /** True if the address was found since the picker was opened. */
  readonly isLocated?: boolean;
  /** Identifies the search for the position that is under way. */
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

/** The result of a search for the position. `address` is missing if the position or its address wasn't found. */
export interface LocationAnswer {
  readonly isPermitted: boolean;
  readonly address?: string;
}

/** All districts with their areas, sorted by region. */
const districtRows = (table: DistrictTable): [name: string, areas: readonly ReferenceItem[]][] =>
  table.key.flatMap((region) => Object.entries(table[region].district));

/** The districts that contain at least one of the areas. */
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

/** A tap on an area. It ends a search for the position, whose result would replace what the user has just chosen. */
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

/** Replaces the choice by the areas named in the address, as many as the limit allows. */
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

/** Chooses areas by the address of an earlier opening, if none are chosen yet. Not if only one area can be chosen. */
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

/**
 * A tap on the row for the position. The old address is removed; the chosen areas stay until a new address is found.
 */
export const askPosition = (state: LocationState): LocationState & { readonly lookup: symbol } => ({
  ...forgetAddress(state),
  lookup: Symbol('position'),
});

/**
 * Takes over the result of a search for the position. `state` is the present state, or undefined if the picker is
 * closed. The result of an old search is dropped.
 */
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

/**
 * The text on the row for the position. If only one area can be chosen, the address of an earlier opening isn't shown.
 */
export const positionLabel = (
  { address, isLocated }: LocationState,
  { createCase }: LocationOptions,
): string => (address && (isLocated || !createCase) ? address : t('General.currentLocation'));

/** The overview, with a section for each region and a button for each district. */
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

/** The areas of the open district. If only one area can be chosen, none is shown as chosen. */
export const areaButtons = (
  { district, areas }: LocationState,
  { districts, createCase }: LocationOptions,
): PickerButton[] =>
  districtRows(districts)
    .filter(([name]) => name === district)
    .flatMap(([, rows]) => rows)
    .map(({ id, name }) => ({ id, label: name, selected: !createCase && areas.includes(id) }));
