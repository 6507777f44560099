/**
 * An asynchronous lock. Waiters get it in order.
 *
 * @example
 * const release = await mutex.lock();
 * try { … } finally { release(); }
 */
export class LumetraMutex {
  private lastHolder: Promise<void> = Promise.resolve();

  async lock(): Promise<() => void> {
    const previousHolder = this.lastHolder;
    let release = () => {};
    this.lastHolder = new Promise((resolve) => (release = resolve));
    await previousHolder;
    return release;
  }
}
