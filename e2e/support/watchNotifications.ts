import type { BrowserContext } from '@playwright/test';

/** Replaces the browser's Notification API, which a headless browser refuses. Returns what all tabs have shown. */
export async function watchNotifications(context: BrowserContext, answer: NotificationPermission) {
  const shown: string[] = [];
  await context.exposeFunction('reportNotification', (text: string) => shown.push(text));
  await context.addInitScript(`
    window.Notification = class {
      static get permission() { return localStorage.permission ?? 'default'; }
      static async requestPermission() { return (localStorage.permission = '${answer}'); }
      constructor(title, { body }) { reportNotification(title + ': ' + body); }
      close() {}
    };`);
  return shown;
}
