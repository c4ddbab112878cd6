import { getStoredUser, getUserAttributes, prepareCredentials } from "@/backend/identity/currentUser";
import { getUserData, getUserMedals } from "@/backend/user/userData";
import type { LoadedProfile } from "./sessionReducer";

/** As much of the stored sign-in's profile as can be read now, or null when none is stored. Never rejects. */
export async function loadProfile({ justSignedIn }: { justSignedIn: boolean }): Promise<LoadedProfile | null> {
  const stored = await getStoredUser().catch(() => null);
  if (!stored) return null;
  prepareCredentials();

  const [current, { user, error }, medals] = await Promise.all([
    // A token tells the attributes as they were when it was issued, which will do when no newer ones can be had.
    justSignedIn ? stored : getUserAttributes().catch(() => null),
    getUserData(stored),
    getUserMedals(stored.email),
  ]);
  const { name, family_name, birthdate } = current ?? stored;
  const withoutRecord = current ? "identity" : "nothing";
  return { user: { ...user, name, family_name, birthdate }, medals, reached: error ? withoutRecord : "record" };
}
