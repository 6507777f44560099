import { Limit } from './Limit';
import { type Caller, networkOf } from './network';

const MAX_FROM_NETWORK = 50;
const MAX_WITH_EMAIL = 10;

/** How often somebody may try in a quarter of an hour, from one network address and with one e-mail address. */
export class AttemptLimit {
  private readonly fromNetwork: Limit;
  private readonly withEmail: Limit;

  constructor(name: string) {
    this.fromNetwork = new Limit(`${name} from network`, MAX_FROM_NETWORK);
    this.withEmail = new Limit(`${name} with e-mail`, MAX_WITH_EMAIL);
  }

  /** Counts before the outcome is known, so that parallel attempts count too. Call it outside any transaction. */
  async begin({ server: { db }, ip }: Caller, email: string): Promise<void> {
    await this.fromNetwork.use(db, networkOf(ip));
    await this.withEmail.use(db, email.toLowerCase());
  }

  /** The attempt succeeded and does not count. */
  async giveBack({ server: { db }, ip }: Caller, email: string): Promise<void> {
    await this.fromNetwork.giveBack(db, networkOf(ip));
    await this.withEmail.giveBack(db, email.toLowerCase());
  }

  forgive({ server: { db } }: Caller, email: string): Promise<void> {
    return this.withEmail.reset(db, email.toLowerCase());
  }
}
