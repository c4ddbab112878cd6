import type { UserProfileForm } from "@/session/profileForm";

export const OTHER_AREA = "Otro";

/** A specialty outside the list is stored as this, followed by what the user typed. */
const OTHER_PREFIX = `${OTHER_AREA}-`;

/** The academic fields as a form holds them: `other` is the typed specialty and `id` the professional licence. */
export type AcademicValues = { study_area: string; other: string; academic_grade: string; id: string };

export function academicValuesOf(profile: UserProfileForm): AcademicValues {
  const stored = profile.study_area.value;
  const prefixAt = stored.indexOf(OTHER_PREFIX);
  return {
    study_area: prefixAt < 0 ? stored : OTHER_AREA,
    other: prefixAt < 0 ? "" : stored.slice(prefixAt + OTHER_PREFIX.length),
    academic_grade: profile.academic_grade.value,
    id: profile.professionalLicense.value,
  };
}

/** The same fields as the user's record stores them. */
export function academicUpdateOf({ study_area, other, academic_grade, id }: AcademicValues) {
  return {
    study_area: study_area === OTHER_AREA ? OTHER_PREFIX + other : study_area,
    academic_grade,
    professionalLicense: id,
  };
}
