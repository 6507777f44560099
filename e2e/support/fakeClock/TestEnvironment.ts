import { type ChildProcess, fork, type Serializable } from 'node:child_process';
import { once } from 'node:events';

import type { TelemetryBatch } from '@orlenta/contract';
import { expect, type Page, type Request } from '@playwright/test';

/** Longer than the delay before crash reports are sent, and shorter than a request's timeout. */
const PAUSE_AFTER_MS = 10_000;
/** A response can lead to the next request, so one moment without requests is not enough. */
const IDLE_MS = 150;

async function ask(server: ChildProcess, message: Serializable): Promise<string> {
  server.send(message);
  const [answer] = await once(server, 'message');
  return answer;
}

const timeOf = (page: Page) => page.evaluate(() => Date.now());

/** A back end of its own and the devices that use it, all on one fake clock. */
export class TestEnvironment {
  private readonly devices: Page[] = [];
  private readonly openRequests = new Set<Request>();
  private lastResponseTime = 0;

  private constructor(
    private readonly server: ChildProcess,
    private readonly url: string,
    private readonly startTime: number,
  ) {}

  static async start(time: Date, remoteConfig: object): Promise<TestEnvironment> {
    const server = fork('e2e/support/fakeClock/serve.mts', { execArgv: ['--import', 'tsx'] });
    return new TestEnvironment(
      server,
      await ask(server, { time: time.getTime(), remoteConfig }),
      time.getTime(),
    );
  }

  async stop(): Promise<void> {
    this.server.disconnect();
    await once(this.server, 'exit');
  }

  /** Opens the app on a new device. Returns a list that collects its console errors, exceptions and crash reports. */
  async addDevice(page: Page): Promise<string[]> {
    const faults: string[] = [];
    page.on('pageerror', (error) => faults.push(`Exception: ${error.stack}`));
    page.on('console', (message) => {
      if (message.type() === 'error') faults.push(`Console: ${message.text()} ${message.location().url}`);
    });
    page.on('request', (request) => {
      this.openRequests.add(request);
      if (!request.url().endsWith('/api/v1/telemetry')) return;
      const { crashReports } = request.postDataJSON() as TelemetryBatch;
      faults.push(...crashReports.map(({ tag, message }) => `Crash report: ${tag}: ${message}`));
    });
    page.on('requestfinished', this.onRequestEnded);
    page.on('requestfailed', this.onRequestEnded);

    const [firstDevice] = this.devices;
    await page.clock.install({ time: firstDevice ? await timeOf(firstDevice) : this.startTime });
    await page.addInitScript(`if (window === top) localStorage.skipSplash = 'true'`);
    await page.goto(this.url);
    this.devices.push(page);
    return faults;
  }

  /** Pauses the devices first: a request on its way would time out, or arrive with a token that has just expired. */
  async skipTo(time: Date): Promise<void> {
    for (const page of this.devices) await page.clock.pauseAt((await timeOf(page)) + PAUSE_AFTER_MS);
    this.lastResponseTime = Date.now();
    const isIdle = () => this.openRequests.size === 0 && Date.now() - this.lastResponseTime > IDLE_MS;
    await expect.poll(isIdle, { intervals: [50] }).toBe(true);
    await ask(this.server, time.getTime());
    for (const page of this.devices) {
      await page.clock.pauseAt(time);
      await page.clock.resume();
    }
  }

  private readonly onRequestEnded = (request: Request) => {
    this.openRequests.delete(request);
    this.lastResponseTime = Date.now();
  };
}
