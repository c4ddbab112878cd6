/*
 * Creates sample sign-in accounts and the user records that go with them. `addUser` registers the
 * account first, because `createUserRecord` takes what that call returns, and then updates the new
 * record with the profile. Accounts still unconfirmed stop after the first step.
 */
import type { NewRecords } from "../../../src/backend/generated/records";
import type { Cloud } from "../../cloud";
import { subOf } from "../../identity/ids";
import { createUserRecord } from "../../identity/userRecord";
import type { SampleAccount } from "../accounts";
import { file } from "./files";
import { daysAgo } from "./time";

export type Profile = Partial<NewRecords["User"]>;

/**
 * `passwordless` shares the confirmed status; what sets it apart is the null password in
 * `addUser`.
 */
const STATUS = {
  confirmed: "CONFIRMED",
  passwordless: "CONFIRMED",
  unconfirmed: "UNCONFIRMED",
  mustReset: "RESET_REQUIRED",
} as const;

/** The fields that make a profile complete. */
export const COMPLETE_PROFILE: Profile = {
  gender: "Prefiero no decir",
  country: "México",
  academic_grade: "Licenciatura",
  study_area: "Medicina general",
  institute: "Hospital General del Valle",
  professionalLicense: "11840327",
};

export const avatarOf = (cloud: Cloud, email: string, title: "dr" | "dra") =>
  file(cloud, `users/${subOf(email)}/profile/avatar_${title}.webp`);

/** An account that can sign in and, once confirmed, its `User` and `UserStats` records. */
export function addUser(cloud: Cloud, now: Date, account: SampleAccount, profile: Profile = COMPLETE_PROFILE) {
  const { email, name, familyName, birthdate, state } = account;
  const added = cloud.accounts.add({
    email,
    password: state === "passwordless" ? null : account.password,
    status: STATUS[state],
    attributes: { name, family_name: familyName, birthdate },
  });
  // A `mustReset` account passes this check and gets its records too.
  if (state === "unconfirmed") return;

  createUserRecord(cloud.records, added);
  const createdAt = daysAgo(now, 400);
  // `profile` is spread last, so it can replace these defaults, `createdAt` included.
  cloud.records.update("User", email, {
    createdAt,
    acceptPrivacyPolicy: 1,
    acceptPrivacyPolicyDate: createdAt,
    ...profile,
  });
}
