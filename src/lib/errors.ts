/** The message of whatever was thrown. */
export function errorMessage(error: unknown): string {
  if (typeof error === "object" && error !== null && "message" in error && typeof error.message === "string") {
    return error.message;
  }
  return String(error);
}

/** For background work whose failure must not reach the user: `work().catch(ignore)`. */
export function ignore(): void {}
