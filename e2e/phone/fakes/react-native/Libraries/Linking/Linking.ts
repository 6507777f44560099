type Listener = (event: { url: string }) => void;

const listeners = new Set<Listener>();

/** The link that launches the app, and those that the app has handed to the system. */
export const links = { initial: null as string | null, opened: [] as string[] };

/** A link arrives while the app runs. */
export const openLink = (url: string) => listeners.forEach((listener) => listener({ url }));

export default {
  getInitialURL: async () => links.initial,
  canOpenURL: async () => true,
  async openURL(url: string) {
    links.opened.push(url);
    if (url.startsWith('velora.habit')) openLink(url);
  },
  openSettings: async () => void links.opened.push('app-settings:'),
  addEventListener(_type: 'url', listener: Listener) {
    listeners.add(listener);
    return { remove: () => listeners.delete(listener) };
  },
};
