/*
 * Tests the profile fields through what a user sees and presses, and the birth date rules by
 * direct calls. The academic form is filled from a stored profile and converted back on saving, so
 * both conversions run in each of its tests. Dialogs and the backend read are mocked, which leaves
 * the interest names and the alert count under the tests' control.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { useState } from "react";
import { FormProvider, useForm } from "react-hook-form";
import type { InterestTag } from "@/backend/user/profileRecords";
import { showAlert } from "@/platform/dialogs";
import { EMPTY_PROFILE_FORM, type ProfileValues, withProfileValues } from "@/session/profileForm";
import { OzmiButton } from "@/ui/OzmiButton";
import { GradeFields, StudyAreaFields } from "./AcademicFields";
import { academicUpdateOf, academicValuesOf } from "./academicValues";
import { birthDateAttribute, birthDateProblem } from "./birthDate";
import { ChipInput } from "./ChipInput";

// Replaces the dialogs with mocks, so that the calls of showAlert can be counted.
jest.mock("@/platform/dialogs");
// Five offered names plus the retired one make six, one more than may be chosen.
jest.mock("@/backend/user/interestOptions", () => ({
  getInterestOptions: async () => ["A", "B", "C", "D", "E"].map((name) => ({ id: name, name })),
}));

/**
 * The async act waits for the state updates that follow a press, such as validation on submit,
 * before the next step looks at the screen.
 */
const press = (role: "button" | "radio" | "checkbox", name: string) =>
  act(async () => fireEvent.press(screen.getByRole(role, { name })));

const save = jest.fn();

/**
 * Stored values enter through academicValuesOf and leave through academicUpdateOf, as a round
 * trip.
 */
function AcademicForm({ stored }: { stored: Partial<ProfileValues> }) {
  const form = useForm({ defaultValues: academicValuesOf(withProfileValues(EMPTY_PROFILE_FORM, stored)) });
  return (
    <FormProvider {...form}>
      <StudyAreaFields />
      <GradeFields />
      <OzmiButton text="Guardar" onPress={form.handleSubmit((values) => save(academicUpdateOf(values)))} />
    </FormProvider>
  );
}

function Interests() {
  const [interests, setInterests] = useState<InterestTag[]>([{ id: "old", name: "Retirado" }]);
  return <ChipInput interests={interests} setInterests={setInterests} />;
}

describe("the academic fields", () => {
  beforeEach(() => save.mockClear());

  // The first specialty has a second hyphen: only the leading prefix is cut, so Salud-digital is
  // the typed part. The second has a hyphen but no prefix and must pass unchanged.
  test.each(["Otro-Salud-digital", "Hemato-Oncología"])(
    "the specialty %s is saved as it was read",
    async (study_area) => {
      const stored = { study_area, academic_grade: "Residente", professionalLicense: "123" };
      render(<AcademicForm stored={stored} />);
      await press("button", "Guardar");
      expect(save).toHaveBeenCalledWith(stored);
    },
  );

  test("a text input is required only while it shows", async () => {
    render(<AcademicForm stored={{ study_area: "Otro" }} />);
    await press("button", "Grado académico");
    await press("radio", "Estudiante");
    await press("button", "Guardar");
    // One message belongs to the specialty text, the other to the licence that appeared with the
    // grade.
    expect(screen.getAllByText("Campo requerido")).toHaveLength(2);
    expect(save).not.toHaveBeenCalled();

    fireEvent.changeText(screen.getByPlaceholderText(/Cédula profesional/), "A01");
    // Choosing a listed area unmounts the empty specialty input, whose rule would otherwise still
    // stop the save.
    await press("button", "Especialidad");
    await press("radio", "Urgencias");
    await press("button", "Guardar");
    expect(save).toHaveBeenCalledWith({
      study_area: "Urgencias",
      academic_grade: "Estudiante",
      professionalLicense: "A01",
    });
  });
});

// Retirado takes one of the five places, so A to D fit and E brings the single alert. Dropping
// Retirado then makes room for E.
test("interests stop at five, and one that is no longer offered stays until it is dropped", async () => {
  render(<Interests />);
  const field = await screen.findByRole("button", { name: "Selecciona tus intereses" });
  fireEvent.press(field);
  for (const name of ["A", "B", "C", "D", "E"]) await press("checkbox", name);
  expect(field).toHaveAccessibilityValue({ text: "Retirado, A, B, C, D" });
  expect(showAlert).toHaveBeenCalledTimes(1);

  await press("checkbox", "Retirado");
  await press("checkbox", "E");
  expect(field).toHaveAccessibilityValue({ text: "A, B, C, D, E" });
});

// Months count from zero, so 2 is March. A birthday counts from its own day: born on 15 March 2008
// is 18, a day later is still 17. Born on 16 March 1926 is 99, a day earlier is 100 and refused.
test.each([
  [new Date(2008, 2, 15), null],
  [new Date(2008, 2, 16), "tooYoung"],
  [new Date(1926, 2, 16), null],
  [new Date(1926, 2, 15), "tooOld"],
  [new Date(Number.NaN), "tooYoung"],
])("born on %p, on 15 March 2026: %s", (birth, problem) => {
  expect(birthDateProblem(birth, new Date(2026, 2, 15))).toBe(problem);
});

// At 23:30 on 31 January, a zone west of Greenwich is already in February by UTC, so the date has
// to be built from local parts.
test("a birth date picked late in the evening keeps its local day", () => {
  expect(birthDateAttribute(new Date(1990, 0, 31, 23, 30))).toBe("1990-01-31");
});
