import { type ScreenName, Screens } from '#/constants/AppConstantsIndex';
import { resolveService } from '#/services/serviceLocator';

/** A text, or a list of texts when the link repeats the name. */
export type LinkParams = Record<string, string | string[]>;

export interface ParsedLink {
  screen: ScreenName;
  params?: LinkParams;
}

/** Links of the attribution service carry the app's own link as a parameter. */
const ATTRIBUTION_REDIRECT = 'AF';

const isScreen = (name: string): name is ScreenName => Object.hasOwn(Screens, name);

/** A link without its parameters. They may hold a code or an address, which must not reach reports. */
export const withoutParams = (link: string): string => link.split(/[?#]/)[0] ?? '';

function paramsOf(query: string): LinkParams | undefined {
  const entries = new Map<string, string | string[]>();
  new URLSearchParams(query).forEach((value, name) => {
    const earlier = entries.get(name);
    entries.set(name, earlier === undefined ? value : [earlier, value].flat());
  });
  return entries.size > 0 ? Object.fromEntries(entries) : undefined;
}

/**
 * Turns links of the app's scheme into routes and back.
 *
 * @example
 * new DeepLink('velora.habit://').parse('velora.habit://calendar?tab=journal');
 * // { screen: 'CALENDAR', params: { tab: 'journal' } }
 */
export class DeepLink {
  constructor(private readonly fallbackUrl: string) {}

  parse(url: string): ParsedLink | undefined {
    const [address = '', ...query] = url.split('?');
    const path = address.split('#')[0]?.split(this.fallbackUrl)[1]?.toUpperCase();
    const params = paramsOf(query.join('?').split('#')[0] ?? '');

    if (path === ATTRIBUTION_REDIRECT) return this.parse([params?.deep_link_value ?? ''].flat()[0] ?? '');
    if (path !== undefined && isScreen(path)) return params ? { screen: path, params } : { screen: path };

    resolveService('ICrashlyticsService').recordError(
      new Error(`Cannot parse deepLink: ${withoutParams(url)}`),
      'DeepLink.parse',
    );
    return undefined;
  }

  stringify({ screen, params = {} }: Partial<ParsedLink>): string {
    const query = new URLSearchParams();
    Object.entries(params).forEach(([name, value]) =>
      [value].flat().forEach((text) => query.append(name, text)),
    );
    const written = query.toString();
    return `${this.fallbackUrl}${screen?.toLowerCase() ?? ''}${written && `?${written}`}`;
  }
}
