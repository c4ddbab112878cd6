import { getDataUserAvg, userInfoCompleted } from "./completeness";
import { EMPTY_PROFILE_FORM, type ProfileValues, withProfileValues } from "./profileForm";

// Null and an empty list count as filled; only "" does not.
const FULL = withProfileValues(EMPTY_PROFILE_FORM, {
  ...Object.fromEntries(Object.keys(EMPTY_PROFILE_FORM).map((name) => [name, "x"])),
  interests: [],
  medals: [],
  house: null,
});

test.each<[Partial<ProfileValues>, number, boolean]>([
  [{}, 100, true],
  [{ photo: "" }, 95, true],
  [{ professionalLicense: "" }, 95, false],
  [{ academic_grade: "", professionalLicense: "" }, 95, false],
  [{ country: "", about: "" }, 90, false],
])("a full profile with %j scores %i, registered: %s", (values, score, registered) => {
  const form = withProfileValues(FULL, values);
  expect([getDataUserAvg(form), userInfoCompleted(form)]).toEqual([score, registered]);
});

test("the empty form scores nothing", () => {
  expect([getDataUserAvg(EMPTY_PROFILE_FORM), userInfoCompleted(EMPTY_PROFILE_FORM)]).toEqual([0, false]);
});
