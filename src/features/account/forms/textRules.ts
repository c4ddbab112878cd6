/*
 * Supplies the checks that form fields run on typed text: a returned message refuses it and
 * undefined accepts it. The e-mail and password rules run `required` first, so an empty text gets
 * the general message.
 */
import { REQUIRED } from "@/ui/profileFields/fieldRules";

/** Gives the message for a text that breaks it. */
export type TextRule = (text: string) => string | undefined;

const EMAIL = /^[a-z0-9._%+-]+@[a-z0-9.-]+\.[a-z]{2,}$/i;
const SHORTEST_PASSWORD = 8;

export const required: TextRule = (text) => (text === "" ? REQUIRED : undefined);

export const notBlank: TextRule = (text) => required(text.trim());

export function emailRule(
  message = "Correo inválido, revisa que no tengas espacios no deseados o caracteres especiales.",
): TextRule {
  return (text) => required(text) ?? (EMAIL.test(text) ? undefined : message);
}

export function newPasswordRule(
  message = "Por motivos de seguridad, la contraseña debe ser mayor o igual a 8 caracteres",
): TextRule {
  // Seven characters give the message and eight pass; spaces count, as nothing is trimmed.
  return (text) => required(text) ?? (text.length < SHORTEST_PASSWORD ? message : undefined);
}

export const withoutSpaces = (text: string) => text.replace(/\s/g, "");
