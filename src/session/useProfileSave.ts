import { updateMultipleUserAttributes } from "@/backend/user/profileUpdates";
import { changesTo, type ProfileValues, type UserProfileForm } from "./profileForm";
import { useUser } from "./UserContext";
import { useProfileChange } from "./useProfileChange";

type RecordField =
  "study_area" | "academic_grade" | "professionalLicense" | "institute" | "gender" | "country" | "about";

/**
 * Gives the function that stores a form's values and then shows them in the profile. Only what differs from `before`,
 * the profile that the form began with, is sent: another device may have written the rest since. It tells whether
 * that worked.
 */
export function useProfileSave() {
  const { email } = useUser();
  const changeProfile = useProfileChange();

  return async (before: UserProfileForm, values: Partial<Pick<ProfileValues, RecordField>>): Promise<boolean> => {
    const changes = changesTo(before, values);
    if (Object.keys(changes).length === 0) return true;
    if (!email || !(await updateMultipleUserAttributes({ ...changes, mail: email }))) return false;
    changeProfile(() => changes);
    return true;
  };
}
