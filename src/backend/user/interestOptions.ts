import { present } from "@/lib/lists";
import { tagsByStatus } from "../generated/operations/standard";
import { getClient } from "../graphql/client";
import type { InterestTag } from "./profileRecords";

/** The active tags that a user can choose as interests; none when they cannot be read. */
export async function getInterestOptions(): Promise<InterestTag[]> {
  try {
    const { data } = await getClient().graphql({ query: tagsByStatus, variables: { status: 1, limit: 100 } });
    return present(data.tagsByStatus?.items).flatMap(({ id, name }) => (name && name !== "Otro" ? { id, name } : []));
  } catch {
    return [];
  }
}
