import { toTalyxUserMessage } from "@/backend/ai/errorWording";
import { recordOf, textOf } from "@/lib/looseValues";

const CASE_EXPIRED = /no es v[aá]lida|case.*invalid|case.*expired|caso.*inv[aá]lid|caso.*expirad/i;
const SIGN_IN_EXPIRED =
  /tu sesi[oó]n ha expirado|sesi[oó]n expirada|sesi[oó]n terminada|session.*expired|unauthorized/i;

/** What the student is told of a failed request about a case, and whether the case can go on. */
export function describeFailure(failure: unknown, fallback: string): { error: string; endsCase: boolean } {
  const { message, isAuthError } = recordOf(failure);
  const said = textOf(message) ?? "";
  if (CASE_EXPIRED.test(said)) {
    return { error: "El caso clínico ha expirado. Inicia un nuevo caso para continuar.", endsCase: true };
  }
  if (isAuthError || SIGN_IN_EXPIRED.test(said)) {
    return { error: "Tu sesión ha expirado. Cierra e inicia sesión de nuevo.", endsCase: false };
  }
  return { error: toTalyxUserMessage(failure, fallback), endsCase: false };
}
