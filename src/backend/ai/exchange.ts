import { getIdToken, isSignedIn } from "../identity/currentUser";
import { settings } from "../settings/settings";
import { TalyxServiceError } from "./serviceError";

export type TalyxPath =
  | "medisearch"
  | "medgemma"
  | "podcast"
  | "flashcards"
  | "infographic"
  | "virtual-patient"
  | "daily-challenge"
  | "extract-pdf"
  | "extract-docx"
  | "ocr"
  | "transcribe"
  | "tts";

export interface TalyxRequest {
  path: TalyxPath;
  /** JSON text. It is made once, since an upload of several megabytes may be sent up to three times. */
  body: string;
  timeoutMs: number;
  timeoutMessage?: string;
  /** The answer is read as it grows. */
  streamed?: boolean;
}

/** Android's decoder waits for 4 KB of a compressed answer, which is most of it. A browser sets this header itself. */
const UNCOMPRESSED = { "Accept-Encoding": "identity" };

// Each system words a lost connection differently, and some of those texts would pass for plain language.
const connectionLost = () => new TalyxServiceError("Error de conexion con OzmiIA.");

export async function renewToken(): Promise<string> {
  const token = await getIdToken({ forceRefresh: true });
  if (token) return token;
  // Only the connection is missing. Told to sign out, the user could not sign in again.
  if (await isSignedIn()) throw connectionLost();
  throw new TalyxServiceError("Sesion expirada. Inicia sesion de nuevo.", { isAuthError: true });
}

/** One attempt at a request. The time-out runs until `read` has ended, so it covers as much of the body as `read` does. */
export async function exchange<Result>(
  request: TalyxRequest,
  read: (response: Response) => Promise<Result>,
): Promise<Result> {
  const { path, body, timeoutMs, streamed } = request;
  const { timeoutMessage = `Tiempo de espera agotado al contactar OzmiIA (${path}).` } = request;
  const token = (await getIdToken()) ?? (await renewToken());
  const headers = {
    "Content-Type": "application/json",
    Authorization: `Bearer ${token}`,
    ...(streamed && UNCOMPRESSED),
  };
  const abort = new AbortController();
  let timer: ReturnType<typeof setTimeout> | undefined;
  const timeout = new Promise<never>((_, reject) => {
    timer = setTimeout(() => {
      reject(new TalyxServiceError(timeoutMessage));
      abort.abort();
    }, timeoutMs);
  });
  try {
    const answer = fetch(`${settings.hosts.ai}/${path}`, { method: "POST", headers, body, signal: abort.signal });
    return await Promise.race([answer.then(read), timeout]);
  } catch (error) {
    throw error instanceof TalyxServiceError ? error : connectionLost();
  } finally {
    clearTimeout(timer);
  }
}
