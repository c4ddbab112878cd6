/** The message of whatever was thrown. */
export function errorMessage(error: unknown): string {
  if (typeof error === "object" && error !== null && "message" in error && typeof error.message === "string") {
    return error.message;
  }
  return String(error);
}

/** For a failure that is harmless or has left its trace, as every request's has. Any other one takes `warnAs`. */
export function ignore(): void {}
