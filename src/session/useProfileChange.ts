import { type ProfileValues, type UserProfileForm, withProfileValues } from "./profileForm";
import { useUser } from "./UserContext";

/**
 * Changes the profile as it is when a request comes back, which may be after its screen has gone. If another user has
 * signed in by then, nothing changes; nor does it for a guest, who has no profile.
 */
export function useProfileChange() {
  const { user, validateUserData } = useUser();
  const email = user.data.email.value;
  return (change: (form: UserProfileForm) => Partial<ProfileValues>) =>
    validateUserData((form) => (email && form.email.value === email ? withProfileValues(form, change(form)) : form));
}
