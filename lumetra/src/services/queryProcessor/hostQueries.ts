import { Query } from './Query';

/** Questions of the design system that only the host app can answer: it brings their executors. */

/** The name of the route on the screen, empty when there is none. Answered at once. */
export class GetCurrentRouteNameQuery extends Query<string> {
  readonly identifier = 'GetCurrentRouteNameQuery';
}

/** The root navigation handle. Answered at once. */
export class GetNavigationRefQuery extends Query<unknown> {
  readonly identifier = 'GetNavigationRefQuery';
}

/** The time zone that the server knows for the user; nothing when it could not be asked. */
export class GetUserTimezoneQuery extends Query<string | undefined> {
  readonly identifier = 'GetUserTimezoneQuery';
}
