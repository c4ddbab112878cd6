import { parseJson } from "@/lib/json";
import { recordOf, textOf } from "@/lib/looseValues";

interface Details {
  status?: number;
  serverMessage?: string;
  responseHeaders?: Record<string, string> | null;
  isAuthError?: boolean;
}

/** The failure of an AI request. Its message is not for the user: `toTalyxUserMessage` words that. */
export class TalyxServiceError extends Error {
  readonly status?: number;
  /** The body of the failed answer, as it came. */
  readonly serverMessage?: string;
  readonly responseHeaders?: Record<string, string> | null;
  /** Nothing was sent, since there was no identity token to send. */
  readonly isAuthError?: boolean;

  constructor(message: string, details: Details = {}) {
    super(message);
    this.name = "TalyxServiceError";
    this.status = details.status;
    this.serverMessage = details.serverMessage;
    this.responseHeaders = details.responseHeaders;
    this.isAuthError = details.isAuthError;
  }
}

const TOO_LARGE = "El archivo enviado es demasiado grande.";

export const sessionExpired = () => new TalyxServiceError("Tu sesión ha expirado. Cierra e inicia sesión de nuevo.");

function statusMessage(status: number): string | undefined {
  if (status === 429) return "El servicio de IA esta temporalmente saturado. Intenta de nuevo en unos segundos.";
  if (status >= 500) return "Ocurrio un error en el servidor. Intenta de nuevo mas tarde.";
  return status === 413 ? TOO_LARGE : undefined;
}

/** The failure of a JSON request that was answered with an error status. */
export async function buildTalyxResponseError(response: Response): Promise<TalyxServiceError> {
  const { status, statusText } = response;
  const body = await response.text().catch(() => "");
  const { error, message } = recordOf(parseJson(body));
  const responseHeaders: Record<string, string> = {};
  response.headers.forEach((value, name) => {
    responseHeaders[name.toLowerCase()] = value;
  });
  return new TalyxServiceError(
    textOf(error) || textOf(message) || statusMessage(status) || body || `Error de OzmiIA (${statusText || status}).`,
    { status, serverMessage: body, responseHeaders },
  );
}

/** The same for a stream, whose body has been read by then. */
export function createTalyxApiError(path: string, { status, statusText }: Response, body: string): TalyxServiceError {
  const message = status === 413 ? TOO_LARGE : body || `OzmiIA API error ${status}: ${statusText || path}`;
  return new TalyxServiceError(message, { status });
}
