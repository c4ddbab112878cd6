/**
 * Keeps sent codes in memory, oldest first, and logs each one, so that a sign-up or reset can be
 * completed without real mail.
 */
export interface Mail {
  to: string;
  purpose: "sign-up" | "password-reset";
  code: string;
  sentAt: string;
}

/** Where the codes go that the real service would mail. */
export class Mailbox {
  private mails: Mail[] = [];

  constructor(private readonly log: (line: string) => void) {}

  send(to: string, purpose: Mail["purpose"], code: string): void {
    this.mails.push({ to, purpose, code, sentAt: new Date().toISOString() });
    this.log(`Mail to ${to}: the ${purpose} code is ${code}`);
  }

  read(to?: string): Mail[] {
    // Without an address, the mails to everyone are returned.
    return this.mails.filter((mail) => !to || mail.to === to);
  }

  clear(): void {
    this.mails = [];
  }
}
