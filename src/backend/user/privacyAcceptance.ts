import { updateUser } from "@/backend/generated/operations/standard";
import { getClient } from "@/backend/graphql/client";
import { getUserEmail } from "@/backend/identity/currentUser";

/** Stores that the signed-in user accepted the privacy notice. False when that could not be written. */
export async function recordPrivacyAcceptance(now: Date): Promise<boolean> {
  try {
    const input = { mail: await getUserEmail(), acceptPrivacyPolicy: 1, acceptPrivacyPolicyDate: now.toISOString() };
    await getClient().graphql({ query: updateUser, variables: { input } });
    return true;
  } catch {
    return false;
  }
}
