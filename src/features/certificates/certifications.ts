import {
  certificationByProductAndUser,
  createCertificationForGame,
  currentUserCertificateName,
} from "@/backend/generated/operations/certifications";
import { graphqlWithAuthFallback } from "@/backend/graphql/authFallback";
import type { RecordOf } from "@/backend/graphql/typedDocument";
import { getUserEmail } from "@/backend/identity/currentUser";
import { isRecord } from "@/lib/json";

export type Certification = RecordOf<typeof createCertificationForGame> & { identification?: string | null };

/** The user's newest certification for a game or course. Rejects when signed out or when the request fails. */
export async function loadCertificationByProductIDAndUserID(
  productID: string | null | undefined,
): Promise<Certification | null> {
  if (!productID) return null;
  const userID = await getUserEmail();
  const { data, errors } = await graphqlWithAuthFallback({
    query: certificationByProductAndUser,
    variables: { productID, userIDCreatedAt: { beginsWith: { userID } }, sortDirection: "DESC", limit: 1 },
  });
  return errors?.length ? null : (data?.certificationByProductAndUser?.items[0] ?? null);
}

/** Null when the backend answers with errors. Rejects when signed out or when the request fails. */
export async function createGameCertification(
  productID: string | null | undefined,
  grade: number | string,
  username: string,
  attempts = 1,
  extSource: string | null = null,
): Promise<Certification | null> {
  const input = {
    grade: String(grade),
    userID: await getUserEmail(),
    username,
    attempts,
    ...(productID ? { productID, certificationUserCourseId: productID } : {}),
    extSource: extSource || "ozmi",
  };
  const { data, errors } = await graphqlWithAuthFallback({ query: createCertificationForGame, variables: { input } });
  return errors?.length ? null : (data?.createCertification ?? null);
}

/** The name on the user's record, else the one in the session's `user`; "" when there is none. Never rejects. */
export async function loadCurrentUserCertificateName(user: unknown = null): Promise<string> {
  const profile = isRecord(user) && isRecord(user.data) ? user.data : user;
  return (
    fullName(await loadNameParts().catch(() => null), "first_name", "last_name") ||
    fullName(profile, "first_name", "last_name") ||
    fullName(profile, "name", "family_name")
  );
}

async function loadNameParts() {
  const variables = { mail: await getUserEmail() };
  return (await graphqlWithAuthFallback({ query: currentUserCertificateName, variables })).data?.getUser;
}

function fullName(holder: unknown, ...keys: string[]): string {
  if (!isRecord(holder)) return "";
  return keys
    .map((key) => holder[key])
    .map((part) => (isRecord(part) ? part.value : part))
    .map((part) => (typeof part === "string" ? part.trim() : ""))
    .filter((part) => !/^(null|undefined|)$/i.test(part))
    .join(" ");
}
