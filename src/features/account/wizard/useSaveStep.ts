import { updateUserData_ } from "@/backend/user/profileUpdates";
import type { ProfileValues } from "@/session/profileForm";
import { useProfileChange } from "@/session/useProfileChange";
import { showSaveFailure } from "./saveFailure";

export type StepProps = { handleNext: () => void };

type StepField = "study_area" | "academic_grade" | "professionalLicense" | "institute" | "gender" | "country";

/** Saves a step's fields. The session and the wizard move on only once the backend holds them. */
export function useSaveStep(handleNext: () => void) {
  const changeProfile = useProfileChange();
  return async (fields: Partial<Pick<ProfileValues, StepField>>): Promise<void> => {
    if (!(await updateUserData_(fields))) return showSaveFailure();
    changeProfile(() => fields);
    handleNext();
  };
}
