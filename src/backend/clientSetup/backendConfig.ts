/*
 * Derives the backend's configuration from the app's settings on load, and prepares the process
 * for requests when asked. Every later call of the global fetch then passes through the wrappers
 * set here.
 */
import { withNetworkErrors } from "@/platform/fetch";
import { withMutationsSentOnce } from "../graphql/mutationsSentOnce";
import { dropLateRenewals } from "../identity/lateRenewals";
import { withLostAnswersNoted } from "../identity/lostAnswers";
import { outliveRefusedWrites } from "../identity/refusedWrites";
import { signOutWhenRenewalIsRefused } from "../identity/signOut";
import { settings } from "../settings/settings";
import { withAnswerLimit } from "./answerLimit";
import { configureAmplify } from "./configureAmplify";
import { createBackendConfig } from "./createBackendConfig";

export const BackendConfig = createBackendConfig(settings);

/** Called once, before the first request. */
export function applyBackendConfig(): void {
  // The innermost wrapper runs closest to the network, so the limit encloses the network error
  // handling. A second call would wrap the wrapped fetch again.
  const send = withAnswerLimit(withNetworkErrors(globalThis.fetch));
  globalThis.fetch = withLostAnswersNoted(withMutationsSentOnce(send));
  configureAmplify(settings);
  outliveRefusedWrites();
  dropLateRenewals();
  signOutWhenRenewalIsRefused();
}

/** "produ", "dev" or "scholar": what picks the search indexes, the download host and the featured diploma. */
export function getBackendEnvName(): string {
  // The second part between hyphens: "files-dev-x" gives "dev", and a name without hyphens gives
  // "".
  return BackendConfig.aws_user_files_s3_bucket.split("-")[1] ?? "";
}
