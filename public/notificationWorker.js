// Mobile browsers show notifications only through a service worker. This one handles presses and caches nothing.
self.addEventListener('notificationclick', (event) => {
  event.notification.close();
  event.waitUntil(openApp(event.notification.data));
});

async function openApp(pressedNotification) {
  const [tab] = await self.clients.matchAll({ type: 'window', includeUncontrolled: true });
  if (!tab) return self.clients.openWindow('/');
  tab.postMessage({ pressedNotification });
  return tab.focus();
}
