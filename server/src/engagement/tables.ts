export {};

declare module '../database/schema' {
  interface Schema {
    engagementProfile: { accountId: string };
  }
}
