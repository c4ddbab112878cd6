/*
 * Wizard step for the study area and the grade: it fills a form from the profile, saves it and
 * moves on through `handleNext`.
 */
import { FormProvider, useForm } from "react-hook-form";
import { useUser } from "@/session/UserContext";
import { GradeFields, StudyAreaFields } from "@/ui/profileFields/AcademicFields";
import { academicUpdateOf, academicValuesOf } from "@/ui/profileFields/academicValues";
import { useSingleRun } from "@/ui/useSingleRun";
import { StepButton } from "./StepButton";
import { type StepProps, useSaveStep } from "./useSaveStep";

export function AcademicForm({ handleNext }: StepProps) {
  const { user } = useUser();
  // Given as `values` and not as `defaultValues`, so the form follows when the profile's data
  // changes after the first render.
  const form = useForm({ values: academicValuesOf(user.data) });
  const save = useSaveStep(handleNext);
  // handleSubmit only builds a handler, and the last pair of brackets runs it. Its promise is
  // returned, so the run covers both validation and saving.
  const { busy, run } = useSingleRun(() => form.handleSubmit((values) => save(academicUpdateOf(values)))());

  return (
    <FormProvider {...form}>
      <StudyAreaFields />
      <GradeFields />
      <StepButton text="Siguiente" loading={busy} onPress={run} />
    </FormProvider>
  );
}
