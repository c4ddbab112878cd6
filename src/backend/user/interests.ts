import { createUserTag, deleteUserTag } from "../generated/operations/standard";
import { createOnce, writeUnlessGone } from "../graphql/repeatableWrites";
import { getUserEmail } from "../identity/currentUser";
import { type Interest, type InterestTag, toInterest } from "./profileRecords";

/** Gives the interests that were linked. */
async function addInterests(tags: readonly InterestTag[]): Promise<Interest[]> {
  const userID = tags.length > 0 ? await getUserEmail().catch(() => null) : null;
  if (!userID) return [];

  const added: Interest[] = [];
  for (const tag of tags) {
    try {
      const link = await createOnce(createUserTag, { input: { tagID: tag.id, userID } });
      added.push(toInterest(link.id, tag));
    } catch {
      // It stays out of the result, and the others still get their turn.
    }
  }
  return added;
}

/** Gives the interests that could not be unlinked. */
async function removeInterests(interests: Interest[]): Promise<Interest[]> {
  const left: Interest[] = [];
  for (const interest of interests) {
    try {
      await writeUnlessGone(deleteUserTag, { input: { id: interest.userTagId } });
    } catch {
      left.push(interest);
    }
  }
  return left;
}

/** Links and unlinks tags to match the selection, and gives the interests that the backend then holds. */
export async function updateUserInterests(
  selected: readonly InterestTag[],
  current: readonly Interest[],
): Promise<Interest[]> {
  const among = (list: readonly InterestTag[], tag: InterestTag) => list.some(({ id }) => id === tag.id);
  const added = await addInterests(selected.filter((tag) => !among(current, tag)));
  const notRemoved = await removeInterests(current.filter((interest) => !among(selected, interest)));
  return [...current.filter((interest) => among(selected, interest)), ...added, ...notRemoved];
}
