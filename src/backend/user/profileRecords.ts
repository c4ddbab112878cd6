import type { medalsByFinishedTotalContent } from "../generated/operations/gamification";
import type { getUser } from "../generated/operations/user";
import type { HouseDetailsFragment } from "../generated/types";
import type { ItemOf, RecordOf } from "../graphql/typedDocument";
import type { StoredImage } from "../storage/addresses";

/** A tag, as far as choosing it as an interest goes. */
export interface InterestTag {
  id: string;
  name: string | null;
}

export interface Interest extends InterestTag {
  /** The link between the user and the tag, which is what removing the interest deletes. */
  userTagId: string;
  name: string;
  label: string;
  value: string;
}

export type House = HouseDetailsFragment;

export type MedalItem = Omit<ItemOf<RecordOf<typeof medalsByFinishedTotalContent>>, "img"> & {
  img: StoredImage | null;
  haveMedal: boolean;
};

export type UserStats = NonNullable<RecordOf<typeof getUser>["userStats"]>;

export function toInterest(userTagId: string, tag: InterestTag): Interest {
  const name = tag.name ?? "";
  return { userTagId, id: tag.id, name, label: name, value: name };
}
