declare module '../database/schema' {
  interface Schema {
    /** `endsAt` is null when the token never expires. */
    usedProviderToken: { hash: string; endsAt: Date | null };
  }
}

export {};
