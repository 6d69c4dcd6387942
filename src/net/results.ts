import type { Failure } from './failureText';

/** The result of one or several requests. An `Outcome` of `ask()` is one too. */
export type Result<Value> = { kind: 'done'; value: Value } | Failure;

/** True if the request was sent but got no reply, so that the server may have acted on it. */
export const isReplyLost = (result: Result<unknown>): boolean =>
  result.kind === 'noConnection' && !result.neverLeft;

export const done = <Value>(value: Value): Result<Value> => ({ kind: 'done', value });

export const mapResult = <Value, Mapped>(
  result: Result<Value>,
  map: (value: Value) => Mapped,
): Result<Mapped> => (result.kind === 'done' ? done(map(result.value)) : result);

/** The rows of a reply. Some services send a text instead of an empty list. */
export const rowsOf = <Row>(result: Result<Row[]>): Result<Row[]> =>
  mapResult(result, (rows) => (Array.isArray(rows) ? rows : []));

/** For a service that says "there is none" with a refusal: these codes give an empty list. */
export const orEmpty = <Row>(result: Result<Row[]>, ...codes: number[]): Result<Row[]> =>
  result.kind === 'refused' && codes.includes(result.code) ? done([]) : result;

/** Waits for several requests. Returns all their values, or the first failure. */
export const allDone = async <Values extends unknown[]>(
  ...asked: { [Place in keyof Values]: Promise<Result<Values[Place]>> }
): Promise<Result<Values>> => {
  const values: unknown[] = [];
  for (const result of await Promise.all<Result<unknown>>(asked)) {
    if (result.kind !== 'done') return result;
    values.push(result.value);
  }
  return done(values as Values);
};
