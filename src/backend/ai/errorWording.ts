/*
 * Words any failure of an AI feature for the user. `toTalyxUserMessage` looks for an
 * authentication error, then for the first entry of `RULES` that fits the status or the message.
 * If there is none, it keeps a message that reads as plain language, and otherwise takes the
 * caller's fallback or the default. `toTalyxUserError` puts the chosen sentence into a new error.
 * A rule's place in the list matters as much as its pattern.
 */
import { recordOf } from "@/lib/looseValues";

const DEFAULT_FALLBACK = "Ocurrió un problema con Talyx IA. Inténtalo de nuevo.";
const SESSION_EXPIRED = "Tu sesión expiró. Cierra sesión e inicia de nuevo para continuar.";

interface Rule {
  /**
   * Either test is enough: a fitting status selects the rule whatever the message says, and a
   * fitting phrase does so whatever the status is.
   */
  status?: (status: number) => boolean;
  phrases: RegExp;
  sentence: string;
}

/** The first rule that applies wins, and phrases match inside longer words too. */
const RULES: Rule[] = [
  {
    // The lookbehind leaves "unexpected token" to the last rule, because that is a parser's
    // complaint about the answer and not about the session.
    status: (status) => status === 401,
    phrases: /sesi[oó]n.*expirad|unauthorized|forbidden|(?<!unexpected )token|credencial|auth/i,
    sentence: SESSION_EXPIRED,
  },
  {
    phrases: /case.*(invalid|expired)|caso.*(inv[aá]lid|expirad)|no es v[aá]lida/i,
    sentence: "El caso clínico ya expiró. Inicia uno nuevo para continuar.",
  },
  {
    phrases: /tiempo de espera agotado|timeout|timed out/i,
    sentence: "OzmiIA está tardando más de lo normal. Inténtalo de nuevo en un momento.",
  },
  {
    phrases: /micr[oó]fono|(recording|audio) permission/i,
    sentence: "Necesitamos acceso al micrófono para grabar y transcribir tu audio.",
  },
  {
    phrases: /no hay texto para sintetizar/i,
    sentence: "No hay contenido disponible para convertirlo en audio.",
  },
  {
    phrases: /no devolvi[oó] audio|sintetizar|texto a voz|tts/i,
    sentence: "No pudimos preparar el audio de esta respuesta. Inténtalo otra vez.",
  },
  {
    phrases: /tipo de archivo no compatible|unsupported (media type|file)/i,
    sentence: "Ese archivo no es compatible. Sube un PDF, un DOCX o una imagen.",
  },
  {
    status: (status) => status === 413,
    phrases:
      /(request entity|payload) too large|body.*(exceed|too large)|file size.*(limit|exceed)|content.*(too large|length)/i,
    sentence: "El archivo es demasiado grande. Intenta con un documento más pequeño o con menos páginas.",
  },
  {
    phrases:
      /no se pudo acceder al archivo|no fue posible leer|no se encontr[oó].*archivo|file.*(missing|not found|read)/i,
    sentence: "No pudimos leer el archivo en este dispositivo. Vuelve a subirlo e inténtalo otra vez.",
  },
  {
    phrases: /procesar (pdf|docx|imagen|el documento)|extraer el contenido/i,
    sentence: "No pudimos procesar el archivo. Inténtalo otra vez en unos momentos.",
  },
  {
    phrases: /transcrib/i,
    sentence: "No pudimos transcribir tu audio. Revisa tu conexión e inténtalo otra vez.",
  },
  {
    status: (status) => status === 429,
    phrases: /saturad|too many requests|rate limit|429/i,
    sentence: "OzmiIA está recibiendo muchas solicitudes ahora mismo. Inténtalo de nuevo en unos segundos.",
  },
  {
    // Must stay below the rules for time-outs and transcription. A 504 with "Gateway Timeout" is
    // caught by its phrase up there and never gets this more general sentence.
    status: (status) => status >= 500,
    phrases: /server error|bad gateway|service unavailable|5\d\d/i,
    sentence: "Tuvimos un problema al procesar tu solicitud. Inténtalo de nuevo más tarde.",
  },
  {
    status: (status) => status === 0,
    phrases: /error de conexi[oó]n|network request failed|failed to fetch|load failed|offline|internet/i,
    sentence: "No pudimos conectarnos con OzmiIA. Revisa tu conexión e inténtalo otra vez.",
  },
  {
    phrases: /respuesta inv[aá]lida|invalid json|unexpected (token|end of json)|syntaxerror/i,
    sentence: "Recibimos una respuesta inválida de OzmiIA. Inténtalo otra vez.",
  },
];

const PLAIN_LANGUAGE_LIMIT = 180;
/**
 * Any one of these keeps a message from the user: "RangeError: fuera" fails by its start and
 * "Error de OzmiIA (404)." by its number. The patterns have no g flag, so `test` carries no
 * position from one call to the next.
 */
const TECHNICAL_MARKS = [
  // Whatever a phone's system refuses starts with "Call to function" or "Calling the … function".
  /\bfunction\b/i,
  /\b(api|endpoint|status|json|xhr|xmlhttprequest|typeerror|aborterror|stack|[45]\d\d)\b/i,
  /https?:\/\//i,
  /^\w+error:/i,
  /bad request|not found|method not allowed|conflict|gone|unprocessable|request entity|internal server/i,
];

/**
 * Joins line breaks and runs of spaces into one space, which the patterns with a literal space
 * rely on. Anything but text becomes empty.
 */
const singleSpaced = (text: unknown) => (typeof text === "string" ? text.replace(/\s+/g, " ").trim() : "");

function isPlainLanguage(message: string): boolean {
  return (
    message !== "" && message.length <= PLAIN_LANGUAGE_LIMIT && !TECHNICAL_MARKS.some((mark) => mark.test(message))
  );
}

/** The one Spanish sentence that the user sees of any failure of an AI feature. */
export function toTalyxUserMessage(error: unknown, fallback?: string): string {
  const fields = recordOf(error);
  if (fields.isAuthError) return SESSION_EXPIRED;

  // A thrown string is its own message.
  const message = singleSpaced(typeof error === "string" ? error : fields.message);
  // A missing status becomes NaN, which fails each comparison in `RULES`, so the phrases alone
  // decide.
  const status = Number(fields.status);
  const rule = RULES.find((candidate) => candidate.status?.(status) || candidate.phrases.test(message));
  if (rule) return rule.sentence;
  // Reached only when no rule applies, so a message of up to 180 characters without technical
  // marks is shown as it came, with its spaces joined.
  return isPlainLanguage(message) ? message : singleSpaced(fallback) || DEFAULT_FALLBACK;
}

/** A new error with that sentence as its message, which keeps the other fields of the given one. */
export function toTalyxUserError(error: unknown, fallback?: string): Error {
  const message = toTalyxUserMessage(error, fallback);
  const fields = recordOf(error);
  // The message is assigned again after the fields, since they may hold the raw one. The name is
  // copied by itself because an error often inherits it, and `Object.assign` takes only an
  // object's own enumerable fields.
  return Object.assign(new Error(message), fields, { message }, fields.name ? { name: fields.name } : {});
}
