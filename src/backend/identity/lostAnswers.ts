import { recordOf, textOf } from "@/lib/looseValues";

/** The identity service's actions whose answer was lost, until one of them succeeds. They may have been carried out. */
const unanswered = new Set<string>();

/**
 * The identity client sends a request again when its answer is lost, and so does the user. The service refuses what it
 * has done already, and the refusal looks like a wrong password, a wrong code or somebody else's account.
 */
export const wasAnswerLost = (action: string) => unanswered.has(action);

export function withLostAnswersNoted(send: typeof fetch): typeof fetch {
  return async (input, init) => {
    const action = textOf(recordOf(init?.headers)["x-amz-target"])?.split(".").at(-1);
    if (!action) return send(input, init);
    try {
      const response = await send(input, init);
      if (response.ok) unanswered.delete(action);
      return response;
    } catch (error) {
      unanswered.add(action);
      throw error;
    }
  };
}
