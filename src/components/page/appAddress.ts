/** What Android's web pages write to name an app: `intent:ADDRESS#Intent;…;end`, with fields like `scheme=…;`. */
const INTENT = /^intent:(.*)#Intent;(?:(.*);)?end;?$/;

const decoded = (text: string): string => {
  try {
    return decodeURIComponent(text);
  } catch {
    return '';
  }
};

/**
 * The address for which the system looks for an app, and the web page to show if there is none. Undefined for a damaged
 * text.
 */
export const readAppAddress = (text: string): { address: string; fallback?: string } | undefined => {
  if (!text.startsWith('intent:')) return { address: text };
  const [isIntent, place = '', fields = ''] = INTENT.exec(text) ?? [];
  if (!isIntent) return undefined;
  const read = (name: string) =>
    fields
      .split(';')
      .find((field) => field.startsWith(`${name}=`))
      ?.slice(name.length + 1);
  const scheme = read('scheme');
  const fallback = decoded(read('S.browser_fallback_url') ?? '');
  return {
    address: scheme ? `${scheme}:${place}` : place,
    fallback: /^https?:/i.test(fallback) ? fallback : undefined,
  };
};
