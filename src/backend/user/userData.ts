/*
 * Builds the profile and the medal list from backend reads, and makes up for replies that lag
 * behind recent writes. The name and birth date come from the identity attributes, most other
 * fields from the user's record, with interests passing through `linksOf` and claims through
 * `recentClaims`. A failed profile read still gives a user, along with the error.
 */
import { uniqueById } from "@/lib/lists";
import { warnAs } from "@/lib/log";
import { medalsByFinishedTotalContent } from "../generated/operations/gamification";
import { getUser } from "../generated/operations/user";
import { getClient } from "../graphql/client";
import { createRecentWrites } from "../graphql/recentWrites";
import { required } from "../graphql/required";
import type { RecordOf } from "../graphql/typedDocument";
import type { UserAttributes } from "../identity/currentUser";
import { withImageUrl } from "../storage/addresses";
import { linksOf } from "./interests";
import type { MedalItem } from "./profileRecords";

/**
 * Derived from `toUserData`, so a field added there reaches every reader of the type.
 */
export type UserData = ReturnType<typeof toUserData>;

/** Without a record everything it holds is "", which never counts as filled. */
function toUserData({ email, name, family_name, birthdate }: UserAttributes, record?: RecordOf<typeof getUser>) {
  // The literal type lets a comparison narrow a field back to what the record holds.
  const unread = "" as const;
  // Fields with `??` treat null like a missing record, but those with `record ?` keep the record's
  // null: a null house means that the record was read and names none.
  return {
    mail: email,
    name,
    family_name,
    birthdate,
    password: "******",
    gender: record?.gender ?? "",
    country: record?.country ?? "",
    academic_grade: record?.academic_grade ?? "",
    study_area: record?.study_area ?? "",
    institute: record?.institute ?? "",
    professionalLicense: record?.professionalLicense ?? "",
    about: record?.about ?? "",
    photo: withImageUrl(record?.photo) ?? unread,
    interests: record ? uniqueById(linksOf(record)) : [],
    house: record ? record.house : unread,
    userStats: record ? record.userStats : unread,
    creditVideos: record ? record.creditVideos : unread,
    creditAIInteractions: record ? record.creditAIInteractions : unread,
    isCurrentlyTop100: record ? record.isCurrentlyTop100 : unread,
    createdAt: record?.createdAt,
    acceptPrivacyPolicy: record?.acceptPrivacyPolicy,
  };
}

/** The user's profile. When the record cannot be read, `user` holds the identity's attributes only. */
export async function getUserData(attributes: UserAttributes): Promise<{ user: UserData; error?: unknown }> {
  try {
    const { data } = await getClient().graphql({ query: getUser, variables: { mail: attributes.email } });
    return { user: toUserData(attributes, required(data.getUser)) };
  } catch (error) {
    warnAs("[session] the profile could not be read")(error);
    return { user: toUserData(attributes), error };
  }
}

/** By medal. */
export const recentClaims = createRecentWrites<true>();

/** Every medal by rising threshold, and whether the user has claimed it. A failure rejects. */
export async function readMedals(mail: string): Promise<MedalItem[]> {
  // `haveMedal` below only asks whether `users` is empty, so the query has to narrow that list by
  // this `mail`.
  const variables = { mail, type: "Medals" };
  const { data } = await getClient().graphql({ query: medalsByFinishedTotalContent, variables });
  // Either source is enough: a reply with no users still gives true when the claim is recent. The
  // order is the reply's own.
  return data.medalsByFinishedTotalContent.items.map((medal) => ({
    ...medal,
    img: withImageUrl(medal.img),
    haveMedal: medal.users.items.length > 0 || recentClaims.get(medal.id) === true,
  }));
}

/** As `readMedals`, but a failure gives no medals. */
export function getUserMedals(mail: string): Promise<MedalItem[]> {
  // An empty list may mean a failed read; call `readMedals` where that matters.
  return readMedals(mail).catch(() => []);
}
