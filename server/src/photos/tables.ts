export {};

declare module '../database/schema' {
  interface Schema {
    photo: {
      name: string;
      accountId: string;
      uploadHash: string | null;
      content: Uint8Array | null;
      endsAt: Date | null;
    };
  }
}
