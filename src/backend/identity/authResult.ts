import { isRecord } from "@/lib/json";

/** What an account operation gives instead of throwing. `message` is ready to show; `code` names the error. */
export interface AuthResult {
  successfull: boolean;
  message: string;
  code: string | null;
}

export type AuthFailure = AuthResult & { successfull: false };

export const succeeded = (message: string): AuthResult => ({ successfull: true, message, code: null });

export const failed = (message: string, code: string): AuthFailure => ({ successfull: false, message, code });

export function errorName(error: unknown): string {
  return isRecord(error) && typeof error.name === "string" ? error.name : "Error";
}

/** The sentence for a failure that has none of its own. */
export function contactUs(attempt: string, code: string): string {
  return `Error al ${attempt}, si el problema persiste favor de contactarnos. (Código: ${code})`;
}
