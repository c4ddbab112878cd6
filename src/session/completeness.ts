import type { UserProfileForm } from "./profileForm";

/** The percentage of filled fields. Interests do not count, and the licence only once there is an academic grade. */
export function getDataUserAvg(form: UserProfileForm): number {
  const uncounted = form.academic_grade.value === "" ? ["interests", "professionalLicense"] : ["interests"];
  const counted = Object.entries(form).filter(([name]) => !uncounted.includes(name));
  const filled = counted.filter(([, field]) => field.value !== "");
  return Math.ceil((filled.length * 100) / counted.length);
}

export function isCompleted(percentage: number): boolean {
  return percentage >= 100;
}

/** Whether the user has given what registration asks for. Gated content stays shut until then. */
export function userInfoCompleted(form: UserProfileForm): boolean {
  const { academic_grade, study_area, country, institute, professionalLicense } = form;
  return [academic_grade, study_area, country, institute, professionalLicense].every((field) => field.value !== "");
}
