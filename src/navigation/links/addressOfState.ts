import { dayOf } from '@orlenta/contract';
import type { InitialState } from '@react-navigation/native';

import { type ScreenName, Screens } from '#/constants/AppConstantsIndex';

import { dateParam } from '../linkParams';
import { INTERNAL_PARAMS } from './internalParams';

/** Routes without a URL of their own; the address bar shows their parent route. */
const WITHOUT_ADDRESS: readonly string[] = [
  Screens.ACTIVE_STACK,
  Screens.DEVELOPER_MENU,
  Screens.SHARED_ELEMENT_STACK,
  Screens.INTERNAL_TAB,
  // Steps inside the logging stack
  Screens.HABIT_SELECTION,
  Screens.ADD_HABIT,
  Screens.CUSTOM_HABIT,
  Screens.TODAY_MOOD_SCREEN,
  Screens.FEELING_SELECTION_SCREEN,
  Screens.NOTE_PREVIEW_SCREEN,
  Screens.NOTIFICATION_PREFERENCES_MODAL,
];

const pathOf = (name: string): string =>
  (name === Screens.DISCOVER_SHARED_ELEMENTS_SCREEN ? Screens.DISCOVER : (name as ScreenName)).toLowerCase();

/** Only primitive parameters go into the URL. `deepLinkSource` is internal and left out. */
function queryOf(params: object = {}): string {
  const texts = Object.entries(params).filter(
    ([name, value]) =>
      name !== 'deepLinkSource' &&
      !INTERNAL_PARAMS.includes(name) &&
      ['string', 'number', 'boolean'].includes(typeof value),
  );
  return texts.length > 0
    ? `?${new URLSearchParams(texts.map(([name, value]) => [name, String(value)]))}`
    : '';
}

/** A browser can load the address again on another day, when today is no longer the chosen one. */
function isChosenDay(name: string, selectedDate: unknown): boolean {
  // The journal only scrolls to the day, such as that of a reflection which was just saved.
  if (name === Screens.CALENDAR) return false;
  const date = dateParam(selectedDate);
  return date !== undefined && dayOf(date) !== dayOf(new Date());
}

/** What the browser's address bar shows: enough to open the same screen again after a reload. */
export function addressOfState(state: InitialState): string {
  const route = state.routes[state.index ?? state.routes.length - 1];
  const deeper = route?.state && addressOfState(route.state);
  if (!route || (deeper && deeper !== '/')) return deeper || '/';
  // A category's list can't be part of an address, so a reload opens the feed instead of an empty category.
  if (route.name === Screens.DISCOVER_CATEGORY_DETAIL_LIST_SCREEN) return `/${pathOf(Screens.DISCOVER)}`;
  if (WITHOUT_ADDRESS.includes(route.name)) return '/';
  // The parameters of a flow hold those of its first step.
  const flow: { params?: object; selectedDate?: unknown } = { ...route.params };
  const { selectedDate, ...params } = { ...flow, ...flow.params };
  const day = isChosenDay(route.name, selectedDate) ? { selectedDate } : {};
  return `/${pathOf(route.name)}${queryOf({ ...params, ...day })}`;
}
