/*
 * Stores the users behind the sample accounts, then links three of them to their interests. Most
 * users start from one complete profile and state only how they differ, so a change to that
 * profile reaches all of them.
 */
import type { Cloud } from "../cloud";
import { accounts } from "./accounts";
import { addUser, avatarOf, COMPLETE_PROFILE, type Profile } from "./builders/users";
import { ids } from "./ids";
import { RETIRED_TAG, tagId } from "./tags";

/**
 * The second account is linked to the retired tag, which covers a user whose interest is no longer
 * offered.
 */
const INTERESTS = [
  [accounts.complete, ["Cirugía general", "Cardiología", "Urgencias"]],
  [accounts.second, ["Medicina interna", RETIRED_TAG]],
  [accounts.otherArea, ["Neumología", "Urgencias"]],
] as const;

export function addAccounts(cloud: Cloud, now: Date) {
  // The given profile is spread last and wins. Without one, the account gets the complete profile
  // unchanged.
  const add = (key: keyof typeof accounts, profile?: Profile) =>
    addUser(cloud, now, accounts[key], { ...COMPLETE_PROFILE, ...profile });
  add("complete", {
    gender: "Femenino",
    academic_grade: "Residente",
    study_area: "Cirugía general",
    professionalLicense: "12057483",
    about: "Residente de tercer año de cirugía general. Estudio entre guardia y guardia.",
    photo: avatarOf(cloud, accounts.complete.email, "dra"),
    houseID: ids.house.curatio,
    isCurrentlyTop100: true,
  });
  add("second", {
    gender: "Masculino",
    country: "Colombia",
    academic_grade: "Especialidad",
    study_area: "Medicina interna",
    institute: "Clínica Santa Aurelia",
    professionalLicense: "9316048",
    about: "Internista y profesor de pregrado.",
    photo: avatarOf(cloud, accounts.second.email, "dr"),
    isCurrentlyTop100: true,
  });
  add("empty", { gender: "Masculino", houseID: ids.house.vitalis });
  // The nulls are needed: a field left out would keep its value from the complete profile.
  add("old", {
    gender: "Masculino",
    createdAt: "2023-06-05T16:20:00.000Z",
    acceptPrivacyPolicy: null,
    acceptPrivacyPolicyDate: null,
    userStatsID: null,
  });
  add("otherArea", { gender: "Femenino", study_area: "Otro-Medicina hiperbárica", houseID: ids.house.scientia });
  add("blank", { gender: "", country: "", academic_grade: "", study_area: "", institute: "", professionalLicense: "" });
  add("player", { gender: "Femenino", houseID: ids.house.salutis });
  add("partner", { gender: "Masculino", extSource: "ZPR", extUserID: "0042" });
  add("nameless");
  add("unconfirmed");
  add("mustReset");
  add("passwordless");
  // Bypasses `add`, which would fill in the complete profile.
  addUser(cloud, now, accounts.incomplete, {});

  for (const [{ email }, names] of INTERESTS) {
    // The ids come from `tagId`, as in `addTags`, so a name must be spelt as it is there.
    for (const name of names) cloud.records.put("UserTag", { userID: email, tagID: tagId(name) });
  }
}
