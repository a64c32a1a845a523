import type { IncomingMessage, ServerResponse } from 'node:http';
import type { api } from '../src/gateway/api';

type Api = typeof api;
type AnswerOf<Name extends keyof Api> = Awaited<ReturnType<Api[Name]>>;

// The data behind the services is plain JSON, which tests change as they like.
// eslint-disable-next-line @typescript-eslint/no-explicit-any
type Json = any;

/** An operation that isn't described yet takes and gives anything. */
type Described<T> = [keyof T] extends [never] ? Json : T;

/** What the app sends: the last argument of the operation, where that is a record. */
type BodyOf<Name extends keyof Api> =
  Required<Parameters<Api[Name]>> extends [...unknown[], infer Last]
    ? NonNullable<Last> extends string | number | boolean | readonly unknown[]
      ? Json
      : Described<NonNullable<Last>>
    : Json;

type DataOf<Name extends keyof Api> = NonNullable<
  Extract<AnswerOf<Name>, { data?: unknown }>['data']
>;

declare global {
  /** What a handler is called with. */
  interface Call<Body = Json> {
    user: Json;
    state: Json;
    standin: Json;
    params: Json;
    query: Json;
    body: Body;
    bearer: string;
    request: IncomingMessage;
    response: ServerResponse;
  }

  /** The handler of an operation, by its name in the app's `api`. */
  type Answers<Name extends keyof Api, Body = BodyOf<Name>> = (
    call: Call<Body>,
  ) => AnswerOf<Name> | Promise<AnswerOf<Name>>;

  /** A record as the operation answers it, or one of its list, with the employee it belongs to. */
  type Stored<Name extends keyof Api> = (DataOf<Name> extends readonly (infer Item)[]
    ? Item
    : Described<DataOf<Name>>) & { userId?: string };
}
