import { uniqueById } from "@/lib/lists";
import { createUserTag, deleteUserTag } from "../generated/operations/standard";
import { getUser } from "../generated/operations/user";
import { getClient } from "../graphql/client";
import { createRecentWrites } from "../graphql/recentWrites";
import { createOnce } from "../graphql/repeatableWrites";
import { type Interest, type InterestTag, interestsOf, toInterest } from "./profileRecords";

/** The links that were just deleted, which a read may still show. */
const unlinked = createRecentWrites<true>();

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
      unlinked.add(interest.userTagId, true);
    } catch {
      left.push(interest);
    }
  }
  return left;
}

/** Every link that the user has, also two to one tag. */
async function readLinks(mail: string): Promise<Interest[]> {
  const { data } = await getClient().graphql({ query: getUser, variables: { mail } });
  return interestsOf(data.getUser).filter(({ userTagId }) => !unlinked.get(userTagId));
}

/** Links and unlinks a user's tags to match the selection, and gives the interests that the backend then holds. */
export async function updateUserInterests(
  userID: string,
  selected: readonly InterestTag[],
  current: readonly Interest[],
): Promise<Interest[]> {
  // Another device may have linked a tag too. The backend would take a second link, and a removal has to end each.
  const links = await readLinks(userID).catch(() => []);
  const held = [...current, ...links.filter((link) => !current.some(({ userTagId }) => userTagId === link.userTagId))];
  const added = await addInterests(
    userID,
    selected.filter((tag) => !includesTag(held, tag)),
  );
  const notRemoved = await removeInterests(
    held.filter((interest) => includesTag(current, interest) && !includesTag(selected, interest)),
  );
  return uniqueById([...held.filter((interest) => includesTag(selected, interest)), ...added, ...notRemoved]);
}
