import { useState } from "react";
import { type FieldErrors, useForm, useFormState } from "react-hook-form";
import { showAlert } from "@/platform/dialogs";
import type { UserProfileForm } from "@/session/profileForm";
import { useUser } from "@/session/UserContext";
import { useInterestChoice } from "@/session/useInterestChoice";
import { useProfileSave } from "@/session/useProfileSave";
import { academicUpdateOf, academicValuesOf } from "@/ui/profileFields/academicValues";
import { useSingleRun } from "@/ui/useSingleRun";

const valuesOf = (profile: UserProfileForm) => ({
  ...academicValuesOf(profile),
  institute: profile.institute.value,
  country: profile.country.value,
  gender: profile.gender.value,
  about: profile.about.value,
});

export type ProfileEntries = ReturnType<typeof valuesOf>;

/** The editor's copy of the profile. It follows the stored one only while it holds no edits. */
export function useProfileDraft(onSaved: () => void, onRefused?: (problems: FieldErrors<ProfileEntries>) => void) {
  const stored = useUser().user.data;
  const saveProfile = useProfileSave();
  const [base, setBase] = useState(stored);
  const interests = useInterestChoice();
  const form = useForm({ values: valuesOf(base) });
  const { isDirty } = useFormState({ control: form.control });

  if (base !== stored && !isDirty) setBase(stored);

  async function store({ study_area, other, academic_grade, id, ...others }: ProfileEntries) {
    const values = { ...academicUpdateOf({ study_area, other, academic_grade, id }), ...others };
    if ((await saveProfile(base, values)) && (await interests.save())) onSaved();
    else showAlert("Error al cargar los datos");
  }

  const { busy: saving, run: save } = useSingleRun(() => form.handleSubmit(store, onRefused)());
  return { form, interests, changed: isDirty || interests.changed, saving, save };
}

export type ProfileDraft = ReturnType<typeof useProfileDraft>;
