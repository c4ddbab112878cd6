import { twoDigits } from "@/lib/time";

const ADULT_AGE = 18;
const IMPLAUSIBLE_AGE = 100;

export type BirthDateMessages = { tooYoung: string; tooOld: string };

export const BIRTH_DATE_MESSAGES: BirthDateMessages = {
  tooYoung: "Debido al contenido de la plataforma, debes ser mayor de edad para poder crear una cuenta",
  tooOld: "Asegurate de ingresar una fecha congruente",
};

function getAge(birth: Date, today: Date): number {
  const months = today.getMonth() - birth.getMonth();
  const birthdayToCome = months < 0 || (months === 0 && today.getDate() < birth.getDate());
  return today.getFullYear() - birth.getFullYear() - (birthdayToCome ? 1 : 0);
}

/** Why nobody born on this date can have an account, if so. */
export function birthDateProblem(birth: Date, today: Date): keyof BirthDateMessages | null {
  const age = getAge(birth, today);
  if (Number.isNaN(age) || age < ADULT_AGE) return "tooYoung";
  return age < IMPLAUSIBLE_AGE ? null : "tooOld";
}

/** YYYY-MM-DD in the device's calendar, as the identity service stores a birth date. */
export function birthDateAttribute(birth: Date): string {
  return `${birth.getFullYear()}-${twoDigits(birth.getMonth() + 1)}-${twoDigits(birth.getDate())}`;
}
