import { ignoreDoublePress } from '../doublePress';

const listeners = new Set<(link: string) => void>();

// Read before the navigation starts, which replaces the address by that of the first screen.
const { pathname = '/', search = '' } = globalThis.location ?? {};

/** The URL that the page was opened with, as a link of the app's scheme; null for the root page. */
export async function getInitialLink(scheme: string): Promise<string | null> {
  const path = pathname.replace(/^\/+|\/+$/g, '');
  return path ? scheme + path + search : null;
}

/** After a reload, a page opens its address again. */
export const markLinkFollowed = (_link: string): void => {};
export const forgetFollowedLinks = (): void => {};

/** Links of the app's own scheme that the app opens. Returns an unsubscribe function. */
export function onLink(listener: (link: string) => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** Safari 16 lacks `URL.canParse`. */
function isAddress(text: string): boolean {
  try {
    return Boolean(new URL(text));
  } catch {
    return false;
  }
}

/** A page can't tell whether an app for another scheme is installed. */
export const canOpenLink = async (link: string): Promise<boolean> =>
  /^(https?|mailto|tel):/i.test(link) && isAddress(link);

/** Opens any address; one of the app's own scheme comes back through `onLink`. */
export async function openLink(link: string): Promise<void> {
  // Another tab or app opens, but a second press can come before it covers this page.
  ignoreDoublePress();
  const { protocol } = new URL(link, globalThis.location?.href);
  if (protocol === 'http:' || protocol === 'https:') {
    window.open(link, '_blank', 'noopener');
  } else if (protocol === 'mailto:' || protocol === 'tel:') {
    window.location.assign(link);
  } else {
    listeners.forEach((listener) => listener(link));
  }
}
