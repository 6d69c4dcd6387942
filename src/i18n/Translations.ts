import * as StringTableZhHk from './zh_hk';

type TextPath<Table> = {
  [Name in keyof Table & (string | number)]: Table[Name] extends string
    ? `${Name}`
    : `${Name}.${TextPath<Table[Name]>}`;
}[keyof Table & (string | number)];

/** The path to a text, such as `General.confirm`. A key without a text doesn't compile. */
export type TranslationKey = TextPath<typeof StringTableZhHk>;

export type TextParams = Record<string, string | number>;

const tables: Record<string, object> = { zh_hk: StringTableZhHk };

const DEFAULT_LOCALE = 'zh_hk';

export const Translations = { locale: DEFAULT_LOCALE };

const textAt = (table: unknown, key: string): string | undefined => {
  let node = table;
  for (const segment of key.split('.')) {
    if (typeof node !== 'object' || node === null) return undefined;
    node = (node as Record<string, unknown>)[segment];
  }
  return typeof node === 'string' ? node : undefined;
};

const filledText = (key: string, params: TextParams = {}): string => {
  const text = textAt(tables[Translations.locale], key) ?? textAt(tables[DEFAULT_LOCALE], key) ?? `[${key}]`;
  return text.replace(/\{\{(\w+)\}\}/g, (_, name: string) => {
    if (params[name] === undefined) console.error(`The text ${key} got no ${name}`);
    return String(params[name] ?? '');
  });
};

/**
 * Returns the text of a key in the current language. Each `{{name}}` in it is replaced by the parameter of that name.
 */
export const t: (key: TranslationKey, params?: TextParams) => string = filledText;

type KeyUnder<Section extends string, Key = TranslationKey> = Key extends `${Section}.${infer Rest}`
  ? Rest
  : never;

/** Makes a `t` for the keys of one section: `const text = textsOf('Tab2_Tutor.CaseDetail')`. */
export const textsOf =
  <Section extends string>(section: Section) =>
  (key: KeyUnder<Section>, params?: TextParams): string =>
    filledText(`${section}.${key}`, params);
