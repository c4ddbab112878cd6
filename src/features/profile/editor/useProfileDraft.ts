import { useState } from "react";
import { useForm, useFormState } from "react-hook-form";
import { updateUserInterests } from "@/backend/user/interests";
import type { InterestTag } from "@/backend/user/profileRecords";
import { updateMultipleUserAttributes } from "@/backend/user/profileUpdates";
import { showAlert } from "@/platform/dialogs";
import type { UserProfileForm } from "@/session/profileForm";
import { useUser } from "@/session/UserContext";
import { useProfileChange } from "@/session/useProfileChange";
import { academicUpdateOf, academicValuesOf } from "@/ui/profileFields/academicValues";
import { useSingleRun } from "@/ui/useSingleRun";

const valuesOf = (profile: UserProfileForm) => ({
  ...academicValuesOf(profile),
  institute: profile.institute.value,
  country: profile.country.value,
  gender: profile.gender.value,
  about: profile.about.value,
});

const sortedNames = (tags: readonly InterestTag[]) =>
  tags
    .map(({ name }) => name)
    .sort()
    .join(",");

/** The editor's copy of the profile. It follows the stored one only while it holds no edits. */
export function useProfileDraft(onSaved: () => void) {
  const stored = useUser().user.data;
  const changeProfile = useProfileChange();
  const [base, setBase] = useState(stored);
  const [interests, setInterests] = useState<InterestTag[]>(stored.interests.value);
  const form = useForm({ values: valuesOf(base) });
  const { isDirty } = useFormState({ control: form.control });
  const changed = isDirty || sortedNames(interests) !== sortedNames(base.interests.value);

  if (base !== stored && !changed) {
    setBase(stored);
    setInterests(stored.interests.value);
  }

  async function store({ institute, country, gender, about, ...academic }: ReturnType<typeof valuesOf>) {
    const fields = { ...academicUpdateOf(academic), institute, country, gender, about };
    if (!(await updateMultipleUserAttributes(fields))) return showAlert("Error al cargar los datos");
    const linked = await updateUserInterests(interests, stored.interests.value);
    changeProfile(() => ({ ...fields, interests: linked }));
    onSaved();
  }

  const { busy: saving, run: save } = useSingleRun(() => form.handleSubmit(store)());
  return { form, interests, setInterests, changed, saving, save };
}

export type ProfileDraft = ReturnType<typeof useProfileDraft>;
