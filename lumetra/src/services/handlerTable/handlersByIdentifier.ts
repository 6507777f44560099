import { resolveAllServices } from '../../container/LumetraDependencyContainer';

export type HandlerTable<Handler> = ReadonlyMap<string, Handler>;

/** Builds every handler bound to the token. Of two with the same identifier the later one serves. */
export function handlersByIdentifier<Handler extends { readonly identifier: string }>(
  token: string,
): HandlerTable<Handler> {
  return new Map(resolveAllServices<Handler>(token).map((handler) => [handler.identifier, handler]));
}
