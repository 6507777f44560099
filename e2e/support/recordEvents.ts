import type { TelemetryBatch } from '@orlenta/contract';
import type { Page } from '@playwright/test';

/** Collects the analytics events that the page sends under matching names, each as its name and its parameters. */
export function recordEvents(page: Page, names: RegExp): Record<string, unknown>[] {
  const recorded: Record<string, unknown>[] = [];
  const seen = new Set<string>();
  page.on('request', (request) => {
    if (!request.url().endsWith('/api/v1/telemetry')) return;
    for (const { name, channel, date, parameters } of (request.postDataJSON() as TelemetryBatch).events) {
      // An event is sent once for each of its channels, and again if a reload interrupts its request.
      if (channel !== 'firebase' || !names.test(name) || seen.has(name + date)) continue;
      seen.add(name + date);
      recorded.push({ name, ...parameters });
    }
  });
  return recorded;
}
