/** The message is shown to the user as it is. */
export type PlaylistResult<Data, Message extends string> =
  { data: Data; error: null } | { data?: undefined; error: Message };

/** Runs an operation whose every failure has the same message. */
export async function resultOf<Data, Message extends string>(
  failureMessage: Message,
  operation: () => Promise<Data>,
): Promise<PlaylistResult<Data, Message>> {
  try {
    return { data: await operation(), error: null };
  } catch {
    return { error: failureMessage };
  }
}
