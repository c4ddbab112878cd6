import type { StoredImage } from "@/backend/storage/addresses";
import type { House, Interest, MedalItem, UserStats } from "@/backend/user/profileRecords";

/** "" is a value that has not been given or not been loaded; null is one that the backend holds as unset. */
export interface ProfileValues {
  email: string;
  name: string;
  password: string;
  family_name: string;
  birthdate: string;
  gender: string;
  country: string;
  academic_grade: string;
  study_area: string;
  institute: string;
  professionalLicense: string;
  interests: Interest[];
  photo: StoredImage | "";
  about: string;
  house: House | null | "";
  medals: MedalItem[] | "";
  /** The record at sign-in; the bare count of finished items once the medals have been loaded again. */
  userStats: UserStats | number | null | "";
  creditVideos: number | null | "";
  creditAIInteractions: number | null | "";
  isCurrentlyTop100: boolean | null | "";
}

interface ProfileField<Value> {
  readonly id: string;
  readonly label: string;
  readonly type: "text" | "password" | "date" | "select" | "array" | "object";
  readonly disabled: boolean;
  readonly value: Value;
}

export type UserProfileForm = { readonly [Name in keyof ProfileValues]: ProfileField<ProfileValues[Name]> };

/** Forms are never changed in place (see `withProfileValues`), so every empty profile can be this one. */
export const EMPTY_PROFILE_FORM: UserProfileForm = {
  email: { id: "0", label: "Correo", type: "text", disabled: true, value: "" },
  name: { id: "1", label: "Nombre", type: "text", disabled: false, value: "" },
  password: { id: "2", label: "Contraseña", type: "password", disabled: true, value: "" },
  family_name: { id: "3", label: "Apellidos", type: "text", disabled: false, value: "" },
  birthdate: { id: "4", label: "Fecha de nacimiento", type: "date", disabled: true, value: "" },
  gender: { id: "5", label: "Género", type: "select", disabled: true, value: "" },
  country: { id: "6", label: "País", type: "select", disabled: true, value: "" },
  academic_grade: { id: "7", label: "Grado académico", type: "select", disabled: true, value: "" },
  study_area: { id: "8", label: "Área de estudio", type: "select", disabled: true, value: "" },
  institute: { id: "9", label: "Institución actual", type: "text", disabled: false, value: "" },
  professionalLicense: {
    id: "10",
    label: "Cédula profesional / ID médico / ID de estudiante",
    type: "text",
    disabled: false,
    value: "",
  },
  interests: { id: "11", label: "Intereses", type: "array", disabled: false, value: [] },
  photo: { id: "12", label: "Foto", type: "object", disabled: false, value: "" },
  about: { id: "13", label: "Descripción", type: "object", disabled: false, value: "" },
  house: { id: "14", label: "Casa", type: "object", disabled: false, value: "" },
  medals: { id: "15", label: "Medallas", type: "object", disabled: false, value: "" },
  userStats: { id: "16", label: "Estadísticas", type: "object", disabled: false, value: "" },
  creditVideos: { id: "17", label: "Créditos de videos", type: "object", disabled: false, value: "" },
  creditAIInteractions: {
    id: "18",
    label: "Créditos de interacciones con IA",
    type: "object",
    disabled: false,
    value: "",
  },
  isCurrentlyTop100: { id: "19", label: "Top 100", type: "object", disabled: false, value: "" },
};

/** A copy of the form with other values: `validateUserData(withProfileValues(user.data, { country }))`. */
export function withProfileValues(form: UserProfileForm, values: Partial<ProfileValues>): UserProfileForm {
  const given: Record<string, unknown> = values;
  const changed = Object.entries(form)
    .filter(([name]) => given[name] !== undefined)
    .map(([name, field]) => [name, { ...field, value: given[name] }]);
  return { ...form, ...Object.fromEntries(changed) };
}

/** Those of the values that the form does not hold yet. */
export function changesTo<Values extends Partial<ProfileValues>>(
  form: UserProfileForm,
  values: Values,
): Partial<Values> {
  const held: Record<string, ProfileField<unknown>> = form;
  const changes: Partial<Values> = {};
  for (const name in values) if (values[name] !== held[name]?.value) changes[name] = values[name];
  return changes;
}
