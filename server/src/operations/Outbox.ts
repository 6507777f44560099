import { randomUUID } from 'node:crypto';
import { mkdir, writeFile } from 'node:fs/promises';
import { join } from 'node:path';

interface Mail {
  to: string;
  subject: string;
  text: string;
}

/** Mails wait as files until a mail program, or a developer, picks them up. */
export class Outbox {
  constructor(private readonly folder: string) {}

  async send({ to, subject, text }: Mail): Promise<void> {
    const date = new Date();
    const name = `${date.toISOString().replace(/[:.]/g, '-')}-${randomUUID().slice(0, 8)}.eml`;
    const head = [
      'From: Orlenta <no-reply@orlenta.example>',
      `To: ${to}`,
      `Subject: ${subject}`,
      `Date: ${date.toUTCString()}`,
      'Content-Type: text/plain; charset=utf-8',
    ];
    await mkdir(this.folder, { recursive: true });
    await writeFile(join(this.folder, name), `${head.join('\r\n')}\r\n\r\n${text}\n`, { mode: 0o600 });
  }
}
