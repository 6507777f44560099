import { resolveList } from './resolveList';

export type HandlerTable<Handler> = ReadonlyMap<string, Handler>;

/** Builds every handler bound to the token. Of two with the same identifier the later one serves. */
export const handlersByIdentifier = <Handler extends { readonly identifier: string }>(
  token: string,
): HandlerTable<Handler> =>
  new Map(resolveList<Handler>(token).map((handler) => [handler.identifier, handler]));
