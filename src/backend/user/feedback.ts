/*
 * Posts feedback to the web service as JSON and folds every outcome into a boolean, so a caller
 * has nothing to catch.
 */
import { settings } from "../settings/settings";
import { requireOk, traced } from "../trace";

export interface Feedback {
  message: string;
  type: string;
  /** Empty for a guest. */
  userEmail: string;
  appVersion: string;
  device: string;
}

/** Tells whether the web service took it. */
export async function sendFeedback(feedback: Feedback): Promise<boolean> {
  try {
    const answer = fetch(`${settings.hosts.webService}/feedback`, {
      method: "POST",
      headers: { "Content-Type": "application/json" },
      body: JSON.stringify(feedback),
    });
    // `fetch` resolves on an error status too; without `requireOk` a 500 would count as sent.
    await traced({ service: "rest", operation: "/feedback" }, answer.then(requireOk));
    return true;
  } catch {
    return false;
  }
}
