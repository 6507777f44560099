/** How long before the page goes its requests can end. It may also stay: a download or a mail link asks for a page, too. */
const MAX_DELAY_MS = 1000;

let endsUntil = -Infinity;

if (typeof window !== 'undefined') {
  // Firefox ends the requests after the first of these events, Chromium after the second.
  window.addEventListener('beforeunload', () => (endsUntil = performance.now() + MAX_DELAY_MS));
  window.addEventListener('pagehide', () => (endsUntil = Infinity));
  window.addEventListener('pageshow', () => (endsUntil = -Infinity));
}

/** Whether the user is reloading or leaving the page. Its requests then fail without a fault. */
export const isPageEnding = (): boolean => performance.now() < endsUntil;
