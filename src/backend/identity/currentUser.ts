import { fetchAuthSession, fetchUserAttributes, updateUserAttribute } from "aws-amplify/auth";
import { cognitoUserPoolsTokenProvider } from "aws-amplify/auth/cognito";
import { ignore } from "@/lib/errors";
import { textOf } from "@/lib/looseValues";
import { errorName } from "./authResult";
import { identityRequest } from "./identityRequest";
import { tokenContext } from "./tokenContext";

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

function toAttributes(claims: Record<string, unknown>): UserAttributes {
  const text = (name: keyof UserAttributes) => textOf(claims[name]) ?? "";
  const [sub, email] = [text("sub"), text("email")];
  if (!sub || !email) throw new Error("The signed-in user has no subject id or no e-mail address");
  return { sub, email, name: text("name"), family_name: text("family_name"), birthdate: text("birthdate") };
}

/**
 * The user of the stored sign-in, as its last token describes them. It never waits on the network, and rejects only
 * when nobody is signed in.
 */
export async function getStoredUser(): Promise<UserAttributes> {
  // The client's other readers renew an expired token first, and fail when they cannot.
  const tokens = await cognitoUserPoolsTokenProvider.authTokenStore.loadTokens();
  if (!tokens?.idToken) throw new Error("User needs to be authenticated");
  return toAttributes(tokens.idToken.payload);
}

/** Whether a sign-in is stored. Never rejects. */
export function isSignedIn(): Promise<boolean> {
  return getStoredUser().then(
    () => true,
    () => false,
  );
}

/** Needs no network, and rejects when nobody is signed in. */
export async function getUserEmail(): Promise<string> {
  return (await getStoredUser()).email;
}

/**
 * For work that began earlier, and belongs to whoever began it. Rejects unless that user is still signed in. It is also
 * asked after each read that leads to a write: to somebody else the backend may have said that there is no such record.
 */
export async function checkUser(email: string): Promise<void> {
  if ((await getUserEmail()) !== email) throw new Error("Another user has signed in");
}

/** The attributes as they are now. Rejects when nobody is signed in or the identity service cannot be reached. */
export async function getUserAttributes(): Promise<UserAttributes> {
  try {
    return toAttributes(
      await identityRequest("fetchUserAttributes", () => fetchUserAttributes(tokenContext()), undefined),
    );
  } catch (error) {
    if (errorName(error) === "NotAuthorizedException") await checkSignIn();
    throw error;
  }
}

export async function setUserAttribute(attributeKey: EditableAttribute, value: string): Promise<void> {
  await identityRequest("updateUserAttribute", updateUserAttribute, { userAttribute: { attributeKey, value } });
}

/** The bearer token for the product's own services, or null when there is none to be had. */
export async function getIdToken({ forceRefresh = false } = {}): Promise<string | null> {
  try {
    const fetchSession = () => fetchAuthSession(tokenContext(), { forceRefresh });
    const session = await identityRequest("fetchAuthSession", fetchSession, undefined);
    return session.tokens?.idToken?.toString() ?? null;
  } catch {
    return null;
  }
}

/** Has the storage's credentials at hand before the user opens a file. Whoever needs them reports a failure. */
export const prepareCredentials = (): void => void fetchAuthSession().catch(ignore);

/** For when a service refuses a token that has not expired: a renewal either mends it or ends in a sign-out. */
export async function checkSignIn(): Promise<void> {
  await getIdToken({ forceRefresh: true });
}
