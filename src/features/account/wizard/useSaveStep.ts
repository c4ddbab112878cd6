import { updateUserData_ } from "@/backend/user/profileUpdates";
import { type ProfileValues, withProfileValues } from "@/session/profileForm";
import { useUser } from "@/session/UserContext";
import { showSaveFailure } from "./saveFailure";

export type StepProps = { handleNext: () => void };

type StepField = "study_area" | "academic_grade" | "professionalLicense" | "institute" | "gender" | "country";

/** Saves a step's fields. The session and the wizard move on only once the backend holds them. */
export function useSaveStep(handleNext: () => void) {
  const { user, validateUserData } = useUser();
  return async (fields: Partial<Pick<ProfileValues, StepField>>): Promise<void> => {
    if (!(await updateUserData_(fields))) return showSaveFailure();
    validateUserData(withProfileValues(user.data, fields));
    handleNext();
  };
}
