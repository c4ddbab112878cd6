/*
 * Draws the wizard form for institute, gender and country, filled from the user's stored profile.
 * A press on the button runs validation first, and valid values then go to the save step, which
 * calls `handleNext` only when the save succeeds.
 */
import { useForm } from "react-hook-form";
import { useUser } from "@/session/UserContext";
import { ozmiCountries } from "@/ui/profileFields/countries";
import { FormInput } from "@/ui/profileFields/FormInput";
import { ozmiGenres } from "@/ui/profileFields/options";
import { SelectorInput } from "@/ui/profileFields/SelectorInput";
import { useSingleRun } from "@/ui/useSingleRun";
import { StepButton } from "./StepButton";
import { type StepProps, useSaveStep } from "./useSaveStep";

export function PersonalForm({ handleNext }: StepProps) {
  const { institute, gender, country } = useUser().user.data;
  // `values`, unlike `defaultValues`, is followed by the form: when the stored profile changes,
  // the fields are updated to match it.
  const { control, handleSubmit } = useForm({
    values: { institute: institute.value, gender: gender.value, country: country.value },
  });
  const save = useSaveStep(handleNext);
  // The trailing call runs the submit handler and returns its promise, so the single run lasts
  // through validation and the save.
  const { busy, run } = useSingleRun(() => handleSubmit(save)());

  return (
    <>
      <FormInput control={control} name="institute" placeholder="Institución actual" required />
      <SelectorInput control={control} name="gender" title="Género" items={ozmiGenres} />
      <SelectorInput control={control} name="country" title="País" items={ozmiCountries} required />
      <StepButton text="Siguiente" loading={busy} onPress={run} />
    </>
  );
}
