/*
 * Two groups of form inputs, each a picker that decides whether a text input follows it. Both take
 * the form's control from context and watch their picker's field, so a pick renders the group
 * again and mounts or unmounts that text input. An unmounted FormInput has no rule, which is why a
 * hidden text input cannot block submission.
 */
import { useFormContext, useWatch } from "react-hook-form";
import { type AcademicValues, OTHER_AREA } from "./academicValues";
import { FormInput } from "./FormInput";
import { ozmiAcademicGrades } from "./options";
import { SelectorInput } from "./SelectorInput";
import { ozmiStudyAreas } from "./studyAreas";

// Both stand inside the `FormProvider` of a form that holds the `AcademicValues`.

type Props = { isProfile?: boolean };

export function StudyAreaFields({ isProfile }: Props) {
  const { control } = useFormContext<AcademicValues>();
  const area = useWatch({ control, name: "study_area" });
  return (
    <>
      <SelectorInput
        control={control}
        name="study_area"
        title="Especialidad"
        items={ozmiStudyAreas}
        required
        isProfile={isProfile}
      />
      {area === OTHER_AREA && <FormInput control={control} name="other" placeholder="Especialidad" required />}
    </>
  );
}

export function GradeFields({ isProfile }: Props) {
  const { control } = useFormContext<AcademicValues>();
  // The first grade in the list is the empty string, so picking it takes the text input away
  // again.
  const grade = useWatch({ control, name: "academic_grade" });
  return (
    <>
      <SelectorInput
        control={control}
        name="academic_grade"
        title="Grado académico"
        items={ozmiAcademicGrades}
        required
        isProfile={isProfile}
      />
      {grade ? (
        <FormInput
          control={control}
          name="id"
          placeholder="Cédula profesional / ID médico / ID de estudiante"
          required
        />
      ) : null}
    </>
  );
}
