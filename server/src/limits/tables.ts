export interface LimitUsage {
  name: string;
  used: number;
  endsAt: Date;
}

declare module '../database/schema' {
  interface Schema {
    limitUsage: LimitUsage;
  }
}
