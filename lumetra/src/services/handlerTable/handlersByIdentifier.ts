import { resolveAllServices } from '../../container/LumetraDependencyContainer';

export type HandlerTable<Handler> = ReadonlyMap<string, Handler>;

/**
 * Builds every handler bound to the token. Of two with the same identifier the later one serves. The app binds a
 * handler that may fail to build as a factory that then gives nothing.
 */
export function handlersByIdentifier<Handler extends { readonly identifier: string }>(
  token: string,
): HandlerTable<Handler> {
  const handlers = resolveAllServices<Handler | undefined>(token).filter((handler) => handler !== undefined);
  return new Map(handlers.map((handler) => [handler.identifier, handler]));
}
