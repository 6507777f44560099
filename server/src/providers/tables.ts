declare module '../database/schema' {
  interface Schema {
    /** `endsAt` is null when the token never expires. */
    usedProviderToken: { hash: string; endsAt: Date | null };
    /** Whom a provider has named for a code that it accepts only once. */
    exchangedCode: { hash: string; subject: string; endsAt: Date };
  }
}

export {};
