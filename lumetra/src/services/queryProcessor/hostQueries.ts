import { Query } from './Query';

/** Queries of the design system whose executors the host app registers. */

/** The current route name, empty when there is none. Synchronous. */
export class GetCurrentRouteNameQuery extends Query<string> {
  readonly identifier = 'GetCurrentRouteNameQuery';
}

/** The root navigation ref. Synchronous. */
export class GetNavigationRefQuery extends Query<unknown> {
  readonly identifier = 'GetNavigationRefQuery';
}

/** The user's time zone on the server; undefined when the request fails. */
export class GetUserTimezoneQuery extends Query<string | undefined> {
  readonly identifier = 'GetUserTimezoneQuery';
}
