import type { FastifyInstance } from 'fastify';
import { createTransport } from 'nodemailer';

import { RequestError } from '../http/RequestError';
import { Limit } from '../limits/Limit';

export interface SmtpSettings {
  /** For example `smtps://user:password@mail.example`. */
  url: string;
  from: string;
}

const FIRST_RETRY_MS = 1000;
/** Also how often the folder is checked for mails that another process has left. */
const MAX_RETRY_MS = 60_000;
const GIVE_UP_AFTER_MS = 2 * 24 * 60 * 60 * 1000;
const SMTP_TIMEOUT_MS = 30_000;

/** Processes that share the folder claim a mail before they send it. The claim of a killed process expires. */
const claims = new Limit('mail being sent', 1);

interface SmtpError extends Error {
  code?: string;
  command?: string;
  responseCode?: number;
}

/** Other failures, such as a wrong SMTP password, can be fixed, so the mail is retried. */
const isPermanentFailure = ({ command, responseCode = 0 }: SmtpError) =>
  responseCode >= 500 && (command === 'RCPT TO' || command === 'DATA');

/** With the wrong kind of encryption, the two sides wait for each other or fail with a puzzling message. */
function portHint(url: string): string {
  const { protocol, port } = new URL(url);
  if (protocol === 'smtps:' && port === '587')
    return '; for port 587, SMTP_URL must begin with smtp:// and end with ?requireTLS=true';
  return protocol === 'smtp:' && port === '465' ? '; for port 465, SMTP_URL must begin with smtps://' : '';
}

/** Without the text of a rejection, which may quote the recipient. */
function explain({ code, responseCode, message }: SmtpError, url: string): string {
  if (code === 'EAUTH') return `the server refused the user or the password in SMTP_URL (${responseCode})`;
  return String(responseCode ?? message.trim() + portHint(url));
}

/** Sends the outbox for as long as the app runs. A mail leaves the folder only after the SMTP server has taken it. */
export function deliverMail(app: FastifyInstance, { url, from }: SmtpSettings): void {
  const { db, outbox } = app;
  const transport = createTransport({
    url,
    connectionTimeout: SMTP_TIMEOUT_MS,
    socketTimeout: SMTP_TIMEOUT_MS,
  });
  let timer: NodeJS.Timeout | undefined;
  let retryMs = FIRST_RETRY_MS;
  let isClosed = false;
  let rounds = Promise.resolve();

  async function sendOne(name: string): Promise<void> {
    const mail = await outbox.read(name);
    if (!mail) return;
    const { to, subject, text, writtenAt } = mail;
    if (Date.now() - writtenAt.getTime() > GIVE_UP_AFTER_MS) {
      console.error('A mail that could not be sent for two days was dropped.');
    } else {
      await transport.sendMail({ from, to, subject, text }).catch((error: SmtpError) => {
        if (!isPermanentFailure(error)) throw error;
        console.error(`The SMTP server refused a mail (${error.responseCode}); it was dropped.`);
      });
    }
    await outbox.remove(name);
  }

  async function claimAndSend(name: string): Promise<void> {
    try {
      await claims.use(db, name);
    } catch (error) {
      if (error instanceof RequestError) return;
      throw error;
    }
    await sendOne(name).finally(() => claims.reset(db, name));
  }

  /** One mail that fails does not hold up those behind it. */
  async function sendAll(): Promise<void> {
    let failure: unknown;
    for (const name of await outbox.list()) {
      if (!isClosed) await claimAndSend(name).catch((error) => (failure = error));
    }
    if (failure) throw failure;
  }

  async function round(): Promise<void> {
    try {
      await sendAll();
      retryMs = FIRST_RETRY_MS;
      sendAfter(MAX_RETRY_MS);
    } catch (error) {
      console.error(`Mail could not be sent and will be tried again: ${explain(error as SmtpError, url)}`);
      sendAfter(retryMs);
      retryMs = Math.min(retryMs * 2, MAX_RETRY_MS);
    }
  }

  function sendSoon(): void {
    rounds = rounds.then(round);
  }

  function sendAfter(delayMs: number): void {
    clearTimeout(timer);
    if (!isClosed) timer = setTimeout(sendSoon, delayMs).unref();
  }

  // Without this, wrong settings would show only when the first user waits for a mail.
  void transport
    .verify()
    .catch((error: SmtpError) => console.error(`Mails cannot be sent at present: ${explain(error, url)}`));
  outbox.on('added', sendSoon);
  sendSoon();
  app.addHook('onClose', async () => {
    isClosed = true;
    clearTimeout(timer);
    await rounds;
    transport.close();
  });
}
