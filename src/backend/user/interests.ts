import { uniqueById } from "@/lib/lists";
import { createUserTag, deleteUserTag } from "../generated/operations/standard";
import { getUser } from "../generated/operations/user";
import { getClient } from "../graphql/client";
import { createRecentWrites } from "../graphql/recentWrites";
import { createOnce } from "../graphql/repeatableWrites";
import type { RecordOf } from "../graphql/typedDocument";
import { type Interest, type InterestTag, toInterest } from "./profileRecords";

/** By link; null for one that was deleted. */
const recentLinks = createRecentWrites<Interest | null>();

export const includesTag = (tags: readonly InterestTag[], tag: InterestTag) => tags.some(({ id }) => id === tag.id);

/** Gives the interests that were linked. */
async function addInterests(userID: string, tags: readonly InterestTag[]): Promise<Interest[]> {
  const added: Interest[] = [];
  for (const tag of tags) {
    try {
      const link = await createOnce(createUserTag, { input: { tagID: tag.id, userID } });
      const interest = toInterest(link.id, tag);
      recentLinks.add(link.id, interest);
      added.push(interest);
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
      recentLinks.add(interest.userTagId, null);
    } catch {
      left.push(interest);
    }
  }
  return left;
}

/** Every link of a user's record that was read just now, also two to one tag. */
export function linksOf(record: RecordOf<typeof getUser> | null): Interest[] {
  const listed = (record?.tags.items ?? []).flatMap(({ userTagId, tag }) => (tag ? toInterest(userTagId, tag) : []));
  const others = listed.filter(({ userTagId }) => recentLinks.get(userTagId) === undefined);
  return [...others, ...recentLinks.all().flatMap((link) => link ?? [])];
}

async function readLinks(mail: string): Promise<Interest[]> {
  return linksOf((await getClient().graphql({ query: getUser, variables: { mail } })).data.getUser);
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
