/** A single value (a text, a number, true or false), a list, or an object, whose fields are single values unless named. */
export type Form = 'value' | readonly [Form] | { readonly [field: string]: Form };

/** Data from outside without whatever isn't in its form; undefined when that is all of it. */
export const inForm = (data: unknown, form: Form): unknown => {
  if (form === 'value') return typeof data === 'object' ? undefined : data;
  if (isList(form))
    return Array.isArray(data)
      ? data.map((entry) => inForm(entry, form[0])).filter((entry) => entry !== undefined)
      : undefined;
  if (typeof data !== 'object' || data === null || Array.isArray(data)) return undefined;
  return Object.fromEntries(
    Object.entries(data).map(([name, value]) => [name, inForm(value, form[name] ?? 'value')]),
  );
};

const isList = (form: Form): form is readonly [Form] => Array.isArray(form);
