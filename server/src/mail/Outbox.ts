import { randomUUID } from 'node:crypto';
import { EventEmitter } from 'node:events';
import { mkdir, readdir, readFile, rename, rm, stat, writeFile } from 'node:fs/promises';
import { join } from 'node:path';

import { unlessMissing } from '../operations/unlessMissing';

export interface Mail {
  to: string;
  subject: string;
  text: string;
}

const MAIL_FILE = /^(?<head>.*?)\r\n\r\n(?<text>.*)$/s;

const oneLine = (value: string) => value.replace(/[\r\n]+/g, ' ');

/** Mails wait as files, readable by a person, until `deliverMail` sends them or a developer picks them up. */
export class Outbox extends EventEmitter<{ added: [] }> {
  constructor(private readonly folder: string) {
    super();
  }

  /** `accountId` names the account with whose deletion the mail is dropped, if it is still waiting. */
  async send({ accountId, to, subject, text }: Mail & { accountId: string }): Promise<void> {
    const date = new Date();
    const name = `${date.toISOString().replace(/[:.]/g, '-')}-${randomUUID().slice(0, 8)}`;
    const head = [
      'From: Orlenta <no-reply@orlenta.example>',
      `To: ${oneLine(to)}`,
      `Subject: ${oneLine(subject)}`,
      `Date: ${date.toUTCString()}`,
      'Content-Type: text/plain; charset=utf-8',
    ];
    // The file gets its name only when it is complete, so that half a mail is never sent.
    const file = join(this.folder, `${name}.${accountId}`);
    await mkdir(this.folder, { recursive: true });
    await writeFile(`${file}.tmp`, `${head.join('\r\n')}\r\n\r\n${text}\n`, { mode: 0o600 });
    await rename(`${file}.tmp`, `${file}.eml`);
    this.emit('added');
  }

  /** The names of the waiting mails, oldest first. */
  async list(): Promise<string[]> {
    return (await this.files()).filter((name) => name.endsWith('.eml')).sort();
  }

  /** Undefined when the file was deleted meanwhile or is not a mail. */
  async read(name: string): Promise<(Mail & { writtenAt: Date }) | undefined> {
    const file = join(this.folder, name);
    const found = await Promise.all([readFile(file, 'utf8'), stat(file)]).catch(unlessMissing);
    const { head = '', text = '' } = MAIL_FILE.exec(found?.[0] ?? '')?.groups ?? {};
    const header = (field: string) => new RegExp(`^${field}: (.*)$`, 'm').exec(head)?.[1];
    const to = header('To');
    return found && to
      ? { to, subject: header('Subject') ?? '', text, writtenAt: found[1].mtime }
      : undefined;
  }

  remove(name: string): Promise<void> {
    return rm(join(this.folder, name), { force: true });
  }

  async removeAllOf(accountId: string): Promise<void> {
    const own = (await this.files()).filter((name) => name.includes(accountId));
    await Promise.all(own.map((name) => this.remove(name)));
  }

  private async files(): Promise<string[]> {
    return (await readdir(this.folder).catch(unlessMissing)) ?? [];
  }
}
