import { EventEmitter } from "node:events";
import type { DatabaseSync } from "node:sqlite";
import { localSettings } from "../src/backend/settings/localSettings";
import { Faults } from "./controls/faults";
import type { ReceivedRequest } from "./controls/protocol";
import { RecordStore, type Row } from "./graphql/store";
import { Accounts } from "./identity/accounts";
import { Mailbox } from "./identity/mailbox";
import { Tokens } from "./identity/tokens";
import { ObjectStore } from "./storage/objectStore";

/** The state that every service and every sample file works on. */
export interface Cloud {
  origin: string;
  settings: ReturnType<typeof localSettings>;
  db: DatabaseSync;
  records: RecordStore;
  /** Announces the reply of each mutation, for the subscriptions. */
  mutations: EventEmitter<{ reply: [field: string, reply: Row] }>;
  objects: ObjectStore;
  accounts: Accounts;
  tokens: Tokens;
  mailbox: Mailbox;
  faults: Faults;
  /** Oldest first. */
  requests: ReceivedRequest[];
  /** Writes a line to the terminal, unless the cloud was started quiet. */
  log(line: string): void;
}

export function createCloud(origin: string, db: DatabaseSync, log: Cloud["log"]): Cloud {
  return {
    origin,
    settings: localSettings(origin),
    db,
    records: new RecordStore(db),
    // Each connected app listens.
    mutations: new EventEmitter<{ reply: [string, Row] }>().setMaxListeners(0),
    objects: new ObjectStore(db),
    accounts: new Accounts(db),
    tokens: new Tokens(db),
    mailbox: new Mailbox(log),
    faults: new Faults(),
    requests: [],
    log,
  };
}
