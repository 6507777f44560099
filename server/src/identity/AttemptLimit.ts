import { RequestError } from '../http/RequestError';

const WINDOW = 15 * 60 * 1000;

/** Counts attempts by name within the last quarter of an hour. */
class Counter {
  private readonly attempts = new Map<string, number[]>();

  constructor(private readonly most: number) {}

  begin(name: string): () => void {
    const now = Date.now();
    this.dropBefore(now - WINDOW);
    const recent = this.attempts.get(name) ?? [];
    if (recent.length >= this.most) throw new RequestError('TOO_MANY_ATTEMPTS');
    recent.push(now);
    this.attempts.set(name, recent);
    return () => void recent.pop();
  }

  forget(name: string): void {
    this.attempts.delete(name);
  }

  private dropBefore(time: number): void {
    for (const [name, times] of this.attempts) {
      while (times[0] !== undefined && times[0] <= time) times.shift();
      if (times.length === 0) this.attempts.delete(name);
    }
  }
}

/** How often somebody may try, from one network address and with one e-mail address. */
export class AttemptLimit {
  private readonly fromNetwork = new Counter(50);
  private readonly withEmail = new Counter(10);

  /** Counts before the outcome is known, so that a hundred attempts at once are a hundred. Call the result to take it back. */
  begin(networkAddress: string, email: string): () => void {
    const takeBacks = [this.fromNetwork.begin(networkAddress), this.withEmail.begin(email.toLowerCase())];
    return () => takeBacks.forEach((takeBack) => takeBack());
  }

  forgive(email: string): void {
    this.withEmail.forget(email.toLowerCase());
  }
}
