import { resolveAllServices } from '../../container/LumetraDependencyContainer';
import type { Services } from '../../container/Services';

export type HandlerTable<Handler> = ReadonlyMap<string, Handler>;

type HandlerToken = 'ICommandHandler' | 'IAsyncCommandHandler' | 'IQueryExecutor' | 'IAsyncQueryExecutor';

/** Builds every handler bound to the token. Of two with the same identifier the later one is used. */
export const handlersByIdentifier = <Token extends HandlerToken>(
  token: Token,
): HandlerTable<Services[Token]> =>
  new Map(resolveAllServices(token).map((handler) => [handler.identifier, handler]));
