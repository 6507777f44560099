/** A network or an account. */
interface Caller {
  running: number;
  /** The caller with the lowest comes next. It grows by what each of his requests costs. */
  turn: number;
  /** For a network: the turn of the account that was let in last. */
  currentTurn: number;
}

interface Waiting {
  network: Caller;
  account: Caller;
  isGone: () => boolean;
  start: () => void;
}

/** Of a large request. A small one costs 1. */
export const MAX_COST = 10;
/** Far more than can wait at once. */
const MAX_RECENT = 20_000;

/** Sets an entry of the latest ones, and drops the oldest. */
export function setRecent<Value>(recent: Map<string, Value>, key: string, value: Value): void {
  recent.delete(key);
  recent.set(key, value);
  const [oldest] = recent.keys();
  if (recent.size > MAX_RECENT) recent.delete(oldest!);
}

const isBefore = (one: Waiting, other: Waiting) =>
  one.network.turn < other.network.turn ||
  (one.network === other.network && one.account.turn < other.account.turn);

/**
 * Lets a few requests in at once, and one of each account; the others wait. The networks take turns, and so do the accounts of a network. After a
 * small request the next turn comes sooner than after a large one.
 */
export class Gate {
  private readonly callers = new Map<string, Caller>();
  private readonly waiting = new Set<Waiting>();
  private running = 0;
  private currentTurn = 0;

  constructor(
    private readonly maxRunning: number,
    private readonly maxOfNetwork: number,
  ) {}

  /**
   * Waits for a place and returns how to leave it, with what the request has cost. A request that `isGone` by then is
   * dropped.
   */
  async enter(
    networkKey: string,
    accountKey: string,
    isGone: () => boolean,
  ): Promise<(cost: number) => void> {
    const network = this.find(networkKey, this.currentTurn, this.currentTurn);
    const account = this.find(`${networkKey} ${accountKey}`, network.currentTurn);
    await new Promise<void>((start) => {
      this.waiting.add({ network, account, isGone, start });
      this.letIn();
    });
    let hasLeft = false;
    return (cost) => {
      if (hasLeft) return;
      hasLeft = true;
      this.running--;
      network.running--;
      account.running--;
      network.turn += cost;
      account.turn += cost;
      // Also while only new networks are let in, which all begin here: the others must get their turns too.
      this.currentTurn += cost / (this.waiting.size + 1);
      this.letIn();
    };
  }

  /**
   * Whoever was away for a while comes before the others, but has no more turns to catch up on. A network that was never
   * here does not: one person can have thousands of them.
   */
  private find(key: string, currentTurn: number, firstTurn = 0): Caller {
    const caller = this.callers.get(key) ?? { running: 0, turn: firstTurn, currentTurn: 0 };
    caller.turn = Math.max(caller.turn, currentTurn - MAX_COST);
    setRecent(this.callers, key, caller);
    return caller;
  }

  private letIn(): void {
    while (this.running < this.maxRunning) {
      const next = this.next();
      if (!next) return;
      const { network, account, start } = next;
      this.waiting.delete(next);
      this.running++;
      network.running++;
      account.running++;
      this.currentTurn = Math.max(this.currentTurn, network.turn);
      network.currentTurn = Math.max(network.currentTurn, account.turn);
      start();
    }
  }

  private hasPlaceFor({ network, account }: Waiting): boolean {
    return network.running < this.maxOfNetwork && account.running === 0;
  }

  private next(): Waiting | undefined {
    let next: Waiting | undefined;
    for (const waiting of this.waiting) {
      if (waiting.isGone()) this.waiting.delete(waiting);
      else if (this.hasPlaceFor(waiting) && (!next || isBefore(waiting, next))) next = waiting;
    }
    return next;
  }
}
