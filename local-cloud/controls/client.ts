import type { RecordName } from "../../src/backend/generated/records";
import type { UnknownRecord } from "../../src/lib/json";
import type { Reply } from "../graphql/api";
import type { NewAccount } from "../identity/accounts";
import type { Mail } from "../identity/mailbox";
import type { SessionTokens } from "../identity/tokens";
import { CONTROL_PATH, type Failure, type Fault, type ReceivedRequest } from "./protocol";

/** Which calls a fault applies to. By default all of them, until it is lifted. */
type Scope = Pick<Fault, "match" | "times" | "skip">;
/** An id, or the fields of a key that has several. */
type RecordKey = string | UnknownRecord;
type MidAnswer = Pick<Fault, "afterPieces">;

export type CloudControls = ReturnType<typeof cloudControls>;

/** Looks into a running local cloud and steers it. */
export function cloudControls(origin: string) {
  async function send(method: string, path: string, init?: RequestInit): Promise<Response> {
    const response = await fetch(origin + CONTROL_PATH + path, { method, ...init });
    if (response.ok || (method === "GET" && response.status === 404)) return response;
    throw new Error(`${method} ${path}: ${await response.text()}`);
  }

  async function call<Result = void>(method: string, path: string, body?: unknown): Promise<Result> {
    return (await send(method, path, { body: JSON.stringify(body) })).json();
  }

  const query = (name: string, value = "") => `?${name}=${encodeURIComponent(value)}`;
  const accountPath = (email: string) => `/accounts/${encodeURIComponent(email)}`;
  const recordPath = (type: RecordName, id: RecordKey) =>
    `/records/${type}/${encodeURIComponent(typeof id === "string" ? id : JSON.stringify(id))}`;
  const mailbox = (to?: string) => call<Mail[]>("GET", `/mailbox${query("to", to)}`);

  async function addFault(fault: Fault) {
    const id = await call<number>("POST", "/faults", fault);
    /** `lift` ends the fault and lets the calls that it holds go on. */
    return { lift: () => call("DELETE", `/faults/${id}`) };
  }

  return {
    reset: () => call("POST", "/reset"),

    mailbox,
    async lastCode(to: string): Promise<string | undefined> {
      return (await mailbox(to)).at(-1)?.code;
    },

    /** Oldest first. A call that is being held is already listed. */
    requests: (name?: string) => call<ReceivedRequest[]>("GET", `/requests${query("name", name)}`),
    clearRequests: () => call("DELETE", "/requests"),

    addFault,
    fail: (operation: string, { match, times, skip, ...fail }: Scope & Failure = {}) =>
      addFault({ operation, match, times, skip, fail }),
    /** Answers with this body in place of the operation's own. */
    answer: (operation: string, body: unknown, scope?: Scope) =>
      addFault({ operation, ...scope, fail: { status: 200, body } }),
    delay: (operation: string, milliseconds: number, scope?: Scope & MidAnswer) =>
      addFault({ operation, ...scope, wait: milliseconds }),
    hold: (operation: string, scope?: Scope & MidAnswer) => addFault({ operation, ...scope, wait: "until-lifted" }),
    cut: (operation: string, scope?: Scope & MidAnswer) => addFault({ operation, ...scope, cut: true }),
    /** The call is carried out, and its answer never arrives. */
    loseAnswer: (operation: string, scope?: Scope) => addFault({ operation, ...scope, afterWork: true, cut: true }),
    /** The call is carried out, and its answer waits until the fault is lifted. */
    holdAnswer: (operation: string, scope?: Scope) =>
      addFault({ operation, ...scope, afterWork: true, wait: "until-lifted" }),
    vary: (operation: string, variant: string, scope?: Scope) => addFault({ operation, ...scope, variant }),
    liftFaults: () => call("DELETE", "/faults"),

    /** Only the sign-in account: its `User` record is put like any other. */
    addAccount: (account: NewAccount) => call("POST", "/accounts", account),
    /** The tokens of a sign-in, without the password. */
    openSession: (email: string, lifetimeSeconds?: number) =>
      call<SessionTokens>("POST", "/sessions", { email, lifetimeSeconds }),
    revokeSessions: (email: string) => call("POST", `${accountPath(email)}/revoke-sessions`),
    expireCodes: (email: string) => call("POST", `${accountPath(email)}/expire-codes`),

    record: (type: RecordName, id: RecordKey) => call<UnknownRecord | null>("GET", recordPath(type, id)),
    /** The records whose fields equal those of `where`, in order of creation. */
    records: (type: RecordName, where: UnknownRecord = {}) =>
      call<UnknownRecord[]>("GET", `/records/${type}${query("where", JSON.stringify(where))}`),
    putRecord: (type: RecordName, fields: UnknownRecord) => call<UnknownRecord>("POST", `/records/${type}`, fields),
    updateRecord: (type: RecordName, id: RecordKey, changes: UnknownRecord) =>
      call<UnknownRecord>("PATCH", recordPath(type, id), changes),
    deleteRecord: (type: RecordName, id: RecordKey) => call("DELETE", recordPath(type, id)),

    /** From now on, lists show what is written only this many milliseconds later. 0, or a reset, ends it. */
    delayIndexes: (milliseconds: number) => call("PUT", "/index-delay", milliseconds),

    /** Sends a document as an editor, whom no access rule stops. Unlike the calls above, it reaches subscribers. */
    graphql: (query: string, variables?: UnknownRecord) => call<Reply>("POST", "/graphql", { query, variables }),

    /** Keys are whole: "public/users/…". */
    objectKeys: (prefix?: string) => call<string[]>("GET", `/objects${query("prefix", prefix)}`),
    async object(key: string): Promise<{ bytes: Buffer; contentType: string | null } | null> {
      const response = await send("GET", `/object${query("key", key)}`);
      if (!response.ok) return null;
      return { bytes: Buffer.from(await response.arrayBuffer()), contentType: response.headers.get("content-type") };
    },
    async putObject(key: string, body: Uint8Array | string, contentType = "application/octet-stream"): Promise<void> {
      await send("PUT", `/object${query("key", key)}`, {
        body: typeof body === "string" ? body : new Uint8Array(body),
        headers: { "Content-Type": contentType },
      });
    },
    deleteObject: (key: string) => call("DELETE", `/object${query("key", key)}`),
  };
}
