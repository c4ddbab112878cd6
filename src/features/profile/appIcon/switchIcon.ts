import { isRecord } from "@/lib/json";
import { warn } from "@/lib/log";
import { sleep } from "@/lib/time";
import { type AlternateIconName, setAlternateAppIcon } from "@/platform/appIcons";

const WAIT_STEP_MS = 300;

/** Empty when the system gave none. */
export const failureMessage = (error: unknown) =>
  isRecord(error) && typeof error.message === "string" ? error.message : "";

function isRetryable(error: unknown): boolean {
  const unexpected = isRecord(error) && error.code === "ERR_UNEXPECTED";
  return unexpected || /temporarily unavailable|disponible temporalmente/i.test(failureMessage(error));
}

/** The system turns a switch down while it is busy, so this waits a little longer each time. Null is the main icon. */
export async function setAlternateAppIconWithRetry(name: AlternateIconName | null, attempts = 4): Promise<void> {
  for (let attempt = 1; ; attempt += 1) {
    try {
      return await setAlternateAppIcon(name);
    } catch (error) {
      if (attempt >= attempts || !isRetryable(error)) {
        warn("[appIcon] could not be switched", { error });
        throw error;
      }
      await sleep(WAIT_STEP_MS * attempt);
    }
  }
}
