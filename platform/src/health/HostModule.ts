/**
 * A native module that this project does not ship. A host that installs one supplies a loader for it.
 *
 * @example
 * appleHealthModule.supply(async () => (await import('./myAppleHealthBinding')).default);
 */
export class HostModule<Module> {
  private loader?: () => Promise<Module>;

  /** Without a loader the module counts as not installed. */
  supply(loader: (() => Promise<Module>) | undefined): void {
    this.loader = loader;
  }

  /** Rejects when the module is not installed. */
  async load(): Promise<Module> {
    if (!this.loader) throw new Error('No loader was supplied.');
    return this.loader();
  }
}
