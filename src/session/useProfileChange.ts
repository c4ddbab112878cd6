import { type ProfileValues, type UserProfileForm, withProfileValues } from "./profileForm";
import { useUser } from "./UserContext";

/**
 * Changes the profile as it is when a request comes back, which may be after its screen has gone. If another user has
 * signed in by then, nothing changes; nor does it for a guest, who has no profile.
 */
export function useProfileChange() {
  const { email, validateUserData } = useUser();
  return (change: (form: UserProfileForm) => Partial<ProfileValues>) =>
    validateUserData((form) => (form.email.value === email ? withProfileValues(form, change(form)) : form));
}
