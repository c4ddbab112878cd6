import { fetchAuthSession, fetchUserAttributes, getCurrentUser, updateUserAttribute } from "aws-amplify/auth";

/** What the identity service holds of a user. Records name the user by `email`; `sub` is for storage paths only. */
export interface UserAttributes {
  sub: string;
  email: string;
  name: string;
  family_name: string;
  birthdate: string;
}

export const EDITABLE_ATTRIBUTES = ["name", "family_name", "birthdate"] as const;
export type EditableAttribute = (typeof EDITABLE_ATTRIBUTES)[number];

/** Answers from the stored sign-in, so it needs no network while the tokens are fresh. Never rejects. */
export function isSignedIn(): Promise<boolean> {
  return getCurrentUser().then(
    () => true,
    () => false,
  );
}

/** Rejects when nobody is signed in or the identity service cannot be reached. */
export async function getUserAttributes(): Promise<UserAttributes> {
  const { sub, email, name = "", family_name = "", birthdate = "" } = await fetchUserAttributes();
  if (!sub || !email) throw new Error("The signed-in user has no subject id or no e-mail address");
  return { sub, email, name, family_name, birthdate };
}

/** Rejects as `getUserAttributes` does. */
export async function getUserEmail(): Promise<string> {
  return (await getUserAttributes()).email;
}

export async function setUserAttribute(attributeKey: EditableAttribute, value: string): Promise<void> {
  await updateUserAttribute({ userAttribute: { attributeKey, value } });
}

/** The bearer token for the product's own services, or null when there is none to be had. */
export async function getIdToken({ forceRefresh = false } = {}): Promise<string | null> {
  try {
    return (await fetchAuthSession({ forceRefresh })).tokens?.idToken?.toString() ?? null;
  } catch {
    return null;
  }
}
