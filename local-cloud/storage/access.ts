import type { Caller } from "../identity/caller";
import { storageError } from "./xml";

/** "20260314T093000Z" and a lifetime in seconds, as a signed address carries them. */
function hasExpired(query: URLSearchParams): boolean {
  const [signedAt, lifetime] = [query.get("X-Amz-Date"), query.get("X-Amz-Expires")];
  if (!signedAt || !lifetime) return false;
  const start = Date.parse(signedAt.replace(/^(....)(..)(..)T(..)(..)/, "$1-$2-$3T$4:$5:"));
  // The date is cut to whole seconds.
  return !(Date.now() < start + (Number(lifetime) + 1) * 1000);
}

function isAllowed(caller: Caller, key: string, isWrite: boolean): boolean {
  const [level, ...folders] = key.split("/");
  if (caller.kind === "nobody") return level === "public" && !isWrite && caller.reason === "missing";
  if (level === "public") return true;
  const isOwn = folders.includes(caller.identityId);
  return level === "protected" ? isOwn || !isWrite : level === "private" && isOwn;
}

/**
 * Anyone reads "public/", and any identity writes there. Any identity reads "protected/"; writing there, and all of
 * "private/", takes the caller's identity id as a folder of the key.
 */
export function accessRefusal(caller: Caller, key: string, request: Request): Response | undefined {
  if (hasExpired(new URL(request.url).searchParams)) return storageError(403, "AccessDenied", "Request has expired");
  if (caller.kind === "nobody" && caller.reason === "expired") {
    return storageError(400, "ExpiredToken", "The provided token has expired.");
  }
  const isWrite = request.method !== "GET" && request.method !== "HEAD";
  return isAllowed(caller, key, isWrite) ? undefined : storageError(403, "AccessDenied", "Access Denied");
}
