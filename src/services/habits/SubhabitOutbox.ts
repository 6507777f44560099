import { type CalendarDay, dayOf, startOfDay } from '@orlenta/contract';
import { randomId } from '@orlenta/platform';

import { UpdateSubHabitCompletionStatusCommand } from '#/services/cqrs/CommandsIndex';
import { resolveService } from '#/services/serviceLocator';

interface Tick {
  subhabitId: string;
  completionDate: string;
  isCompleted: boolean;
}

interface StoredTick extends Tick {
  /** After a change of time zone, the timestamp can fall on an adjacent day. */
  day: CalendarDay;
}

interface Batch {
  /** Given at the first attempt to send. From then on the batch never changes. */
  idempotencyKey?: string;
  ticks: StoredTick[];
}

declare module '@orlenta/lumetra' {
  interface StoredEntries {
    SubhabitOutbox: { userId?: string; batches: Batch[] };
  }
}

/** The tick as it is sent, with a timestamp that falls on its day in the present time zone. */
function toRequest({ day, ...tick }: StoredTick): Tick {
  return dayOf(tick.completionDate) === day
    ? tick
    : { ...tick, completionDate: startOfDay(day).toISOString() };
}

/** Sub-task ticks that the server has not confirmed. They are stored on the device, so a reload loses none. */
export class SubhabitOutbox {
  /** Shared by all sheets, so that batches go out one after another. */
  private static sending: Promise<unknown> = Promise.resolve();

  private readonly storage = resolveService('IDeviceStorage');
  private readonly identityApi = resolveService('IdentityApiService');
  private readonly commandBus = resolveService('ICommandBus');

  /** A second tick of the same sub-task on the same day cancels the first, unless that has been sent. */
  add(tick: Tick): void {
    const batches = this.read();
    const ticks = batches.find(({ idempotencyKey }) => !idempotencyKey)?.ticks ?? [];
    const day = dayOf(tick.completionDate);
    const others = ticks.filter((other) => other.subhabitId !== tick.subhabitId || other.day !== day);
    const unsent = { ticks: others.length < ticks.length ? others : [...ticks, { ...tick, day }] };
    this.write([...batches.filter(({ idempotencyKey }) => idempotencyKey), unsent]);
  }

  /** Whether each sub-task with a waiting tick on that day is completed, by its id. */
  statesOn(day: CalendarDay): Map<string, boolean> {
    const ticks = this.read().flatMap(({ ticks }) => ticks.filter((tick) => tick.day === day));
    return new Map(ticks.map(({ subhabitId, isCompleted }) => [subhabitId, isCompleted]));
  }

  /** Sends all batches in order. Resolves to the command that failed, if one did. */
  flush(): Promise<UpdateSubHabitCompletionStatusCommand | undefined> {
    if (this.read().length === 0) return Promise.resolve(undefined);
    this.write(this.read().map((batch) => ({ idempotencyKey: randomId(), ...batch })));
    const sending = SubhabitOutbox.sending.then(() => this.sendBatches());
    SubhabitOutbox.sending = sending.catch(() => {});
    return sending;
  }

  private async sendBatches() {
    for (const { idempotencyKey, ticks } of this.read()) {
      if (!idempotencyKey) continue;
      const command = new UpdateSubHabitCompletionStatusCommand(ticks.map(toRequest), idempotencyKey);
      await this.commandBus.sendAsync(command);
      if (command.result || command.isRejected)
        this.write(this.read().filter((batch) => batch.idempotencyKey !== idempotencyKey));
      if (!command.result) return command;
    }
    return undefined;
  }

  private read(): Batch[] {
    const stored = this.storage.getItem('SubhabitOutbox');
    const { userId, guestId } = this.identityApi.getCredentials() ?? {};
    // A batch can be answered just after the guest has taken everything along into an account.
    const isOwn = stored?.userId === userId || (guestId !== undefined && stored?.userId === guestId);
    return stored && isOwn ? stored.batches : [];
  }

  private write(batches: Batch[]): void {
    const userId = this.identityApi.getCredentials()?.userId;
    this.storage.setItem('SubhabitOutbox', {
      userId,
      batches: batches.filter(({ ticks }) => ticks.length > 0),
    });
  }
}
