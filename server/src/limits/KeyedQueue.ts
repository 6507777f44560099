import { RequestError } from '../http/RequestError';

const MAX_WAITING = 500;

/** Runs only a few tasks of each key at once, in order, so that one caller cannot crowd out the others. */
export class KeyedQueue {
  private readonly queues = new Map<string, { running: number; waiting: (() => void)[] }>();

  constructor(
    private readonly maxRunning: number,
    private readonly maxWaiting = MAX_WAITING,
  ) {}

  /** Waits for a free slot. Call the result exactly once to release it. */
  async enter(key: string): Promise<() => void> {
    const queue = this.queues.get(key) ?? { running: 0, waiting: [] };
    this.queues.set(key, queue);
    if (queue.waiting.length >= this.maxWaiting) throw new RequestError('TOO_MANY_REQUESTS');
    if (queue.running < this.maxRunning) queue.running++;
    else await new Promise<void>((resolve) => queue.waiting.push(resolve));
    return () => {
      const next = queue.waiting.shift();
      if (next) next();
      else if (--queue.running === 0) this.queues.delete(key);
    };
  }

  async run<Result>(key: string, task: () => Promise<Result>): Promise<Result> {
    const leave = await this.enter(key);
    return task().finally(leave);
  }
}
