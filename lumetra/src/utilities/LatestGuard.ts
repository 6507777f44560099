/**
 * Keeps a late response from replacing newer data. The guard counts what makes responses outdated: newer requests,
 * openings of a sheet, changes made by the user.
 *
 * @example
 * private readonly loads = new LatestGuard();
 *
 * const isLatest = this.loads.start();
 * const response = await this.api.get('/api/v1/story/list');
 * if (!isLatest()) return;
 */
export class LatestGuard {
  private starts = 0;
  private readonly accepted = new Map<string, number>();

  /** Outdates everything before it. The returned function tells whether nothing has started since. */
  start(): () => boolean {
    this.starts++;
    return this.watch();
  }

  /** As `start`, but outdates nothing. */
  watch(): () => boolean {
    const { starts } = this;
    return () => starts === this.starts;
  }

  /**
   * For reloads, where an older response is better than none while the newer one is pending or has failed. The returned
   * function accepts a response, unless it has accepted that of a later request for the same `key`.
   */
  startReload(key = ''): () => boolean {
    const request = ++this.starts;
    return () => {
      const isAccepted = request > (this.accepted.get(key) ?? 0);
      if (isAccepted) this.accepted.set(key, request);
      return isAccepted;
    };
  }
}
