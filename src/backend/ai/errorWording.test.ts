/*
 * Checks which Spanish sentence each failure is given. The table passes strings, plain objects and
 * errors to `toTalyxUserMessage`, and the other tests cover a blank fallback and the fields that
 * `toTalyxUserError` keeps.
 */
import { toTalyxUserError, toTalyxUserMessage } from "./errorWording";
import { TalyxServiceError } from "./serviceError";

// Some rows guard the order of the rules: a 504 with "Gateway Timeout" is worded as slowness and a
// 500 with "Could not transcribe" as a failed transcription, not as a server problem. "Unexpected
// Token <" has two spaces on purpose: unless they are joined before matching, its "token" would
// count as an expired session. The rows that expect "Respaldo." fit no rule and are too long, too
// technical or empty.
it.each<[unknown, string]>([
  [{ message: "x", isAuthError: true }, "Tu sesión expiró"],
  [{ status: 401 }, "Tu sesión expiró"],
  ["Unknown author", "Tu sesión expiró"],
  ["Bad token", "Tu sesión expiró"],
  ["Unexpected  Token <", "Recibimos una respuesta inválida"],
  ["El caso ha expirado", "El caso clínico ya expiró"],
  [{ message: "Gateway Timeout", status: 504 }, "OzmiIA está tardando"],
  ["Recording permission denied", "Necesitamos acceso al micrófono"],
  ["No hay texto para sintetizar.", "No hay contenido disponible"],
  ["OzmiIA no devolvio audio para este mensaje.", "No pudimos preparar el audio"],
  ["Tipo de archivo no compatible.", "Ese archivo no es compatible"],
  [{ message: "No", status: 413 }, "El archivo es demasiado grande"],
  ["No se encontró el archivo PDF en el dispositivo.", "No pudimos leer el archivo"],
  ["Error al procesar PDF.", "No pudimos procesar el archivo"],
  [{ message: "Could not transcribe", status: 500 }, "No pudimos transcribir"],
  [{ status: 429 }, "OzmiIA está recibiendo muchas"],
  [{ message: "<html>", status: 502 }, "Tuvimos un problema"],
  [new TalyxServiceError("Error de conexion con OzmiIA."), "No pudimos conectarnos"],
  [{ message: "x", status: 0 }, "No pudimos conectarnos"],
  [new Error(" La conversión del archivo\ntardó demasiado."), "La conversión del archivo tardó demasiado."],
  ["a".repeat(181), "Respaldo."],
  ["RangeError: fuera", "Respaldo."],
  ["Bad JSON", "Respaldo."],
  ["Call to function 'AudioRecorder.record' has been rejected.\n→ Caused by: start failed: -38", "Respaldo."],
  ["Error de OzmiIA (404).", "Respaldo."],
  [null, "Respaldo."],
])("words %p", (error, start) => {
  // Only as much of the sentence is compared as the row gives, so the end of a sentence can change
  // without breaking the table.
  expect(toTalyxUserMessage(error, "Respaldo.").slice(0, start.length)).toBe(start);
});

// A fallback of blanks is trimmed to nothing and so counts as none.
it("has a fallback of its own", () => {
  expect(toTalyxUserMessage(undefined, " ")).toBe("Ocurrió un problema con Talyx IA. Inténtalo de nuevo.");
});

// The 503 picks the sentence, which replaces "x", while the status and the server's own message
// stay readable.
it("keeps an error's fields under the new wording", () => {
  expect(toTalyxUserError(new TalyxServiceError("x", { status: 503, serverMessage: "down" }))).toMatchObject({
    name: "TalyxServiceError",
    message: "Tuvimos un problema al procesar tu solicitud. Inténtalo de nuevo más tarde.",
    status: 503,
    serverMessage: "down",
  });
});
