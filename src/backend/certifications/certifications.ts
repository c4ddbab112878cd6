import { isRecord } from "@/lib/json";
import { createTurnsByKey } from "@/lib/turns";
import {
  certificationByProductAndUser,
  createCertificationForGame,
  currentUserCertificateName,
} from "../generated/operations/certifications";
import { createCertification, updateCertification } from "../generated/operations/standard";
import type { CreateCertificationInput, UpdateCertificationInput } from "../generated/types";
import { graphqlWithAuthFallback } from "../graphql/authFallback";
import { getClient } from "../graphql/client";
import { createRecentWrites } from "../graphql/recentWrites";
import { createOnce } from "../graphql/repeatableWrites";
import { required } from "../graphql/required";
import type { ItemOf, RecordOf } from "../graphql/typedDocument";
import { getUserEmail } from "../identity/currentUser";

export type Certification = RecordOf<typeof createCertificationForGame> & { identification?: string | null };

type StoredCertification = ItemOf<RecordOf<typeof certificationByProductAndUser>>;

const inTurn = createTurnsByKey();
/** By game or course. */
const issued = createRecentWrites<StoredCertification>();

function noteIssued(certification: StoredCertification | null | undefined) {
  if (certification?.productID) issued.add(certification.productID, certification);
}

async function findCertification(userID: string, productID: string) {
  // The empty date ends the address, or "ana@x.co" would also find what belongs to "ana@x.com".
  const userIDCreatedAt = { beginsWith: { userID, createdAt: "" } };
  const { data } = await graphqlWithAuthFallback({
    query: certificationByProductAndUser,
    variables: { productID, userIDCreatedAt, sortDirection: "DESC", limit: 1 },
  });
  const found = required(data?.certificationByProductAndUser).items.find((one) => one.userID === userID);
  return found ?? issued.get(productID) ?? null;
}

/** The user's newest certification for a game or course. Rejects when signed out or when the request fails. */
export async function loadCertificationByProductIDAndUserID(productID: string | null | undefined) {
  if (!productID) return null;
  const userID = await getUserEmail();
  return inTurn(productID, () => findCertification(userID, productID));
}

/**
 * A user has one for each game, so it is looked for first: an earlier try may have lost only its answer. Rejects when
 * signed out or when a request fails.
 */
export async function createGameCertification(
  productID: string,
  grade: number | string,
  username: string,
  attempts = 1,
  extSource: string | null = null,
): Promise<Certification> {
  const input = {
    grade: String(grade),
    userID: await getUserEmail(),
    username,
    attempts,
    productID,
    certificationUserCourseId: productID,
    extSource: extSource || "ozmi",
  };
  return inTurn(productID, async () => {
    const earlier = await findCertification(input.userID, productID);
    if (earlier) return earlier;
    const { id, data } = await createOnce(createCertificationForGame, { input }, graphqlWithAuthFallback);
    // Without data, an earlier try has just stored it.
    const now = new Date().toISOString();
    const certification = data ? required(data.createCertification) : { ...input, id, createdAt: now, updatedAt: now };
    noteIssued({ ...input, identification: null, ...certification });
    return certification;
  });
}

/** For the certificate of a course, whose enrolment tells when there is one already. */
export async function storeCertification(input: CreateCertificationInput) {
  const creation = await createOnce(createCertification, { input });
  noteIssued(creation.data?.createCertification);
  return creation;
}

export async function updateStoredCertification(input: UpdateCertificationInput) {
  const { data } = await getClient().graphql({ query: updateCertification, variables: { input } });
  noteIssued(data.updateCertification);
  return data.updateCertification;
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
