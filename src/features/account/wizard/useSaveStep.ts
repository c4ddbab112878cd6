import { useUser } from "@/session/UserContext";
import { useProfileSave } from "@/session/useProfileSave";
import { showSaveFailure } from "./saveFailure";

export type StepProps = { handleNext: () => void };

/** Saves a step's fields. The session and the wizard move on only once the backend holds them. */
export function useSaveStep(handleNext: () => void) {
  const { user } = useUser();
  const saveProfile = useProfileSave();
  return async (values: Parameters<typeof saveProfile>[1]): Promise<void> => {
    if (await saveProfile(user.data, values)) handleNext();
    else showSaveFailure();
  };
}
