import { createUserTag, deleteUserTag } from "../generated/operations/standard";
import { getClient } from "../graphql/client";
import { createOnce } from "../graphql/repeatableWrites";
import { type Interest, type InterestTag, toInterest } from "./profileRecords";

export const includesTag = (tags: readonly InterestTag[], tag: InterestTag) => tags.some(({ id }) => id === tag.id);

/** Gives the interests that were linked. */
async function addInterests(userID: string, tags: readonly InterestTag[]): Promise<Interest[]> {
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
      await getClient().graphql({ query: deleteUserTag, variables: { input: { id: interest.userTagId } } });
    } catch {
      left.push(interest);
    }
  }
  return left;
}

/** Links and unlinks a user's tags to match the selection, and gives the interests that the backend then holds. */
export async function updateUserInterests(
  userID: string,
  selected: readonly InterestTag[],
  current: readonly Interest[],
): Promise<Interest[]> {
  const added = await addInterests(
    userID,
    selected.filter((tag) => !includesTag(current, tag)),
  );
  const notRemoved = await removeInterests(current.filter((interest) => !includesTag(selected, interest)));
  return [...current.filter((interest) => includesTag(selected, interest)), ...added, ...notRemoved];
}
