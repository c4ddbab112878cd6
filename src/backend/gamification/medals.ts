import { createUserMedal } from "../generated/operations/gamification";
import { userStatsByUser } from "../generated/operations/user";
import { getClient } from "../graphql/client";
import { createOnce } from "../graphql/repeatableWrites";
import { required } from "../graphql/required";
import { getUserEmail } from "../identity/currentUser";
import type { MedalItem } from "../user/profileRecords";
import { readMedals, recentClaims } from "../user/userData";

/** `userStats` is the number of items that the user has finished, or null when the load failed. */
export async function getUserMedalAndStats(
  mail: string,
): Promise<{ user_medals: MedalItem[]; userStats: number | null }> {
  try {
    const medals = await readMedals(mail);
    const { data } = await getClient().graphql({ query: userStatsByUser, variables: { mail } });
    return { user_medals: medals, userStats: required(data.getUser).userStats?.finishedTotalContent ?? 0 };
  } catch {
    return { user_medals: [], userStats: null };
  }
}

/** Claims a medal for the signed-in user, and tells whether the claim was stored. */
export async function createNewMedal(medal: MedalItem): Promise<boolean> {
  try {
    const input = { medalId: medal.id, userId: await getUserEmail() };
    await createOnce(createUserMedal, { input });
    recentClaims.add(medal.id, true);
    return true;
  } catch {
    return false;
  }
}
