/** How a slot's content stands to its cloud copy. */
export type CloudState =
  /** The cloud may hold something that the slot lacks. */
  | "unread"
  /** The same, and the slot has changed meanwhile: nothing is sent until the two have been merged. */
  | "unmerged"
  /** The slot has a change that the cloud lacks. */
  | "unsent"
  | "sending"
  | "synced"
  /** This kind of content has no cloud copy. */
  | "deviceOnly";

/** For each event, the states that it leads out of. It leaves the others as they are. */
const TRANSITIONS = {
  changed: { unread: "unmerged", sending: "unsent", synced: "unsent" },
  readNeeded: { synced: "unread", unsent: "unmerged" },
  read: { unread: "synced", unmerged: "unsent" },
  sendBegan: { unsent: "sending" },
  sent: { sending: "synced" },
  sendFailed: { sending: "unsent" },
} as const;

export type CloudEvent = keyof typeof TRANSITIONS;

export function nextCloudState(state: CloudState, event: CloudEvent): CloudState {
  const exits: Partial<Record<CloudState, CloudState>> = TRANSITIONS[event];
  return exits[state] ?? state;
}

export const isCloudUnread = (state: CloudState) => state === "unread" || state === "unmerged";

export const hasUnsent = (state: CloudState) => state === "unmerged" || state === "unsent" || state === "sending";
