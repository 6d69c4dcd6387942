/** Copies the named fields of a record, in this order. */
export const pick = <Source extends object, Field extends keyof Source>(
  source: Source,
  ...fields: Field[]
): Pick<Source, Field> =>
  Object.fromEntries(fields.map((field) => [field, source[field]])) as Pick<Source, Field>;
