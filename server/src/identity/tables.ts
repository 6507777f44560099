import type { Generated } from 'kysely';

import type { Json } from '../database/schema';

declare module '../database/schema' {
  interface Schema {
    account: {
      id: string;
      email: string | null;
      emailConfirmedAt: Date | null;
      passwordHash: string | null;
      /** The hash of its sign-up form's token, until somebody signs in. */
      signUpForm: string | null;
      /** The sign-in provider, and who the person is there. Such an account has no address and no password. */
      provider: string | null;
      providerSubject: string | null;
      name: string | null;
      surname: string | null;
      country: string | null;
      imageUrl: string | null;
      language: string;
      termsApprovedAt: Date | null;
      writeDay: Generated<number>;
      writtenBytes: Generated<number>;
      planBytes: Generated<number>;
      reservedBytes: Generated<number>;
      createdAt: Generated<Date>;
    };
    session: {
      id: string;
      accountId: string;
      /** The latest round whose refresh token was used. */
      round: Generated<number>;
      /** The refresh token of that round that was used. Null until the first renewal. */
      usedRefreshHash: Generated<string | null>;
      /** The time zone of the device. */
      timeZone: Generated<string>;
    };
    tokenPair: {
      refreshHash: string;
      sessionId: string;
      round: number;
      accessHash: string;
      accessEndsAt: Date;
    };
    silentCode: { hash: string; language: string; reservedBytes: number; endsAt: Date };
    passwordReset: { hash: string; accountId: string; endsAt: Date };
    emailConfirmation: { hash: string; accountId: string; endsAt: Date };
    device: { accountId: string; id: string; details: Json<object>; updatedAt: Generated<Date> };
  }
}
